#pragma once

#include <string>
#include <string_view>

#include "server/runner/Call.h"

namespace server {

// Anything but four digits is a wrong argument.
std::string ReadPin(const Call& call, std::string_view argument);

void SetPin(Call& call, std::string_view pin);
// Counts a wrong guess in the player's record, so answer a false by returning, not by refusing. After too many, even
// the right PIN is wrong for a while.
[[nodiscard]] bool TryPin(Call& call, std::string_view pin);

}  // namespace server
