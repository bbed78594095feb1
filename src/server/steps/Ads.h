#pragma once

#include <string_view>

#include "server/runner/Function.h"

namespace server {

// Checks the reward that the game passes on from an ad of that unit: its amount in "Key1" and its type in "Key2". While
// ads are off, the game has none to pass on.
inline void RequireAdReward(const Call& call, std::string_view adUnit) {
    const double amount = call.Arguments.Number("Key1");
    const std::string type = call.Arguments.Text("Key2");
    RefuseIf(call.Tuning.bAreAdsOn && (amount <= 0 || type != adUnit), WRONG_ARGUMENT);
}

}  // namespace server
