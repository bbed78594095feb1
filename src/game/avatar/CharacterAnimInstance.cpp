#include "game/avatar/CharacterAnimInstance.h"

#include "engine/render/ParticleSystem.h"
#include "game/avatar/Character.h"
#include "game/stage/GameManager.h"
#include "game/stage/world/GameplayBase.h"
#include "strings/Characters.h"

namespace game {
namespace {

// The numbers set aside for one family of states.
struct StateRange {
    int First;
    int Last;

    bool Contains(EAnimationState state) const {
        return First <= static_cast<int>(state) && static_cast<int>(state) <= Last;
    }
};

constexpr StateRange WEAPON_STATES{501, 599};
constexpr StateRange COVER_STATES{11001, 11999};
constexpr StateRange ENEMY_STATES{12001, 12999};

}  // namespace

void CharacterAnimInstance::UpdateAnimationState(EAnimationState state) {
    if (!AnimController) return;
    CurrentAnimState = state;
    if (OwnCharacter->View == ECharacterSide::Front) UpdatePoseFlags();
    AnimController->SetInt(Characters::Animation_State, static_cast<int>(state));
}

void CharacterAnimInstance::UpdatePoseFlags() {
    UpdateBoolean(Characters::Animation_WeaponPose, WEAPON_STATES.Contains(CurrentAnimState));
    UpdateBoolean(Characters::Animation_CoverPose, COVER_STATES.Contains(CurrentAnimState));
    if (OwnCharacter->Gender == EGender::Male) {
        UpdateBoolean(Characters::Animation_EnemyPose, ENEMY_STATES.Contains(CurrentAnimState));
    }
}

void CharacterAnimInstance::UpdateSpeed(float speed) {
    if (!AnimController) return;
    CurrentSpeed = speed;
    AnimController->SetFloat(Characters::Animation_Speed, speed);
}

void CharacterAnimInstance::UpdateBoolean(std::string_view parameter, bool bValue) {
    if (AnimController) AnimController->SetBool(parameter, bValue);
}

void CharacterAnimInstance::PlayAtRandomFrame() {
    if (AnimController) AnimController->Play(AnimController->CurrentClip(), Random::Looks().Value());
}

void CharacterAnimInstance::ResetControllerOnDeactivate(bool bResets) {
    if (AnimController) AnimController->bResetsOnDisable = bResets;
}

void CharacterAnimInstance::ChangeSmokeParticleLayerOrder(int order) {
    if (ParticleSystem* smoke = SmokeParticle()) smoke->SetSortingOrder(order);
}

void CharacterAnimInstance::StopSmokeParticle() {
    if (ParticleSystem* smoke = SmokeParticle()) smoke->Stop();
}

void CharacterAnimInstance::Describe(Fields& fields) {
    FIELDS(OwnCharacter, AnimController);
    HANDLERS(AnimNotify_Smoke, AnimNotify_OnSpinEnd, AnimNotify_GameplayTouch);
}
REGISTER_COMPONENT(CharacterAnimInstance);

// The controller may have forgotten both while the figure was inactive.
void CharacterAnimInstance::OnEnabled() {
    UpdateAnimationState(CurrentAnimState);
    UpdateSpeed(CurrentSpeed);
}

ParticleSystem* CharacterAnimInstance::SmokeParticle() const {
    return OwnCharacter->GetSocket(Characters::Socket_EyesLips).Owner().FindInChildren<ParticleSystem>();
}

void CharacterAnimInstance::AnimNotify_Smoke() {
    if (ParticleSystem* smoke = SmokeParticle()) smoke->Play();
}

void CharacterAnimInstance::AnimNotify_GameplayTouch(int status) {
    if (GameManager::Instance && GameManager::Instance->CurrentGameplay) {
        GameManager::Instance->CurrentGameplay->Notify(status);
    }
}

}  // namespace game
