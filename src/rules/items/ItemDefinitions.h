#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "rules/Enums.h"
#include "rules/Prices.h"
#include "rules/Protocol.h"
#include "rules/Tuning.h"

// What the catalog says about each kind of item. The constructors throw DataError when a required field is unusable.
namespace rules {

// What every item has.
struct ItemBase {
    ItemBase() = default;
    explicit ItemBase(const CatalogItem& item);

    std::string ID;
    std::string ItemName;
    int IconIndex = 0;
    int Coins = 0;
};

// An item that a shop may offer.
struct ShopItem : ItemBase {
    ShopItem() = default;
    explicit ShopItem(const CatalogItem& item);

    Prices_Json GetListPrices() const { return {Price, Coins}; }

    std::int64_t Price = 0;
    bool bIsBuyable = false;
    bool bIsCoinsOnly = false;
};

struct Vehicle : ShopItem {
    static constexpr int NUM_OF_RACE_TIERS = 20;

    Vehicle() = default;
    Vehicle(const CatalogItem& item, EVehicleType type);

    Prices_Json GetPrices(const Tuning& tuning) const;
    bool CanRace() const { return Type == EVehicleType::Car && RaceTier > 0; }
    // The figures on the rating bars, up to 1000.
    float GetTopSpeedRating() const;
    float GetAccelerationRating() const;

    EVehicleType Type = EVehicleType::Car;
    std::string Class;                   // A text key.
    std::optional<std::string> Feature;  // The text key of a special edition's label.
    float TopSpeed = 0;
    float Acceleration = 0;  // Lower is quicker.
    float Handling = 0;
    int Armor = 0;
    int Seats = 0;
    int Unlock = -1;
    int RaceTier = 0;
    int NumofGears = 0;
    int Weight = 0;
    std::vector<bool> PerformanceCustomization;
};

struct Weapon : ShopItem {
    static constexpr int PRIMARY_SLOT = 1;
    static constexpr int SECONDARY_SLOT = 2;
    static constexpr int MELEE_SLOT = 3;

    Weapon() = default;
    explicit Weapon(const CatalogItem& item);

    Prices_Json GetPrices(const Tuning& tuning) const;
    Prices_Json GetAmmoPrices(const Tuning& tuning) const;
    int GetCategory() const { return Slot - PRIMARY_SLOT; }

    std::string Class;       // A text key.
    std::string RateofFire;  // A number, or the text key of a firing mode.
    std::int64_t AmmoPrice = 0;
    int AmmoPrice_Coins = 0;
    int Damage = 0;
    int Magazine = 0;
    int MaxAmmo = 0;
    int Slot = 0;
    int Unlock = 0;
    bool bCanDualWield = false;
};

// Protective gear. Its `ItemName` is a text key.
struct Gear : ShopItem {
    Gear() = default;
    explicit Gear(const CatalogItem& item);

    Prices_Json GetPrices(const Tuning& tuning) const;
    int GetCategory() const { return static_cast<int>(Placement); }

    EGearPlacement Placement = EGearPlacement::Head;
    int Armor = 0;
    int Unlock = 0;
    bool bIsColorChangeable = false;
};

struct Clothes : ShopItem {
    Clothes() = default;
    explicit Clothes(const CatalogItem& item);

    // Unlike other items, clothes can be discounted to nothing.
    Prices_Json GetPrices(const Tuning& tuning) const;
    int GetCategory() const { return static_cast<int>(Placement) - static_cast<int>(EClothesPlacement::Eyewear); }

    std::string ClothesNameKey;
    EClothesType Type = EClothesType::None;
    EClothesPlacement Placement = EClothesPlacement::None;
    bool bIsColorChangeable = false;
};

// Whether the two cover the same part of the body, so that only one of them can be worn.
bool Clash(EClothesPlacement first, EClothesPlacement second);

// A kind of container at the port. Its `ItemName` is a text key.
struct LootBox : ItemBase {
    LootBox() = default;
    explicit LootBox(const CatalogItem& item);

    // Containers are sold for coins only.
    int GetCoinPrice(const Tuning& tuning) const;

    std::string Type;
};

}  // namespace rules
