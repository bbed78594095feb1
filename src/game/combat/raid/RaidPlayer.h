#pragma once

#include <optional>

#include "game/avatar/Character.h"
#include "game/combat/AimedGun.h"
#include "game/combat/raid/WeaponProperties.h"
#include "game/frame/assets/PendingLoads.h"

namespace game {

class HitmanJobRaidGameplay;

// The player's side of the fight: their figure and guns, and going in and out of cover. Each action does nothing
// while it is not allowed.
class RaidPlayer : public Component {
public:
    // One gun that the player has brought.
    struct Gun {
        Ref<IngameWeapon> Model;
        Held<SpriteSet> Aimed;
        WeaponProperties Properties;
    };

    // The pistol that every raid lends.
    static constexpr std::string_view EXTRA_WEAPON = "03_005";

    // Brings the figure and the guns.
    Routine Initialize(Ref<HitmanJobRaidGameplay> raid);
    // Puts the figure behind the cover of the current room, at once.
    void TakeCover();
    // What the player sees of their own end.
    Routine Fall();

    // Only now can the player shoot, and be shot.
    bool CanTakeDamage() const { return !bIsInCover && !bIsMoving; }
    bool IsSafe() const { return bIsInCover && !bIsMoving; }
    bool IsMoving() const { return bIsMoving; }
    bool IsReloading() const { return bIsReloading; }
    bool CanReload() const { return IsSafe() && !bIsReloading && Current->Properties.CanReload(); }
    bool CanSwitchWeapon() { return IsSafe() && !bIsReloading && NextWeapon() != Current; }
    Gun& CurrentWeapon() { return *Current; }

    void ChangeCover();
    void OnCoverEnd();
    void Reload();
    void OnReloaded();
    void SwitchWeapon();
    void Shoot(Vec2 worldPoint);

    void Describe(Fields& fields) override;

    Ref<Character> MyCharacter;
    // Each of the first two is empty when it is not carried or has no ammunition. The third never runs out.
    std::optional<Gun> PrimaryWeapon, SecondaryWeapon, ExtraWeapon;
    int KillCount = 0;

private:
    void SpawnFigure(Action onSpawned);
    void SpawnGun(std::optional<Gun>& slot, const WeaponInstance& copy, Action onSpawned);
    bool IsDressed() const;
    Gun* NextWeapon();
    void Hold(Gun& gun);
    void SetInCover(bool bInCover);
    void LowerGuns();
    void Strike(Vec2 worldPoint, int shots);

    // On the side of the cover, and for the second of a pair on the other.
    Ref<AimedGun> MainHand, OffHand;

    Ref<HitmanJobRaidGameplay> Raid;
    Gun* Current = nullptr;
    bool bIsInCover = true;
    bool bIsMoving = false;
    bool bIsReloading = false;
};

}  // namespace game
