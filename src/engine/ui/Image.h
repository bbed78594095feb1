#pragma once

#include "engine/render/Sprite.h"
#include "engine/scene/Component.h"
#include "engine/templates/FieldValues.h"
#include "engine/ui/Graphic.h"

namespace engine {

class Camera;

// Where a partly filled image starts. A radial fill goes clockwise from the top.
enum class EFillFrom { Left, Right, Bottom, Top, Radial };
ENUM_NAMES(EFillFrom, Left, Right, Bottom, Top, Radial);

// Shows a sprite, a camera's picture or plain colour in its rectangle. A sprite with a border stretches in nine slices.
class Image : public Component, public Graphic {
public:
    const Sprite& GetSprite() const { return Picture; }
    void SetSprite(Sprite sprite) { Picture = std::move(sprite); }

    Color GetColor() const { return Tint; }
    void SetColor(Color color) { Tint = color; }
    void SetOpacity(float opacity) { Tint.a = opacity; }

    // How much of it shows, from 0 to 1.
    float GetFill() const { return Fill; }
    void SetFill(float fill) { Fill = fill > 0 ? std::min(fill, 1.f) : 0; }
    // For a straight fill, in fractions of the rectangle: the middle of its front, and the fill that reaches a point.
    Vec2 FillFront() const;
    float FillReaching(Vec2 point) const;

    void Draw(DrawList& list, const Rect& box, Color tint) override;
    bool BlocksTouches() const override { return bBlocks && IsRunning(); }
    float FittingWidth(float) override { return Picture.Size.x; }
    float FittingHeight(float width) override { return Picture ? width * Picture.Size.y / Picture.Size.x : 0; }

    void Describe(Fields& fields) override;

private:
    Rect FilledPart() const;
    void DrawSliced(DrawList& list, const Rect& area, Color color) const;

    Sprite Picture;
    // What it draws is shown in place of the sprite.
    Ref<Camera> Source;
    Color Tint;
    float Fill = 1;
    EFillFrom FillFrom = EFillFrom::Left;
    // It is as large as fits its rectangle undistorted, and shows nothing while it has no sprite.
    bool bKeepsAspect = false;
    bool bBlocks = false;
};

}  // namespace engine
