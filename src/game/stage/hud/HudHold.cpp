#include "game/stage/hud/HudHold.h"

#include "game/stage/ui/UIManager.h"

namespace game {

HudHold::HudHold(std::initializer_list<EHud> parts) {
    Parts wanted{};
    for (const EHud part : parts) wanted[static_cast<size_t>(part)] = true;
    Hold(wanted);
    UIManager::HideHeldHud();
}

HudHold& HudHold::operator=(const HudHold& other) {
    Hold(other.Held);
    return *this;
}

void HudHold::Hold(Parts parts) {
    for (size_t part = 0; part < NUM_OF_PARTS; ++part) Holders[part] += parts[part] - Held[part];
    Held = parts;
}

}  // namespace game
