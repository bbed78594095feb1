#pragma once

#include "engine/scene/Component.h"

namespace engine {

// A box or a circle on an object, which rays and overlap tests can find. Its size ignores the object's scale.
class Collider : public Component {
public:
    Vec2 Offset;
    Vec2 Size{1, 1};
    // How much of each of the box's corners is cut off, along x and along y.
    Vec2 Chamfer;
    // Above 0, it makes the shape a circle.
    float Radius = 0;

    // Where the shape's origin is and which way its x axis points, as far as the simulation is concerned.
    virtual Vec2 Position() const { return Owner().Position().XY(); }
    virtual Vec2 Right() const { return Owner().LocalToWorld().AxisX.XY().Normalized(); }
    Vec2 Up() const { return Vec2{-Right().y, Right().x}; }

    void Describe(Fields& fields) override;

protected:
    void OnEnabled() override;
    void OnDisabled() override;
};

}  // namespace engine
