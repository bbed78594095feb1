#pragma once

#include <string_view>

#include "server/title/Content.h"

// What the game takes for granted about its title data. Both throw ContentError.
namespace server {

// That a record has no misspelt key.
void CheckShape(std::string_view key, const Json& value);
// That the tables have the sizes, and the values the bounds, which the game's screens rely on.
void CheckTitle(const DailyTitle& title);

}  // namespace server
