/*
 * Builds, inverts and projects transforms stored as three axis columns and an origin. From
 * composes the scale and the turns before it sets the position. Inverse and Unproject divide by a
 * determinant and come back empty when it is zero.
 */
#include "engine/core/Affine.h"

namespace engine {

Affine Affine::From(Vec3 position, Vec3 rotation, Vec3 scale) {
    const auto [cosZ, sinZ] = Vec2::FromAngle(rotation.z);
    Affine result{{cosZ * scale.x, sinZ * scale.x, 0}, {-sinZ * scale.y, cosZ * scale.y, 0}, {0, 0, scale.z}, {}};
    if (rotation.x != 0 || rotation.y != 0) {
        const auto [cosX, sinX] = Vec2::FromAngle(rotation.x);
        const auto [cosY, sinY] = Vec2::FromAngle(rotation.y);
        const Affine aboutX{{1, 0, 0}, {0, cosX, sinX}, {0, -sinX, cosX}, {}};
        const Affine aboutY{{cosY, 0, -sinY}, {0, 1, 0}, {sinY, 0, cosY}, {}};
        // The rightmost factor acts first, so this is scale and z, then x, then y.
        result = aboutY * aboutX * result;
    }
    result.Origin = position;
    return result;
}

std::optional<Affine> Affine::Inverse() const {
    const float determinant = AxisX.Dot(AxisY.Cross(AxisZ));
    if (determinant == 0) return std::nullopt;

    const Vec3 rowX = AxisY.Cross(AxisZ) / determinant;
    const Vec3 rowY = AxisZ.Cross(AxisX) / determinant;
    const Vec3 rowZ = AxisX.Cross(AxisY) / determinant;
    Affine result{{rowX.x, rowY.x, rowZ.x}, {rowX.y, rowY.y, rowZ.y}, {rowX.z, rowY.z, rowZ.z}, {}};
    // The inverse has to take the old origin back to zero.
    result.Origin = -result.Direction(Origin);
    return result;
}

std::optional<Vec2> Affine::Unproject(Vec2 point) const {
    const float determinant = AxisX.XY().Cross(AxisY.XY());
    if (determinant == 0) return std::nullopt;

    const Vec2 offset = point - Origin.XY();
    // Cramer's rule for the two weights of the axes that add up to the offset.
    return Vec2{offset.Cross(AxisY.XY()), AxisX.XY().Cross(offset)} / determinant;
}

Rect Affine::Bounds(const Rect& local) const {
    const Vec2 size = local.Size();
    // A 2 by 2 square turned by 45 degrees gets about 2.83 on each side.
    return Rect::Around(Point(local.Center()).XY(), {std::abs(AxisX.x * size.x) + std::abs(AxisY.x * size.y),
                                                     std::abs(AxisX.y * size.x) + std::abs(AxisY.y * size.y)});
}

}  // namespace engine
