#include "game/heist/result/HeistBooking.h"

#include "game/account/AccountManager.h"
#include "game/heist/HeistOnline.h"
#include "game/stage/ui/UIManager.h"

namespace game {

bool BookHeist(const HeistResult& result, const HeistStake& stake) {
    AccountManager& account = Account();
    const float bonus = account.Bonuses.XPBonus;
    const HeistShare share =
        stake.bIsLeader ? LeaderShare(result, bonus, stake.ArmorPoints) : DriverShare(result, bonus);

    HeistOnline::StartCooldown(account.CooldownTimes.Heist);
    const bool bHasLevelRisen = share.Experience > 0 && account.UpdateExperience(share.Experience);
    if (share.Money > 0) {
        account.UpdateMoney(share.Money);
        account.DailyJobProgresses.Update(EDailyJobType::Money, share.Money);
    }
    if (share.HealthLost > 0) account.UpdateHealthPoints(-share.HealthLost);
    if (share.ShootingSkill > 0) account.UpdateSkill(ESkillType::ShootingSkill, share.ShootingSkill);
    if (share.DrivingSkill > 0) account.UpdateSkill(ESkillType::DrivingSkill, share.DrivingSkill);
    if (share.JailbreakSkill > 0) account.UpdateSkill(ESkillType::JailbreakSkill, share.JailbreakSkill);
    if (auto* weapon = FindByID(account.MyWeapons, stake.WeaponInstanceID.value_or("")))
        weapon->ReduceAmmo(share.AmmoLost);
    if (auto* vehicle = FindByID(account.MyVehicles, stake.VehicleInstanceID.value_or(""))) {
        vehicle->ReduceArmor(share.VehicleArmorLost);
    }
    return bHasLevelRisen;
}

void BookUnseenHeist(const HeistResult& result, const HeistStake& stake) {
    if (Account().bIsInitialized && BookHeist(result, stake)) UIManager::SpawnLevelUpUI({});
}

}  // namespace game
