/*
 * Carries a player's equipment from their record into a fight and back. The constructor resolves
 * the equipped slots into instances that the kit holds, and the other methods work from those.
 * ToFighter builds what the fight needs, Update takes the fighter as it came out and stores the
 * losses, and Condition then reports the new values. HasFired stays false until Update has seen a
 * change in ammo.
 */
#include "server/functions/combat/Kit.h"

#include "rules/Limits.h"
#include "server/steps/Inventory.h"
#include "strings/JsonKeys.h"

namespace server {
namespace {

constexpr std::string_view SEMI_AUTOMATIC = "semi_automatic";
// The members of a reply that go with each gun slot.
constexpr std::array AMMO_KEYS{JsonKeys::PrimaryAmmo, JsonKeys::SecondaryAmmo};
constexpr std::array GUN_KEYS{JsonKeys::OtherPrimary, JsonKeys::OtherSecondary};

// An empty slot is no error and gives nullopt. A filled one must name an instance in the
// inventory, or the call is refused with the caller's own code; one that is listed there but that
// FindOwned cannot supply is refused as an unknown item.
template <class Instance>
std::optional<Instance> Equipped(const Call& owner, const EquipmentSlot& slot, int notOwned) {
    if (!slot) return std::nullopt;
    RefuseIf(std::ranges::count(owner.Player.Inventory, *slot, &InventoryItem::InstanceID) == 0, notOwned);
    return OrRefuse(FindOwned<Instance>(owner, *slot), AttackCodes::UNKNOWN_ITEM);
}

// A rate that reads as a number is divided by RatePerShot, but counts for at least
// SemiAutomaticShots. With RatePerShot 100 and SemiAutomaticShots 2, a rate of 600 gives 6 shots
// and a rate of 100 gives 2, not 1. RatePerShot must not be zero.
int ShotsPerTurn(const Weapon& gun, const FightTuning& tuning) {
    if (const auto rate = FromJson<int>(Json(gun.RateofFire)))
        return std::max(*rate / tuning.RatePerShot, tuning.SemiAutomaticShots);
    return gun.RateofFire == SEMI_AUTOMATIC ? tuning.SemiAutomaticShots : 1;
}

}  // namespace

Kit::Kit(const Call& owner, const Defense_Json& tactics, int notOwned)
    : Owner(owner),
      Tactics(tactics),
      Guns{Equipped<WeaponInstance>(owner, owner.Player.CurrentWeapons.Primary, notOwned),
           Equipped<WeaponInstance>(owner, owner.Player.CurrentWeapons.Secondary, notOwned)},
      Melee(Equipped<WeaponInstance>(owner, owner.Player.CurrentWeapons.Melee, notOwned)),
      Vehicle(Equipped<VehicleInstance>(owner, owner.Player.CurrentVehicle, notOwned)) {
    // Dropping the vehicle here lets the other methods treat it as not there: it lends no armor,
    // takes no wear and is not seen. Ownership was checked before this, so a vehicle that is not
    // owned refuses the call even when the tactics leave it out.
    if (Vehicle && (Vehicle->bIsImpounded || !tactics.Vehicle)) Vehicle.reset();
}

Readiness Kit::GetReadiness() const {
    return {.bHasGun = Guns[0] || Guns[1],
            .bHasAmmo = std::ranges::any_of(Guns, [](const auto& gun) { return gun && gun->CurrentAmmo > 0; }),
            .bHasMelee = Melee.has_value(),
            .Health = Owner.Player.HealthPoints};
}

Fighter Kit::ToFighter() const {
    const Player& player = Owner.Player;
    Fighter fighter{.Health = player.HealthPoints,
                    .Armor = player.ArmorPoints,
                    .ShootingSkill = player.ShootingSkill,
                    .DrivingSkill = player.DrivingSkill,
                    .MeleeDamage = Melee ? Melee->Definition->Damage : 0,
                    .Tactics = Tactics};
    if (Vehicle) fighter.VehicleArmor = Vehicle->CurrentArmor;
    for (std::size_t slot = 0; slot < Guns.size(); ++slot) {
        // An empty slot keeps its default entry instead of closing the gap, because Update matches
        // guns to the fighter by the same index.
        if (!Guns[slot]) continue;
        const Weapon& gun = *Guns[slot]->Definition;
        fighter.Guns[slot] = {gun.Damage, ShotsPerTurn(gun, Owner.Content.Get<FightTuning>()), gun.Magazine,
                              Guns[slot]->CurrentAmmo, Guns[slot]->bIsDualWield};
    }
    return fighter;
}

// Expects a fighter that came from this kit's ToFighter, since the slots and the vehicle armor
// must correspond.
void Kit::Update(const Fighter& after) {
    Player& player = Owner.Player;
    player.HealthPoints = std::max(after.Health, MIN_HEALTH_POINTS);
    player.ArmorPoints = after.Armor;
    for (std::size_t slot = 0; slot < Guns.size(); ++slot) {
        // Ammo that has not changed means that the gun was not fired, so it is neither stored nor
        // counted for HasFired.
        if (!Guns[slot] || Guns[slot]->CurrentAmmo == after.Guns[slot].Ammo) continue;
        Guns[slot]->CurrentAmmo = after.Guns[slot].Ammo;
        Put(player, *Guns[slot]);
        bHasFired = true;
    }
    // Without a vehicle, VehicleArmor may hold no value, so this must come before it is read.
    // Armor of 40 that is shot down to 0 is stored as 1, while armor that was already 0 stays 0.
    if (!Vehicle) return;
    // Bullets never make a wreck of it: its owner may be about to race, and not know.
    Vehicle->CurrentArmor = std::max(*after.VehicleArmor, std::min(Vehicle->CurrentArmor, 1));
    Put(player, *Vehicle);
}

Reply Kit::Condition() const {
    const Player& player = Owner.Player;
    Reply condition{{JsonKeys::HP, player.HealthPoints},
                    {JsonKeys::AP, player.ArmorPoints},
                    {JsonKeys::ShootingSkill, player.ShootingSkill},
                    {JsonKeys::DrivingSkill, player.DrivingSkill}};
    for (std::size_t slot = 0; slot < Guns.size(); ++slot) {
        // With returns a new reply, so the result has to be assigned back.
        if (Guns[slot]) condition = condition.With({{AMMO_KEYS[slot], Guns[slot]->CurrentAmmo}});
    }
    return Vehicle ? condition.With({{JsonKeys::VehicleArmor, Vehicle->CurrentArmor}}) : condition;
}

Reply Kit::Sighting() const {
    Reply seen(Json(boost::json::object{}));
    for (std::size_t slot = 0; slot < Guns.size(); ++slot) {
        if (Guns[slot]) seen = seen.With({{GUN_KEYS[slot], Guns[slot]->ItemID}});
    }
    if (Melee) seen = seen.With({{JsonKeys::OtherMelee, Melee->ItemID}});
    return Vehicle ? seen.With({{JsonKeys::OtherVehicle, Vehicle->ItemID}}) : seen;
}

}  // namespace server
