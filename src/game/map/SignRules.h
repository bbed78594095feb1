#pragma once

#include "game/account/AccountManager.h"
#include "game/map/PlaceSigns.h"
#include "strings/Places.h"

// The rules that the signs of many places share.
namespace game::SignRules {

using NextTime = PlayerTimers::NextTime;
using Discount = Tuning::Discount;
using LevelLimit = Tuning::LevelLimit;

inline bool Always() {
    return true;
}

template <DateTime NextTime::*ACTIVITY>
bool IsDue() {
    return Account().NextTimes.*ACTIVITY <= Time::Now();
}

template <int Discount::*... KINDS>
bool IsOff() {
    return ((Account().Discounts.*KINDS > 0) || ...);
}

inline constexpr auto AreVehiclesOff = IsOff<&Discount::DiscountVehicle>;
inline constexpr auto IsPropertyOff = IsOff<&Discount::DiscountProperty>;

inline bool HasLevel(int LevelLimit::*feature) {
    return Account().Level >= Account().LevelLimits.*feature;
}

}  // namespace game::SignRules
