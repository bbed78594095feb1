/*
 * Pairs each equipment slot with the JSON keys it is saved under, and works out what a piece of
 * gear fetches when sold. The tables hold no slot names, so a row's position is all that ties it
 * to its slot, and moving a row would file one slot's item under another's key.
 */
#pragma once

#include <array>
#include <cstdint>
#include <string_view>

#include "rules/Prices.h"
#include "rules/Tuning.h"
#include "rules/items/ItemDefinitions.h"
#include "strings/JsonParameterKeys.h"

namespace rules {

// How one slot is written when equipment is saved: its item's instance id, and beside that its colour or nickname.
struct SlotKeys {
    std::string_view Item;
    std::string_view Detail;
};

// Each is in the order of its categories.
inline constexpr auto GEAR_KEYS = std::to_array<SlotKeys>({
    {JsonParameterKeys::FaceArmor, JsonParameterKeys::FaceArmorColor},
    {JsonParameterKeys::Vest, JsonParameterKeys::VestColor},
    {JsonParameterKeys::ArmProtector, JsonParameterKeys::ArmProtectorColor},
    {JsonParameterKeys::ForearmProtector, JsonParameterKeys::ForearmProtectorColor},
    {JsonParameterKeys::ThighProtector, JsonParameterKeys::ThighProtectorColor},
    {JsonParameterKeys::LegProtector, JsonParameterKeys::LegProtectorColor},
});
inline constexpr auto CLOTHES_KEYS = std::to_array<SlotKeys>({
    {JsonParameterKeys::Eyewear, JsonParameterKeys::EyewearColor},
    {JsonParameterKeys::TopClothes, JsonParameterKeys::TopClothesColor},
    {JsonParameterKeys::BottomClothes, JsonParameterKeys::BottomClothesColor},
    {JsonParameterKeys::Dress, JsonParameterKeys::DressColor},
    {JsonParameterKeys::SpecialClothes, JsonParameterKeys::SpecialClothesColor},
});
// Here `Detail` is the key of a nickname, where the other two tables give that of a colour.
inline constexpr auto WEAPON_KEYS = std::to_array<SlotKeys>({
    {JsonParameterKeys::Primary, JsonParameterKeys::PrimaryNickname},
    {JsonParameterKeys::Secondary, JsonParameterKeys::SecondaryNickname},
    {JsonParameterKeys::Melee, JsonParameterKeys::MeleeNickname},
});

// The base is the price in the definition, so what the player once paid does not enter it.
inline std::int64_t GetSalePrice(const Gear& gear, const Tuning& tuning) {
    return PercentOf(tuning.Rates.SaleRate, gear.Price);
}

}  // namespace rules
