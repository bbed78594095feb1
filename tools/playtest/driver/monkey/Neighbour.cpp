/*
 * Acts as another player through the local server alone. A Neighbour looks up its ID and gets a
 * ticket once, when it is built, so the account must exist by then; MoveIn therefore creates it
 * first. Ask posts ordinary calls under that login, while Recover edits the stored record
 * directly.
 */
#include "playtest/driver/monkey/Neighbour.h"

#include "local/LocalServer.h"
#include "local/Veteran.h"
#include "playtest/driver/Failure.h"
#include "playtest/driver/Session.h"
#include "strings/API.h"

namespace playtest {

using namespace rules;

void Neighbour::MoveIn(Session& session, const std::string& name, EGender gender) {
    session.Server().CreatePlayer(name, gender);
    const Neighbour newcomer(session, name);
    newcomer.Recover();
    newcomer.Ask(API::OpenBankAccount, {{"Password", PIN}});
}

Neighbour::Neighbour(Session& session, std::string name) : Name(std::move(name)), Game(session) {
    Login.PlayerID = session.IDOf(Name);
    Login.Ticket = session.Server().IssueTicket(Login.PlayerID);
}

server::Player Neighbour::Record() const {
    return Game.Server().Read(ID());
}

Json Neighbour::Ask(std::string_view function, std::initializer_list<JsonField> arguments) const {
    const backend::Response response = Game.Server().Post(FunctionCall(Login, function, JsonObject(arguments)));
    const auto result = Member<Json>(Structure(Json(response.Body)), "Result");
    // A refusal still comes inside "Result" and is returned to the caller. Only a body without one
    // ends up here.
    if (!result) throw Failure("{} called {}, and got {}", Name, function, response.Body);
    return *result;
}

void Neighbour::Recover() const {
    Game.Server().Edit(ID(), [](server::Call& call) {
        server::Player& player = call.Player;
        player.Penalties = {};
        player.Heist = {};
        player.VIVUV = {};
        player.Inventory.clear();
        player.CurrentVehicle.reset();
        player.Bank = 0;
        // Last, so that the clearing above cannot wipe what this grants.
        server::MakeVeteran(call);
    });
}

}  // namespace playtest
