/*
 * Turns a weapon's rules into the state of a gun and moves its cartridges from the spare ones to
 * the magazine and out. The constructor ends with a reload, so a gun starts loaded from the total
 * it was given. Firing only sets the delay; nothing here counts it down.
 */
#include "game/combat/raid/WeaponProperties.h"

#include <algorithm>

#include "engine/core/Parse.h"

namespace game {
namespace {

constexpr std::string_view SHOTGUN_CLASS = "shotgun";
constexpr std::string_view BOLT_ACTION = "bolt_action";
constexpr std::string_view PUMP_ACTION = "pump_action";
constexpr float ACTION_TYPE_WEAPON_DELAY = 2.f / 3;
constexpr float SECONDS_IN_A_MINUTE = 60;
constexpr int LOW_AT_ONE_IN = 10;

float ManualShotDelay(const rules::Weapon& weapon) {
    return weapon.RateofFire == BOLT_ACTION || weapon.RateofFire == PUMP_ACTION ? ACTION_TYPE_WEAPON_DELAY : 0;
}

}  // namespace

std::optional<float> AutomaticShotDelay(const rules::Weapon& weapon) {
    // Text that is not a number leaves this empty, and an empty optional is never greater than
    // zero, so such a weapon gets no automatic delay. 600 shots a minute give 0.1 seconds.
    const auto shotsAMinute = engine::TryParse<float>(weapon.RateofFire);
    return shotsAMinute > 0 ? std::optional(SECONDS_IN_A_MINUTE / *shotsAMinute) : std::nullopt;
}

WeaponProperties::WeaponProperties(const rules::Weapon& weapon, int ammo, bool bIsPair)
    : Damage(weapon.Damage),
      bIsDualWield(bIsPair),
      bIsShotgun(weapon.Class == SHOTGUN_CLASS),
      bIsSemiAutomatic(!AutomaticShotDelay(weapon)),
      ShotDelay(AutomaticShotDelay(weapon).value_or(ManualShotDelay(weapon))),
      MagazineCapacity(weapon.Magazine * (bIsPair ? rules::WeaponInstance::PAIR : 1)),
      SpareAmmo(ammo) {
    Reload();
}

bool WeaponProperties::IsLow() const {
    // Rounds the tenth up: a capacity of 30 gives 3, and 8 gives 1 rather than 0.
    return CurrentAmmo <= (MagazineCapacity + LOW_AT_ONE_IN - 1) / LOW_AT_ONE_IN;
}

void WeaponProperties::Reload() {
    const int room = MagazineCapacity - CurrentAmmo;
    // UNLIMITED is -1, so it must not reach std::min.
    const int moved = SpareAmmo == UNLIMITED ? room : std::min(room, SpareAmmo);
    CurrentAmmo += moved;
    if (SpareAmmo != UNLIMITED) SpareAmmo -= moved;
}

int WeaponProperties::Fire() {
    const int shots = std::min(bIsDualWield ? rules::WeaponInstance::PAIR : 1, CurrentAmmo);
    CurrentAmmo -= shots;
    ShotsFired += shots;
    CurrentDelay = ShotDelay;
    return shots;
}

}  // namespace game
