#pragma once

#include "rules/heist/Heist.h"
#include "rules/items/ItemInstances.h"
#include "server/runner/Call.h"

namespace server {

// All that decides a heist, as the stored records have it.
struct HeistPlan {
    int Area = 0;
    int TimeOfDay = 0;

    float ShootingSkill = 0;
    int HealthPoints = 0;
    int ArmorPoints = 0;
    WeaponInstance Weapon;

    float DrivingSkill = 0;
    VehicleInstance Vehicle;
};

// In percent, for a heist that goes ahead.
float ChanceOf(const HeistPlan& plan, const Content& content);
HeistResult PlayOut(const HeistPlan& plan, const Content& content, Random& luck);

}  // namespace server
