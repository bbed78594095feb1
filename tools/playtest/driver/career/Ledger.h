#pragma once

#include <chrono>
#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace playtest {

using Minutes = std::chrono::duration<double, std::chrono::minutes::period>;

// The books of a career: what each activity took and brought at each level, and when each purchase was made.
class Ledger {
public:
    // The way there, and any time in jail or hospital, count towards an activity.
    struct Entry {
        Entry& operator+=(const Entry& other);
        double Rate() const { return Spent.count() > 0 ? static_cast<double>(Earned) / Spent.count() : 0; }

        int Times = 0;
        int Setbacks = 0;
        Minutes Spent{};
        int Experience = 0;
        std::int64_t Earned = 0;
    };
    struct Purchase {
        std::string Name;
        int Unlock = 0;
        std::int64_t Price = 0;
        Minutes Time{};
    };

    static constexpr std::string_view IDLE = "nothing to do";

    void Book(int level, std::string_view activity, const Entry& entry) { Levels[level][activity] += entry; }
    void Book(Purchase purchase) { Purchases.push_back(std::move(purchase)); }
    // Only the first time counts.
    void Reach(int level, Minutes time) { Reached.emplace(level, time); }

    void Print() const;

private:
    using Page = std::map<std::string_view, Entry>;

    Page Merged(int fromLevel, int toLevel) const;
    static Entry TotalOf(const Page& page);
    void PrintCurve() const;
    void PrintActivities(int fromLevel, int toLevel) const;
    void PrintPurchases() const;

    std::map<int, Page> Levels;
    std::map<int, Minutes> Reached;
    std::vector<Purchase> Purchases;
};

}  // namespace playtest
