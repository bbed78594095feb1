#pragma once

#include <array>

#include "game/driving/ai/AIPoliceController.h"

namespace game {

// A patrol car. It cruises until the pursuit starts; then it chases along the lanes, and attacks when it gets the
// chance.
class AICopCarController : public AIPoliceController {
public:
    static constexpr std::array SPAWN_DISTANCES{50.f, 75.f, 100.f};
    static constexpr float FIRST_SPAWN_DISTANCE = 120;
    static constexpr float DISAPPEAR_DISTANCE = 400;

    void Begin(float x, int lane, float speedKPH);

    // At 0 it pulls alongside the player. At any other it rams.
    int Tactic = 0;

private:
    void OnFixedStep() override;
    void OnTouchedPlayer() override { bHit = Rams(); }

    bool Rams() const { return Tactic != 0; }
    bool IsPlayerSlow() const;
    bool IsAheadOfPlayer() const;
    bool AttackCheck() const;

    void Cruise();
    void Chase();
    void Attack();
    void Surround(Vec2 target);
    // These two work the pedals and the wheel on the way to a player who has stopped.
    void CloseIn();
    void SwingOut();
    Vec2 SpotBesidePlayer() const;

    // It has just rammed the player, and is backing off for another go.
    bool bHit = false;
    // The player has stopped behind it.
    bool bBacksUp = false;
};

}  // namespace game
