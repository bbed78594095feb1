/*
 * Moves a target through down, rising, up and falling by stretching its height. A target registers
 * as free on creation and again when hit; the gameplay draws it and calls Setup, which starts a
 * random wait before it rises. Tapped parts pass their result on, to the target for a hit or
 * straight to the gameplay for a miss.
 */
#include "game/combat/range/ShootingRangeTarget.h"

#include "game/combat/range/ShootingRangeGameplay.h"
#include "game/frame/sound/SoundManager.h"
#include "strings/Sounds.h"

namespace game {

void ShootingRangeTarget::OnCreated() {
    Controller = Owner().FindInParents<ShootingRangeGameplay>();
    // Read before SetHeight(0) flattens it; every later height is a share of this.
    TargetUpScale = Owner().LocalScale().y;
    SetHeight(0);
    Controller->RegisterTarget(*this);
}

void ShootingRangeTarget::Setup(float minTime, float maxTime) {
    SetupTime = Random::Play().Range(minTime, maxTime);
}

void ShootingRangeTarget::OnHit(EShootingRangeShootResult result, int multiplier, Vec2 point) {
    // A tap on a target that is not up does not even count as a shot.
    if (!IsUp()) return;
    Controller->Shoot(result, multiplier, point);
    Controller->RegisterTarget(*this);
    State = EState::Falling;
    Hole->Owner().SetPosition(point);
    Hole->Owner().SetActive(true);
}

void ShootingRangeTarget::OnFrame() {
    if (SetupTime && (*SetupTime -= Time::Delta()) < 0) {
        SetupTime.reset();
        State = EState::Rising;
        // The last hole stays through the fall and goes only now.
        Hole->Owner().SetActive(false);
        SoundManager::PlayOneShotSFX(Sounds::TargetUp);
    }
    if (State == EState::Rising || State == EState::Falling) Animate();
}

void ShootingRangeTarget::Animate() {
    CurrentAnimTime += Time::Delta();
    // AnimSpeed is a duration in seconds: at 0.5, a rise is halfway after a quarter of a second.
    // The cap makes the end exact.
    const float progress = std::min(CurrentAnimTime / AnimSpeed, 1.f);
    SetHeight(State == EState::Rising ? progress : 1 - progress);
    if (progress < 1) return;
    CurrentAnimTime = 0;
    State = State == EState::Rising ? EState::Up : EState::Down;
}

void ShootingRangeTarget::SetHeight(float share) {
    Owner().SetLocalScale({Owner().LocalScale().x, TargetUpScale * share, 1});
}

void ShootingRangeTarget::Describe(Fields& fields) {
    FIELDS(AnimSpeed, Hole);
}
REGISTER_COMPONENT(ShootingRangeTarget);

void ShootingRangeTargetPart::OnClick(const TapHit& hit) {
    if (ShootResult == EShootingRangeShootResult::Miss) {
        return Owner().FindInParents<ShootingRangeGameplay>()->Shoot(ShootResult, Multiplier, hit.Point);
    }
    Owner().FindInParents<ShootingRangeTarget>()->OnHit(ShootResult, Multiplier, hit.Point);
}

void ShootingRangeTargetPart::Describe(Fields& fields) {
    FIELDS(ShootResult, Multiplier);
}
REGISTER_COMPONENT(ShootingRangeTargetPart);

}  // namespace game
