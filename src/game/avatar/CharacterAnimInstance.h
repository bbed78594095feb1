#pragma once

#include <string_view>

#include "engine/animation/Animator.h"
#include "game/avatar/AnimationState.h"
#include "game/frame/Game.h"

namespace engine {
class ParticleSystem;
}

namespace game {

class Character;

// Stands between the game and a figure's animation controller. The game sets a state and never names a clip, and the
// clips' events come back through here.
class CharacterAnimInstance : public Component {
public:
    void UpdateAnimationState(EAnimationState state);
    EAnimationState GetAnimationState() const { return CurrentAnimState; }
    void UpdateSpeed(float speed);
    void UpdateBoolean(std::string_view parameter, bool bValue);
    // So that several figures in the same state do not move in step.
    void PlayAtRandomFrame();
    // With false, a figure that was inactive goes on where it was, and does not begin its state again.
    void ResetControllerOnDeactivate(bool bResets);

    void ChangeSmokeParticleLayerOrder(int order);
    void StopSmokeParticle();

    void Describe(Fields& fields) override;

    Ref<Character> OwnCharacter;
    Ref<Animator> AnimController;

private:
    void OnEnabled() override;

    void UpdatePoseFlags();
    ParticleSystem* SmokeParticle() const;

    void AnimNotify_Smoke();
    void AnimNotify_OnSpinEnd() { UpdateAnimationState(EAnimationState::Idle); }
    void AnimNotify_GameplayTouch(int status);

    EAnimationState CurrentAnimState = EAnimationState::Idle;
    float CurrentSpeed = 1;
};

}  // namespace game
