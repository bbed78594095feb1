#pragma once

#include <vector>

#include "game/combat/range/RangeEffects.h"
#include "game/combat/range/ShootingRangeTarget.h"
#include "game/stage/world/GameplayBase.h"

namespace game {

class ShootingRangeGameplayUI;
class ShootingRangePractice;

// A timed shoot at targets that pop up, more of them and sooner as the clock runs down. See docs/combat.md.
class ShootingRangeGameplay : public GameplayBase {
public:
    void Initialize(ShootingRangePractice& booth);
    void StartGame();
    void GoBack();

    // It is free to be raised.
    void RegisterTarget(ShootingRangeTarget& target) { DeactivatedTargets.emplace_back(&target); }
    void Shoot(EShootingRangeShootResult result, int multiplier, Vec2 point);

    void FreeMemory() override;
    void Describe(Fields& fields) override;

    Ref<RangeEffects> Effects;
    int CurrentScore = 0;
    int NumofShoots = 0;
    int NumofHits = 0;
    // The clock is running.
    bool bIsGameStarted = false;

private:
    Routine OpenScreen();
    void OnScreenOpened(ShootingRangeGameplayUI& screen);
    void OnFrame() override;
    void ReadTouch();
    void RaiseTargets();
    void EndGame();
    float Accuracy() const;

    Ref<ShootingRangePractice> IngameUI;
    Ref<ShootingRangeGameplayUI> GameplayUI;
    std::vector<Ref<ShootingRangeTarget>> DeactivatedTargets;
    // Those that are waiting to rise, rising or up.
    int NumofActivedTargets = 0;
    size_t CurrentLevel = 0;
    // The seconds that are left.
    float CurrentTime = 0;
};

}  // namespace game
