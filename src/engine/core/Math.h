/*
 * Gives the engine its plane and space vectors, colours, rectangles and a few functions for
 * blending and turning. The types are plain values: the arithmetic operators return new ones, and
 * the compound forms are built on them. Vec2 takes and gives angles in degrees and converts them
 * only around the trigonometric calls. The tests of Rect build on one another, so that Overlaps
 * rests on Intersection and IsEmpty.
 */
#pragma once

#include <algorithm>
#include <cmath>
#include <cstdint>

namespace engine {

inline constexpr float PI = 3.14159265358979f;

constexpr float Radians(float degrees) {
    return degrees * (PI / 180);
}

constexpr float Degrees(float radians) {
    return radians * (180 / PI);
}

// A point or a direction in the plane. Y points up.
struct Vec2 {
    float x = 0;
    float y = 0;

    constexpr Vec2 operator+(Vec2 other) const { return {x + other.x, y + other.y}; }
    constexpr Vec2 operator-(Vec2 other) const { return {x - other.x, y - other.y}; }
    constexpr Vec2 operator*(Vec2 other) const { return {x * other.x, y * other.y}; }
    constexpr Vec2 operator/(Vec2 other) const { return {x / other.x, y / other.y}; }
    constexpr Vec2 operator*(float factor) const { return {x * factor, y * factor}; }
    constexpr Vec2 operator/(float divisor) const { return {x / divisor, y / divisor}; }
    constexpr Vec2 operator-() const { return {-x, -y}; }
    constexpr Vec2& operator+=(Vec2 other) { return *this = *this + other; }
    constexpr Vec2& operator-=(Vec2 other) { return *this = *this - other; }
    constexpr Vec2& operator*=(float factor) { return *this = *this * factor; }
    constexpr bool operator==(const Vec2&) const = default;

    constexpr float Dot(Vec2 other) const { return x * other.x + y * other.y; }
    // Positive when the other lies counter-clockwise: (1, 0) with (0, 1) gives 1. Parallel vectors
    // give zero.
    constexpr float Cross(Vec2 other) const { return x * other.y - y * other.x; }
    float Length() const { return std::sqrt(Dot(*this)); }
    // A zero vector stays zero, where a division by its length would give NaN.
    Vec2 Normalized() const { return *this == Vec2{} ? Vec2{} : *this / Length(); }

    // Angles are in degrees, counter-clockwise from +x.
    float Angle() const { return Degrees(std::atan2(y, x)); }
    static Vec2 FromAngle(float degrees) { return {std::cos(Radians(degrees)), std::sin(Radians(degrees))}; }
    Vec2 Rotated(float degrees) const {
        const Vec2 turn = FromAngle(degrees);
        return {x * turn.x - y * turn.y, x * turn.y + y * turn.x};
    }
};

// A point with depth. Z points into the screen.
struct Vec3 {
    float x = 0;
    float y = 0;
    float z = 0;

    constexpr Vec3() = default;
    constexpr Vec3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
    constexpr Vec3(Vec2 plane, float z = 0) : x(plane.x), y(plane.y), z(z) {}

    constexpr Vec3 operator+(Vec3 other) const { return {x + other.x, y + other.y, z + other.z}; }
    constexpr Vec3 operator-(Vec3 other) const { return {x - other.x, y - other.y, z - other.z}; }
    constexpr Vec3 operator*(float factor) const { return {x * factor, y * factor, z * factor}; }
    constexpr Vec3 operator/(float divisor) const { return {x / divisor, y / divisor, z / divisor}; }
    constexpr Vec3 operator-() const { return {-x, -y, -z}; }
    constexpr Vec3& operator+=(Vec3 other) { return *this = *this + other; }
    constexpr Vec3& operator-=(Vec3 other) { return *this = *this - other; }
    constexpr bool operator==(const Vec3&) const = default;

    constexpr Vec2 XY() const { return {x, y}; }
    constexpr float Dot(Vec3 other) const { return x * other.x + y * other.y + z * other.z; }
    constexpr Vec3 Cross(Vec3 o) const { return {y * o.z - z * o.y, z * o.x - x * o.z, x * o.y - y * o.x}; }
    float Length() const { return std::sqrt(Dot(*this)); }
};

// A colour with straight alpha, each channel from 0 to 1. White unless said otherwise, as a tint would be.
struct Color {
    float r = 1;
    float g = 1;
    float b = 1;
    float a = 1;

    static constexpr Color FromBytes(int r, int g, int b, int a = 255) {
        return {r / 255.f, g / 255.f, b / 255.f, a / 255.f};
    }
    // 0xff8000 splits into 255, 128 and 0; the masks drop whatever lies above the 24 bits.
    static constexpr Color FromHex(uint32_t rgb) { return FromBytes(rgb >> 16 & 255, rgb >> 8 & 255, rgb & 255); }

    constexpr Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
    constexpr Color operator*(Color other) const { return {r * other.r, g * other.g, b * other.b, a * other.a}; }
    constexpr bool operator==(const Color&) const = default;
};

// An axis-aligned rectangle, from its lower left corner to its upper right.
struct Rect {
    Vec2 Min;
    Vec2 Max;

    static constexpr Rect Around(Vec2 center, Vec2 size) { return {center - size / 2, center + size / 2}; }

    constexpr Vec2 Size() const { return Max - Min; }
    constexpr Vec2 Center() const { return (Min + Max) / 2; }
    // Corners in the wrong order count as empty too, which Overlaps relies on.
    constexpr bool IsEmpty() const { return Max.x <= Min.x || Max.y <= Min.y; }
    // All four edges belong to it, so a point on a shared edge lies in both neighbours.
    constexpr bool Contains(Vec2 p) const { return p.x >= Min.x && p.x <= Max.x && p.y >= Min.y && p.y <= Max.y; }
    constexpr bool Overlaps(const Rect& other) const { return !Intersection(other).IsEmpty(); }
    // For rectangles that lie apart, Max falls below Min, so check IsEmpty before using the size.
    constexpr Rect Intersection(const Rect& other) const {
        return {{std::max(Min.x, other.Min.x), std::max(Min.y, other.Min.y)},
                {std::min(Max.x, other.Max.x), std::min(Max.y, other.Max.y)}};
    }
    // Start from a rectangle at a first point; a default one would take in (0, 0) as well.
    constexpr Rect Including(Vec2 p) const {
        return {{std::min(Min.x, p.x), std::min(Min.y, p.y)}, {std::max(Max.x, p.x), std::max(Max.y, p.y)}};
    }
    // Where it lies in another, whose corners are then (0, 0) and (1, 1).
    constexpr Rect InFractionsOf(const Rect& whole) const {
        // The other needs a width and a height, as both are divisors. The point (50, 25) in one
        // from (0, 0) to (200, 100) becomes (0.25, 0.25).
        return {(Min - whole.Min) / whole.Size(), (Max - whole.Min) / whole.Size()};
    }
    constexpr bool operator==(const Rect&) const = default;
};

// The value at `fraction` of the way. The fraction is not limited.
template <class T>
constexpr T Lerp(T from, T to, float fraction) {
    return from + (to - from) * fraction;
}

// Color has no sum or difference, so the general form would not compile for it.
constexpr Color Lerp(Color from, Color to, float fraction) {
    return {Lerp(from.r, to.r, fraction), Lerp(from.g, to.g, fraction), Lerp(from.b, to.b, fraction),
            Lerp(from.a, to.a, fraction)};
}

// `from` moved toward `to` by at most `step`, never past it.
constexpr float MoveToward(float from, float to, float step) {
    // The step must not be negative, or the value runs away from its target.
    return from < to ? std::min(from + step, to) : std::max(from - step, to);
}

// Only types with a Length match, which leaves plain numbers to the function above.
template <class Vector>
requires requires(Vector vector) {
    vector.Length();
}
Vector MoveToward(Vector from, Vector to, float step) {
    const float distance = (to - from).Length();
    // Comparing first also covers two equal points, where step / distance would divide by zero.
    return distance <= step ? to : Lerp(from, to, step / distance);
}

// The same direction as an angle from 0 up to 360.
inline float WrapAngle(float degrees) {
    // The floor rounds down for negative angles too, so -90 becomes -90 + 360 = 270.
    return degrees - 360 * std::floor(degrees / 360);
}

// The shortest turn from one angle to another, from -180 up to 180.
inline float AngleBetween(float from, float to) {
    // From 350 to 10, -340 + 180 wraps to 200, and less 180 that is a turn of 20. A half turn
    // comes out as -180.
    return WrapAngle(to - from + 180) - 180;
}

}  // namespace engine
