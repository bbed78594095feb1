#pragma once

#include "engine/core/Math.h"

namespace engine {

class DrawList;

// The role of a component that shows something in its object's rectangle.
class Graphic {
public:
    // `tint` is what the groups and controls around it do to its colour.
    virtual void Draw(DrawList& list, const Rect& box, Color tint) = 0;
    virtual bool BlocksTouches() const { return false; }

    // What a length of "auto" comes to.
    virtual float FittingWidth(float room) = 0;
    virtual float FittingHeight(float width) = 0;

protected:
    ~Graphic() = default;
};

}  // namespace engine
