/*
 * Answers overlap, sweep and ray questions about single shapes with Box2D's geometry functions,
 * without a physics world. An Outline holds one shape in local coordinates and a transform that
 * places it. Overlaps and Sweep compare bounding boxes first, which spares distant shapes the
 * exact test. Sweep and Ray return a fraction of the move: 0 is a hit at the start, and an empty
 * result is a miss.
 */
#include "engine/physics/Box2D.h"

#include <array>

#include <box2d/b2_distance.h>

namespace engine {

Outline::Outline(const Collider& collider) {
    const Vec2 right = collider.Right();
    Transform.p = ToBox2D(collider.Position());
    // The right vector serves as cosine and sine, so it must have length 1: (0, 1) is a quarter
    // turn.
    Transform.q.c = right.x;
    Transform.q.s = right.y;
    if (collider.Radius > 0) {
        SetCircle(collider.Offset, collider.Radius);
    } else if (collider.Chamfer != Vec2{}) {
        SetChamferedBox(collider.Offset, collider.Size, collider.Chamfer);
    } else {
        SetBox(collider.Offset, collider.Size);
    }
}

Outline::Outline(Vec2 center, float radius) : Transform(ToBox2D(center), b2Rot(0)) {
    SetCircle({}, radius);
}

Outline::Outline(const Rect& box) : Transform(ToBox2D(box.Center()), b2Rot(0)) {
    SetBox({}, box.Size());
}

void Outline::SetCircle(Vec2 offset, float radius) {
    auto& circle = Geometry.emplace<b2CircleShape>();
    circle.m_p = ToBox2D(offset);
    circle.m_radius = radius;
}

void Outline::SetBox(Vec2 offset, Vec2 size) {
    Geometry.emplace<b2PolygonShape>().SetAsBox(size.x / 2, size.y / 2, ToBox2D(offset), 0);
}

// Filled in by hand: every ray makes an outline of every vehicle, and Box2D would search for the hull each time.
void Outline::SetChamferedBox(Vec2 offset, Vec2 size, Vec2 chamfer) {
    // A size of 4 by 2 with a chamfer of 0.5 by 0.5 gives out (2, 1) and in (1.5, 0.5). The
    // chamfer has to stay below half the size, or corners coincide and an edge has no direction.
    const Vec2 out = size / 2;
    const Vec2 in = out - chamfer;
    // Counterclockwise, as Box2D expects. By default it takes no more than 8 corners.
    const std::array<Vec2, 8> corners{{{out.x, -in.y},
                                       {out.x, in.y},
                                       {in.x, out.y},
                                       {-in.x, out.y},
                                       {-out.x, in.y},
                                       {-out.x, -in.y},
                                       {-in.x, -out.y},
                                       {in.x, -out.y}}};
    auto& polygon = Geometry.emplace<b2PolygonShape>();
    polygon.m_count = corners.size();
    polygon.m_centroid = ToBox2D(offset);
    for (size_t i = 0; i < corners.size(); ++i) {
        polygon.m_vertices[i] = ToBox2D(offset + corners[i]);
        // Normal i belongs to the edge from corner i to the next, and the last edge wraps round to
        // corner 0. The edge (0, 1) gives (1, 0), which points outward.
        polygon.m_normals[i] = b2Cross(ToBox2D(corners[(i + 1) % corners.size()] - corners[i]), 1.f);
        polygon.m_normals[i].Normalize();
    }
}

const b2Shape& Outline::Shape() const {
    return std::visit([](const b2Shape& shape) -> const b2Shape& { return shape; }, Geometry);
}

b2AABB Outline::Bounds() const {
    b2AABB bounds;
    Shape().ComputeAABB(&bounds, Transform, 0);
    return bounds;
}

bool Outline::Overlaps(const Outline& other) const {
    return b2TestOverlap(Bounds(), other.Bounds()) &&
           b2TestOverlap(&Shape(), 0, &other.Shape(), 0, Transform, other.Transform);
}

std::optional<float> Outline::Sweep(Vec2 move, const Outline& other) const {
    b2AABB path = Bounds();
    // Covers the start, the end and all that lies between.
    path.Combine({path.lowerBound + ToBox2D(move), path.upperBound + ToBox2D(move)});
    if (!b2TestOverlap(path, other.Bounds())) return std::nullopt;
    // Settled before the cast, so that shapes which already overlap read as 0 and not as a miss.
    if (Overlaps(other)) return 0;

    b2ShapeCastInput input{.transformA = other.Transform, .transformB = Transform, .translationB = ToBox2D(move)};
    input.proxyA.Set(&other.Shape(), 0);
    input.proxyB.Set(&Shape(), 0);
    b2ShapeCastOutput hit;
    return b2ShapeCast(&hit, &input) ? std::optional(hit.lambda) : std::nullopt;
}

std::optional<float> Outline::Ray(Vec2 origin, Vec2 move) const {
    // Box2D's ray cast finds no hit from inside a polygon, so that case is answered first.
    if (Shape().TestPoint(Transform, ToBox2D(origin))) return 0;
    b2RayCastOutput hit;
    const b2RayCastInput input{ToBox2D(origin), ToBox2D(origin + move), 1};
    return move != Vec2{} && Shape().RayCast(&hit, input, Transform, 0) ? std::optional(hit.fraction) : std::nullopt;
}

}  // namespace engine
