#pragma once

#include <array>

#include "engine/templates/Event.h"
#include "engine/ui/Image.h"
#include "engine/ui/controls/Slider.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/Game.h"

namespace game {

// Three sliders for a colour, which stop short of black: at least one channel stays at the floor or above.
class ColorPicker : public Component {
public:
    // Colours are 0xRRGGBB. Setting one announces nothing.
    void SetColor(int colorCode);
    int GetColor() const;

    Event<> OnPick;

    void Describe(Fields& fields) override;

private:
    void OnChange_Channel(int channel);

    // Red, green and blue, in whole numbers from 0 to 255.
    std::array<Ref<Slider>, 3> Channels;
    // What the colour would be at either end of each.
    std::array<Ref<Image>, 3> LowEnds, HighEnds;
    Ref<Image> Swatch;
    // Of what is dyed, before it is.
    Color NaturalColor;
    float Floor = ColorLibrary::MinColorValue;
};

}  // namespace game
