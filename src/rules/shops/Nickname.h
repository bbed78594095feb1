#pragma once

#include <string_view>

namespace rules {

// Whether a vehicle or a weapon may be called so: 3 to 10 units of UTF-16, none of them a control character.
bool IsNickname(std::string_view utf8);

}  // namespace rules
