/*
 * Adds up what a career booked and prints it as three tables: the pace of levelling, the yield of
 * each activity, and the wait for each purchase. Entries are kept by level and activity, and each
 * table merges the levels it needs into one page before it works out rates. A purchase is measured
 * from the time its level was reached, so that level, or a higher one, must be entered with Reach
 * before printing. Activity names are held as views, and their text must outlive the books.
 */
#include "playtest/driver/career/Ledger.h"

#include <fmt/format.h>

#include "playtest/driver/career/Pursuits.h"

namespace playtest {
namespace {

// One level has too few of the rarer activities to say what they pay.
constexpr int LEVELS_PER_TABLE = 4;
constexpr double MINUTES_PER_HOUR = 60;
constexpr double PERCENT = 100;

// The others pay for what was done under another name, or for what happened overnight.
bool IsPaidByTheMinute(std::string_view activity) {
    return activity != DAILY_JOBS && activity != SMUGGLING && activity != ARMS_TRAFFICKING;
}

}  // namespace

Ledger::Entry& Ledger::Entry::operator+=(const Entry& other) {
    Times += other.Times;
    Setbacks += other.Setbacks;
    Spent += other.Spent;
    Experience += other.Experience;
    Earned += other.Earned;
    return *this;
}

void Ledger::Print() const {
    // The last level is read below, and an empty map has none.
    if (Levels.empty()) return;
    PrintCurve();
    // If level 6 is the last one booked, the tables cover 1 to 4 and 5 to 8.
    for (int level = 1; level <= Levels.rbegin()->first; level += LEVELS_PER_TABLE)
        PrintActivities(level, level + LEVELS_PER_TABLE - 1);
    PrintPurchases();
}

Ledger::Page Ledger::Merged(int fromLevel, int toLevel) const {
    Page merged;
    // Both ends are included, and levels without entries are simply passed over.
    for (auto level = Levels.lower_bound(fromLevel); level != Levels.upper_bound(toLevel); ++level) {
        for (const auto& [activity, entry] : level->second) merged[activity] += entry;
    }
    return merged;
}

Ledger::Entry Ledger::TotalOf(const Page& page) {
    Entry total;
    for (const auto& [activity, entry] : page) total += entry;
    return total;
}

void Ledger::PrintCurve() const {
    fmt::print("\n{:>5} {:>7} {:>9} {:>12}\n", "level", "at hour", "$ an hour", "idle minutes");
    for (const auto& [level, time] : Reached) {
        // Not const, because looking up IDLE adds an empty entry where there was no idling. That
        // leaves the total as it was.
        Page page = Merged(level, level);
        fmt::print("{:>5} {:>7.1f} {:>9.0f} {:>12.1f}\n", level, time.count() / MINUTES_PER_HOUR,
                   TotalOf(page).Rate() * MINUTES_PER_HOUR, page[IDLE].Spent.count());
    }
}

void Ledger::PrintActivities(int fromLevel, int toLevel) const {
    const Page page = Merged(fromLevel, toLevel);
    if (page.empty()) return;
    const Entry total = TotalOf(page);
    const double usual = total.Rate();
    fmt::print("\nlevels {:>2} to {:<5} {:>5} {:>8} {:>7} {:>6} {:>8} {:>8} {:>10} {:>8}\n", fromLevel, toLevel,
               "times", "setbacks", "minutes", "xp", "earned", "of all", "$ a minute", "of usual");
    for (const auto& [activity, entry] : page) {
        // The share is taken of at least one dollar, so that a total of nothing, or a loss, does
        // not spoil the division.
        fmt::print("{:<18} {:>5} {:>8} {:>7.1f} {:>6} {:>8} {:>7.0f}%", activity, entry.Times, entry.Setbacks,
                   entry.Spent.count(), entry.Experience, entry.Earned,
                   PERCENT * entry.Earned / std::max<double>(total.Earned, 1));
        // An activity that makes 300 a minute where the whole page makes 200 shows 1.5.
        if (IsPaidByTheMinute(activity))
            fmt::print(" {:>10.0f} {:>8.1f}", entry.Rate(), usual > 0 ? entry.Rate() / usual : 0);
        fmt::print("\n");
    }
}

// What was paid for one thing delays the next, so the wait is longer than the price alone would make it.
void Ledger::PrintPurchases() const {
    fmt::print("\n{:<24} {:>5} {:>8} {:>12} {:>12}\n", "purchase", "level", "price", "hours of pay", "hours waited");
    for (const auto& [name, unlock, price, time] : Purchases) {
        // The levels on either side are included to even out the pay: an unlock at 10 uses 9 to
        // 11. A price of 60,000 at 20,000 an hour makes 3 hours.
        const double rate = TotalOf(Merged(unlock - 1, unlock + 1)).Rate() * MINUTES_PER_HOUR;
        // A level can be skipped when much experience comes at once. The wait then starts at the
        // next one reached.
        const Minutes waited = time - Reached.lower_bound(unlock)->second;
        fmt::print("{:<24} {:>5} {:>8} {:>12.1f} {:>12.1f}\n", name, unlock, price,
                   rate > 0 ? static_cast<double>(price) / rate : 0, waited.count() / MINUTES_PER_HOUR);
    }
}

}  // namespace playtest
