// What a player does with the weapons, gear and clothes in the armory. A save replaces all the slots of its kind.

#include <array>

#include "rules/shops/ShopCodes.h"
#include "server/functions/shops/Shopping.h"
#include "server/runner/Function.h"
#include "strings/API.h"

namespace server {
namespace {

Reply UpdateWeapons(Call& call) {
    enum { FIRST_SLOT = 2, NO_INSTANCE = 5, WRONG_ITEM };
    const auto slots = call.Arguments.ObjectOrNone("Weapons");

    call.Player.CurrentWeapons = {};
    for (int category = 0; category < std::ssize(WEAPON_KEYS); ++category) {
        const auto [item, nickname] = WEAPON_KEYS[category];
        auto weapon =
            ReadSlot<WeaponInstance>(call, slots, item, category, {NO_INSTANCE, WRONG_ITEM}, FIRST_SLOT + category);
        if (!weapon) continue;
        weapon->Nickname = ReadNickname(*slots, nickname);
        Put(call.Player, *weapon);
        *FindSlot(call.Player.CurrentWeapons, category) = weapon->InstanceID;
    }
    return WEAPONS_SAVED;
}

Reply UpdateGear(Call& call) {
    enum { FIRST_SLOT = 2, NO_INSTANCE = 8, WRONG_ITEM };
    const auto slots = call.Arguments.ObjectOrNone("Gear");

    call.Player.CurrentGear = {};
    for (int category = 0; category < std::ssize(GEAR_KEYS); ++category) {
        const auto [item, color] = GEAR_KEYS[category];
        auto gear =
            ReadSlot<GearInstance>(call, slots, item, category, {NO_INSTANCE, WRONG_ITEM}, FIRST_SLOT + category);
        if (!gear) continue;
        gear->GearColor = ReadColor(*slots, color, gear->Definition->bIsColorChangeable);
        Put(call.Player, *gear);
        *FindSlot(call.Player.CurrentGear, category) = gear->InstanceID;
    }
    ResetArmorPoints(call);
    return GEAR_SAVED;
}

Reply UpdateClothes(Call& call) {
    enum { EYEWEAR = 2, SPECIAL, DRESS, TOP, BOTTOM, NO_INSTANCE, WRONG_ITEM };
    constexpr std::array WRONG_SLOT{EYEWEAR, TOP, BOTTOM, DRESS, SPECIAL};
    const auto slots = call.Arguments.ObjectOrNone("Clothes");

    call.Player.CurrentClothes = {};
    for (int category = 0; category < std::ssize(CLOTHES_KEYS); ++category) {
        const auto [item, color] = CLOTHES_KEYS[category];
        auto clothes =
            ReadSlot<ClothesInstance>(call, slots, item, category, {NO_INSTANCE, WRONG_ITEM}, WRONG_SLOT[category]);
        if (!clothes) continue;
        clothes->ClothesColor = ReadColor(*slots, color, clothes->Definition->bIsColorChangeable);
        Put(call.Player, *clothes);
        *FindSlot(call.Player.CurrentClothes, category) = clothes->InstanceID;
    }
    call.Player.CurrentClothes.TakeOffCovered();
    return CLOTHES_SAVED;
}

Reply SellWeapon(Call& call) {
    const auto weapon = ReadInstance<WeaponInstance>(call);

    call.Player.AddMoney(weapon.GetSalePrice(call.Tuning));
    Discard(call.Player, weapon.InstanceID);
    return WEAPON_SOLD;
}

Reply SellGear(Call& call) {
    const auto gear = ReadInstance<GearInstance>(call);
    const bool bWasWorn = *FindSlot(call.Player.CurrentGear, gear.Definition->GetCategory()) == gear.InstanceID;

    call.Player.AddMoney(GetSalePrice(*gear.Definition, call.Tuning));
    Discard(call.Player, gear.InstanceID);
    if (bWasWorn) ResetArmorPoints(call);
    return GEAR_SOLD;
}

// It is free: the price is the trip home.
Reply RepairGear(Call& call) {
    ResetArmorPoints(call);
    return GEAR_REPAIRED;
}

const Function FUNCTIONS[] = {{API::UpdateWeapons, UpdateWeapons}, {API::UpdateGear, UpdateGear},
                              {API::UpdateClothes, UpdateClothes}, {API::SellWeapon, SellWeapon},
                              {API::SellGear, SellGear},           {API::RepairGear, RepairGear}};

}  // namespace
}  // namespace server
