#pragma once

#include "game/frame/text/Localization.h"
#include "strings/Localization.h"

namespace game {

// The parameters of a text that tells from which level something is open.
inline FormatArguments NameAndNumberOfLevel(int level) {
    return {Localization::Text(Format(TextKeys::LevelName, level)), level};
}

}  // namespace game
