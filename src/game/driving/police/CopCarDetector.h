#pragma once

#include <optional>

#include "engine/physics/Trigger.h"
#include "game/driving/police/Pursuit.h"

namespace game {

// A circle round the player's vehicle that knows which police are in it.
class CopCarDetector : public Component {
public:
    static constexpr float NO_CHASE_RADIUS = 100;
    static constexpr float CHASE_RADIUS = 50;

    // Whether one has drawn level with the player, in any lane. That is what starts a pursuit.
    bool IsCopAlongside() const;
    // From here on it is as wide as the police can see.
    void BeginChase();
    // The way from the player to the nearest that can still move.
    std::optional<Vec2> FindNearest() const;
    EPoliceRange CheckDistances() const;
    // The one that has been in it longest, or null.
    const RigidBody* GetCopCar() const;

private:
    void OnCreated() override;

    Ref<Trigger> Collider;
};

}  // namespace game
