#pragma once

#include <deque>

#include "game/frame/assets/ObjectPool.h"

namespace game {

class AITrafficCarController;
class DriveGameplay;
class IngameVehicle;
class PendingLoads;

// Every few seconds it puts some cars on the road ahead of the player, and it takes back those that are far away.
class DriveTraffic : public Component {
public:
    void Initialize(DriveGameplay& run, PendingLoads& loads);
    void Update(float seconds);

    int NumofTrafficCarsInUse = 0;

private:
    // False when the spot that it drew was taken.
    bool SpawnCar();
    bool ShouldReturn(AITrafficCarController& driver);

    Ref<DriveGameplay> Controller;
    std::deque<ObjectPool<IngameVehicle>> TrafficCars;
    float SpawnTimeLeft = 0;
};

}  // namespace game
