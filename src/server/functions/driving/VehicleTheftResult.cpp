/*
 * Settles a theft that was opened earlier, from the outcome that the player claims. The type and
 * the claim are read first, then the open theft is consumed and the run is measured against the
 * vehicle's distance range; a run that is not possible goes to MarkCheat whatever its outcome. A
 * success ends in Keep or Sell, the other outcomes in an arrest or a lost settlement, and the
 * steps add their fields to one reply.
 */
#include "server/functions/driving/Runs.h"
#include "server/runner/Function.h"
#include "server/steps/BanMeter.h"
#include "server/steps/DailyJobs.h"
#include "server/steps/Inventory.h"
#include "server/steps/Offers.h"
#include "server/steps/Rewards.h"
#include "server/steps/Tutorial.h"
#include "strings/API.h"
#include "strings/JsonKeys.h"

namespace server {
namespace {

constexpr int CHEAT_SPEED = 2;
constexpr int UNKNOWN_TYPE = 3;
constexpr int NOT_STARTED = 4;
constexpr int OTHER_DEALERSHIP = 5;
constexpr int UNKNOWN_OUTCOME = 6;
constexpr int UNKNOWN_ITEM = 7;
constexpr int CHEAT_ARMOR = 8;

Reply Answer(ETheftResult result) {
    return {{JsonKeys::Result, result}};
}

Reply Keep(Call& call, const RunSettlement& run) {
    VehicleInstance stolen = run.WornVehicle();
    // Grant supplies the new instance ID, and Put then stores the worn copy under it. Without the
    // Put, the player would own the vehicle as granted, without the wear of the run.
    stolen.InstanceID = Grant(call, *stolen.Definition).InstanceID;
    Put(call.Player, stolen);
    run.RecordSpeed();
    return ResultWithOffer(MaybeOfferHitmanJob(call), ETheftResult::Kept, ETheftResult::KeptWithHitmanJob)
        .With({{JsonKeys::ItemID, stolen.ItemID},
               {JsonKeys::InstanceID, stolen.InstanceID},
               {JsonKeys::VehicleSP, stolen.SpeedPoints}});
}

Reply Sell(Call& call, const RunSettlement& run) {
    const std::int64_t price = run.WornVehicle().GetSalePrice(call.Tuning);
    call.Player.AddMoney(price);
    return ResultWithOffer(MaybeOfferHitmanJob(call), ETheftResult::Sold, ETheftResult::SoldWithHitmanJob)
        .With({{JsonKeys::Price, price}});
}

Reply GetAway(Call& call, const RunSettlement& run, EDriveType type) {
    run.AdvanceDailyJobs();
    AdvanceDailyJob(call, DailyJobOf(type), 1);
    // One free place is enough to keep the vehicle; with none it is sold. Keep or Sell runs before
    // the settlement and the skill, since a chain of With calls is evaluated from left to right.
    return (GarageRoom(call) > 0 ? Keep(call, run) : Sell(call, run))
        .With(Settle(call, EOutcome::Won, run.ExperienceFor(call.Content.Get<RunTuning>().Theft)))
        .With(run.AddSpeedPoints())
        .With(run.AddSkill(true));
}

Reply VehicleTheftResult(Call& call) {
    const EDriveType type = ReadTheftType(call, UNKNOWN_TYPE);
    const RunClaim claim(call, UNKNOWN_OUTCOME);

    const auto theft = ConsumeActivity<OpenTheft>(call, NOT_STARTED);
    RefuseIf(theft.Type != type, OTHER_DEALERSHIP);
    const Vehicle& vehicle = OrRefuse(call.Items.AllVehicles.Find(theft.ItemID), UNKNOWN_ITEM);
    const auto& ranges = call.Tuning.VehicleDistanceRanges;
    const auto& distance =
        DistanceRangeOf(type == EDriveType::MotorcycleTheft ? ranges.Motorcycle : ranges.Car, vehicle.Unlock);
    const RunSettlement run(call, claim, theft, VehicleInstance(vehicle, {}),
                            {THEFT_ROAD_SHARE * distance.MinDistance, THEFT_ROAD_SHARE * distance.MaxDistance});
    // Comes before the switch, so that a failed run is tested too. The tutorial step below then
    // passes with any outcome, not just a success.
    if (!run.IsPossible()) return MarkCheat(call, CHEAT_SPEED);
    PassTutorialStep(call.Player, TutorialSteps::THEFT);

    const int consolation = call.Content.Get<RunTuning>().FailedExperience;
    switch (claim.Outcome) {
        case EDriveOutcome::Success:
            // Armor is tested for a success only, as the one outcome that brings the vehicle home.
            return run.CouldHaveSurvived() ? GetAway(call, run, type) : MarkCheat(call, CHEAT_ARMOR);
        case EDriveOutcome::Busted:
            return run.Arrest().With(ResultWithOffer(MaybeOfferPlayerLocation(call), ETheftResult::Jailed,
                                                     ETheftResult::JailedWithLocation));
        // Giving up earns no experience, and unlike a wreck it adds neither speed points nor
        // skill.
        case EDriveOutcome::GaveUp: return Answer(ETheftResult::Abandoned).With(Settle(call, EOutcome::Lost, 0));
        case EDriveOutcome::Wrecked: break;
    }
    return Answer(ETheftResult::Wrecked)
        .With(Settle(call, EOutcome::Lost, consolation))
        .With(run.AddSpeedPoints())
        .With(run.AddSkill(false));
}

const Function FUNCTION{API::VehicleTheftResult, VehicleTheftResult};

}  // namespace
}  // namespace server
