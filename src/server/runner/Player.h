#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "rules/Json.h"
#include "rules/Purse.h"
#include "rules/records/Equipment.h"
#include "rules/records/PlayerRecords.h"
#include "server/core/Time.h"

namespace server {

// The four parts of a player's read-only data. The game receives each member under its name at every login.

// What a player has. The purse's coins travel as a currency instead.
struct PlayerProperty : Purse {
    bool bHasBankAccount = false;
    Deposit_Json Deposit;
    // 0 for the safehouse, 1 for the mansion.
    int InventoryLevel = 0;
    int Businesses = 0;
    bool bWarehouse = false;
    WarehouseInventory_Json WarehouseInventory;
    WarehouseGarage_Json WarehouseGarage;
    EquipmentSlot CurrentVehicle;
    CurrentWeapons_Json CurrentWeapons;
    CurrentGear_Json CurrentGear;
    CurrentClothes_Json CurrentClothes;
};
BOOST_DESCRIBE_STRUCT(PlayerProperty, (),
                      (Money, SafeCapacity, Bank, bHasBankAccount, Deposit, InventoryLevel, Businesses, bWarehouse,
                       WarehouseInventory, WarehouseGarage, CurrentVehicle, CurrentWeapons, CurrentGear,
                       CurrentClothes))

// How a player is, and how far they have come.
struct PlayerProgress {
    int HealthPoints = 0;
    int ArmorPoints = 0;
    float ShootingSkill = 0;
    float DrivingSkill = 0;
    float JailbreakSkill = 0;
    Penalties_Json Penalties;
    Tutorial_Json Tutorial1{.Step = 1};
    int Tutorial2 = 0;
    int Tutorial3 = 0;
    int HiddenPackages = 0;
    DailyJobsProgress_Json DailyJobs;
};
BOOST_DESCRIBE_STRUCT(PlayerProgress, (),
                      (HealthPoints, ArmorPoints, ShootingSkill, DrivingSkill, JailbreakSkill, Penalties, Tutorial1,
                       Tutorial2, Tutorial3, HiddenPackages, DailyJobs))

// When each activity is next allowed.
struct PlayerCooldowns {
    DateTime ShakeAndWin, SpinWheel, ArmsTrafficking, Smuggling, HoneymoonMurder, BlueContainer, Heist;
    Crime_Json ConvenienceStore, GasStation, JewelryStore;
    VehicleTheft_Json CarDealership, MotorcycleDealership;
    AutoSteal_Json Museum;
    ShootingRange_Json ShootingRange;
    StreetRace_Json StreetRace;
    ScratchcardStatus_Json Scratchcards;
};
BOOST_DESCRIBE_STRUCT(PlayerCooldowns, (),
                      (ShakeAndWin, SpinWheel, ArmsTrafficking, Smuggling, HoneymoonMurder, BlueContainer, Heist,
                       ConvenienceStore, GasStation, JewelryStore, CarDealership, MotorcycleDealership, Museum,
                       ShootingRange, StreetRace, Scratchcards))

// A player's dealings with others.
struct PlayerRelations {
    Attack_Json Attack;
    Defense_Json Defense;
    Inbox_Json Inbox;
    VIVUVInbox_Json VIVUV;
    std::optional<Married_Json> Married;
    std::optional<PartnerTarget_Json> PartnerTarget;
    std::optional<Proposals_Json> Proposals;
    std::optional<LastKills_Json> LastKills;
    // The gang's name.
    std::optional<std::string> Gang;
};
BOOST_DESCRIBE_STRUCT(PlayerRelations, (),
                      (Attack, Defense, Inbox, VIVUV, Married, PartnerTarget, Proposals, LastKills, Gang))

// All that the game may read but not write.
struct ReadOnlyData : PlayerProperty, PlayerProgress, PlayerCooldowns, PlayerRelations {};
BOOST_DESCRIBE_STRUCT(ReadOnlyData, (PlayerProperty, PlayerProgress, PlayerCooldowns, PlayerRelations), ())

// One player's whole record.
struct Player : ReadOnlyData {
    // A feature's own state, which the game never sees: a record that names itself in `T::KEY`.
    template <class T>
    std::optional<T> Recall() const {
        const auto entry = Private.find(T::KEY);
        return entry == Private.end() ? std::nullopt : FromJson<T>(entry->second);
    }
    template <class T>
    void Remember(const T& state) {
        Private[std::string{T::KEY}] = ToJson(state);
    }
    template <class T>
    void Forget() {
        Private.erase(std::string{T::KEY});
    }

    // Whoever acts has a name, or nobody could look for them.
    bool IsCharacter() const { return bIsCreated && !Name.empty(); }

    // For an item or a message. No other player's will ever be the same.
    std::string NewID() { return ID + '-' + std::to_string(++LastSerial); }

    // These two are the account's, and are not stored here.
    std::string ID;
    std::string Name;

    // Whether the starting money has been given.
    bool bIsCreated = false;
    EGender Gender = EGender::NonDefined;
    std::optional<Customizations_Json> Customizations;
    int Experience = 0;
    BanMeter_Json BanMeter;
    // Oldest first. steps/Inventory.h reads and changes it.
    std::vector<InventoryItem> Inventory;
    int LastSerial = 0;
    std::map<std::string, Json, std::less<>> Private;
};
BOOST_DESCRIBE_STRUCT(Player, (ReadOnlyData),
                      (Coins, bIsCreated, Gender, Customizations, Experience, BanMeter, Inventory, LastSerial, Private))

}  // namespace server
