/*
 * Plays a heist for two: the leader, who makes the call, and a driver, who has registered for that
 * leader beforehand. The leader brings the weapon, the gear and the time of day; the driver's
 * registration brings the vehicle and the area. All of it is checked and gathered into one plan,
 * which PlayOut turns into a result. BookBoth then splits the result into two shares and books
 * each to its player, along with the wear on weapon and vehicle.
 */
#include "rules/heist/HeistCodes.h"
#include "rules/shops/Equipping.h"
#include "server/functions/heist/Odds.h"
#include "server/functions/heist/Registration.h"
#include "server/runner/Function.h"
#include "server/steps/Cooldowns.h"
#include "server/steps/DailyJobs.h"
#include "server/steps/Gangs.h"
#include "server/steps/Inventory.h"
#include "server/steps/Penalties.h"
#include "server/steps/Rewards.h"
#include "strings/Formats.h"
#include "strings/JsonParameterKeys.h"

namespace server {
namespace {

namespace Keys = StringLibrary::JsonParameterKeys;
using namespace HeistCodes;

int ArmorOfGear(const Call& call, const Fields& params) {
    int armor = 0;
    for (int category = 0; category < std::ssize(GEAR_KEYS); ++category) {
        const std::string instanceID = params.Text(GEAR_KEYS[category].Item);
        // This value stands for an empty slot, which adds no armor.
        if (instanceID == Formats::NullStringValue) continue;
        const Gear& gear = *OrRefuse(FindOwned<GearInstance>(call, instanceID), NOT_OWNED).Definition;
        // An item must be named under its own category, so one piece cannot count twice.
        RefuseIf(gear.GetCategory() != category, WRONG_ITEM);
        armor += gear.Armor;
    }
    return armor;
}

WeaponInstance LoadedWeapon(const Call& call, const Fields& params) {
    const std::string instanceID = params.Text(Keys::Weapon);
    RefuseIf(instanceID == Formats::NullStringValue, NO_WEAPON);
    const auto weapon = OrRefuse(FindOwned<WeaponInstance>(call, instanceID), NOT_OWNED);
    // A melee weapon needs no ammo; any other must have at least one round.
    RefuseIf(weapon.Definition->Slot != Weapon::MELEE_SLOT && weapon.CurrentAmmo <= 0, NO_WEAPON);
    return weapon;
}

// The leader is not told why a driver cannot come: it is that player's own business.
HeistRegistration ConsumeRegistration(Call& driver, const Player& leader) {
    const auto registration = OrRefuse(driver.Player.Recall<HeistRegistration>(), NO_DRIVER);
    RefuseIf(!registration.HoldsFor(leader.ID, driver.Now), NO_DRIVER);
    // The driver's level, cooldown and whereabouts count as they are now, not as they were at
    // registration.
    RefuseIf(driver.Level() < driver.Tuning.LevelLimits.Heist || driver.Player.Heist > driver.Now, NO_DRIVER);
    RefuseIf(IsInJail(driver.Player, driver.Now) || IsInHospital(driver.Player, driver.Now), NO_DRIVER);
    // A registration is good for one heist.
    driver.Player.Forget<HeistRegistration>();
    return registration;
}

VehicleInstance GetawayVehicle(const Call& driver, const HeistRegistration& registration) {
    const auto vehicle = OrRefuse(FindOwned<VehicleInstance>(driver, registration.Vehicle.value_or("")), NO_VEHICLE);
    RefuseIf(vehicle.bIsImpounded || vehicle.Definition->Seats < MIN_HEIST_SEATS, NO_VEHICLE);
    return vehicle;
}

void Book(Call& call, const HeistShare& share) {
    Player& player = call.Player;
    // The leader's cooldown has been started by the Heist function already; the driver's starts
    // only here.
    player.Heist = call.Now + call.Tuning.CooldownTimes.Heist;
    AddExperience(call, share.Experience);
    AddReputation(call, share.Experience);
    player.AddMoney(share.Money);
    if (share.Money > 0) AdvanceDailyJob(call, EDailyJobType::Money, share.Money);
    // The loss is a positive number, hence the minus. However large it is, health stops at
    // MIN_HEALTH_POINTS.
    AddClamped(player.HealthPoints, -share.HealthLost, MIN_HEALTH_POINTS, call.Tuning.GetMaxHealthPoints(call.Level()));
    AddSkill(player.ShootingSkill, share.ShootingSkill);
    AddSkill(player.DrivingSkill, share.DrivingSkill);
    AddSkill(player.JailbreakSkill, share.JailbreakSkill);
}

// Works on its own copy of the plan, since the weapon and the vehicle are worn down before they
// are put back. Armor counts for the leader's share only.
void BookBoth(Call& leader, Call& driver, HeistPlan plan, const HeistResult& result) {
    const HeistShare leaders = LeaderShare(result, leader.Tuning.Bonuses.XPBonus, plan.ArmorPoints);
    Book(leader, leaders);
    plan.Weapon.ReduceAmmo(leaders.AmmoLost);
    Put(leader.Player, plan.Weapon);

    const HeistShare drivers = DriverShare(result, driver.Tuning.Bonuses.XPBonus);
    Book(driver, drivers);
    plan.Vehicle.ReduceArmor(drivers.VehicleArmorLost);
    Put(driver.Player, plan.Vehicle);
    // The reply goes to the leader, so the result is kept with the driver until they can be told.
    driver.Player.Remember(UntoldHeist{result});
}

Reply Heist(Call& call) {
    const Fields params = call.Arguments.Object("Params");
    const std::string driverID = params.Text(Keys::Driver);
    HeistPlan plan{.TimeOfDay = params.Int(Keys::Time, 0, NUM_OF_TIMES_OF_DAY - 1),
                   .ShootingSkill = call.Player.ShootingSkill,
                   .HealthPoints = call.Player.HealthPoints};

    RefuseWithPenalty(call);
    RefuseIf(call.Level() < call.Tuning.LevelLimits.Heist, LEVEL_TOO_LOW);
    // Refuses while an earlier heist still counts, before any of the driver's records are touched.
    StartCooldownOrRefuse(call, call.Player.Heist, call.Tuning.CooldownTimes.Heist);
    plan.Weapon = LoadedWeapon(call, params);
    plan.ArmorPoints = ArmorOfGear(call, params);

    // A call of the driver's own, so that the same steps can work on their player, level and
    // tuning.
    Call driver = call.For(OrRefuse(call.World.FindPlayer(driverID), NO_DRIVER));
    const HeistRegistration registration = ConsumeRegistration(driver, call.Player);
    plan.DrivingSkill = driver.Player.DrivingSkill;
    plan.Vehicle = GetawayVehicle(driver, registration);
    plan.Area = OrRefuse(registration.Area, NO_AREA_CHOSEN);

    // The plan is complete and the checks are behind; from here on the heist is played and booked
    // to both.
    const HeistResult result = PlayOut(plan, call.Content, call.Luck);
    BookBoth(call, driver, plan, result);
    return result;
}

const Function FUNCTION{API::Heist, Heist};

}  // namespace
}  // namespace server
