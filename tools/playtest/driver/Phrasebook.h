#pragma once

#include <string>
#include <string_view>
#include <vector>

// Scripts quote the game in English. This lets them play it in its other languages too.
namespace playtest {

bool IsGameInEnglish();

// The words themselves and, in another language, a telling piece of every text whose English they could be quoting.
std::vector<std::string> Translations(std::string_view words);

}  // namespace playtest
