/*
 * Holds the game's tuning as plain records: police levels, crimes, prices, prizes, jobs and
 * seasonal themes. Defaults are zero, false or empty, so a blank record means "not loaded" rather
 * than a playable setting. The one computation is turning hours, minutes and seconds into a time
 * span, which a derived record inherits. Tables are vectors inside named structs, and nothing here
 * checks their lengths or ranges, so readers must do so before indexing.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <string>
#include <vector>

#include "rules/Enums.h"
#include "rules/Time.h"

// The shapes of the title data: the tuning that the server hands to every player.
namespace rules {

struct Time_Json {
    int Hours = 0;
    int Minutes = 0;
    int Seconds = 0;

    // Adds the three parts without limiting any of them: 1, 30 and 15 give 5,415 seconds, and 90
    // minutes with 0 hours is simply an hour and a half.
    TimeSpan GetTimeSpan() const {
        return std::chrono::hours(Hours) + std::chrono::minutes(Minutes) + std::chrono::seconds(Seconds);
    }
};
BOOST_DESCRIBE_STRUCT(Time_Json, (), (Hours, Minutes, Seconds))

// `Versions` lists "<client version>-<revision>" entries, separated by commas.
struct VersionCheck_Json {
    // Versions are text, and comparing them as text misorders them: "1.10" sorts before "1.9".
    std::string Min;
    std::string Max;
    std::string Versions;
};
BOOST_DESCRIBE_STRUCT(VersionCheck_Json, (), (Min, Max, Versions))

struct Prize_Json {
    int Type = 0;
    std::string Data;
};
BOOST_DESCRIBE_STRUCT(Prize_Json, (), (Type, Data))

// This week's prize wheel, and the date on which it was set.
struct CasinoWheel_Json {
    std::string Car;
    std::string Motorcycle;
    std::string YellowContainer;
    std::string GreenContainer;
    std::vector<Prize_Json> Prizes;
    // There is no year, so the same day a year later looks equal. The default 0 and 0 is no real
    // date and matches no day.
    int Month = 0;
    int Day = 0;
};
BOOST_DESCRIBE_STRUCT(CasinoWheel_Json, (), (Car, Motorcycle, YellowContainer, GreenContainer, Prizes, Month, Day))

// What the police send at one wanted level, and the speed points each part is worth.
struct ConditionLevel_Json {
    int Tactic = 0;
    std::string Car;
    std::vector<std::string> Weapons;
    std::vector<std::string> Gear;
    int NumofCars = 0;
    int CarSP = 0;
    int TimeSP = 0;
    int BackupThreshold = 0;
    int BackupTime = 0;
    int RoadblockType = 0;
    int RoadblockSP = 0;
    int RoadblockSpawnTime = 0;
    // Text, while the roadblock's type above is a number.
    std::string K9Type;
    int K9SP = 0;
    int K9SpawnTime = 0;
    int Helicopter = 0;
    int HelicopterSP = 0;
    int HelicopterSpawnTime = 0;
    int Cooldown = 0;
};
BOOST_DESCRIBE_STRUCT(ConditionLevel_Json, (),
                      (Tactic, Car, Weapons, Gear, NumofCars, CarSP, TimeSP, BackupThreshold, BackupTime, RoadblockType,
                       RoadblockSP, RoadblockSpawnTime, K9Type, K9SP, K9SpawnTime, Helicopter, HelicopterSP,
                       HelicopterSpawnTime, Cooldown))

struct ConditionLevels_Json {
    // Positions start at 0, while `WantedLevel::Level` starts at 1; mind the offset when going
    // from one to the other.
    std::vector<ConditionLevel_Json> Levels;
};
BOOST_DESCRIBE_STRUCT(ConditionLevels_Json, (), (Levels))

struct LowerLevelRate_Json {
    float Money = 0;
    float Coins = 0;
};
BOOST_DESCRIBE_STRUCT(LowerLevelRate_Json, (), (Money, Coins))

struct RaceBet_Json {
    // As wide as `StreetRace_Json::Bet`, so a stake compares with both ends without narrowing.
    std::int64_t MinBet = 0;
    std::int64_t MaxBet = 0;
};
BOOST_DESCRIBE_STRUCT(RaceBet_Json, (), (MinBet, MaxBet))

struct StreetRaceBets_Json {
    std::vector<RaceBet_Json> Bets;
};
BOOST_DESCRIBE_STRUCT(StreetRaceBets_Json, (), (Bets))

struct VehicleDistanceRange_Json {
    float MinDistance = 0;
    float MaxDistance = 0;
};
BOOST_DESCRIBE_STRUCT(VehicleDistanceRange_Json, (), (MinDistance, MaxDistance))

struct VehicleDistanceRanges_Json {
    // Cars and motorcycles have separate tables, which may differ in length.
    std::vector<VehicleDistanceRange_Json> Car;
    std::vector<VehicleDistanceRange_Json> Motorcycle;
};
BOOST_DESCRIBE_STRUCT(VehicleDistanceRanges_Json, (), (Car, Motorcycle))

struct CrimeGameplay_Json {
    float MinChance = 0;
    float MaxChance = 0;
    int MinXP = 0;
    int TopXP = 0;
    float ChangeFrequency = 0;
    float MinDecrease = 0;
    float MaxDecrease = 0;
    // An int, so a take ends at 2,147,483,647, though `Crime_Json::PotentialTake` is 64 bits wide.
    int MinTake = 0;
    int MaxTake = 0;
};
BOOST_DESCRIBE_STRUCT(CrimeGameplay_Json, (),
                      (MinChance, MaxChance, MinXP, TopXP, ChangeFrequency, MinDecrease, MaxDecrease, MinTake, MaxTake))

struct CrimesGameplay_Json {
    // Named fields, not a list: another kind of place needs a field here and its name in the
    // description below.
    CrimeGameplay_Json ConvenienceStore;
    CrimeGameplay_Json GasStation;
    CrimeGameplay_Json JewelryStore;
};
BOOST_DESCRIBE_STRUCT(CrimesGameplay_Json, (), (ConvenienceStore, GasStation, JewelryStore))

struct ShootingRangeDifficulty_Json {
    float ActivationTime = 0;
    int NumofTargets = 0;
    float MinSetupTime = 0;
    float MaxSetupTime = 0;
};
BOOST_DESCRIBE_STRUCT(ShootingRangeDifficulty_Json, (), (ActivationTime, NumofTargets, MinSetupTime, MaxSetupTime))

struct ShootingRangeGameplay_Json {
    float GameplayTime = 0;
    int HeadshotPoints = 0;
    int BodyPoints = 0;
    int LowerBodyPoints = 0;
    // Only the timings and the number of targets vary by difficulty. The length of play and the
    // points per hit above are shared by all.
    std::vector<ShootingRangeDifficulty_Json> Difficulties;
};
BOOST_DESCRIBE_STRUCT(ShootingRangeGameplay_Json, (),
                      (GameplayTime, HeadshotPoints, BodyPoints, LowerBodyPoints, Difficulties))

struct Valuable_Json {
    std::int64_t Worth = 0;
    float MaxChance = 0;
    int TopXP = 0;
};
BOOST_DESCRIBE_STRUCT(Valuable_Json, (), (Worth, MaxChance, TopXP))

struct AutoCrime_Json {
    std::vector<Valuable_Json> Valuables;
    // One lower bound for the whole list, while each valuable has its own `MaxChance` and `TopXP`.
    float MinChance = 0;
};
BOOST_DESCRIBE_STRUCT(AutoCrime_Json, (), (Valuables, MinChance))

// The recent prices of each good, oldest first, and the date of the last.
struct SmugglingPrices_Json {
    // The latest price is the last element: of 900, 950, 1000 it is 1000. Check for an empty list
    // before taking it.
    std::vector<std::int64_t> Heroin;
    std::vector<std::int64_t> Coke;
    std::vector<std::int64_t> Marijuana;
    std::vector<std::int64_t> Meth;
    int Month = 0;
    int Day = 0;
};
BOOST_DESCRIBE_STRUCT(SmugglingPrices_Json, (), (Heroin, Coke, Marijuana, Meth, Month, Day))

struct ArmsTraffickingPrices_Json {
    // The goods are the three that `GangInventory_Json` counts, under the same names.
    std::vector<std::int64_t> Weapon;
    std::vector<std::int64_t> Ammo;
    std::vector<std::int64_t> Explosive;
    int Month = 0;
    int Day = 0;
};
BOOST_DESCRIBE_STRUCT(ArmsTraffickingPrices_Json, (), (Weapon, Ammo, Explosive, Month, Day))

struct ArmsTraffickingExperience_Json {
    float MinChance = 0;
    float MaxChance = 0;
    int TopXP = 0;
};
BOOST_DESCRIBE_STRUCT(ArmsTraffickingExperience_Json, (), (MinChance, MaxChance, TopXP))

struct VIVUV_Json : Time_Json {
    // Not part of the inherited `GetTimeSpan()`: with 2 hours and 30 here, that still returns 2
    // hours.
    int TrackTimeInMinutes = 0;
};
BOOST_DESCRIBE_STRUCT(VIVUV_Json, (Time_Json), (TrackTimeInMinutes))

struct TransportVehicle_Json {
    std::string ID;
    int CapacityBox = 0;
    int CapacityUnit = 0;
};
BOOST_DESCRIBE_STRUCT(TransportVehicle_Json, (), (ID, CapacityBox, CapacityUnit))

struct TransportVehicles_Json {
    std::vector<TransportVehicle_Json> Vehicles;
};
BOOST_DESCRIBE_STRUCT(TransportVehicles_Json, (), (Vehicles))

struct BusinessData {
    std::string Name;
    std::int64_t Price = 0;
    int PriceCoins = 0;
    std::int64_t Capacity = 0;
    // Carried as data; nothing ties it to the position in `Businesses_Json`.
    int Index = 0;
    int Unlock = 0;
};
BOOST_DESCRIBE_STRUCT(BusinessData, (), (Name, Price, PriceCoins, Capacity, Index, Unlock))

struct Businesses_Json {
    std::vector<BusinessData> Business;
};
BOOST_DESCRIBE_STRUCT(Businesses_Json, (), (Business))

struct ContainerDrops_Json {
    std::vector<std::int64_t> Money;
    // 64 bits wide, while `Penalties_Json::BailCoins` and other coin counts are ints, so adding a
    // drop to one of those narrows it.
    std::vector<std::int64_t> Coins;
    std::vector<float> CarKey;
    std::vector<float> WeaponBox;
};
BOOST_DESCRIBE_STRUCT(ContainerDrops_Json, (), (Money, Coins, CarKey, WeaponBox))

// Experience by the job's difficulty.
struct HitmanJobXP_Json {
    // Nothing keeps the two lists equally long, so check the difficulty against the one being
    // read.
    std::vector<int> Success;
    std::vector<int> Fail;
};
BOOST_DESCRIBE_STRUCT(HitmanJobXP_Json, (), (Success, Fail))

struct HitmanRaidMoneyRange_Json {
    int Min = 0;
    int Max = 0;
};
BOOST_DESCRIBE_STRUCT(HitmanRaidMoneyRange_Json, (), (Min, Max))

struct HitmanJobRaidMoney_Json {
    std::vector<HitmanRaidMoneyRange_Json> MoneyRange;
};
BOOST_DESCRIBE_STRUCT(HitmanJobRaidMoney_Json, (), (MoneyRange))

struct HitDamageMultiplier_Json {
    // These multiply damage, so a blank record is not neutral: 40 times 0 is no damage at all.
    // Neutral would be 1.
    float Leg = 0;
    float Body = 0;
    float Head = 0;
};
BOOST_DESCRIBE_STRUCT(HitDamageMultiplier_Json, (), (Leg, Body, Head))

struct DailyJob_Json {
    EDailyJobType Type{};
    int Limit = 0;
    std::int64_t Prize = 0;
};
BOOST_DESCRIBE_STRUCT(DailyJob_Json, (), (Type, Limit, Prize))

// One day's jobs. `Code` tells one day's set from another's.
struct DailyJobs_Json {
    std::vector<DailyJob_Json> Jobs;
    // Has its own bit in `DailyJobsProgress_Json::Collected`: three jobs and the bonus take four
    // bits.
    std::int64_t Bonus = 0;
    // `DailyJobsProgress_Json` has a `Code` too; if the two differ, that progress belongs to
    // another set of jobs.
    int Code = 0;
};
BOOST_DESCRIBE_STRUCT(DailyJobs_Json, (), (Jobs, Bonus, Code))

struct ScratchcardPrize_Json {
    std::int64_t Prize = 0;
    // Nothing here makes the chances of all prizes add up to a fixed total.
    float Chance = 0;
};
BOOST_DESCRIBE_STRUCT(ScratchcardPrize_Json, (), (Prize, Chance))

struct Scratchcards_Json {
    std::vector<ScratchcardPrize_Json> Prizes;
};
BOOST_DESCRIBE_STRUCT(Scratchcards_Json, (), (Prizes))

struct Themes_Json {
    // Independent flags: several themes can be on at once, and by default none is.
    bool bAnniversary = false;
    bool bHalloween = false;
    bool bChristmas = false;
    bool bValentinesDay = false;
};
BOOST_DESCRIBE_STRUCT(Themes_Json, (), (bAnniversary, bHalloween, bChristmas, bValentinesDay))

}  // namespace rules
