#pragma once

#include <cstdint>
#include <functional>
#include <limits>
#include <string>
#include <string_view>
#include <vector>

#include "game/account/AccountManager.h"
#include "playtest/driver/Session.h"

namespace playtest {

// One thing that an ordinary player does whenever it is ready.
struct Pursuit {
    std::string_view Name;
    // Where the map leads for it. Without one it can be done anywhere.
    std::string_view Place;
    bool (*IsReady)();
    // By taps and keys, as far as its result.
    void (*Play)(Session& session);
    // From this level on it pays too little, and only fills time.
    int OutgrownAt = std::numeric_limits<int>::max();
};

// Something that the player does not have yet, and will save up for.
struct Wish {
    std::string Name;
    int Unlock = 0;
    std::int64_t Price = 0;
    std::string_view Place;
    std::function<void(Session&)> Buy;
    // It opens something that the player could not do before, and is not just a better one of what they have.
    bool bIsNew = false;
};

// These come first, in this order.
std::vector<Pursuit> Chores();
std::vector<Pursuit> CarCare();
std::vector<Pursuit> GunCare();
std::vector<Pursuit> Trades();
std::vector<Pursuit> Contracts();
// These take turns.
std::vector<Pursuit> Drives();
std::vector<Pursuit> Robberies();
std::vector<Pursuit> Gunplay();

void WishForArms(std::vector<Wish>& wishes);
void WishForCar(std::vector<Wish>& wishes);
void WishForProperty(std::vector<Wish>& wishes);
void WishForFleets(std::vector<Wish>& wishes);

inline constexpr std::string_view DAILY_JOBS = "daily jobs";
inline constexpr std::string_view SMUGGLING = "smuggling";
inline constexpr std::string_view ARMS_TRAFFICKING = "arms trafficking";

// What the player has beside money, at today's prices.
std::int64_t WorthOfContraband();
std::int64_t WorthOfArms();
std::int64_t WorthOfVehicles();
std::int64_t WorthOfFitness();

using NextTime = game::PlayerTimers::NextTime;

template <engine::DateTime NextTime::*ACTIVITY>
bool IsDue() {
    return game::Account().NextTimes.*ACTIVITY <= engine::Time::Now();
}

// Steps, one a line, at the pace of someone who looks before they tap and reads whatever hint comes up.
void RunCalmly(Session& session, std::string_view steps);

template <class... Values>
void Do(Session& session, fmt::format_string<Values...> steps, Values&&... values) {
    RunCalmly(session, fmt::format(steps, std::forward<Values>(values)...));
}

// Turn the pages of a shop's list, and tap the item of that name, or at that position.
void Pick(Session& session, std::string_view list, std::string_view name);
void Pick(Session& session, std::string_view list, std::ptrdiff_t position);

}  // namespace playtest
