/*
 * Prepares calls in which the caller asks about a target, pays for it, asks who has tracked them,
 * and attacks. A payment needs the question before it, so that question is posted during
 * preparation and only the payment is left to time. The attack skips those calls and writes the
 * finished deal straight into the caller's record.
 */
#include "bench/city/City.h"
#include "rules/combat/Attacks.h"
#include "server/functions/computer/Tracker.h"

namespace bench {
namespace {

using namespace server;

// Each round has a target of its own, since the last one's may be in hospital. None is in the caller's gang.
const std::string& TargetOf(const City& city) {
    // In a city of 2000, round 3 takes player 1003. The rounds must stay below half the city's
    // size, or `ID` throws.
    return city.ID(city.Size() / 2 + city.Round);
}

backend::Request AskForPrice(City& city) {
    return city.Function(API::VIVUVAskTarget, {{"ID", TargetOf(city)}});
}

backend::Request PayAndShareWithGang(City& city) {
    city.Edit(City::JoinGang);
    city.Server.Post(AskForPrice(city));
    return city.Function(API::VIVUVTargetDeal,
                         {{"PaymentMethod", EPaymentMethod::Money}, {"Share", EShareInfoType::Gang}});
}

backend::Request AskWhoIsTracking(City& city) {
    city.Edit([&](Call& call) {
        // Players from 0 on are recorded as trackers, as many as the tuning keeps, so the answer
        // has a full list to deal with.
        for (int client = 0; client < call.Content.Get<TrackerTuning>().NamesKept; ++client)
            RecordTracking(call.For(*call.World.FindPlayer(city.ID(client))), call.Player);
    });
    return city.Function(API::VIVUVAskInfo);
}

backend::Request BuyTheNames(City& city) {
    city.Server.Post(AskWhoIsTracking(city));
    return city.Function(API::VIVUVInfoDeal, {{"PaymentMethod", EPaymentMethod::Money}});
}

// A win, which moves both players on three leaderboards.
backend::Request Attack(City& city) {
    // The low dice and the target's minimal health bring about the win. The dice stay loaded until
    // `Reset`.
    city.Server.LoadDice(EDice::Low);
    city.Edit(City::JoinGang);
    city.Edit([&](Call& call) {
        Player& target = *call.World.FindPlayer(TargetOf(city));
        target.HealthPoints = MIN_HEALTH_POINTS;
        call.Player.VIVUV = {
            .State = EVIVUVState::Deal, .ID = target.ID, .EndTime = call.Now + std::chrono::minutes{1}};
    });
    return city.Function(API::AttackPlayer, {{"Type", ECircleType::Target}});
}

const CityCall COMPUTER_CALLS[]{{API::VIVUVAskTarget, AskForPrice},
                                {API::VIVUVTargetDeal, PayAndShareWithGang},
                                {API::VIVUVAskInfo, AskWhoIsTracking},
                                {API::VIVUVInfoDeal, BuyTheNames},
                                {API::AttackPlayer, Attack}};

}  // namespace
}  // namespace bench
