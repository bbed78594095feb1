#pragma once

#include <cstdint>

#include "server/runner/Call.h"

namespace server {

void AddExperience(Call& call, int amount);
// The same, with the title's experience bonus on top.
void EarnExperience(Call& call, int amount);

// Keeps a skill between 0 and 100.
void AddSkill(float& skill, float amount);

// The reward behind the five cards of a result screen.
struct CardDrop {
    ERewardType Type{};
    std::int64_t Reward = 0;
};
BOOST_DESCRIBE_STRUCT(CardDrop, (), (Type, Reward))

enum class EOutcome { Won, Lost };

// Draws a card for the player's level and gives what is on it.
CardDrop DrawCard(Call& call, EOutcome outcome);

// How an activity ends: earns the experience and draws a card. Returns {Experience, CardDrop}, with the new total.
Reply Settle(Call& call, EOutcome outcome, int experience);

}  // namespace server
