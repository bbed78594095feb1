/*
 * Answers from the account what the player could usefully do about a gang right now. Whatever
 * reads MyGang first makes sure that there is one, directly or through MayUse.
 */
#include "game/gang/GangHints.h"

#include "game/account/AccountManager.h"
#include "game/account/calls/GangBooking.h"
#include "rules/gang/Gangs.h"

namespace game::GangHints {

bool MayUse(EGangPermissions permission) {
    return Account().MyGang && rules::MayUse(MyGang().MyMembership(), permission, MyGang().Level);
}

bool CanJoin() {
    return !Account().MyGang && Account().Level >= Account().LevelLimits.Gang;
}

bool NeedsBiggerSafe() {
    if (!MayUse(EGangPermissions::Safe)) return false;
    const GangRecord& gang = MyGang();
    // A full safe is not enough for a hint: CanSafeGrow has to agree.
    return gang.Safe.Money >= gang.Safe.Capacity && CanSafeGrow(Account(), gang.Level, gang.Safe);
}

bool HasShare() {
    return Account().MyGang && MyGang().MyShare > 0;
}

bool HasApplications() {
    return MayUse(EGangPermissions::Applications) && !MyGang().Applications.empty();
}

bool HasBounties() {
    return Account().MyGang && !MyGang().BountyList.empty();
}

bool CanAffordUpgrade() {
    if (!MayUse(EGangPermissions::UpgradeHQ)) return false;
    const auto cost = HQUpgradeCost(Account(), MyGang().Level);
    // The cost can be empty, and then there is nothing to afford. It is measured against the safe,
    // not the player's own money, and exactly the cost is enough.
    return cost && MyGang().Safe.Money >= *cost;
}

bool CanRunArms() {
    return MayUse(EGangPermissions::ArmsTrafficking) && Account().NextTimes.ArmsTrafficking <= Time::Now();
}

}  // namespace game::GangHints
