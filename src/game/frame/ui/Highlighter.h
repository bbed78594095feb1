#pragma once

#include "engine/render/SpriteRenderer.h"
#include "engine/ui/Image.h"
#include "game/frame/Game.h"

namespace game {

// Draws the eye to its object's image or sprite by brightening and dimming it in turn.
class Highlighter : public Component {
public:
    // Takes the present colour as the one to blink around. With unusable settings it locks itself for good.
    void Initialize();
    void ToggleHighlight(bool bIsOn);

    void Describe(Fields& fields) override;

private:
    void OnSetUp() override;
    void OnFrame() override;
    void Apply(Color color);

    Ref<Image> UI;
    Ref<SpriteRenderer> Picture;
    // What the brightest channel is raised and lowered to, from 0 to 255.
    float MaxValue = 255;
    float MinValue = 0;
    // Seconds of half a blink.
    float HighlightTime = 1;
    bool bIsManual = false;

    Color InitialColor;
    Color CurrentColor;
    Color MaxColor;
    Color MinColor{0, 0, 0, 1};
    float CurrentHighlightTime = 0;
    bool bIsLocked = false;
    bool bIsStarted = false;
    bool bIsHighlighting = false;
};

}  // namespace game
