#pragma once

#include "engine/audio/SoundClip.h"
#include "game/avatar/AnimationState.h"
#include "game/avatar/pieces/WornPiece.h"
#include "rules/items/ItemInstances.h"

namespace game {

// A weapon in the hands of a figure seen from the front, with its sounds and the poses that go with it. Without an
// `Instance` it draws nothing: the shops and the raid's enemies take only its sprite and its sounds.
class IngameWeapon : public ItemPiece<Weapon, WeaponInstance> {
public:
    // It points right, with its pivot on the grip.
    const Sprite& GetStoreSprite() const { return MainLayer.Sprites->First(); }
    const Held<SoundClip>& GetReloadSound() const { return IsPair() ? DualWieldReloadSound : ReloadSound; }

    // For a figure that carries several and shows one at a time: binds it without taking the slot or drawing.
    void SetOwnCharacter(Character& figure);
    // Empties both hands, and draws this weapon.
    void UpdateSprite();

    EAnimationState GetWeaponPose() const;
    EAnimationState GetCoverWeaponPose() const;
    EAnimationState GetCoverReloadPose() const;

    void Cock() const;
    void UpdateColor(Color) override {}
    // Also puts the figure in the weapon's pose, or at rest.
    void ChangeVisibility(bool bIsVisible) override;
    void DrawOn(Character& figure) override;
    void Unequip() { Remove(); }

    void Describe(Fields& fields) override;

    Held<SoundClip> ShootSound;
    // What an enemy shows on its right-hand socket, and where the muzzle is from there.
    Sprite EnemyWeaponSprite;
    Socket EnemyWeaponPlacement;
    Vec3 EnemyWeaponMuzzleOffset;

private:
    std::vector<WornPiece*> Rivals(const Character& figure) const override;
    void SetSlot(Character& figure, bool bIsWorn) override;
    void Remove() override;

    bool IsPair() const { return Instance && Instance->bIsDualWield; }

    Placements FrontViewDualWieldPlacement;
    Held<SoundClip> CockSound;
    Held<SoundClip> ReloadSound;
    Held<SoundClip> DualWieldReloadSound;
    EAnimationState WeaponPose = EAnimationState::Melee;
    EAnimationState CoverReloadPose = EAnimationState::Melee;
};

}  // namespace game
