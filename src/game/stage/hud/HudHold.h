#pragma once

#include <array>
#include <cstddef>
#include <initializer_list>

namespace game {

enum class EHud {
    // The menu's button, and with it the jail's or the hospital's overlay.
    MenuBar,
    // Hiding them throws away the messages that wait.
    Statistics,
    // The banners that announce a change. Their messages wait.
    Messages,
};

// Keeps parts of the HUD away for as long as it, or a copy of it, lives. A part goes at once, and comes back at the end
// of the frame in which nobody holds it any more. So whatever ends the holder also brings the HUD back.
//
//     Hud = {EHud::MenuBar, EHud::Statistics};
//     Hud = {};
class HudHold {
public:
    HudHold() = default;
    HudHold(std::initializer_list<EHud> parts);
    HudHold(const HudHold& other) { *this = other; }
    HudHold& operator=(const HudHold& other);
    ~HudHold() { Hold({}); }

    static HudHold Everything() { return {EHud::MenuBar, EHud::Statistics, EHud::Messages}; }
    static bool IsHeld(EHud part) { return Holders[static_cast<size_t>(part)] > 0; }

private:
    static constexpr size_t NUM_OF_PARTS = 3;
    using Parts = std::array<bool, NUM_OF_PARTS>;

    void Hold(Parts parts);

    static inline std::array<int, NUM_OF_PARTS> Holders{};
    Parts Held{};
};

}  // namespace game
