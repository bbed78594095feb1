#pragma once

#include "engine/render/Drawable.h"
#include "engine/render/Sprite.h"

namespace engine {

enum class EDrawMode { Simple, Sliced, Tiled };
ENUM_NAMES(EDrawMode, Simple, Sliced, Tiled);

// Shows a sprite in the world, with its pivot on the object. With a size and no sprite, it shows a plain rectangle.
class SpriteRenderer : public Drawn<Component> {
public:
    const Sprite& GetSprite() const { return Picture; }
    void SetSprite(Sprite sprite) { Picture = std::move(sprite); }
    Color GetColor() const { return Tint; }
    void SetColor(Color color) { Tint = color; }
    void SetOpacity(float opacity) { Tint.a = opacity; }
    // In fractions of the picture, from the lower left corner. What something else hides need not be drawn.
    void SetVisiblePart(const Rect& part) { VisiblePart = part; }

    Rect LocalBounds() const;
    Rect WorldBounds() const { return Owner().LocalToWorld().Bounds(LocalBounds()); }

    void Draw(DrawList& list, const Affine& view) const override;
    bool IsBlank() const override { return !Picture && Size == Vec2{}; }
    void Describe(Fields& fields) override;

private:
    Rect Area() const { return Size == Vec2{} ? Picture.Bounds() : Picture.BoundsAt(Size); }
    Affine Mirror() const { return {.AxisX = {bFlipX ? -1.f : 1.f, 0}}; }

    Sprite Picture;
    Color Tint;
    Rect VisiblePart{{0, 0}, {1, 1}};
    // In world units. The sprite is stretched, sliced or tiled to fill it; at zero it has its own size.
    Vec2 Size;
    EDrawMode Mode = EDrawMode::Simple;
    bool bFlipX = false;
};

// A shape that is not seen, and that drawables with a mask interaction show only inside of, or only outside of. All the
// masks that a camera sees act as one.
class SpriteMask : public SpriteRenderer {
public:
    DrawList::Brush Brush() const override { return {.bWritesMask = true}; }
};

}  // namespace engine
