// What the dealers, the gun store and the clothing store sell.

#include "rules/shops/ShopCodes.h"
#include "server/functions/shops/Shopping.h"
#include "server/runner/Function.h"
#include "server/steps/Penalties.h"
#include "strings/API.h"
#include "strings/JsonKeys.h"

namespace server {
namespace {

// The checks run from the item itself to the player's level, the garage and the way of paying, and
// Charge comes after them all, so a refused order costs nothing. The vehicle is granted only after
// the payment went through.
Reply BuyVehicle(Call& call) {
    enum { NO_ITEM = 2, WRONG_ITEM, NOT_BUYABLE, LOCKED, GARAGE_FULL };
    const std::string itemID = call.Arguments.Text("ItemID");

    RefuseWithPenalty(call);
    const Vehicle& vehicle = ListedOrRefuse(call, call.Items.AllVehicles, itemID, {NO_ITEM, WRONG_ITEM});
    RefuseIf(!vehicle.bIsBuyable, NOT_BUYABLE);
    RefuseIf(call.Level() < vehicle.Unlock, LOCKED);
    RefuseIf(GarageRoom(call) < 1, GARAGE_FULL);
    // A coins-only item has no code of its own here, so an attempt to pay money for it is answered
    // as a wrong argument.
    RefuseIfCoinsOnly(call, vehicle, WRONG_ARGUMENT);

    Charge(call, vehicle.GetPrices(call.Tuning));
    return {{JsonKeys::InstanceID, Grant(call, vehicle).InstanceID}};
}

// One of a model, or two of one that can be carried as a pair.
Reply BuyWeapon(Call& call) {
    enum { NO_ITEM = 2, WRONG_ITEM, NOT_BUYABLE, LOCKED, LIMIT, ARMORY_FULL };
    const std::string itemID = call.Arguments.Text("ItemID");
    const int amount = call.Arguments.Int("BuyAmount", 1, WeaponInstance::PAIR);

    RefuseWithPenalty(call);
    const Weapon& weapon = ListedOrRefuse(call, call.Items.AllWeapons, itemID, {NO_ITEM, WRONG_ITEM});
    RefuseIf(!weapon.bIsBuyable, NOT_BUYABLE);
    RefuseIf(call.Level() < weapon.Unlock, LOCKED);
    const auto owned = FindOwnedItem<WeaponInstance>(call, itemID);
    // Counts what the player has together with what is ordered. For a model that can be paired,
    // one owned and one ordered make 2, which passes, while one owned and two ordered make 3 and
    // are refused. For any other model the sum may not exceed 1.
    RefuseIf((owned ? owned->Count() : 0) + amount > (weapon.bCanDualWield ? WeaponInstance::PAIR : 1), LIMIT);
    RefuseIf(ArmoryRoom(call) < amount, ARMORY_FULL);
    RefuseIfCoinsOnly(call, weapon, WRONG_ARGUMENT);

    Charge(call, weapon.GetPrices(call.Tuning) * amount);
    // A pair is two separate grants, this one and the one in the return below, so the reply
    // carries the id of the second weapon only.
    if (amount == WeaponInstance::PAIR) Grant(call, weapon);
    return {{JsonKeys::InstanceID, Grant(call, weapon).InstanceID}};
}

Reply BuyAmmo(Call& call) {
    enum { NO_INSTANCE = 2, WRONG_ITEM, NO_ITEM, LOCKED };
    const std::string itemID = call.Arguments.Text("ItemID");
    // Only the lower bound is set here. The upper one depends on the weapon and is checked against
    // the room below.
    const int bullets = call.Arguments.Int("BuyAmount", 1);

    RefuseWithPenalty(call);
    const Weapon& weapon = ListedOrRefuse(call, call.Items.AllWeapons, itemID, {NO_ITEM, WRONG_ITEM});
    // Ammunition for a melee weapon is refused with the same code as an item that is no weapon at
    // all.
    RefuseIf(weapon.Slot == Weapon::MELEE_SLOT, WRONG_ITEM);
    WeaponInstance owned = OrRefuse(FindOwnedItem<WeaponInstance>(call, itemID), NO_INSTANCE);
    RefuseIf(call.Level() < weapon.Unlock, LOCKED);
    // With a maximum of 100 and 70 loaded, the room is 30, so 30 bullets pass and 31 are refused.
    // If the weapon holds 120, the difference of -20 becomes 0, so the reply never shows a
    // negative remainder.
    const int room = std::max(weapon.MaxAmmo - owned.CurrentAmmo, 0);
    RefuseIf(bullets > room, {{JsonKeys::CurrentAmmo, owned.CurrentAmmo}, {JsonKeys::Remaining, room}});
    RefuseIfCoinsOnly(call, weapon, WRONG_ARGUMENT);

    Charge(call, InBulk(weapon.GetAmmoPrices(call.Tuning), bullets));
    owned.AddAmmo(bullets);
    // The bullets were added to a local value, so they are lost unless it is put back.
    Put(call.Player, owned);
    return AMMO_BOUGHT;
}

Reply BuyGear(Call& call) {
    // The codes belong to this function alone: 2 means already owned here, but an unknown item in
    // BuyVehicle. Reordering the names changes what the caller is told.
    enum { ALREADY_HAVE = 2, NO_ITEM, WRONG_ITEM, NOT_BUYABLE, LOCKED };
    const std::string itemID = call.Arguments.Text("ItemID");

    RefuseWithPenalty(call);
    const Gear& gear = ListedOrRefuse(call, call.Items.AllGear, itemID, {NO_ITEM, WRONG_ITEM});
    RefuseIf(FindOwnedItem<GearInstance>(call, itemID).has_value(), ALREADY_HAVE);
    RefuseIf(!gear.bIsBuyable, NOT_BUYABLE);
    RefuseIf(call.Level() < gear.Unlock, LOCKED);
    RefuseIfCoinsOnly(call, gear, WRONG_ARGUMENT);

    Charge(call, gear.GetPrices(call.Tuning));
    return {{JsonKeys::InstanceID, Grant(call, gear).InstanceID}};
}

Reply BuyClothes(Call& call) {
    // There is no code for a level, as clothes are sold at any level, and coins-only clothes get
    // their own code instead of WRONG_ARGUMENT.
    enum { ALREADY_HAVE = 2, NO_ITEM, WRONG_ITEM, NOT_BUYABLE, COINS_ONLY };
    const std::string itemID = call.Arguments.Text("ItemID");

    RefuseWithPenalty(call);
    const Clothes& clothes = ListedOrRefuse(call, call.Items.AllClothes, itemID, {NO_ITEM, WRONG_ITEM});
    // Any gender other than Male is given the Female cut.
    const EClothesType cut = call.Player.Gender == EGender::Male ? EClothesType::Male : EClothesType::Female;
    RefuseIf(clothes.Type != cut, WRONG_ITEM);
    RefuseIf(FindOwnedItem<ClothesInstance>(call, itemID).has_value(), ALREADY_HAVE);
    RefuseIf(!clothes.bIsBuyable, NOT_BUYABLE);
    RefuseIfCoinsOnly(call, clothes, COINS_ONLY);

    Charge(call, clothes.GetPrices(call.Tuning));
    return {{JsonKeys::InstanceID, Grant(call, clothes).InstanceID}};
}

const Function FUNCTIONS[] = {{API::BuyVehicle, BuyVehicle},
                              {API::BuyWeapon, BuyWeapon},
                              {API::BuyAmmo, BuyAmmo},
                              {API::BuyGear, BuyGear},
                              {API::BuyClothes, BuyClothes}};

}  // namespace
}  // namespace server
