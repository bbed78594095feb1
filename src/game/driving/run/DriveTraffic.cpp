/*
 * Keeps a pool of cars for each model and feeds them onto the road in small groups, timed at
 * random. Initialize must come first, as it sets the run and fills the pools that SpawnCar picks
 * from. SpawnCar takes a car out and starts its driver, while ShouldReturn, set as each car's pool
 * condition, decides when it goes back. Both keep NumofTrafficCarsInUse, which Update holds
 * against the limit.
 */
#include "game/driving/run/DriveTraffic.h"

#include "engine/templates/Fields.h"
#include "game/account/items/Items.h"
#include "game/avatar/IngameVehicle.h"
#include "game/driving/Road.h"
#include "game/driving/ai/AITrafficCarController.h"
#include "game/driving/run/DriveGameplay.h"
#include "game/frame/assets/PendingLoads.h"

namespace game {
namespace {

constexpr float TRAFFIC_SPAWN_MIN_TIME = 3;
constexpr float TRAFFIC_SPAWN_MAX_TIME = 5;
constexpr int MAX_TRAFFIC_CARS = 20;
constexpr int MOST_AT_ONCE = 4;

// A kind of car in the traffic, and how many of it there are.
struct Model {
    std::string_view ItemID;
    int Count;
};
// The counts add up to 20, the same as MAX_TRAFFIC_CARS; keep the two in step.
constexpr std::array<Model, 7> TRAFFIC_CARS{
    {{"00_001", 3}, {"00_006", 4}, {"00_008", 4}, {"00_010", 2}, {"00_013", 2}, {"00_014", 3}, {"00_026", 2}}};

float DrawSpawnTime() {
    return Random::Play().Range(TRAFFIC_SPAWN_MIN_TIME, TRAFFIC_SPAWN_MAX_TIME);
}

}  // namespace

REGISTER_COMPONENT(DriveTraffic);

void DriveTraffic::Initialize(DriveGameplay& run, PendingLoads& loads) {
    Controller = &run;
    SpawnTimeLeft = DrawSpawnTime();
    for (const Model& model : TRAFFIC_CARS) {
        // The run would wait for ever for a model that the catalog lacks.
        if (!AllItems().AllVehicles.Find(model.ItemID)) continue;
        // Expect() is called as the lambda is built, so the load is registered before the pool
        // begins to work. Holding `model` by reference is fine because the table is static.
        const auto seat = [this, &model, onLoaded = loads.Expect()](IngameVehicle& car, ObjectPoolNode& node) {
            auto& driver = AIController::Seat<AITrafficCarController>(*Controller, car, model.ItemID);
            node.SetCondition([this, &driver] { return ShouldReturn(driver); });
            onLoaded();
        };
        // A deque leaves its elements in place when it grows at the end, so the earlier pools keep
        // their addresses.
        TrafficCars.emplace_back().Initialize(model.ItemID, model.Count, 0, &Owner(), seat);
    }
}

void DriveTraffic::Update(float seconds) {
    const int free = MAX_TRAFFIC_CARS - NumofTrafficCarsInUse;
    // The timer runs on while the road is full, so new cars come in the first update that finds
    // room.
    if ((SpawnTimeLeft -= seconds) > 0 || free <= 0) return;

    // The upper bound is exclusive, hence the + 1: with 2 places free, 1 or 2 cars are tried.
    for (int count = Random::Play().Range(1, std::min(free, MOST_AT_ONCE) + 1); count > 0; --count) {
        // Leaving here skips the new draw of the timer, so the next update tries again with
        // another spot. Cars already placed stay.
        if (!SpawnCar()) return;
    }
    SpawnTimeLeft = DrawSpawnTime();
}

bool DriveTraffic::SpawnCar() {
    Random& random = Random::Play();
    IngameVehicle* car = random.Pick(TrafficCars).GetObjectFromPool();
    // An exhausted pool is no reason to retry at once, so this counts as done and the group goes
    // on with one car fewer.
    if (!car) return true;

    auto& driver = *car->Physics->Owner().Find<AITrafficCarController>();
    const float x = Controller->Ahead(random.Pick(AITrafficCarController::SPAWN_DISTANCES));
    const int lane = random.Range(0, Road::LANE_COUNT);
    // The car is already out of its pool but was not begun or counted; ShouldReturn sends it back
    // through its IsInUse check.
    if (!driver.HasRoomAt(x, lane)) return false;
    driver.Begin(x, lane);
    ++NumofTrafficCarsInUse;
    return true;
}

bool DriveTraffic::ShouldReturn(AITrafficCarController& driver) {
    if (!driver.IsInUse()) return true;
    // A wreck goes as soon as it is out of the picture, since all that come down its lane queue behind it.
    const float distance =
        driver.HasCrashed() ? Controller->OffstageDistance() : AITrafficCarController::DISAPPEAR_DISTANCE;
    if (!Controller->IsBeyond(driver.Owner(), distance)) return false;
    driver.End();
    // This is the only place where the count falls, matching the single rise in SpawnCar; the
    // early return above must leave it alone.
    --NumofTrafficCarsInUse;
    return true;
}

}  // namespace game
