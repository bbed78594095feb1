#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/ui/controls/InputField.h"
#include "game/frame/Game.h"

namespace game {

// Sets `nickname` to what was typed; nothing removes it. One that will not do gets the `refusal` popup, which empties
// the field, and false.
bool TakeNickname(InputField& input, std::string_view refusal, std::optional<std::string>& nickname);

}  // namespace game
