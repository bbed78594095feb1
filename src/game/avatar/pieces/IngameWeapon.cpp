#include "game/avatar/pieces/IngameWeapon.h"

#include "game/avatar/Character.h"
#include "game/frame/sound/SoundManager.h"
#include "strings/Characters.h"

namespace game {

void IngameWeapon::SetOwnCharacter(Character& figure) {
    OwnCharacter = &figure;
}

void IngameWeapon::UpdateSprite() {
    if (!OwnCharacter) return;
    OwnCharacter->GetSocket(Characters::Socket_LeftHand).SetSprite({});
    OwnCharacter->GetSocket(Characters::Socket_RightHand).SetSprite({});
    DrawOn(*OwnCharacter);
}

void IngameWeapon::DrawOn(Character& figure) {
    SetOwnCharacter(figure);
    if (Instance) Draw(*MainLayer.Sprites, IsPair() ? FrontViewDualWieldPlacement : MainLayer.On);
}

EAnimationState IngameWeapon::GetWeaponPose() const {
    if (IsPair() && WeaponPose == EAnimationState::Pistol) return EAnimationState::PistolDualWield;
    if (IsPair() && WeaponPose == EAnimationState::SMG) return EAnimationState::SMGDualWield;
    return WeaponPose;
}

EAnimationState IngameWeapon::GetCoverWeaponPose() const {
    if (!Instance) return EAnimationState::CoverPistol;
    if (IsPair() || WeaponPose == EAnimationState::SMG) return EAnimationState::CoverSMG;
    return WeaponPose == EAnimationState::Pistol ? EAnimationState::CoverPistol : EAnimationState::CoverRifle;
}

EAnimationState IngameWeapon::GetCoverReloadPose() const {
    return IsPair() ? EAnimationState::CoverDualWieldReload : CoverReloadPose;
}

void IngameWeapon::Cock() const {
    if (CockSound) SoundManager::PlayOneShotSFX(CockSound.Key());
}

void IngameWeapon::ChangeVisibility(bool bIsVisible) {
    if (!OwnCharacter) return;
    WornPiece::ChangeVisibility(bIsVisible);
    Show(FrontViewDualWieldPlacement, bIsVisible);
    OwnCharacter->AnimInstance->UpdateAnimationState(bIsVisible ? GetWeaponPose() : EAnimationState::Idle);
}

std::vector<WornPiece*> IngameWeapon::Rivals(const Character& figure) const {
    return Occupant(figure.CurrentWeapon);
}

void IngameWeapon::SetSlot(Character& figure, bool bIsWorn) {
    figure.CurrentWeapon = bIsWorn ? this : nullptr;
}

void IngameWeapon::Remove() {
    Clear(FrontViewDualWieldPlacement);
    if (OwnCharacter) OwnCharacter->AnimInstance->UpdateAnimationState(EAnimationState::Idle);
    WornPiece::Remove();
}

void IngameWeapon::Describe(Fields& fields) {
    WornPiece::Describe(fields);
    FIELDS(FrontViewDualWieldPlacement, WeaponPose, CoverReloadPose);
    FIELDS(ShootSound, CockSound, ReloadSound, DualWieldReloadSound);
    FIELDS(EnemyWeaponSprite, EnemyWeaponPlacement, EnemyWeaponMuzzleOffset);
}
REGISTER_COMPONENT(IngameWeapon);

}  // namespace game
