/*
 * Finds which shapes lie under a point, for instance a tap, without the Box2D world. Each
 * candidate from the roster takes the point into its own space and tests it there, and the hits
 * are then sorted from front to back. Three or more points take precedence over a radius, and a
 * radius over the box, both in the test and in the bounds.
 */
#include "engine/physics/TapShape.h"

#include <algorithm>
#include <tuple>

#include "engine/scene/Roster.h"
#include "engine/templates/Fields.h"

namespace engine {
namespace {

// Inside, a ray to the right crosses an odd number of edges.
bool PolygonContains(const std::vector<Vec2>& corners, Vec2 point) {
    bool bIsInside = false;
    Vec2 from = corners.back();
    for (const Vec2 to : corners) {
        // Level edges fail this test, so the division below is never by zero. A corner at exactly
        // the point's height counts as below or on it, so two edges that pass through it give one
        // crossing.
        if ((from.y > point.y) != (to.y > point.y)) {
            bIsInside ^= point.x < Lerp(from.x, to.x, (point.y - from.y) / (to.y - from.y));
        }
        from = to;
    }
    return bIsInside;
}

auto DepthOf(const TapShape* shape) {
    const Vec2 size = shape->WorldBounds().Size();
    // Sorts ascending: the lowest z comes first, then the highest priority, thus the minus sign,
    // then the smallest area.
    return std::tuple(shape->Owner().Position().z, -shape->Priority, size.x * size.y);
}

}  // namespace

TapShape* TapShape::At(Vec2 point, uint32_t layerMask) {
    const auto hits = AllAt(point, layerMask);
    return hits.empty() ? nullptr : hits.front();
}

std::vector<TapShape*> TapShape::AllAt(Vec2 point, uint32_t layerMask) {
    std::vector<TapShape*> hits;
    for (TapShape* shape : Roster<TapShape>::All()) {
        if (shape->Owner().IsInLayers(layerMask) && shape->Contains(point)) hits.push_back(shape);
    }
    std::ranges::stable_sort(hits, {}, DepthOf);
    return hits;
}

bool TapShape::Contains(Vec2 worldPoint) const {
    const auto local = Owner().LocalToWorld().Unproject(worldPoint);
    if (!local) return false;
    if (Points.size() >= 3) return PolygonContains(Points, *local - Offset);
    if (Radius > 0) return (*local - Offset).Length() <= Radius;
    return Rect::Around(Offset, Size).Contains(*local);
}

Rect TapShape::WorldBounds() const {
    Rect local = Rect::Around(Offset, Radius > 0 ? Vec2{Radius, Radius} * 2 : Size);
    if (Points.size() >= 3) {
        // Starts from the first corner, since a box around `Offset` could take in space that the
        // polygon does not cover.
        local = Rect::Around(Offset + Points.front(), {});
        for (const Vec2 corner : Points) local = local.Including(Offset + corner);
    }
    return Owner().LocalToWorld().Bounds(local);
}

void TapShape::OnEnabled() {
    Roster<TapShape>::Join(*this);
}

void TapShape::OnDisabled() {
    Roster<TapShape>::Leave(*this);
}

void TapShape::Describe(Fields& fields) {
    FIELDS(Offset, Size, Radius, Points, Priority);
}
REGISTER_COMPONENT(TapShape);

}  // namespace engine
