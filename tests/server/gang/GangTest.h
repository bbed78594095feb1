/*
 * Puts a gang of three with 10'000 in its safe under the gang tests, and gives them short ways to
 * read and change it. Wolves and MoneyOf show the state at the moment of the call, so a test must
 * read again after each request.
 */
#pragma once

#include "rules/gang/GangCodes.h"
#include "server/functions/gang/Roster.h"
#include "support/server/FunctionTest.h"

namespace server {

// Alice leads the Wolves, with Bob and then Carl as plain members. Dora is in no gang.
class GangTest : public FunctionTest {
protected:
    GangTest() {
        MakeVeteran();
        Edit([&](Call& call) {
            Gang& gang = *call.World.FoundGang("Wolves");
            gang.Safe.Money = 10'000;
            // Members keep this order: the next to join is found at index 3.
            for (const Session* each : {&Caller, &Bob, &Carl})
                Enlist(call.World, *call.World.FindPlayer(each->PlayerID), gang);
        });
    }

    Session AddVeteran(std::string_view name) {
        const Session session = AddPlayer(name);
        Server.MakeVeteran(session.PlayerID);
        return session;
    }

    // Parsed afresh from the stored text, so changing the result does not reach the server;
    // EditWolves does.
    Gang Wolves() { return FromText<Gang>(Server.Stored().Records.FindGang("Wolves").value()).value(); }
    void EditWolves(const std::function<void(Gang&)>& work) {
        Edit([&](Call& call) { work(*call.World.FindGang("Wolves")); });
    }
    std::int64_t MoneyOf(const Session& session) { return Server.Read(session.PlayerID).GetTotalMoney(); }

    // Requests nest such a list under an argument of their own, so a key like "Shares" can appear
    // twice.
    template <class T>
    static Json List(std::string_view key, const std::vector<T>& entries) {
        return JsonObject({{key, entries}});
    }

    Session Bob = AddVeteran("Bob"), Carl = AddVeteran("Carl"), Dora = AddVeteran("Dora");
};

}  // namespace server
