/*
 * Keeps the force of the current wanted level ready and releases it around the player on timers.
 * `Initialize` and `NextConditionLevel` prepare cars, dog units and the roadblock in advance, and
 * `Update` places them; before the pursuit it sends just the one patrol car. A spawn may report
 * back after the level has changed, so the dog and roadblock callbacks compare level numbers
 * before they keep what arrived. Cars on the road outlive their level, until `ShouldReturn` finds
 * them left behind.
 */
#include "game/driving/police/PoliceDispatch.h"

#include "engine/templates/Fields.h"
#include "game/avatar/IngameVehicle.h"
#include "game/driving/Road.h"
#include "game/driving/ai/AITrafficCarController.h"
#include "game/driving/run/DriveGameplay.h"
#include "game/frame/assets/SpawnHelper.h"
#include "strings/Formats.h"
#include "strings/Gameplay.h"

namespace game {
namespace {

constexpr float COP_SPAWN_MIN_TIME = 1;
constexpr float COP_SPAWN_MAX_TIME = 3;
constexpr float FIRST_COP_SPAWN_MIN_TIME = 30;
constexpr float FIRST_COP_SPAWN_MAX_TIME = 45;

// Runs a timer on, and starts it again when it has reached its limit.
bool Elapses(float& timer, float seconds, int limit) {
    timer += seconds;
    if (timer < static_cast<float>(limit)) return false;
    // The overshoot is dropped, so the next wait is a full one.
    timer = 0;
    return true;
}

}  // namespace

REGISTER_COMPONENT(PoliceDispatch);

void PoliceDispatch::Initialize(DriveGameplay& run) {
    Controller = &run;
    FirstCopTimeLeft = Random::Play().Range(FIRST_COP_SPAWN_MIN_TIME, FIRST_COP_SPAWN_MAX_TIME);
    CopCarTimeLeft = Random::Play().Range(COP_SPAWN_MIN_TIME, COP_SPAWN_MAX_TIME);
    NextConditionLevel();
}

const Tuning::ConditionLevel& PoliceDispatch::Level() const {
    return Controller->Chase.ConditionLevel();
}

void PoliceDispatch::NextConditionLevel() {
    // A new level starts with a full wave, whatever was left of the last. The timers for dogs and
    // roadblocks run on from where they stand.
    TotalCopCars = Level().NumofCars;
    PrepareCopCars();
    PrepareK9s();
    PrepareRoadblock();
}

void PoliceDispatch::PrepareCopCars() {
    // The callbacks below hold a reference to this pool. A deque leaves its elements in place when
    // one is added at the end, which a vector would not promise.
    auto& pool = CopCars.emplace_back();
    const int number = Controller->Chase.CurrentConditionLevel;
    // The level's data is copied, so a car seated after a change of level still gets the values of
    // its own pool.
    const auto seat = [this, &pool, number, level = Level()](IngameVehicle& car, ObjectPoolNode& node) {
        auto& cop = AIController::Seat<AICopCarController>(*Controller, car, level.Car);
        cop.Level = number;
        cop.Tactic = level.Tactic;
        cop.SpeedPoints = level.CarSP;
        node.SetCondition([this, &cop, &node, &pool] { return ShouldReturn(cop, node, pool); });
    };
    pool.Initialize(Level().Car, Level().NumofCars, 0, &Owner(), seat);
}

void PoliceDispatch::PrepareK9s() {
    // The exchange empties the list first. Units in use are merely dropped from it and stay on the
    // road.
    for (const auto& unit : std::exchange(K9s, {})) {
        if (!unit->IsInUse()) unit->Vehicle->Owner().Destroy();
    }
    if (Level().K9Type == Formats::NullStringValue) return;

    const auto seat = Bound(this, [this, number = Controller->Chase.CurrentConditionLevel](IngameVehicle* truck) {
        // By the time the truck arrives the level may have moved on, and `Level()` would then
        // describe another unit.
        if (!truck || number != Controller->Chase.CurrentConditionLevel) return;
        K9s.push_back(&AIController::Seat<AIK9Controller>(*Controller, *truck, Level().K9Type));
        K9s.back()->Level = number;
        K9s.back()->SpeedPoints = Level().K9SP;
    });
    // One unit for each spawn distance, which is the number `SpawnK9` waits for.
    for (size_t i = 0; i < AIK9Controller::SPAWN_DISTANCES.size(); ++i) {
        SpawnHelper::Spawn<IngameVehicle>(Level().K9Type, &Owner(), seat);
    }
}

// One that stands on the road stays there, and is replaced once the player has left it behind.
void PoliceDispatch::PrepareRoadblock() {
    if (Block && Block->IsInUse()) return;
    if (Block) std::exchange(Block, {})->Owner().Destroy();
    // Set before the spawn, so that the callback can tell whether a later level has taken over.
    BlockLevel = Controller->Chase.CurrentConditionLevel;
    const auto type = static_cast<ERoadblockType>(Level().RoadblockType);
    if (type == ERoadblockType::None) return;

    SpawnHelper::Spawn<Roadblock>(GameplayKeys::Roadblock, &Owner(),
                                  Bound(this, [this, type, level = BlockLevel](Roadblock* block) {
                                      if (!block || level != BlockLevel) return;
                                      Block = block;
                                      block->Initialize(*Controller, type, Level().RoadblockSP);
                                  }));
}

void PoliceDispatch::Update(float seconds) {
    // The pursuit is off after an escape as well, so waves, dogs and roadblocks end there too.
    if (!Controller->Chase.IsOn()) return SpawnFirstCop(seconds);
    SpawnCops(seconds);
    UpdateBackup(seconds);
    SpawnK9(seconds);
    SpawnRoadblock(seconds);
}

AICopCarController* PoliceDispatch::TakeCopCar() {
    IngameVehicle* car = CopCars.back().GetObjectFromPool();
    return car ? car->Physics->Owner().Find<AICopCarController>() : nullptr;
}

// A car that was taken for a spot that proved blocked is lost to the wave, like one that was left behind.
bool PoliceDispatch::ShouldReturn(AICopCarController& cop, ObjectPoolNode& node, ObjectPoolBase& pool) {
    if (cop.IsInUse() && !Controller->IsBeyond(cop.Owner(), AICopCarController::DISAPPEAR_DISTANCE)) return false;
    cop.End();
    // A car from an earlier level leaves its pool for good and does not touch the present wave's
    // count. The answer is false because its node has just been deleted.
    if (cop.Level != Controller->Chase.CurrentConditionLevel) {
        pool.DeleteNode(node);
        return false;
    }
    // Cars left behind before the pursuit cost the wave nothing, the first patrol car among them.
    if (Controller->Chase.IsOn()) TotalCopCars = std::max(TotalCopCars - 1, 0);
    return true;
}

void PoliceDispatch::SpawnFirstCop(float seconds) {
    // If no car is free the time stays at or below 0, and the next update tries again. The reset
    // after a success makes this happen once.
    if (!FirstCopTimeLeft || (*FirstCopTimeLeft -= seconds) > 0) return;
    AICopCarController* cop = TakeCopCar();
    if (!cop) return;

    const int lane = Road::LaneFromKerb(Controller->Player().Heading(), 0);
    cop->Begin(Controller->Ahead(AICopCarController::FIRST_SPAWN_DISTANCE), lane,
               AITrafficCarController::LANE_SPEEDS[lane]);
    FirstCopTimeLeft.reset();
}

void PoliceDispatch::SpawnCops(float seconds) {
    // A new wait is drawn only after a car has been placed. With no free car or no room, the next
    // update tries again with a newly drawn spot.
    if (TotalCopCars == 0 || (CopCarTimeLeft -= seconds) > 0) return;
    AICopCarController* cop = TakeCopCar();
    if (!cop) return;

    Random& random = Random::Play();
    const VehiclePhysics& player = Controller->Player();
    const int lane = Road::LaneFromKerb(player.Heading(), random.Range(0, Road::LANES_EACH_WAY));
    const float x = Controller->Ahead(random.Pick(AICopCarController::SPAWN_DISTANCES));
    if (!cop->HasRoomAt(x, lane)) return;
    cop->Begin(x, lane, player.GetCurrentSpeedKPH());
    CopCarTimeLeft = random.Range(COP_SPAWN_MIN_TIME, COP_SPAWN_MAX_TIME);
}

void PoliceDispatch::UpdateBackup(float seconds) {
    // A cooldown, or a count above the threshold, sets the wait back to 0. With 5 cars, a
    // threshold of 2 and a backup time of 60, the wait starts when 2 are left, and 60 seconds
    // later the count is 5 again.
    if (!GetBackupTimeLeft() || Controller->Chase.Phase == EPursuitPhase::Cooldown) {
        CurrentBackupTime = 0;
    } else if (Elapses(CurrentBackupTime, seconds, Level().BackupTime)) {
        TotalCopCars = Level().NumofCars;
    }
}

// Stays at the full time during a cooldown, while `UpdateBackup` holds the timer at 0.
std::optional<float> PoliceDispatch::GetBackupTimeLeft() const {
    if (TotalCopCars > Level().BackupThreshold) return std::nullopt;
    return static_cast<float>(Level().BackupTime) - CurrentBackupTime;
}

void PoliceDispatch::SpawnK9(float seconds) {
    const auto& distances = AIK9Controller::SPAWN_DISTANCES;
    // The clock stands still until the whole group has arrived, and while any of it is in use.
    if (K9s.size() != distances.size() || std::ranges::any_of(K9s, &AIK9Controller::IsInUse)) return;
    if (!Elapses(CurrentK9SpawnTime, seconds, Level().K9SpawnTime)) return;

    // The negated heading picks the side that comes towards the player, and the last lane from the
    // kerb is the one by the centre line.
    const int oncoming = Road::LaneFromKerb(-Controller->Player().Heading(), Road::LANES_EACH_WAY - 1);
    for (size_t i = 0; i < K9s.size(); ++i) K9s[i]->Begin(Controller->Ahead(distances[i]), oncoming);
}

void PoliceDispatch::SpawnRoadblock(float seconds) {
    if (!Block || !Block->IsInitialized()) return;
    if (Block->IsInUse()) {
        if (!Controller->IsBeyond(Block->Owner(), Roadblock::DISAPPEAR_DISTANCE)) return;
        // Has to come before `PrepareRoadblock`, which leaves a block in use alone. If the level
        // is still the same, this block is set up again after the next wait.
        Block->Remove();
        if (BlockLevel != Controller->Chase.CurrentConditionLevel) PrepareRoadblock();
    } else if (Elapses(CurrentRoadblockSpawnTime, seconds, Level().RoadblockSpawnTime)) {
        Block->Setup(Controller->Ahead(Roadblock::SPAWN_DISTANCE));
    }
}

}  // namespace game
