#pragma once

#include <optional>

#include "engine/core/Math.h"

namespace engine {

// Any mix of moving, turning, scaling, mirroring and shearing: where the three axes and the origin end up.
struct Affine {
    Vec3 AxisX{1, 0, 0};
    Vec3 AxisY{0, 1, 0};
    Vec3 AxisZ{0, 0, 1};
    Vec3 Origin;

    // Scales, then turns by the Euler angles (about z, then x, then y, in degrees), then moves.
    static Affine From(Vec3 position, Vec3 rotation, Vec3 scale);

    Vec3 Direction(Vec3 local) const { return AxisX * local.x + AxisY * local.y + AxisZ * local.z; }
    Vec3 Point(Vec3 local) const { return Direction(local) + Origin; }
    Affine operator*(const Affine& inner) const {
        return {Direction(inner.AxisX), Direction(inner.AxisY), Direction(inner.AxisZ), Point(inner.Origin)};
    }

    // Empty when the transform flattens space.
    std::optional<Affine> Inverse() const;
    // The point of the local xy plane that is seen at `point`. Empty when that plane is seen edge on.
    std::optional<Vec2> Unproject(Vec2 point) const;
    // The smallest upright rectangle around a local one.
    Rect Bounds(const Rect& local) const;
};

}  // namespace engine
