#pragma once

#include "engine/ui/Image.h"
#include "game/frame/Game.h"

namespace game {

// Washes its image over the screen, and lets it fade. In between, its object is inactive.
class ScreenFlash : public Component {
public:
    void Show(Color color);

    void Describe(Fields& fields) override;

private:
    void OnFrame() override;
    void Draw();

    // At the start.
    float Opacity = 1;
    float FadeTime = 1;

    Color Tint;
    float Elapsed = 0;
};

}  // namespace game
