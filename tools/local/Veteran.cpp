/*
 * Turns the player of a call into an advanced one: it overwrites progress, health, skills and
 * coins, tops up the money, and then grants a car and a pistol. Both grants walk a list of ids
 * sorted by price and take the first that suits.
 */
#include "local/Veteran.h"

#include <limits>

#include "rules/TutorialSteps.h"
#include "server/steps/Inventory.h"
#include "strings/ItemTypes.h"

namespace server {
namespace {

constexpr std::int64_t VETERAN_MONEY = 5'000'000;
constexpr int VETERAN_COINS = 5000;
constexpr float VETERAN_SKILL = 50;
constexpr Tutorial_Json FINISHED_TUTORIAL{.Step = TutorialSteps::FINISHED, .bIsCompleted = true};

void GiveCheapestCar(Call& call) {
    for (const std::string& id : call.Items.AllCars_SortedByPrice) {
        const Vehicle& car = call.Items.AllVehicles.At(id);
        // The first grant fills CurrentVehicle, which shuts out the dearer cars that follow. A
        // player who already has a current car is granted none.
        if (car.bIsBuyable && !call.Player.CurrentVehicle) call.Player.CurrentVehicle = Grant(call, car).InstanceID;
    }
}

void GiveCheapestPistol(Call& call) {
    for (const std::string& id : call.Items.AllWeapons_SortedByPrice) {
        const Weapon& weapon = call.Items.AllWeapons.At(id);
        if (weapon.Class != ItemTypes::Pistol) continue;
        WeaponInstance pistol = Grant(call, weapon);
        pistol.AddAmmo(weapon.MaxAmmo / 2);
        // The ammunition was added to a local copy, so the copy has to be handed back to the
        // player.
        Put(call.Player, pistol);
        *FindSlot(call.Player.CurrentWeapons, weapon.GetCategory()) = pistol.InstanceID;
        return;
    }
}

}  // namespace

void MakeVeteran(Call& call) {
    Player& player = call.Player;
    player.Tutorial1 = FINISHED_TUTORIAL;
    player.Tutorial2 = player.Tutorial3 = std::numeric_limits<int>::max();
    // At the foot of the top level, so that experience can still be seen to grow.
    player.Experience = call.Tuning.ExperienceLimits.end()[-2];
    player.HealthPoints = call.Tuning.GetMaxHealthPoints(call.Level());
    player.ShootingSkill = player.DrivingSkill = player.JailbreakSkill = VETERAN_SKILL;
    // Adds the difference, not the sum: a player with 200,000 gets 4,800,000 more.
    player.AddMoney(VETERAN_MONEY - player.GetTotalMoney());
    player.Coins = VETERAN_COINS;
    GiveCheapestCar(call);
    GiveCheapestPistol(call);
}

}  // namespace server
