#pragma once

#include <string>
#include <string_view>
#include <vector>

// Scripts quote the game in US English. This lets them play it in its other languages too.
namespace playtest {

// The words themselves and, in another language, the fixed pieces of every text whose English they could be quoting.
std::vector<std::string> Translations(std::string_view words);

}  // namespace playtest
