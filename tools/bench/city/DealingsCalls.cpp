/*
 * Prepares calls that involve one other player: a proposal, a divorce, two steps of tracking, and
 * an attack by way of a tip. Each kind has its own hundred of the city's players and moves on by
 * one every round, so it does not meet what another kind left behind.
 */
#include "bench/city/City.h"
#include "rules/combat/Attacks.h"
#include "server/steps/Marriage.h"

namespace bench {
namespace {

using namespace server;

// Another one in each round, since the last one remembers.
const std::string& Stranger(const City& city, int group) {
    constexpr int GROUP_SIZE = 100;
    // Group 3 in round 7 is player 307. Round 100 would reach into the next group, and group 4
    // needs a city of more than 400 players.
    return city.ID(group * GROUP_SIZE + city.Round);
}

backend::Request Propose(City& city) {
    city.Edit([](Call& call) { call.Player.Gender = EGender::Female; });
    return city.Function(API::Propose, {{"ID", Stranger(city, 1)}});
}

backend::Request Divorce(City& city) {
    city.Edit([&](Call& call) { Marry(call, call.Player, *call.World.FindPlayer(Stranger(city, 2))); });
    return city.Function(API::Divorce);
}

backend::Request AskForTarget(City& city) {
    return city.Function(API::VIVUVAskTarget, {{"ID", Stranger(city, 3)}});
}

backend::Request TrackTarget(City& city) {
    // The deal refers to a target asked for earlier, so the question is posted first.
    city.Server.Post(AskForTarget(city));
    return city.Function(API::VIVUVTargetDeal, {{"PaymentMethod", 0}, {"Share", EShareInfoType::Private}});
}

backend::Request Attack(City& city) {
    city.Edit([&](Call& call) {
        // Replaces the whole inbox, so the tip is the only message and `front` finds it. Its ID is
        // the one in the request.
        call.Player.Inbox.Messages = {{.Type = EMessageType::PlayerLocation}};
        Message_Json& tip = call.Player.Inbox.Messages.front();
        tip.ID = "tip";
        tip.PlayerID = Stranger(city, 4);
        tip.bIsAccepted = true;
        tip.EndTime = call.Now + std::chrono::hours{1};
    });
    return city.Function(API::AttackPlayer, {{"Type", ECircleType::PlayerLocation}, {"ID", "tip"}});
}

const CityCall CALLS[]{{API::Propose, Propose},
                       {API::Divorce, Divorce},
                       {API::VIVUVAskTarget, AskForTarget},
                       {API::VIVUVTargetDeal, TrackTarget},
                       {API::AttackPlayer, Attack}};

}  // namespace
}  // namespace bench
