#pragma once

#include <sys/types.h>

#include <string>
#include <string_view>
#include <vector>

namespace server {

// Starts the program of that name beside this one, giving it `descriptor` under the number `as`. 0 if it cannot.
pid_t SpawnSibling(std::string_view program, std::vector<std::string> arguments, int descriptor, int as);

}  // namespace server
