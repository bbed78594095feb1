#pragma once

#include <optional>

#include "game/frame/sound/SoundManager.h"
#include "game/stage/tutorial/TutorialType.h"
#include "game/stage/world/Opener.h"

namespace game {

// A door or a counter that opens a shop's screen, with its own music and, if it has a room, its own view.
class ShopEntrance : public Opener {
public:
    void Describe(Fields& fields) override;

private:
    void OnOpened() override;
    void OnClosed() override;

    // Without it the camera stays in the place.
    std::optional<Vec3> CamLocation;
    float CamSize = 5;
    Vec3 PreviousCamLocation;
    float PreviousCamSize = 5;

    SoundManager::EMusicContext MusicContext = SoundManager::SHOPPING;
    std::optional<ETutorialType> TutorialText;
    // Where leaving takes the first tutorial.
    std::optional<int> NextTutorialStep;
};

}  // namespace game
