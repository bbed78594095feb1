/*
 * Checks title data in two stages. CheckShape looks at one entry by itself and asks only whether
 * its JSON fits the type that belongs to its key. CheckTitle takes a finished title and tests
 * sizes, ranges and relations between values, on the parsed tuning or, for the version and the
 * times, on the texts. The first failed test ends the check with an exception, so tests of size
 * stand before those that rely on them.
 */
#include "server/title/TitleChecks.h"

#include <fmt/format.h>

#include <algorithm>
#include <functional>
#include <numeric>

#include "rules/Limits.h"
#include "rules/gang/Gangs.h"
#include "rules/trading/Containers.h"
#include "strings/InternalData.h"

namespace server {
namespace {

namespace Key = StringLibrary::InternalData;
using namespace std::chrono_literals;

constexpr int NUM_OF_LEVELS = 20;
constexpr int NUM_OF_VALUABLES = 14;
constexpr int NUM_OF_HOMES = 2;
constexpr int NUM_OF_DIFFICULTIES = 4;
constexpr int MAX_BUSINESSES = 31;
constexpr int MAX_SCRATCHCARD_PRIZES = 8;

template <class T>
void Shape(const Json& value) {
    // The value is thrown away, as the call is made for the exception that comes when the JSON
    // does not fit.
    ReadStrictly<T>(value);
}

// Each entry points to an instance of Shape for its type, so that unrelated types can share one
// map. A new structured key has to be entered here to have its shape checked.
const std::map<std::string_view, void (*)(const Json&)> SHAPES{
    {Key::VersionCheck, Shape<VersionCheck_Json>},
    {Key::Themes, Shape<Themes_Json>},
    {Key::StreetRaceBets, Shape<StreetRaceBets_Json>},
    {Key::VehicleDistanceRanges, Shape<VehicleDistanceRanges_Json>},
    {Key::ConditionLevels, Shape<ConditionLevels_Json>},
    {Key::LowerLevelRate, Shape<LowerLevelRate_Json>},
    {Key::CrimesGameplay, Shape<CrimesGameplay_Json>},
    {Key::Museum, Shape<AutoCrime_Json>},
    {Key::ShootingRangeGameplay, Shape<ShootingRangeGameplay_Json>},
    {Key::HitmanJobXP, Shape<HitmanJobXP_Json>},
    {Key::HitmanJobRaidMoney, Shape<HitmanJobRaidMoney_Json>},
    {Key::HitDamageMultiplier, Shape<HitDamageMultiplier_Json>},
    {Key::VIVUV, Shape<VIVUV_Json>},
    {Key::GangInitialCosts, Shape<Prices_Json>},
    {Key::MansionPrice, Shape<Prices_Json>},
    {Key::WarehousePrice, Shape<Prices_Json>},
    {Key::Businesses, Shape<Businesses_Json>},
    {Key::TransportVehicles, Shape<TransportVehicles_Json>},
    {Key::ArmsTraffickingExperience, Shape<ArmsTraffickingExperience_Json>},
    {Key::BlueContainerDrops, Shape<ContainerDrops_Json>},
    {Key::GreenContainerDrops, Shape<ContainerDrops_Json>},
    {Key::YellowContainerDrops, Shape<ContainerDrops_Json>},
    {Key::Scratchcards, Shape<Scratchcards_Json>},
};

// The countdowns that show hours too. Every other one shows minutes and seconds only.
constexpr std::array LONG_COUNTDOWNS{
    Key::DepositTimeLimit,     Key::PlayerLocationTimeLimit, Key::ShakeAndWinCooldown,    Key::SpinWheelCooldown,
    Key::ScratchcardsCooldown, Key::BountyListCooldown,      Key::HoneymoonMurderCooldown};

// Goes by the ending of the name, so a key that ends in Cooldown or TimeLimit must hold a
// Time_Json, and a new time must be named that way to be checked.
bool IsTime(std::string_view key) {
    return key.ends_with("Cooldown") || key.ends_with("TimeLimit");
}

void ExpectSize(std::string_view key, std::size_t size, std::size_t wanted) {
    Expect(size == wanted, fmt::format("{} must have {} entries", key, wanted));
}

void CheckLevels(const Tuning& tuning) {
    // This asks for 21 entries, one more than there are levels. It has to come first, as front()
    // below must not be called on an empty list.
    ExpectSize(Key::ExperienceLimits, tuning.ExperienceLimits.size(), NUM_OF_LEVELS + 1);
    ExpectSize(Key::HealthPointsLimits, tuning.HealthPointsLimits.size(), NUM_OF_LEVELS + 1);
    const auto& limits = tuning.ExperienceLimits;
    // The search is for neighbours of which the first is not less than the second, so equal limits
    // fail too: 0, 100, 250 passes, and 0, 100, 100 does not.
    Expect(limits.front() == 0 && std::ranges::adjacent_find(limits, std::greater_equal{}) == limits.end(),
           "ExperienceLimits must begin at 0 and rise");
    ExpectSize(Key::ArmoryLimits, tuning.InventoryLimits.ArmoryLimits.size(), NUM_OF_HOMES);
    ExpectSize(Key::GarageLimits, tuning.InventoryLimits.GarageLimits.size(), NUM_OF_HOMES);
}

void CheckActivities(const Tuning& tuning) {
    ExpectSize(Key::ConditionLevels, tuning.ConditionLevels.size(), MAX_CONDITION_LEVEL);
    Expect(std::ranges::all_of(tuning.ConditionLevels, [](const auto& level) { return level.PursuitTime > 0; }),
           "PursuitTimes must be positive");
    ExpectSize(Key::StreetRaceBets, tuning.StreetRaceBets.Bets.size(), Vehicle::NUM_OF_RACE_TIERS);
    ExpectSize("VehicleDistanceRanges.Car", tuning.VehicleDistanceRanges.Car.size(), NUM_OF_LEVELS + 1);
    ExpectSize("VehicleDistanceRanges.Motorcycle", tuning.VehicleDistanceRanges.Motorcycle.size(), NUM_OF_LEVELS + 1);
    ExpectSize(Key::Museum, tuning.AutoCrimes.Museum.Valuables.size(), NUM_OF_VALUABLES);
    for (const auto* store :
         {&tuning.Crimes.ConvenienceStore, &tuning.Crimes.GasStation, &tuning.Crimes.JewelryStore}) {
        // The size is tested first, so that front() and back() are reached only with two entries.
        // Equal amounts pass, for a take that does not vary.
        Expect(store->Money.size() == 2 && store->Money.front() <= store->Money.back(),
               "a store's money must be its lowest and its highest take");
        Expect(0 < store->MinTake && store->MinTake <= store->MaxTake,
               "a store's MinTake must be above 0, and its MaxTake no less");
    }
    ExpectSize("HitmanJobXP.Success", tuning.HitmanJobXP.Success.size(), NUM_OF_DIFFICULTIES);
    ExpectSize("HitmanJobXP.Fail", tuning.HitmanJobXP.Fail.size(), NUM_OF_DIFFICULTIES);
    ExpectSize(Key::HitmanJobRaidMoney, tuning.HitmanJobRaidMoney.MoneyRange.size(), NUM_OF_DIFFICULTIES);
    Expect(tuning.Scratchcards.Prizes.size() <= MAX_SCRATCHCARD_PRIZES, "Scratchcards has more prizes than pictures");
}

void CheckContainers(const Tuning& tuning) {
    const auto& all = tuning.ContainerDrops;
    for (const auto* table : {&all.BlueContainer, &all.GreenContainer, &all.YellowContainer}) {
        for (const auto* range : {&table->Money, &table->Coins}) {
            // Both amounts may be 0, for a container without money or coins.
            Expect(range->size() == 2 && range->front() >= 0 && range->front() <= range->back(),
                   "a container's money and coins must be their lowest and their highest amount");
        }
        ExpectSize("a container's CarKey", table->CarKey.size(), NUM_OF_CAR_KEYS);
        ExpectSize("a container's WeaponBox", table->WeaponBox.size(), NUM_OF_WEAPON_BOXES);
        for (const auto* chances : {&table->CarKey, &table->WeaponBox}) {
            // The sizes are tested above because the min of an empty range is undefined. Each list
            // is summed by itself: chances of 50, 30 and 20 make 100 and pass, while 50, 30 and 30
            // make 110 and fail.
            Expect(std::ranges::min(*chances) >= 0 && std::reduce(chances->begin(), chances->end()) <= 100,
                   "a container holds one car and one weapon at most, so their chances cannot pass 100");
        }
    }
}

void CheckProperty(const Tuning& tuning) {
    // A business is owned as the bit of its place in the order of prices, so that order must be beyond doubt.
    const auto& businesses = tuning.BusinessesData;
    Expect(businesses.size() <= MAX_BUSINESSES, "there are too many Businesses");
    // Only neighbours are compared, so this rests on BusinessesData being in order of price, where
    // equal prices stand side by side.
    Expect(std::ranges::adjacent_find(businesses, {}, &BusinessData::Price) == businesses.end(),
           "no two Businesses may have the same price");
    const Tuning::GangHQ& gang = tuning.GangHQData;
    // With one entry more than the highest level, each level from 0 to MAX_GANG_LEVEL has its
    // place in all five tables.
    for (const std::size_t size : {gang.MemberLimits.size(), gang.GarageLimits.size(), gang.SafeLimits.size(),
                                   gang.InventoryLimits.size(), gang.UpgradeCosts.size()}) {
        ExpectSize("each table of the gang", size, MAX_GANG_LEVEL + 1);
    }
}

void CheckResale(const Tuning& tuning) {
    const Tuning::Discount& off = tuning.Discounts;
    // The deepest discount is the worst case, so it alone needs testing. With a discount of 30 and
    // a SaleRate of 60, a thing priced at 100 is bought for 70 and sold for 60. At 40 and 60 both
    // prices are 60, and that is refused as well.
    const int deepest = std::max({off.DiscountVehicle, off.DiscountWeapon, off.DiscountAmmo, off.DiscountGear});
    Expect(static_cast<float>(deepest) + tuning.Rates.SaleRate < 100,
           "a discount and the SaleRate together must stay under 100, or buying and selling again makes money");
}

void CheckTimes(const TextMap& texts) {
    for (const auto& [key, text] : texts) {
        if (!IsTime(key)) continue;
        const TimeSpan time = Require<Time_Json>(texts, key).GetTimeSpan();
        // The limit itself is refused: 59 minutes and 59 seconds pass for an ordinary countdown,
        // and a full hour does not.
        const auto longest = std::ranges::count(LONG_COUNTDOWNS, key) > 0 ? 24h : 1h;
        Expect(
            time > 0s && time < longest,
            fmt::format("{} must be positive and under {} h, or its countdown cannot show it", key, longest.count()));
    }
}

}  // namespace

void CheckShape(std::string_view key, const Json& value) {
    // The two tests do not exclude each other, so a key in SHAPES that also ends like a time must
    // satisfy both.
    if (IsTime(key)) Shape<Time_Json>(value);
    if (const auto shape = SHAPES.find(key); shape != SHAPES.end()) shape->second(value);
}

void CheckTitle(const DailyTitle& title) {
    // The result is not used, as the call only makes sure that the entry is there and can be read.
    Require<VersionCheck_Json>(title.Texts, Key::VersionCheck);
    CheckLevels(title.Tuning);
    CheckActivities(title.Tuning);
    CheckContainers(title.Tuning);
    CheckProperty(title.Tuning);
    CheckResale(title.Tuning);
    CheckTimes(title.Texts);
}

}  // namespace server
