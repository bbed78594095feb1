/*
 * Settles a street race from the game's claim. The open race is consumed, and the claim is held
 * against the vehicle, the time since the start and the road lengths for the race. A claim that
 * cannot be true is marked as a cheat. A bust jails the player and impounds the vehicle, while the
 * other outcomes go through DriveHome, which puts the worn vehicle back and ends in Win or Lose.
 * The stake left the purse at the start, so Win has to return it and Lose has nothing to take.
 */
#include "server/functions/driving/Runs.h"
#include "server/runner/Function.h"
#include "server/steps/BanMeter.h"
#include "server/steps/DailyJobs.h"
#include "server/steps/Fights.h"
#include "server/steps/Inventory.h"
#include "server/steps/Offers.h"
#include "server/steps/Payment.h"
#include "server/steps/Rewards.h"
#include "strings/API.h"
#include "strings/JsonKeys.h"

namespace server {
namespace {

constexpr int CHEAT = 2;
constexpr int NOT_STARTED = 3;
constexpr int NOT_OWNED = 5;
constexpr int UNKNOWN_RIVAL = 6;
constexpr int UNKNOWN_OUTCOME = 7;

Reply Answer(ERaceResult result) {
    return {{JsonKeys::Result, result}};
}

Reply Win(Call& call, const RunSettlement& run, const OpenRace& race) {
    const std::int64_t winnings = RaceWinnings(race.Bet, call.Tuning.Bonuses.MoneyBonus);
    // The stake goes back apart from the winnings, so only the winnings count towards the daily
    // job.
    race.ReturnStake(call.Player);
    call.Player.AddMoney(winnings);
    AdvanceDailyJob(call, EDailyJobType::Money, winnings);
    AdvanceDailyJob(call, EDailyJobType::StreetRace, 1);
    return Answer(ERaceResult::Won)
        .With(Settle(call, EOutcome::Won, run.ExperienceFor(call.Content.Get<RunTuning>().RaceWon)));
}

Reply Lose(Call& call, const RunSettlement& run, bool bHasFinished) {
    const auto& tuning = call.Content.Get<RunTuning>();
    const int experience = bHasFinished ? run.ExperienceFor(tuning.RaceLost) : tuning.FailedExperience;
    return Answer(bHasFinished ? ERaceResult::Beaten : ERaceResult::Unfinished)
        .With(Settle(call, EOutcome::Lost, experience));
}

Reply DriveHome(Call& call, const RunSettlement& run, const OpenRace& race, EDriveOutcome outcome) {
    // The game does not tell second place from giving up. A run that was too short to finish was given up.
    const bool bHasFinished = outcome != EDriveOutcome::Wrecked && run.CouldHaveFinished();
    // A success always passes here, since IsPossible has turned away one that was too short to
    // finish. Other runs that fail this still earn speed points and skill below.
    if (bHasFinished) {
        run.RecordSpeed();
        run.AdvanceDailyJobs();
    }
    // WornVehicle returns a copy, so the wear reaches the player only through Put.
    const VehicleInstance worn = run.WornVehicle();
    Put(call.Player, worn);
    return (outcome == EDriveOutcome::Success ? Win(call, run, race) : Lose(call, run, bHasFinished))
        .With(run.AddSpeedPoints())
        .With(run.AddSkill(bHasFinished))
        .With({{JsonKeys::VehicleSP, worn.SpeedPoints}});
}

Reply Impound(Call& call, VehicleInstance vehicle) {
    const auto& tuning = call.Content.Get<RunTuning>();
    const TimeSpan hold = std::chrono::minutes(tuning.ImpoundMinutes);
    // Discounted takes the share to strike off, so a fee of 10 percent is passed as 90.
    const Prices_Json fee = Discounted(vehicle.Definition->GetListPrices(), 100 - tuning.ImpoundFeePercent);
    vehicle.Impound(call.Now + hold, fee);
    Put(call.Player, vehicle);
    // The player may have switched vehicles since the race began, and that other choice is kept.
    if (call.Player.CurrentVehicle == vehicle.InstanceID) call.Player.CurrentVehicle.reset();
    return {{JsonKeys::ImpoundTime, hold}, {JsonKeys::Fee, fee.Money}, {JsonKeys::FeeCoins, fee.Coins}};
}

Reply Bust(Call& call, const RunSettlement& run) {
    // Booked before either offer is tried, so the arrest stands whichever reply follows. A
    // location is tried only when no hitman job came up.
    const Reply arrest = run.Arrest().With(Impound(call, run.WornVehicle()));
    if (const auto job = MaybeOfferHitmanJob(call))
        return Answer(ERaceResult::JailedWithHitmanJob).With(arrest).With(*job);
    if (const auto tip = MaybeOfferPlayerLocation(call))
        return Answer(ERaceResult::JailedWithLocation).With(arrest).With(*tip);
    return Answer(ERaceResult::Jailed).With(arrest);
}

Reply StreetRaceResult(Call& call) {
    const RunClaim claim(call, UNKNOWN_OUTCOME);

    const auto race = ConsumeActivity<OpenRace>(call, NOT_STARTED);
    const auto mine = OrRefuse(FindOwned<VehicleInstance>(call, race.InstanceID), NOT_OWNED);
    const Vehicle& rival = OrRefuse(call.Items.AllVehicles.Find(race.Rival), UNKNOWN_RIVAL);
    // The higher unlock level picks the road: 12 against 20 uses the range for 20.
    const int level = std::max(mine.Definition->Unlock, rival.Unlock);
    const auto& distance = DistanceRangeOf(call.Tuning.VehicleDistanceRanges.Car, level);
    const RunSettlement run(call, claim, race, mine, {distance.MinDistance, distance.MaxDistance});
    // The armor is the vehicle's present one less the claimed damage, so a recent attack excuses a
    // success that leaves none.
    const bool bIsWreck = !run.CouldHaveSurvived() && !WasAttackedLately(call.Player, call.Now);
    if (!run.IsPossible() || (claim.Outcome == EDriveOutcome::Success && bIsWreck)) return MarkCheat(call, CHEAT);

    const Reply settled =
        claim.Outcome == EDriveOutcome::Busted ? Bust(call, run) : DriveHome(call, run, race, claim.Outcome);
    return settled.With(Balances(call.Player));
}

const Function FUNCTION{API::StreetRaceResult, StreetRaceResult};

}  // namespace
}  // namespace server
