#pragma once

#include <vector>

#include "engine/render/SpriteRenderer.h"
#include "game/frame/world/Interactable.h"

namespace game {

// Something to tap in a mini-game. Each tap reports the next status of its list, and the last one again and again. When
// the player hesitates, a hand shows where to tap.
class GameplayTouch : public Component, public IInteractable {
public:
    void UpdateActive(bool bActive);
    void OnClick(const TapHit& hit) override;

    void Describe(Fields& fields) override;

private:
    void OnCreated() override;
    void OnFrame() override;

    std::vector<int> Status;
    // For each step, 1 if the hint's animation repeats.
    std::vector<int> bIsContinuos;
    Ref<SpriteRenderer> TouchHereRenderer;
    float ShowTime = 1;
    float AnimationTime = 1;
    float AnimationStartScale = 1;

    size_t CurrentIndex = 0;
    float InitialScale = 1;
    float WaitTime = 0;
    float CurrentAnimationTime = 0;
    bool bIsActive = false;
};

}  // namespace game
