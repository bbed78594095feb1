#include "rules/Tuning.h"

#include <algorithm>

#include "rules/Limits.h"
#include "rules/TuningSteps.h"
#include "strings/InternalData.h"

namespace rules {
namespace {

namespace Key = StringLibrary::InternalData;

// Fills a field from the title data, in the form that the field's type calls for.
struct Reader {
    template <class T>
    void operator()(std::string_view key, T& field) const {
        field = Require<T>(Data, key);
    }
    void operator()(std::string_view key, TimeSpan& field) const {
        field = Require<Time_Json>(Data, key).GetTimeSpan();
    }

    const TextMap& Data;
};

void ReadLimits(const Reader& read, Tuning& tuning) {
    read(Key::ArmoryLimits, tuning.InventoryLimits.ArmoryLimits);
    read(Key::GarageLimits, tuning.InventoryLimits.GarageLimits);
    read(Key::BankAccountLevelLimit, tuning.LevelLimits.BankAccount);
    read(Key::MurderLevelLimit, tuning.LevelLimits.Murder);
    read(Key::MarriageLevelLimit, tuning.LevelLimits.Marriage);
    read(Key::GangLevelLimit, tuning.LevelLimits.Gang);
    read(Key::WarehouseLevelLimit, tuning.LevelLimits.Warehouse);
    read(Key::HeistLevelLimit, tuning.LevelLimits.Heist);
    read(Key::ExperienceLimits, tuning.ExperienceLimits);
    read(Key::HealthPointsLimits, tuning.HealthPointsLimits);
    if (tuning.ExperienceLimits.empty()) throw DataError(Key::ExperienceLimits);
    if (tuning.HealthPointsLimits.empty()) throw DataError(Key::HealthPointsLimits);
}

void ReadCooldowns(const Reader& read, Tuning::CooldownTime& times) {
    read(Key::CarDealershipCooldown, times.CarDealership);
    read(Key::ConvenienceStoreCooldown, times.ConvenienceStore);
    read(Key::DepositTimeLimit, times.Deposit);
    read(Key::GasStationCooldown, times.GasStation);
    read(Key::HitmanJobTimeLimit, times.HitmanJob);
    read(Key::JewelryStoreCooldown, times.JewelryStore);
    read(Key::MotorcycleDealershipCooldown, times.MotorcycleDealership);
    read(Key::MuseumCooldown, times.Museum);
    read(Key::PlayerLocationTimeLimit, times.PlayerLocation);
    read(Key::PreferencesTimeLimit, times.Preferences);
    read(Key::ShakeAndWinCooldown, times.ShakeAndWin);
    read(Key::ShootingRangeCooldown, times.ShootingRange);
    read(Key::StreetRaceCooldown, times.StreetRace);
    read(Key::SpinWheelCooldown, times.WheelSpin);
    read(Key::BlueContainerCooldown, times.BlueContainer);
    read(Key::ArmsTraffickingCooldown, times.ArmsTrafficking);
    read(Key::BountyListCooldown, times.BountyList);
    read(Key::SmugglingCooldown, times.Smuggling);
    read(Key::HoneymoonMurderCooldown, times.HoneymoonMurder);
    read(Key::ScratchcardsCooldown, times.Scratchcards);
    read(Key::HeistCooldown, times.Heist);
}

void ReadRates(const Reader& read, Tuning& tuning) {
    read(Key::DiscountAmmo, tuning.Discounts.DiscountAmmo);
    read(Key::DiscountBlood, tuning.Discounts.DiscountBlood);
    read(Key::DiscountGear, tuning.Discounts.DiscountGear);
    read(Key::DiscountVehicle, tuning.Discounts.DiscountVehicle);
    read(Key::DiscountWeapon, tuning.Discounts.DiscountWeapon);
    read(Key::DiscountProperty, tuning.Discounts.DiscountProperty);
    read(Key::DiscountContainer, tuning.Discounts.DiscountContainer);
    read(Key::DiscountClothes, tuning.Discounts.DiscountClothes);
    read(Key::MoneyBonus, tuning.Bonuses.MoneyBonus);
    read(Key::XPBonus, tuning.Bonuses.XPBonus);
    read(Key::RepairRate, tuning.Rates.RepairRate);
    read(Key::SaleRate, tuning.Rates.SaleRate);
    read(Key::TaxRate, tuning.Rates.TaxRate);
    const auto lowerLevel = Require<LowerLevelRate_Json>(read.Data, Key::LowerLevelRate);
    tuning.Rates.LowerLevelRate = lowerLevel.Money;
    tuning.Rates.LowerLevelRate_Coins = lowerLevel.Coins;
}

void ReadDriving(const Reader& read, Tuning& tuning) {
    read(Key::StreetRaceBets, tuning.StreetRaceBets);
    read(Key::VehicleDistanceRanges, tuning.VehicleDistanceRanges);

    const auto levels = Require<ConditionLevels_Json>(read.Data, Key::ConditionLevels).Levels;
    const auto times = Require<std::vector<int>>(read.Data, Key::PursuitTimes);
    if (levels.empty() || levels.size() > MAX_CONDITION_LEVEL) throw DataError(Key::ConditionLevels);
    if (times.size() < levels.size()) throw DataError(Key::PursuitTimes);
    for (std::size_t i = 0; i < levels.size(); ++i) {
        tuning.ConditionLevels.push_back({levels[i], times[i]});
        tuning.MaxConditionProgress += times[i];
    }
}

void ReadCrimes(const Reader& read, Tuning& tuning) {
    const auto crimes = Require<CrimesGameplay_Json>(read.Data, Key::CrimesGameplay);
    const auto money = [&](std::string_view key) { return Require<std::vector<std::int64_t>>(read.Data, key); };
    tuning.Crimes = {.ConvenienceStore = {crimes.ConvenienceStore, money(Key::ConvenienceStoreMoney)},
                     .GasStation = {crimes.GasStation, money(Key::GasStationMoney)},
                     .JewelryStore = {crimes.JewelryStore, money(Key::JewelryStoreMoney)}};
    read(Key::Museum, tuning.AutoCrimes.Museum);
}

void ReadCombat(const Reader& read, Tuning& tuning) {
    tuning.ShootingRange = {Require<ShootingRangeGameplay_Json>(read.Data, Key::ShootingRangeGameplay),
                            Require<float>(read.Data, Key::ShootingRangeSkillMultiplier)};
    read(Key::HitmanJobXP, tuning.HitmanJobXP);
    read(Key::HitmanJobRaidMoney, tuning.HitmanJobRaidMoney);
    read(Key::HitDamageMultiplier, tuning.HitDamageMultipliers);
    const auto tracker = Require<VIVUV_Json>(read.Data, Key::VIVUV);
    tuning.VIVUVTime = {tracker.TrackTimeInMinutes, tracker.GetTimeSpan()};
}

void ReadProperty(const Reader& read, Tuning& tuning) {
    read(Key::GangInitialCosts, tuning.GangHQData.InitialCost);
    read(Key::GangMemberLimits, tuning.GangHQData.MemberLimits);
    read(Key::GangGarageLimits, tuning.GangHQData.GarageLimits);
    read(Key::GangSafeLimits, tuning.GangHQData.SafeLimits);
    read(Key::GangUpgradeCosts, tuning.GangHQData.UpgradeCosts);
    read(Key::GangInventoryLimits, tuning.GangHQData.InventoryLimits);
    read(Key::MansionPrice, tuning.MansionPrice);
    read(Key::WarehousePrice, tuning.WarehouseData.Price);
    read(Key::WarehouseInventoryLimit, tuning.WarehouseData.InventoryLimit);
    read(Key::WarehouseGarageLimit, tuning.WarehouseData.GarageLimit);
    tuning.BusinessesData = Require<Businesses_Json>(read.Data, Key::Businesses).Business;
    std::ranges::stable_sort(tuning.BusinessesData, {}, &BusinessData::Price);
}

void ReadTrading(const Reader& read, Tuning& tuning) {
    read(Key::SmugglingPrices, tuning.SmugglingPrices);
    read(Key::ArmsTraffickingPrices, tuning.ArmsTraffickingPrices);
    read(Key::ArmsTraffickingExperience, tuning.ArmsTraffickingExperience);
    read(Key::TransportVehicles, tuning.Transport);
    read(Key::BlueContainerDrops, tuning.ContainerDrops.BlueContainer);
    read(Key::GreenContainerDrops, tuning.ContainerDrops.GreenContainer);
    read(Key::YellowContainerDrops, tuning.ContainerDrops.YellowContainer);
}

void ReadPlayerRules(const TextMap& titleData, Tuning& tuning) {
    const Reader read{titleData};
    read(Key::AreAdsOn, tuning.bAreAdsOn);
    read(Key::Themes, tuning.SpecialThemes);
    read(Key::BloodPrice, tuning.BloodPrice);
    read(Key::CasinoWheel, tuning.CasinoWheel);
    read(Key::DailyJobs, tuning.DailyJobsProperties);
    read(Key::Scratchcards, tuning.Scratchcards);
    ReadLimits(read, tuning);
    ReadCooldowns(read, tuning.CooldownTimes);
}

void ReadJobRules(const TextMap& titleData, Tuning& tuning) {
    const Reader read{titleData};
    ReadRates(read, tuning);
    ReadDriving(read, tuning);
    ReadCrimes(read, tuning);
    ReadCombat(read, tuning);
}

void ReadBusinessRules(const TextMap& titleData, Tuning& tuning) {
    const Reader read{titleData};
    ReadProperty(read, tuning);
    ReadTrading(read, tuning);
}

}  // namespace

const std::array<TuningStep, 3> TUNING_STEPS{ReadPlayerRules, ReadJobRules, ReadBusinessRules};

Tuning Tuning::Parse(const TextMap& titleData) {
    Tuning tuning;
    for (const TuningStep read : TUNING_STEPS) read(titleData, tuning);
    return tuning;
}

int Tuning::GetLevel(int experience) const {
    if (ExperienceLimits.empty()) return 0;
    const auto above = std::upper_bound(ExperienceLimits.begin(), ExperienceLimits.end() - 1, experience);
    return std::max(1, static_cast<int>(above - ExperienceLimits.begin()));
}

float Tuning::GetLevelProgress(int level, int experience) const {
    constexpr float COMPLETE = 100;
    if (level < 0 || level >= std::ssize(ExperienceLimits)) return 0;
    const int from = level > 0 ? ExperienceLimits[level - 1] : 0;
    const int to = ExperienceLimits[level];
    if (to <= from) return COMPLETE;
    return std::clamp(COMPLETE * static_cast<float>(experience - from) / static_cast<float>(to - from), 0.f, COMPLETE);
}

int Tuning::GetMaxExperience() const {
    return ExperienceLimits.empty() ? 0 : ExperienceLimits.back();
}

int Tuning::GetMaxHealthPoints(int level) const {
    if (HealthPointsLimits.empty()) return MIN_HEALTH_POINTS;
    const int top = static_cast<int>(HealthPointsLimits.size()) - 1;
    return std::max(HealthPointsLimits[std::clamp(level, 0, top)], MIN_HEALTH_POINTS);
}

const TransportVehicle_Json* Tuning::GetTransportVehicleData(std::string_view itemID) const {
    const auto vehicle = std::ranges::find(Transport.Vehicles, itemID, &TransportVehicle_Json::ID);
    return vehicle == Transport.Vehicles.end() ? nullptr : &*vehicle;
}

}  // namespace rules
