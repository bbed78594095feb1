#pragma once

#include <string>
#include <string_view>

namespace server {

// One value of a URL-encoded form or query, decoded. Empty if it is absent.
std::string FormValue(std::string_view form, std::string_view name);

}  // namespace server
