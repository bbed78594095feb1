#pragma once

#include <string_view>

#include "engine/core/Math.h"

namespace engine {

struct FieldContext;

// How long one side of a rectangle is: "88" units, "*" for all the room there is, or "auto" for what its content needs.
// In a row or a column, "2*" takes twice as much of the spare room as "*".
struct Length {
    enum class EKind { Fixed, Share, Fit };

    EKind Kind = EKind::Share;
    float Amount = 1;

    static constexpr Length Units(float units) { return {EKind::Fixed, units}; }
};

// Both sides: "300 88", or one length for the two.
struct Extent {
    Length Width;
    Length Height;
};

// Room left free along the edges: "all", "sideways upright" or "left top right bottom".
struct Insets {
    float Left = 0;
    float Top = 0;
    float Right = 0;
    float Bottom = 0;

    constexpr Vec2 Total() const { return {Left + Right, Top + Bottom}; }
    constexpr Rect Inside(const Rect& outer) const {
        return {outer.Min + Vec2{Left, Bottom}, outer.Max - Vec2{Right, Top}};
    }
};

// A point of a rectangle in fractions of its size, by name ("top-left", "right", "center") or as "x y".
struct Alignment {
    Vec2 Point{0.5f, 0.5f};
    // Written as "fill": the whole rectangle instead of a point.
    bool bFills = false;
};

void ReadField(Length& value, std::string_view text, const FieldContext& context);
void ReadField(Extent& value, std::string_view text, const FieldContext& context);
void ReadField(Insets& value, std::string_view text, const FieldContext& context);
void ReadField(Alignment& value, std::string_view text, const FieldContext& context);

// The rectangle of that size whose `point` lies on the same point of `area`.
constexpr Rect AlignedIn(const Rect& area, Vec2 size, Vec2 point) {
    const Vec2 corner = area.Min + (area.Size() - size) * point;
    return {corner, corner + size};
}

// The piece of `whole` that is given in fractions of it.
constexpr Rect PartOf(const Rect& whole, const Rect& fractions) {
    return {whole.Min + whole.Size() * fractions.Min, whole.Min + whole.Size() * fractions.Max};
}

}  // namespace engine
