#pragma once

#include <optional>

#include "rules/items/ItemInstances.h"

namespace game {

// The seconds between two shots of a gun that fires for as long as its trigger is held. Empty for any other.
std::optional<float> AutomaticShotDelay(const rules::Weapon& weapon);

// The state of one of the player's guns during a raid.
struct WeaponProperties {
    static constexpr int UNLIMITED = -1;

    // `ammo` is all that there is for it, in the magazine and out.
    WeaponProperties(const rules::Weapon& weapon, int ammo, bool bIsPair);

    bool IsLoaded() const { return CurrentAmmo > 0; }
    bool IsLow() const;
    bool CanReload() const { return CurrentAmmo < MagazineCapacity && SpareAmmo != 0; }
    void Reload();
    // Returns how many cartridges went: two for a pair, while there are two.
    int Fire();

    int Damage;
    bool bIsDualWield;
    bool bIsShotgun;
    // One shot for each tap.
    bool bIsSemiAutomatic;
    float ShotDelay;
    int MagazineCapacity;

    int CurrentAmmo = 0;
    int SpareAmmo;
    int ShotsFired = 0;
    // Until the next shot.
    float CurrentDelay = 0;
};

}  // namespace game
