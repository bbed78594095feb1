#pragma once

#include <optional>

#include "game/avatar/Character.h"
#include "game/avatar/Extra.h"
#include "game/avatar/pieces/MuzzleFlash.h"
#include "game/combat/raid/AIProperties.h"

namespace game {

enum class EBodyPart { Head = 1, Body, Leg };

// The whole part of a gun's damage, multiplied for where it hits.
int DamageTo(EBodyPart part, int weaponDamage);

// One of a room's two posts, and the enemy who holds it: his figure, his cover and his health bar.
class RaidEnemy : public Component {
public:
    struct Orders {
        const IngameWeapon& Weapon;
        int RoomLevel = 0;
        bool bIsTarget = false;
    };

    // Mans the post, which is inactive until then.
    void Initialize(const Orders& orders, Action onReady);
    // Before he has arrived.
    void BringToFront();

    bool IsAlive() const { return Mind && !Mind->IsDead(); }
    const AIProperties& Properties() const { return *Mind; }
    const IngameWeapon& Gun() const { return *Weapon; }
    Character& Figure() const { return *Body->Figure; }

    // One frame. True when he fires a shot in it.
    bool ExecuteAI();
    // True for the hit that brings him down.
    bool TakeDamage(int damage, EBodyPart part);
    void CeaseFire();

    void Describe(Fields& fields) override;

private:
    void OnLateFrame() override;
    void Equip(int roomLevel, Action onReady);
    void HoldWeapon();
    void Act();
    void Die();

    Ref<Extra> Body;
    Ref<SpriteRenderer> Cover;
    // They keep above his head.
    Ref<Object> Signs, Head;
    Ref<SpriteRenderer> HealthBar, HealthBar_Fill, TargetArrow;
    Ref<SpriteRenderer> DroppedGun;
    Ref<MuzzleFlash> Flash;
    Ref<Object> AITransform;

    Ref<const IngameWeapon> Weapon;
    std::optional<AIProperties> Mind;
    int Layer = 100;
};

}  // namespace game
