#pragma once

// What the sources of this folder share over Box2D. No other header includes it.

#include <box2d/box2d.h>

#include <optional>
#include <variant>

#include "engine/physics/Collider.h"

namespace engine {

inline b2Vec2 ToBox2D(Vec2 vector) {
    return {vector.x, vector.y};
}

inline Vec2 FromBox2D(b2Vec2 vector) {
    return {vector.x, vector.y};
}

// A shape at one place in the world, to be tested against others.
class Outline {
public:
    explicit Outline(const Collider& collider);
    Outline(Vec2 center, float radius);
    explicit Outline(const Rect& box);

    // In the space of its object.
    const b2Shape& Shape() const;

    bool Overlaps(const Outline& other) const;
    // The fraction of the move after which this shape would first touch the other: 0 if it does already.
    std::optional<float> Sweep(Vec2 move, const Outline& other) const;
    // The same for a point that starts at `origin`.
    std::optional<float> Ray(Vec2 origin, Vec2 move) const;

private:
    void SetCircle(Vec2 offset, float radius);
    void SetBox(Vec2 offset, Vec2 size);
    void SetChamferedBox(Vec2 offset, Vec2 size, Vec2 chamfer);
    b2AABB Bounds() const;

    std::variant<b2CircleShape, b2PolygonShape> Geometry;
    b2Transform Transform;
};

}  // namespace engine
