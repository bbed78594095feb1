#pragma once

#include "rules/records/GangRecords.h"

// What is worth doing at the headquarters. The place, its screens and the map all mark it.
namespace game::GangHints {

// False without a gang, like all that concern one.
bool MayUse(rules::EGangPermissions permission);

bool CanJoin();
bool NeedsBiggerSafe();
bool HasShare();
bool HasApplications();
bool HasBounties();
bool CanAffordUpgrade();
bool CanRunArms();

}  // namespace game::GangHints
