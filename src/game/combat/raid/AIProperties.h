#pragma once

#include "game/avatar/AnimationState.h"
#include "rules/items/ItemDefinitions.h"

namespace game {

// The mind of one of the raid's enemies, apart from any figure. One with cover pops out for a volley now and then.
// One without fires volley after volley, and sidesteps between two spots.
class AIProperties {
public:
    AIProperties(const rules::Weapon& weapon, int health, bool bCover);

    // One frame. True when he fires a shot in it.
    bool AI(float seconds);
    // True for the hit that brings him down, and for no later one.
    bool TakeDamage(int damage);

    bool IsDead() const { return Health <= 0; }
    float HealthLeft() const { return static_cast<float>(Health) / static_cast<float>(FullHealth); }
    bool IsInCover() const { return bHasCover && !bIsOut; }
    // He is firing, or just about to.
    bool IsAiming() const;
    // An automatic weapon blazes throughout a volley, and any other flashes with each shot.
    bool IsFlashing() const;

    int Damage;
    // How far he is from his post, towards the middle of the room.
    float X;
    EAnimationState Pose;

private:
    void Move(float seconds);
    void OnArrived();
    void StartVolley();
    bool AIShoot(float seconds);

    bool bIsSemiAutomatic;
    float ShotDelay;
    bool bHasCover;
    int FullHealth;
    int Health;

    // At the farther of his two spots.
    bool bIsOut = false;
    // Until his next move, and then into it.
    float WaitTime;
    float TransitionTime = 0;

    bool bIsFiring = false;
    float FireWaitTime = 0;
    float FireTime = 0;
    float CurrentDelay = 0;
};

}  // namespace game
