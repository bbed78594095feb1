#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace engine {

// A box, circle or polygon in its object's space that a point in the world can hit. It has no body, so it follows any
// animation, mirroring or scale exactly, and counts from the moment it is enabled.
class TapShape : public Component {
public:
    // The front-most shape under the point, among the objects in the mask's layers.
    static TapShape* At(Vec2 point, uint32_t layerMask);
    // All of them, from front to back.
    static std::vector<TapShape*> AllAt(Vec2 point, uint32_t layerMask);

    Vec2 Offset;
    Vec2 Size{1, 1};
    // Above 0, it makes the shape a circle.
    float Radius = 0;
    // With three or more, they make the shape a polygon.
    std::vector<Vec2> Points;
    // Of two shapes at the same depth the one with the higher priority is in front, and after that the smaller one.
    int Priority = 0;

    bool Contains(Vec2 worldPoint) const;
    Rect WorldBounds() const;

    void Describe(Fields& fields) override;

private:
    void OnEnabled() override;
    void OnDisabled() override;
};

}  // namespace engine
