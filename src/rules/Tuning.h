#pragma once

#include <cstdint>
#include <string_view>
#include <vector>

#include "rules/Json.h"
#include "rules/Prices.h"
#include "rules/Time.h"
#include "rules/records/TitleRecords.h"

namespace rules {

// The title data, parsed: every limit, price, cooldown and rate that the game and the server must agree on.
struct Tuning {
    // How many weapons and vehicles a home holds, by its storage level.
    struct InventoryLimit {
        std::vector<int> ArmoryLimits, GarageLimits;
    };

    // The player level from which a feature is open.
    struct LevelLimit {
        int BankAccount{}, Murder{}, Marriage{}, Gang{}, Warehouse{}, Heist{};
    };

    struct CooldownTime {
        static constexpr TimeSpan UNSET = std::chrono::seconds(1);
        TimeSpan BlueContainer = UNSET, CarDealership = UNSET, ConvenienceStore = UNSET, Deposit = UNSET,
                 GasStation = UNSET, HitmanJob = UNSET, JewelryStore = UNSET, MotorcycleDealership = UNSET,
                 Museum = UNSET, PlayerLocation = UNSET, Preferences = UNSET, ShakeAndWin = UNSET,
                 ShootingRange = UNSET, StreetRace = UNSET, WheelSpin = UNSET, ArmsTrafficking = UNSET,
                 BountyList = UNSET, Smuggling = UNSET, HoneymoonMurder = UNSET, Scratchcards = UNSET, Heist = UNSET;
    };

    // Percentages; 0 is no discount.
    struct Discount {
        int DiscountAmmo{}, DiscountBlood{}, DiscountGear{}, DiscountVehicle{}, DiscountWeapon{}, DiscountProperty{},
            DiscountContainer{}, DiscountClothes{};
    };

    struct Rate {
        float LowerLevelRate{}, LowerLevelRate_Coins{};  // For each unit of police heat.
        float RepairRate{}, SaleRate{}, TaxRate{};       // Percentages.
    };

    // Percentages.
    struct Bonus {
        float MoneyBonus{}, XPBonus{};
    };

    // A wanted level, which lasts for `PursuitTime` seconds of pursuit.
    struct ConditionLevel : ConditionLevel_Json {
        int PursuitTime{};
    };

    struct CrimeGameplay : CrimeGameplay_Json {
        std::vector<std::int64_t> Money;  // The lowest and the highest potential take.
    };

    struct CrimesGameplay {
        CrimeGameplay ConvenienceStore, GasStation, JewelryStore;
    };

    struct AutoCrime {
        AutoCrime_Json Museum;
    };

    struct ShootingRangeGameplay : ShootingRangeGameplay_Json {
        float SkillMultiplier{};
    };

    // The timing of the tracker service.
    struct VIVUV {
        int TrackTimeInMinutes{};
        TimeSpan CooldownTime = Tuning::CooldownTime::UNSET;
    };

    // The lists go by the level of the headquarters.
    struct GangHQ {
        Prices_Json InitialCost;
        std::vector<int> MemberLimits, GarageLimits, SafeLimits, InventoryLimits;
        std::vector<std::int64_t> UpgradeCosts;
    };

    struct WarehouseDat {
        Prices_Json Price;
        int GarageLimit{}, InventoryLimit{};
    };

    struct Drops {
        ContainerDrops_Json BlueContainer, GreenContainer, YellowContainer;
    };

    // Every key is required: throws DataError, naming the first that is missing or unreadable.
    static Tuning Parse(const TextMap& titleData);

    // Experience that equals a limit already counts as the next level.
    int GetLevel(int experience) const;
    // The way through a level, from 0 to 100.
    float GetLevelProgress(int level, int experience) const;
    int GetMaxExperience() const;
    int GetMaxHealthPoints(int level) const;

    const TransportVehicle_Json* GetTransportVehicleData(std::string_view itemID) const;

    bool bAreAdsOn = false;
    Themes_Json SpecialThemes;
    LevelLimit LevelLimits;
    InventoryLimit InventoryLimits;
    CooldownTime CooldownTimes;
    std::vector<int> ExperienceLimits;
    std::vector<int> HealthPointsLimits;

    Discount Discounts;
    Rate Rates;
    Bonus Bonuses;
    Prices_Json MansionPrice;
    WarehouseDat WarehouseData;
    GangHQ GangHQData;
    std::vector<BusinessData> BusinessesData;  // Cheapest first.

    std::vector<ConditionLevel> ConditionLevels;
    int MaxConditionProgress = 0;
    StreetRaceBets_Json StreetRaceBets;
    VehicleDistanceRanges_Json VehicleDistanceRanges;
    CrimesGameplay Crimes;
    AutoCrime AutoCrimes;
    ShootingRangeGameplay ShootingRange;
    HitmanJobXP_Json HitmanJobXP;
    HitmanJobRaidMoney_Json HitmanJobRaidMoney;
    HitDamageMultiplier_Json HitDamageMultipliers;
    VIVUV VIVUVTime;
    TransportVehicles_Json Transport;
    ArmsTraffickingExperience_Json ArmsTraffickingExperience;
    Drops ContainerDrops;
    Scratchcards_Json Scratchcards;

    // These change every day, and the wheel every week.
    Prices_Json BloodPrice;
    SmugglingPrices_Json SmugglingPrices;
    ArmsTraffickingPrices_Json ArmsTraffickingPrices;
    DailyJobs_Json DailyJobsProperties;
    CasinoWheel_Json CasinoWheel;
};

}  // namespace rules
