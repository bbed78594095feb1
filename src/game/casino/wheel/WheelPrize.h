#pragma once

#include <optional>
#include <string_view>

#include "engine/render/Sprite.h"
#include "game/account/calls/Reply.h"
#include "rules/casino/Wheel.h"

namespace game {

// What a spin of the prize wheel won. An item is the player's as soon as the server says so; money, coins and
// experience wait until the wheel is at rest, since the HUD would give them away.
struct WheelPrize {
    // Takes the item, if it is one. Empty for a reply that names no prize.
    static std::optional<WheelPrize> Claim(const Reply& reply);

    // Books the amount, or says what the item is. `onDone` runs once the player has been told.
    void Present(const Action& onDone) const;

    EWheelResult Type = EWheelResult::Money;
    int64_t Amount = 0;
    std::string_view Announcement;
    Sprite Picture;
};

}  // namespace game
