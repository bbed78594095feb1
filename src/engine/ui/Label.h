#pragma once

#include "engine/text/TextComponent.h"
#include "engine/ui/Graphic.h"

namespace engine {

// A text in its object's rectangle. It shrinks to fit.
class Label : public TextComponent, public Graphic {
public:
    Rect TextBox() const override;

    void Draw(DrawList& list, const Rect& box, Color tint) override;
    // That of the longest line, where the text has to wrap.
    float FittingWidth(float room) override;
    float FittingHeight(float width) override;

private:
    // Layouts ask in every frame, and setting a text in type is too slow for that.
    struct Measure {
        std::string Text;
        TextStyle Style;
        float Width = 0;
        float Room = 0;
        float NarrowedWidth = 0;
        float WrapWidth = -1;
        float WrappedHeight = 0;
    };

    Measure& Measured();

    Measure Known;
};

}  // namespace engine
