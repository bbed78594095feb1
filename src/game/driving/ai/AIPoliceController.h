#pragma once

#include "game/driving/ai/AIController.h"

namespace game {

class PoliceLights;

// What every police vehicle does: it runs its lights in a pursuit, counts as tagged when the player first touches it,
// and is worth speed points when it is wrecked. Each counts once for each time it is put on the road.
class AIPoliceController : public AIController, public ICollisionHandler {
public:
    void OnCollisionEnter(const Collision& collision) override;

    // The wanted level that sent it.
    int Level = 0;
    int SpeedPoints = 0;

protected:
    void Deploy(Vec2 location, float rotation, float speedKPH, int layer);
    virtual void OnTouchedPlayer() {}

    void OnFrame() override;

private:
    Ref<PoliceLights> Lights;
    bool bIsTagged = false;
    bool bIsDestroyed = false;
};

// A car of a roadblock. It only comes to rest again when it has been shoved.
class AIRoadblockController : public AIPoliceController {
public:
    void Begin(Vec2 location, float rotation);

private:
    void OnFixedStep() override { Park(); }
};

}  // namespace game
