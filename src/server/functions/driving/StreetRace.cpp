/*
 * Starts a street race. Penalties, the cooldown, the player's current vehicle, the rival and the
 * bet are checked in turn, and the bet is taken only once they have all passed. An OpenRace keeps
 * what was paid and from where, so that StreetRaceResult can hand the stake back on a win.
 */
#include "server/functions/driving/Runs.h"
#include "server/runner/Function.h"
#include "server/steps/Cooldowns.h"
#include "server/steps/Inventory.h"
#include "server/steps/Payment.h"
#include "strings/API.h"

namespace server {
namespace {

constexpr int NO_VEHICLE = 2;
constexpr int NOT_OWNED = 3;
constexpr int WRECKED = 4;
constexpr int UNKNOWN_RIVAL = 5;
constexpr int RIVAL_IS_NO_RACER = 6;
constexpr int OWN_IS_NO_RACER = 7;
constexpr int TIERS_TOO_FAR_APART = 8;
constexpr int BET_OUT_OF_RANGE = 9;

Reply StreetRace(Call& call) {
    const std::string rivalID = call.Arguments.Text("Rival");
    const std::int64_t bet = call.Arguments.Long("Bet");

    RefuseWithPenalty(call);
    StartCooldownOrRefuse(call, call.Player.StreetRace.Time, call.Tuning.CooldownTimes.StreetRace);
    const auto mine =
        OrRefuse(FindOwned<VehicleInstance>(call, OrRefuse(call.Player.CurrentVehicle, NO_VEHICLE)), NOT_OWNED);
    RefuseIf(mine.bIsImpounded, NO_VEHICLE);
    RefuseIf(mine.CurrentArmor <= 0, WRECKED);
    RefuseIf(!mine.Definition->CanRace(), OWN_IS_NO_RACER);

    const Vehicle& rival = OrRefuse(call.Items.AllVehicles.Find(rivalID), UNKNOWN_RIVAL);
    RefuseIf(!rival.CanRace() || rival.Feature, RIVAL_IS_NO_RACER);
    RefuseIf(std::abs(rival.RaceTier - mine.Definition->RaceTier) > 1, TIERS_TOO_FAR_APART);
    // The rival's tier sets the limits, not the player's: a tier 1 car against a tier 2 rival bets
    // within entry 2.
    const RaceBet_Json& limits = call.Tuning.StreetRaceBets.Bets.at(rival.RaceTier);
    RefuseIf(bet < limits.MinBet || bet > limits.MaxBet, BET_OUT_OF_RANGE);

    // A copy, while `after` refers to the live purse, so the differences show what each place
    // gave. If the bet lowers cash by 300 and the bank by 200, Stake.Cash is 300 and StakeFromBank
    // 200.
    const Purse before = call.Player;
    PayOrRefuse(call, {.Money = bet}, EPaymentMethod::Money, Balances(call.Player));
    const Purse& after = call.Player;
    OpenActivity(call, OpenRace{.InstanceID = mine.InstanceID,
                                .Rival = rival.ID,
                                .Bet = bet,
                                .Stake = {.Cash = before.Money.Cash - after.Money.Cash,
                                          .Safe = before.Money.Safe - after.Money.Safe},
                                .StakeFromBank = before.Bank - after.Bank});
    return RACE_ACCEPTED;
}

const Function FUNCTION{API::StreetRace, StreetRace};

}  // namespace
}  // namespace server
