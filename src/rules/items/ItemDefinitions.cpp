#include "rules/items/ItemDefinitions.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>

#include "strings/CharacterCreation.h"
#include "strings/Clothes.h"
#include "strings/ItemKeys.h"
#include "strings/VirtualCurrencies.h"

namespace rules {
namespace {

namespace Key = StringLibrary::ItemKeys;
constexpr std::string_view COINS = StringLibrary::VirtualCurrencies::Coins;

constexpr float TOP_RATING = 1000;

// The tags of the clothes enumerations, in their order and without `None`.
constexpr std::array<std::string_view, 2> CLOTHES_TYPES{StringLibrary::CharacterCreation::Male,
                                                        StringLibrary::CharacterCreation::Female};
constexpr std::array<std::string_view, 5> CLOTHES_PLACEMENTS{
    StringLibrary::Clothes::Eyewear, StringLibrary::Clothes::Top, StringLibrary::Clothes::Bottom,
    StringLibrary::Clothes::Dress, StringLibrary::Clothes::Special};

template <class T>
T Tag(const CatalogItem& item, std::size_t index) {
    const auto tag = index < item.Tags.size() ? FromText<T>(item.Tags[index]) : std::nullopt;
    if (!tag) throw DataError(fmt::format("Tags[{}]", index));
    return *tag;
}

template <class Enum>
Enum EnumTag(const CatalogItem& item, std::size_t index, const auto& names) {
    const auto name = std::ranges::find(names, Tag<std::string>(item, index));
    return name == names.end() ? Enum::None : static_cast<Enum>(name - names.begin() + 1);
}

Json CustomDataOf(const CatalogItem& item) {
    return Structure(Json(item.CustomData));
}

unsigned CoveredParts(EClothesPlacement placement) {
    enum : unsigned { EYES = 1, CHEST = 2, LEGS = 4 };
    switch (placement) {
        case EClothesPlacement::Eyewear: return EYES;
        case EClothesPlacement::Top: return CHEST;
        case EClothesPlacement::Bottom: return LEGS;
        case EClothesPlacement::Dress:
        case EClothesPlacement::Special: return CHEST | LEGS;
        case EClothesPlacement::None: break;
    }
    return 0;
}

void RequireCoinPrice(const CatalogItem& item) {
    if (!item.Prices.contains(COINS)) throw DataError(COINS);
}

}  // namespace

ItemBase::ItemBase(const CatalogItem& item) : ID(item.ItemID), ItemName(item.DisplayName) {
    if (const auto price = item.Prices.find(COINS); price != item.Prices.end()) Coins = price->second;
}

ShopItem::ShopItem(const CatalogItem& item) : ItemBase(item) {
    const Json data = CustomDataOf(item);
    Price = Require<std::int64_t>(data, Key::Price);
    bIsBuyable = Require<bool>(data, Key::Buyable);
    bIsCoinsOnly = Require<bool>(data, Key::CoinsOnly);
}

Vehicle::Vehicle(const CatalogItem& item, EVehicleType type) : ShopItem(item), Type(type) {
    const Json data = CustomDataOf(item);
    Class = Tag<std::string>(item, 0);
    IconIndex = Tag<int>(item, 1);
    Armor = Require<int>(data, Key::Armor);
    Seats = Require<int>(data, Key::Seats);
    Unlock = Member<int>(data, Key::Unlock).value_or(Unlock);
    NumofGears = Require<int>(data, Key::NumofGears);
    Weight = Require<int>(data, Key::Weight);
    PerformanceCustomization = Require<std::vector<bool>>(data, Key::PerfCustomization);

    const auto performance = Require<std::vector<float>>(data, Key::Performance);
    if (performance.size() < 3) throw DataError(Key::Performance);
    TopSpeed = performance[0];
    Acceleration = performance[1];
    Handling = performance[2];

    RaceTier = Require<int>(data, Key::RaceTier);
    if (RaceTier < 0 || RaceTier >= NUM_OF_RACE_TIERS) throw DataError(Key::RaceTier);

    // The label in the display name gives way to the translated one.
    Feature = Member<std::string>(data, Key::Feature);
    if (Feature) ItemName = ItemName.substr(0, ItemName.find('('));
}

Prices_Json Vehicle::GetPrices(const Tuning& tuning) const {
    return Discounted(GetListPrices(), tuning.Discounts.DiscountVehicle);
}

float Vehicle::GetTopSpeedRating() const {
    constexpr float SLOWEST = 30, FASTEST = 550, LOWEST = 50;
    return std::clamp((TopSpeed - FASTEST) * (TOP_RATING - LOWEST) / (FASTEST - SLOWEST) + TOP_RATING, LOWEST,
                      TOP_RATING);
}

float Vehicle::GetAccelerationRating() const {
    constexpr float SLOWEST = 20, QUICKEST = 2, LOWEST = 10;
    return std::clamp((Acceleration - SLOWEST) * (LOWEST - TOP_RATING) / (SLOWEST - QUICKEST) + LOWEST, LOWEST,
                      TOP_RATING);
}

Weapon::Weapon(const CatalogItem& item) : ShopItem(item) {
    RequireCoinPrice(item);
    const Json data = CustomDataOf(item);
    Class = Tag<std::string>(item, 0);
    IconIndex = Tag<int>(item, 1);
    RateofFire = Require<std::string>(data, Key::RateofFire);
    Damage = Require<int>(data, Key::Damage);
    Magazine = Require<int>(data, Key::Magazine);
    MaxAmmo = Require<int>(data, Key::MaxAmmo);
    Slot = Require<int>(data, Key::Slot);
    Unlock = Require<int>(data, Key::Unlock);
    bCanDualWield = Require<bool>(data, Key::DualWield);

    const auto ammo = Require<Prices_Json>(data, Key::AmmoPrice);
    AmmoPrice = ammo.Money;
    AmmoPrice_Coins = ammo.Coins;
}

Prices_Json Weapon::GetPrices(const Tuning& tuning) const {
    return Discounted(GetListPrices(), tuning.Discounts.DiscountWeapon);
}

Prices_Json Weapon::GetAmmoPrices(const Tuning& tuning) const {
    return Discounted({AmmoPrice, AmmoPrice_Coins}, tuning.Discounts.DiscountAmmo);
}

Gear::Gear(const CatalogItem& item) : ShopItem(item) {
    RequireCoinPrice(item);
    const Json data = CustomDataOf(item);
    IconIndex = Tag<int>(item, 0);
    Armor = Require<int>(data, Key::Armor);
    Unlock = Require<int>(data, Key::Unlock);
    bIsColorChangeable = Require<bool>(data, Key::ColorChangeable);
    Placement = Require<EGearPlacement>(data, Key::Placement);
    if (Placement > EGearPlacement::Leg) throw DataError(Key::Placement);
}

Prices_Json Gear::GetPrices(const Tuning& tuning) const {
    return Discounted(GetListPrices(), tuning.Discounts.DiscountGear);
}

Clothes::Clothes(const CatalogItem& item) : ShopItem(item) {
    RequireCoinPrice(item);
    Type = EnumTag<EClothesType>(item, 0, CLOTHES_TYPES);
    Placement = EnumTag<EClothesPlacement>(item, 1, CLOTHES_PLACEMENTS);
    IconIndex = Tag<int>(item, 2);
    bIsColorChangeable = Require<bool>(CustomDataOf(item), Key::ColorChangeable);

    const std::size_t blank = ItemName.find(' ');
    ClothesNameKey = blank == std::string::npos ? ItemName : ItemName.substr(blank + 1);
}

Prices_Json Clothes::GetPrices(const Tuning& tuning) const {
    return LessPercent(GetListPrices(), tuning.Discounts.DiscountClothes);
}

bool Clash(EClothesPlacement first, EClothesPlacement second) {
    return (CoveredParts(first) & CoveredParts(second)) != 0;
}

LootBox::LootBox(const CatalogItem& item) : ItemBase(item), Type(Tag<std::string>(item, 0)) {
    IconIndex = Tag<int>(item, 1);
}

int LootBox::GetCoinPrice(const Tuning& tuning) const {
    return Discounted({.Coins = Coins}, tuning.Discounts.DiscountContainer).Coins;
}

}  // namespace rules
