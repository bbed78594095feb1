#include "server/functions/driving/Runs.h"
#include "server/runner/Function.h"
#include "server/steps/Cooldowns.h"
#include "server/steps/Tutorial.h"
#include "strings/API.h"

namespace server {
namespace {

constexpr int UNKNOWN_TYPE = 2;
// The tutorial's theft can be begun again and again, so there must be nothing in it worth fishing for.
constexpr int TUTORIAL_LEVEL = 1;

// Any that the dealer would sell to a player of this level, the dear ones less often.
const Vehicle& DrawVehicle(const Call& call, EVehicleType type, int level) {
    std::vector<const Vehicle*> onShow;
    for (const Vehicle& vehicle : call.Items.AllVehicles) {
        if (vehicle.Type == type && vehicle.bIsBuyable && vehicle.Unlock <= level) onShow.push_back(&vehicle);
    }
    const double rarity = call.Content.Get<RunTuning>().Rarity;
    return *onShow[call.Luck.WeightedIndex(onShow,
                                           [&](const Vehicle* vehicle) { return std::pow(vehicle->Price, -rarity); })];
}

Reply VehicleTheft(Call& call) {
    const EDriveType type = ReadTheftType(call, UNKNOWN_TYPE);
    const bool bIsMotorcycle = type == EDriveType::MotorcycleTheft;

    RefuseWithPenalty(call);
    const auto& cooldowns = call.Tuning.CooldownTimes;
    auto& dealership = bIsMotorcycle ? call.Player.MotorcycleDealership : call.Player.CarDealership;
    const bool bIsTutorial = OwesTutorialStep(call.Player, TutorialSteps::THEFT);
    if (bIsTutorial) dealership.Time = call.Now;
    StartCooldownOrRefuse(call, dealership.Time,
                          bIsMotorcycle ? cooldowns.MotorcycleDealership : cooldowns.CarDealership);

    const Vehicle& vehicle = DrawVehicle(call, bIsMotorcycle ? EVehicleType::Motorcycle : EVehicleType::Car,
                                         bIsTutorial ? TUTORIAL_LEVEL : call.Level());
    OpenActivity(call, OpenTheft{.Type = type, .ItemID = vehicle.ID});
    return {{JsonKeys::ItemID, vehicle.ID}};
}

const Function FUNCTION{API::VehicleTheft, VehicleTheft};

}  // namespace
}  // namespace server
