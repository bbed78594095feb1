/*
 * Sets the stage for tests in which one player acts on another. Most helpers write the wanted
 * state straight into the stored records, while Track goes through the server's functions under
 * the client's session. Bob and Carol are signed up as members, and SetUp then raises all three
 * players.
 */
#pragma once

#include "server/steps/Marriage.h"
#include "support/server/FunctionTest.h"

namespace server {

// Three veterans, alike in everything: Alice, who makes the calls, Bob and Carol.
class RivalsTest : public FunctionTest {
protected:
    void SetUp() override {
        for (const Session* player : {&Caller, &Bob, &Carol}) Server.MakeVeteran(player->PlayerID);
    }

    Player Read(const Session& player) { return Server.Read(player.PlayerID); }
    void EditOf(const Session& player, const std::function<void(Call&)>& work) { Server.Edit(player.PlayerID, work); }
    void Ban(const Session& player) {
        EditOf(player, [](Call& call) { call.Account.BannedUntil = Account::FOREVER; });
    }
    void Erase(const Session& player) {
        // Erasure falls due at the edit's own moment, and the minute skipped afterwards puts that
        // moment in the past.
        EditOf(player, [](Call& call) { call.Account.DeleteAt = call.Now; });
        Server.Skip(std::chrono::minutes{1});
    }

    void MarryTo(const Session& spouse) {
        // The spouse is looked up in the world and dereferenced at once, so the session must
        // belong to a player who exists there.
        Edit([&](Call& call) { Marry(call, call.Player, *call.World.FindPlayer(spouse.PlayerID)); });
    }
    void FoundGangWith(const Session& member) {
        Edit([&](Call& call) {
            Gang& gang = *call.World.FoundGang("Ravens");
            // Membership is recorded twice, as the gang's name in the player and as an entry in
            // the gang's list. Both are written in one edit so that they agree.
            for (Player* player : {&call.Player, call.World.FindPlayer(member.PlayerID)}) {
                player->Gang = gang.Name;
                gang.Members.Members.push_back({.ID = player->ID, .Name = player->Name});
            }
        });
    }

    // Has a price quoted, and answers it.
    Json Track(const Session& client, const Session& target, EShareInfoType share = EShareInfoType::Private,
               EPaymentMethod method = EPaymentMethod::Money) {
        InvokeAs(client, API::VIVUVAskTarget, {{"ID", target.PlayerID}});
        return InvokeAs(client, API::VIVUVTargetDeal, {{"PaymentMethod", method}, {"Share", share}});
    }
    void WaitForTheSearch() {
        // Skips what the cooldown has left once the tracking time is taken off: a cooldown of 60
        // minutes with 15 of tracking would skip 45.
        Server.Skip(Title().VIVUVTime.CooldownTime - std::chrono::minutes{Title().VIVUVTime.TrackTimeInMinutes});
    }

    // Puts an offer about that player in Alice's inbox, and returns its id.
    std::string TipOff(const Session& target, std::int64_t bounty = 1000) {
        std::string id;
        Edit([&](Call& call) {
            id = call.Player.NewID();
            call.Player.Inbox.Messages.push_back(
                {.ID = id, .Type = EMessageType::PlayerLocation, .PlayerID = target.PlayerID, .Bounty = bounty});
        });
        return id;
    }

    Session Bob = AddPlayer("Bob");
    Session Carol = AddPlayer("Carol", EGender::Female);
};

}  // namespace server
