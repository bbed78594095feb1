#pragma once

#include <functional>
#include <vector>

#include "playtest/driver/Session.h"

// Playing with every frame drawn and timed. All figures are milliseconds.
namespace bench {

double PlayFrame(playtest::Session& session);
// For as long as the condition holds: in real time while anything loads, and otherwise without a pause.
std::vector<double> PlayWhile(playtest::Session& session, const std::function<bool(int frame)>& goesOn);
// The frames from doing something until the screen has cleared again.
std::vector<double> PlayThroughFade(playtest::Session& session, const engine::Action& begin);

}  // namespace bench
