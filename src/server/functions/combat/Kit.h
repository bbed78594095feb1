#pragma once

#include <array>
#include <optional>

#include "rules/items/ItemInstances.h"
#include "server/functions/combat/Fight.h"
#include "server/runner/Call.h"

namespace server {

// What a player brings to a fight: the way from their record to a `Fighter`, and back.
class Kit {
public:
    // Refuses with `notOwned` when one of their slots names something that they do not have.
    Kit(const Call& owner, const Defense_Json& tactics, int notOwned);

    Readiness GetReadiness() const;
    Fighter ToFighter() const;
    // Stores the wounds and the wear.
    void Update(const Fighter& after);

    bool HasFired() const { return bHasFired; }
    bool HasVehicle() const { return Vehicle.has_value(); }
    // {HP, AP, ShootingSkill, DrivingSkill}, and whichever of {PrimaryAmmo, SecondaryAmmo, VehicleArmor} there are.
    Reply Condition() const;
    // Whichever of {OtherPrimary, OtherSecondary, OtherMelee, OtherVehicle} the other side got to see.
    Reply Sighting() const;

private:
    const Call& Owner;
    const Defense_Json Tactics;
    std::array<std::optional<WeaponInstance>, 2> Guns;
    std::optional<WeaponInstance> Melee;
    // Only one that is in use.
    std::optional<VehicleInstance> Vehicle;
    bool bHasFired = false;
};

}  // namespace server
