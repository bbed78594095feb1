/*
 * Computes the title data that changes with the date. LuckOf turns a subject and a day into a
 * seeded generator, and prices, jobs and wheel are drawn from such generators, so the same content
 * and day give the same result with nothing stored. DatedTitleData gathers them, using the day
 * itself for prices and jobs and the week's first day for the wheel. The results hang on the
 * subjects' spelling and on the order of draws, so a change to either alters even a day that is
 * under way.
 */
#include "server/title/Almanac.h"

#include "rules/casino/Wheel.h"
#include "server/core/Calendar.h"
#include "server/core/Range.h"
#include "strings/Formats.h"
#include "strings/InternalData.h"

namespace server {
namespace {

namespace Key = StringLibrary::InternalData;
using std::chrono::sys_days;

constexpr int DAYS_OF_PRICES = 8;

// The hospital's price of one unit of blood.
struct BloodTuning {
    static constexpr std::string_view PATH = "crime/blood.json";

    Range<std::int64_t> Money;
    int Coins = 0;
};
// Boost.Describe knows only the fields that are listed, so a new field must be added here as well.
BOOST_DESCRIBE_STRUCT(BloodTuning, (), (Money, Coins))

// Between what prices each traded good moves.
struct MarketTuning {
    static constexpr std::string_view PATH = "trading/market.json";

    Range<std::int64_t> Heroin, Coke, Marijuana, Meth, Weapon, Ammo, Explosive;
};
BOOST_DESCRIBE_STRUCT(MarketTuning, (), (Heroin, Coke, Marijuana, Meth, Weapon, Ammo, Explosive))

// A job asks for a number of steps, and pays for each.
struct JobOffer {
    EDailyJobType Type{};
    Range<int> Steps;
    int Step = 1;
    std::int64_t PrizePerStep = 0;
};
BOOST_DESCRIBE_STRUCT(JobOffer, (), (Type, Steps, Step, PrizePerStep))

// What each day's jobs are drawn from.
struct JobsTuning {
    static constexpr std::string_view PATH = "charmenu/jobs.json";

    void Check(const Content&) const {
        // No offer is used twice in a day, so there cannot be more jobs than offers.
        Expect(JobsPerDay > 0 && JobsPerDay <= std::ssize(Offers), "there must be offers enough for a day");
    }

    int JobsPerDay = 0;
    std::int64_t Bonus = 0;
    std::vector<JobOffer> Offers;
};
BOOST_DESCRIBE_STRUCT(JobsTuning, (), (JobsPerDay, Bonus, Offers))

// The sections of the prize wheel, and the prices between which its vehicles of the week are chosen.
struct WheelTuning {
    static constexpr std::string_view PATH = "casino/wheel.json";

    void Check(const Content&) const { Expect(Prizes.size() == WHEEL_SECTIONS, "the wheel has 20 sections"); }

    std::vector<Prize_Json> Prizes;
    Range<std::int64_t> VehiclePrice;
};
BOOST_DESCRIBE_STRUCT(WheelTuning, (), (Prizes, VehiclePrice))

// The same luck for the same subject and day, and unrelated luck for any other.
SeededRandom LuckOf(std::string_view subject, sys_days day) {
    std::uint64_t seed = static_cast<std::uint64_t>(DayNumber(day));
    // Each letter is added to the output of a generator seeded with all that came before, so the
    // order of the letters counts, and not just their sum.
    for (const unsigned char letter : subject) seed = SeededRandom{seed}.Bits() + letter;
    return SeededRandom{seed};
}

template <class Record>
Record Dated(Record record, sys_days day) {
    const std::chrono::year_month_day date{day};
    // Only the month and the day are set, not the year.
    record.Month = static_cast<int>(static_cast<unsigned>(date.month()));
    record.Day = static_cast<int>(static_cast<unsigned>(date.day()));
    return record;
}

// Oldest first.
std::vector<std::int64_t> PriceHistory(std::string_view good, const Range<std::int64_t>& range, sys_days today) {
    std::vector<std::int64_t> prices;
    // Each price depends on its own day alone, so the history moves up by one place a day: today's
    // last entry is tomorrow's last but one. Ages run from 7 down to 0, which puts today at the
    // end.
    for (int age = DAYS_OF_PRICES - 1; age >= 0; --age) {
        SeededRandom luck = LuckOf(good, today - std::chrono::days{age});
        prices.push_back(range.Draw(luck));
    }
    return prices;
}

Prices_Json BloodPrice(const BloodTuning& blood, sys_days day) {
    // The last entry of the history is the price of the day itself.
    return {PriceHistory("Blood", blood.Money, day).back(), blood.Coins};
}

SmugglingPrices_Json SmugglingPrices(const MarketTuning& market, sys_days day) {
    return {PriceHistory("Heroin", market.Heroin, day), PriceHistory("Coke", market.Coke, day),
            PriceHistory("Marijuana", market.Marijuana, day), PriceHistory("Meth", market.Meth, day)};
}

ArmsTraffickingPrices_Json ArmsPrices(const MarketTuning& market, sys_days day) {
    return {PriceHistory("Weapon", market.Weapon, day), PriceHistory("Ammo", market.Ammo, day),
            PriceHistory("Explosive", market.Explosive, day)};
}

DailyJobs_Json DailyJobs(const JobsTuning& tuning, sys_days day) {
    SeededRandom luck = LuckOf(Key::DailyJobs, day);
    // A copy, since the shuffle must leave the tuning's own order alone for the next day.
    std::vector<JobOffer> offers = tuning.Offers;
    luck.Shuffle(offers);
    DailyJobs_Json jobs{.Bonus = tuning.Bonus, .Code = DayNumber(day)};
    // The count for views::take must not be negative, and a tuning put in by Override has not been
    // through Check.
    for (const JobOffer& offer : offers | std::views::take(std::max(tuning.JobsPerDay, 0))) {
        // Drawn from the same luck after the shuffle. A draw of 3 with a Step of 5 and a prize of
        // 100 per step gives a job of 15 that pays 300.
        const int steps = offer.Steps.Draw(luck);
        jobs.Jobs.push_back({offer.Type, steps * offer.Step, steps * offer.PrizePerStep});
    }
    return jobs;
}

CasinoWheel_Json CasinoWheel(const WheelTuning& tuning, const Catalog& catalog, sys_days monday) {
    SeededRandom luck = LuckOf(Key::CasinoWheel, monday);
    const auto pickVehicle = [&](EVehicleType type) {
        std::vector<std::string> candidates;
        for (const Vehicle& vehicle : catalog.AllVehicles) {
            const bool bFits = vehicle.Price >= tuning.VehiclePrice.Min && vehicle.Price <= tuning.VehiclePrice.Max;
            if (vehicle.Type == type && vehicle.bIsBuyable && bFits) candidates.push_back(vehicle.ID);
        }
        // Without a candidate no luck is used up, and the null string takes the vehicle's place.
        return candidates.empty() ? std::string{Formats::NullStringValue} : luck.Pick(candidates);
    };
    // Braced initialisers are evaluated in order, so the car is drawn before the motorcycle.
    return {.Car = pickVehicle(EVehicleType::Car),
            .Motorcycle = pickVehicle(EVehicleType::Motorcycle),
            .YellowContainer = std::string{Catalog::YELLOW_CONTAINER_ID},
            .GreenContainer = std::string{Catalog::GREEN_CONTAINER_ID},
            .Prizes = tuning.Prizes};
}

}  // namespace

TextMap DatedTitleData(const Content& content, sys_days day) {
    const auto& market = content.Get<MarketTuning>();
    const sys_days monday = FirstOfWeek(day);
    const Json data = JsonObject({
        {Key::BloodPrice, BloodPrice(content.Get<BloodTuning>(), day)},
        {Key::SmugglingPrices, Dated(SmugglingPrices(market, day), day)},
        {Key::ArmsTraffickingPrices, Dated(ArmsPrices(market, day), day)},
        {Key::DailyJobs, DailyJobs(content.Get<JobsTuning>(), day)},
        {Key::CasinoWheel, Dated(CasinoWheel(content.Get<WheelTuning>(), content.Items(), monday), monday)},
    });
    return FromJson<TextMap>(data).value();
}

}  // namespace server
