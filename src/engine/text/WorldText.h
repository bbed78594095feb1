#pragma once

#include "engine/render/Drawable.h"
#include "engine/text/TextComponent.h"

namespace engine {

// A text among the sprites of the world. Its font size and its box are in world units.
class WorldText : public Drawn<TextComponent> {
public:
    WorldText();

    // Centred on the object. At zero the text neither wraps nor shrinks, and is aligned about the object.
    Vec2 Size;

    Rect TextBox() const override { return Rect::Around({}, Size); }
    void Draw(DrawList& list, const Affine&) const override { DrawText(list); }
    void Describe(Fields& fields) override;
};

}  // namespace engine
