#pragma once

#include <deque>
#include <optional>
#include <vector>

#include "game/driving/ai/AICopCarController.h"
#include "game/driving/ai/AIK9Controller.h"
#include "game/driving/police/Roadblock.h"
#include "game/frame/assets/ObjectPool.h"
#include "rules/Tuning.h"

namespace game {

// Sends the police: one patrol car to be overtaken, and once the pursuit is on the waves of cars, the dog units and the
// roadblocks of the present wanted level. All of them stand under its object, and vanish with it.
class PoliceDispatch : public Component {
public:
    void Initialize(DriveGameplay& run);
    // Readies the force of the level that the pursuit is at. What earlier levels sent stays until it is left behind.
    void NextConditionLevel();
    void Update(float seconds);

    // Seconds until the next wave, while one is on its way.
    std::optional<float> GetBackupTimeLeft() const;

    // The cars of this wave that are in play or still to come.
    int TotalCopCars = 0;
    std::vector<Ref<AIK9Controller>> K9s;
    Ref<Roadblock> Block;

private:
    const Tuning::ConditionLevel& Level() const;
    void PrepareCopCars();
    void PrepareK9s();
    void PrepareRoadblock();

    AICopCarController* TakeCopCar();
    bool ShouldReturn(AICopCarController& cop, ObjectPoolNode& node, ObjectPoolBase& pool);
    void SpawnFirstCop(float seconds);
    void SpawnCops(float seconds);
    void UpdateBackup(float seconds);
    void SpawnK9(float seconds);
    void SpawnRoadblock(float seconds);

    Ref<DriveGameplay> Controller;
    // A pool for each level so far. Only the last sends cars.
    std::deque<ObjectPool<IngameVehicle>> CopCars;

    // Empty once the first car has been sent.
    std::optional<float> FirstCopTimeLeft;
    float CopCarTimeLeft = 0;
    float CurrentBackupTime = 0;
    float CurrentK9SpawnTime = 0;
    float CurrentRoadblockSpawnTime = 0;
    // The level that `Block` belongs to.
    int BlockLevel = 0;
};

}  // namespace game
