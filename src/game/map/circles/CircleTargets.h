#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/frame/Game.h"
#include "rules/combat/Attacks.h"

// Who gets a circle on the map, as the account has it.
namespace game {

// One job, or one player who can be attacked.
struct CircleTarget {
    ECircleType Type{};
    // The inbox message's id or the gang target's, for the kinds that have one.
    std::string Extras;
    std::string Name;
    std::optional<DateTime> EndTime;

    bool operator==(const CircleTarget&) const = default;
};

// The targets that can be reached now, and whether the tracker has yet to find others.
struct CircleTargets {
    static CircleTargets Collect();

    std::vector<CircleTarget> Ready;
    bool bAreMoreComing = false;
};

// These take out of the account what has run out of time.
void ForgetExpiredTargets();
void ForgetExpiredOffers();

}  // namespace game
