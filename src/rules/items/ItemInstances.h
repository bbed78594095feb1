#pragma once

#include <cstdint>
#include <optional>
#include <string>

#include "rules/Json.h"
#include "rules/Prices.h"
#include "rules/Time.h"
#include "rules/Tuning.h"
#include "rules/items/ItemDefinitions.h"

// The items a player owns. Each is read from its inventory entry, where an unreadable value counts as absent, and
// CustomData() is what to store there again. They are plain values: a screen's working copy is a copy.
namespace rules {

inline constexpr int WHITE_COLOR_CODE = 0xFFFFFF;

// The police hold a vehicle. Before `Time` they release it for coins only.
struct Impound_Json {
    bool bIsImpounded = false;
    DateTime Time;
};
BOOST_DESCRIBE_STRUCT(Impound_Json, (), (bIsImpounded, Time))

// What every owned item has. A default-constructed one is blank and has no definition.
template <class T>
struct ItemInstance {
    ItemInstance() = default;
    ItemInstance(const T& definition, const InventoryItem& item)
        : Definition(&definition), ItemID(definition.ID), InstanceID(item.InstanceID) {}

    const T* Definition = nullptr;
    std::string ItemID;
    std::string InstanceID;
};

// Where some police heat lies among the wanted levels.
struct WantedLevel {
    int Level = 1;
    float PursuitTime = 0;  // The heat beyond the levels below.
    float Progress = 0;     // The same, as a share of this level.
};
WantedLevel GetConditionLevel(float condition, const Tuning& tuning);

struct VehicleInstance : ItemInstance<Vehicle> {
    VehicleInstance() = default;
    VehicleInstance(const Vehicle& definition, const InventoryItem& item);
    TextMap CustomData() const;

    int GetMaxArmor() const { return Definition->Armor; }
    bool IsDamaged() const { return CurrentArmor < GetMaxArmor(); }
    void Repair() { CurrentArmor = GetMaxArmor(); }
    void ReduceArmor(int armor);

    WantedLevel GetConditionLevel(const Tuning& tuning) const { return rules::GetConditionLevel(Condition, tuning); }
    void IncreaseCondition(float additional, const Tuning& tuning);

    // The police take the vehicle, which clears its heat.
    void Impound(DateTime until, const Prices_Json& fee);
    void Unimpound();

    std::int64_t GetSalePrice(const Tuning& tuning) const;
    Prices_Json GetRepairCosts(const Tuning& tuning) const;
    Prices_Json GetLowerLevelCosts(const Tuning& tuning) const;

    std::optional<std::string> Nickname;
    int CurrentArmor = 0;
    float Condition = 0;  // Police heat: seconds of pursuit so far.
    std::int64_t SpeedPoints = 0;
    bool bIsImpounded = false;
    std::optional<DateTime> ImpoundTime;  // Until then the fee can be paid in coins only.
    Prices_Json UnimpoundFee;

private:
    float ArmorShare() const;
};

struct WeaponInstance : ItemInstance<Weapon> {
    static constexpr int PAIR = 2;

    WeaponInstance() = default;
    WeaponInstance(const Weapon& definition, const InventoryItem& item);
    TextMap CustomData() const;

    // The places it takes in the armory.
    int Count() const { return bIsDualWield ? PAIR : 1; }
    void AddInstance() { bIsDualWield = true; }
    void AddAmmo(int ammo);
    void ReduceAmmo(int ammo);
    std::int64_t GetSalePrice(const Tuning& tuning) const;

    std::optional<std::string> Nickname;
    int CurrentAmmo = 0;
    bool bIsDualWield = false;
};

struct GearInstance : ItemInstance<Gear> {
    GearInstance() = default;
    GearInstance(const Gear& definition, const InventoryItem& item);
    TextMap CustomData() const;

    int GearColor = WHITE_COLOR_CODE;  // 0xRRGGBB
};

struct ClothesInstance : ItemInstance<Clothes> {
    ClothesInstance() = default;
    ClothesInstance(const Clothes& definition, const InventoryItem& item);
    TextMap CustomData() const;

    int ClothesColor = WHITE_COLOR_CODE;  // 0xRRGGBB
};

// A stack of containers of one kind.
struct LootBoxInstance : ItemInstance<LootBox> {
    LootBoxInstance() = default;
    LootBoxInstance(const LootBox& definition, const InventoryItem& item);

    void AddInstance(int numofItems) { NumofInstances += numofItems; }

    int NumofInstances = 0;
};

}  // namespace rules
