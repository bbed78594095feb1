#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/ui/controls/InputField.h"
#include "game/frame/Game.h"

namespace game {

// How full the garage or the armory at home is.
struct Storage {
    static Storage Garage();
    static Storage Armory();

    bool HasRoomFor(int more) const { return Count + more <= Limit; }
    // "3 / 4".
    std::string Text() const;

    int Count = 0;
    int Limit = 0;
};

// Sets `nickname` to what was typed; nothing removes it. One that will not do gets the `refusal` popup, which empties
// the field, and false.
bool TakeNickname(InputField& input, std::string_view refusal, std::optional<std::string>& nickname);

}  // namespace game
