#pragma once

#include "game/stage/world/Opener.h"

namespace game {

// The base of a screen for members. It is closed when the gang is lost, so it can count on `MyGang()`. It opens with
// what the game knows, and asks at once what the other members have changed.
class GangScreen : public OpenedScreen {
public:
    // Draws what it shows of the gang: as it opens, and whenever the gang has changed.
    virtual void UpdateDetails() {}

protected:
    // After the first `UpdateDetails`.
    virtual void OnOpened() {}
    // For the OK of a popup.
    Action Closer();

private:
    void Initialize() final;
};

// True when it cannot be a gang's name, and the player has been told why.
bool WarnIfNoGangName(std::string_view name);

}  // namespace game
