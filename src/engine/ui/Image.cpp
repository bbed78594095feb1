#include "engine/ui/Image.h"

#include "engine/render/Camera.h"
#include "engine/render/DrawList.h"
#include "engine/templates/Fields.h"
#include "engine/ui/Placement.h"

namespace engine {
namespace {

constexpr Vec2 MIDDLE{0.5f, 0.5f};

// The way in which a straight fill grows.
Vec2 Heading(EFillFrom from) {
    switch (from) {
        case EFillFrom::Right: return {-1, 0};
        case EFillFrom::Bottom: return {0, 1};
        case EFillFrom::Top: return {0, -1};
        default: return {1, 0};
    }
}

// Where the hand of a clock meets the edge of the unit square, after that share of a turn.
Vec2 RimPoint(float turn) {
    const Vec2 hand = Vec2::FromAngle(90 - 360 * turn);
    return MIDDLE + hand / (2 * std::max(std::abs(hand.x), std::abs(hand.y)));
}

// In eighths, since each of those has a straight piece of the square's edge.
void DrawSector(DrawList& list, const Sprite& sprite, const Rect& area, float turn, Color color) {
    constexpr float EIGHTH = 1.f / 8;
    for (int i = 0; i * EIGHTH < turn; ++i) {
        const float end = std::min((i + 1) * EIGHTH, turn);
        list.AddTriangle(sprite, area, {MIDDLE, RimPoint(i * EIGHTH), RimPoint(end)}, color);
    }
}

Rect FittedIn(const Rect& box, Vec2 shape) {
    const Vec2 scale = box.Size() / shape;
    return Rect::Around(box.Center(), shape * std::min(scale.x, scale.y));
}

}  // namespace

Vec2 Image::FillFront() const {
    return MIDDLE + Heading(FillFrom) * (Fill - 0.5f);
}

float Image::FillReaching(Vec2 point) const {
    return (point - MIDDLE).Dot(Heading(FillFrom)) + 0.5f;
}

Rect Image::FilledPart() const {
    const Vec2 heading = Heading(FillFrom);
    return AlignedIn({{0, 0}, {1, 1}}, heading.x != 0 ? Vec2{Fill, 1} : Vec2{1, Fill}, MIDDLE - heading / 2);
}

void Image::Draw(DrawList& list, const Rect& box, Color tint) {
    const Sprite& sprite = Source ? Source->Picture() : Picture;
    if (!IsRunning() || Fill <= 0 || box.IsEmpty() || (bKeepsAspect && !sprite)) return;

    const Rect area = bKeepsAspect ? FittedIn(box, sprite.Size) : box;
    const Color color = Tint * tint;
    if (FillFrom == EFillFrom::Radial) {
        DrawSector(list, sprite, area, Fill, color);
    } else if (sprite.Border != Sprite::Edges{}) {
        DrawSliced(list, PartOf(area, FilledPart()), color);
    } else {
        list.AddPart(sprite, area, FilledPart(), color);
    }
}

// A border that is too wide for the area shrinks alike both ways, so that round corners stay round.
void Image::DrawSliced(DrawList& list, const Rect& area, Color color) const {
    const auto [left, top, right, bottom] = Picture.Border;
    const Vec2 room = area.Size() / Vec2{left + right, top + bottom};
    list.AddSliced(Picture, area, color, std::min({1.f, room.x, room.y}));
}

void Image::Describe(Fields& fields) {
    FIELDS(Fill, FillFrom);
    fields.Add("sprite", Picture);
    fields.Add("camera", Source);
    fields.Add("color", Tint);
    fields.Add("keepAspect", bKeepsAspect);
    fields.Add("blocks", bBlocks);
}
REGISTER_COMPONENT(Image, .Needs = "RectTransform");

}  // namespace engine
