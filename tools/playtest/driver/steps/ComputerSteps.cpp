// The steps that give the home computer something to show: offers, and people to look for.

#include <algorithm>
#include <array>

#include "game/account/AccountManager.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "local/LocalServer.h"
#include "playtest/driver/Step.h"
#include "server/residents/Residents.h"

namespace playtest {
namespace {

using namespace rules;

// The order matters: a word's index is cast straight to EDifficulty, so "hard", at index 2,
// becomes the enum's value 2.
constexpr std::array<std::string_view, 4> DIFFICULTIES{"easy", "medium", "hard", "insane"};
constexpr std::int64_t BOUNTY = 2500;
// So that the rows of a full inbox are not signed by neighbours.
constexpr int SENDER_STRIDE = 4;
constexpr size_t NUM_OF_SIGNERS = 5;

// A difficulty word is tried first, so a player who is called "easy" could not be the subject of a
// tip-off. Only the fields that depend on the kind of message are filled in here; the step adds
// the rest.
Message_Json MakeOffer(server::Call& call, const std::string& subject) {
    if (const auto difficulty = std::ranges::find(DIFFICULTIES, subject); difficulty != DIFFICULTIES.end()) {
        return {.Type = EMessageType::HitmanJob,
                .Difficulty = static_cast<EDifficulty>(difficulty - DIFFICULTIES.begin())};
    }
    const server::Player* target = call.World.FindPlayerNamed(subject);
    if (!target) throw Failure("'{}' is neither a difficulty nor a player", subject);
    return {.Type = EMessageType::PlayerLocation, .Name = target->Name, .PlayerID = target->ID};
}

}  // namespace

// The same message goes to the server's record and to the running game's inbox, which is why no
// restart is needed.
PLAYTEST_STEP(Offer, "offer easy|medium|hard|insane|NAME [accepted]",
              "Puts a hitman job, or a tip-off about that player, in the inbox of both sides.") {
    const std::string subject = args.Word();
    const bool bIsAccepted = args.Take("accepted");
    session.Server().Edit(session.PlayerID(), [&](server::Call& call) {
        auto& messages = call.Player.Inbox.Messages;
        const auto& limits = call.Tuning.CooldownTimes;
        Message_Json offer = MakeOffer(call, subject);
        offer.ID = call.Player.NewID();
        // The sender follows from how full the inbox is: with 0 to 4 messages it is 1, 5, 9, 13 or
        // 17, and with 5 it is 1 again.
        offer.Sender = 1 + SENDER_STRIDE * static_cast<int>(messages.size() % NUM_OF_SIGNERS);
        offer.Bounty = BOUNTY;
        offer.bIsAccepted = bIsAccepted;
        // An offer that is still open gets no end time here. The limit counts from the server's
        // clock and depends on the kind of offer.
        if (bIsAccepted)
            offer.EndTime =
                call.Now + (offer.Type == EMessageType::HitmanJob ? limits.HitmanJob : limits.PlayerLocation);
        messages.push_back(offer);
        game::Account().ComputerInbox.Messages.push_back(offer);
    });
    // This waits until the edit is over, so that the hints are worked out with the new message in
    // the inbox.
    game::GameManager::Instance->CurrentPlace->RefreshHints();
}

PLAYTEST_STEP(Residents, "residents", "Moves in the residents whom the game's own server has.") {
    session.Server().Edit(session.PlayerID(),
                          [](server::Call& call) { HouseResidents(call.Data, call.Content, call.Luck, call.Now); });
}

// The edit is opened on the named player's ID, not on the session's own, so call.Account is the
// account of the one who is banned.
PLAYTEST_STEP(Ban, "ban NAME", "Runs another player out of town.") {
    session.Server().Edit(session.IDOf(args.Word()),
                          [](server::Call& call) { call.Account.BannedUntil = server::Account::FOREVER; });
}

}  // namespace playtest
