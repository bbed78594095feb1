#pragma once

#include "engine/render/SpriteRenderer.h"
#include "game/frame/world/Interactable.h"

namespace game {

class ShootingRangeGameplay;

enum class EShootingRangeShootResult : uint8_t { Headshot, Body, LowerBody, Miss };
ENUM_NAMES(EShootingRangeShootResult, Headshot, Body, LowerBody, Miss);

// A cut-out on a hinge. It rises when it is called, and stays up until it is hit.
class ShootingRangeTarget : public Component {
public:
    // It rises after a wait between those times.
    void Setup(float minTime, float maxTime);
    // Only a target that is up and still can be hit.
    void OnHit(EShootingRangeShootResult result, int multiplier, Vec2 point);
    bool IsUp() const { return State == EState::Up; }

    void Describe(Fields& fields) override;

    // The seconds that a rise or a fall takes.
    float AnimSpeed = 1;

private:
    enum class EState { Down, Rising, Up, Falling };

    void OnCreated() override;
    void OnFrame() override;
    void Animate();
    void SetHeight(float share);

    Ref<ShootingRangeGameplay> Controller;
    Ref<SpriteRenderer> Hole;
    float TargetUpScale = 1;

    EState State = EState::Down;
    float CurrentAnimTime = 0;
    // Until it rises. It may be called again while it is still falling.
    std::optional<float> SetupTime;
};

// A zone of a target, or an area in which a shot is a miss.
class ShootingRangeTargetPart : public Component, public IInteractable {
public:
    void OnClick(const TapHit& hit) override;

    void Describe(Fields& fields) override;

    EShootingRangeShootResult ShootResult = EShootingRangeShootResult::Miss;
    int Multiplier = 1;
};

}  // namespace game
