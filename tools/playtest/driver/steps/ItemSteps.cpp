// The step that fills a garage or an armory without a trip to the shops.

#include "game/account/AccountManager.h"
#include "local/LocalServer.h"
#include "playtest/driver/Step.h"
#include "server/steps/Inventory.h"

namespace playtest {
namespace {

using namespace game;

constexpr Prices_Json IMPOUND_FEE{1200, 6};

// The options are looked for in this order alone: armor, heat, impounded. They change a local
// value, so Put comes last to store the finished vehicle.
void OwnVehicle(server::Call& call, const Vehicle& definition, Arguments& args) {
    VehicleInstance vehicle = server::Grant(call, definition);
    if (args.Take("armor")) vehicle.CurrentArmor = static_cast<int>(args.Number());
    if (args.Take("heat")) vehicle.Condition = static_cast<float>(args.Number());
    // The time is cut to whole seconds and counts from the server's clock.
    if (args.Take("impounded")) vehicle.Impound(call.Now + 1s * static_cast<int>(args.Number()), IMPOUND_FEE);
    server::Put(call.Player, vehicle);
}

// Looks the ID up among vehicles, weapons, gear and clothes, in that order; the last lookup uses
// At, as there is nowhere left to search. Only a vehicle reads options, so after a weapon the word
// `armor` would be taken for the next ID.
void OwnNext(server::Call& call, Arguments& args) {
    const std::string id = args.Word();
    if (const Vehicle* vehicle = call.Items.AllVehicles.Find(id)) {
        OwnVehicle(call, *vehicle, args);
    } else if (const Weapon* weapon = call.Items.AllWeapons.Find(id)) {
        server::Grant(call, *weapon);
    } else if (const Gear* gear = call.Items.AllGear.Find(id)) {
        server::Grant(call, *gear);
    } else {
        server::Grant(call, call.Items.AllClothes.At(id));
    }
}

}  // namespace

PLAYTEST_STEP(Own, "own ID [armor POINTS] [heat SECONDS] [impounded SECONDS] ID...",
              "Gives the player those items, and restarts their game.") {
    // The words are read inside the edit, because only the item tables of the call tell whether an
    // ID is a vehicle that may have options after it.
    session.Server().Edit(session.PlayerID(), [&](server::Call& call) {
        while (!args.IsEmpty()) OwnNext(call, args);
    });
    if (!session.IsPlaying()) return;
    session.RestartGame();
}

}  // namespace playtest
