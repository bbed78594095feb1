#pragma once

#include <optional>
#include <vector>

#include "engine/ui/RectTransform.h"

namespace engine {

// A rectangle as it stands on the screen in one frame, with all that it inherits worked out.
struct Element {
    Ref<RectTransform> Transform;
    Color Tint;
    // In pixels.
    Rect Clip;
    // How far down it is drawn, in pixels, while a button around it is pressed.
    float Sink = 0;
    bool bTakesTouches = true;

    // Whether a touch at that point would stop here.
    bool Catches(Vec2 screenPoint) const;
};

// Places everything under the running canvases, and lists it from back to front. What can neither be seen nor touched
// is left out.
std::vector<Element> ArrangeCanvases();

}  // namespace engine
