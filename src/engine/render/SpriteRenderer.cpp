/*
 * Draws a sprite or a plain rectangle over its area and reports that area's bounds, with the same
 * mirroring in both so that a flipped picture and its bounds agree.
 */
#include "engine/render/SpriteRenderer.h"

namespace engine {

Rect SpriteRenderer::LocalBounds() const {
    return Mirror().Bounds(Area());
}

void SpriteRenderer::Draw(DrawList& list, const Affine&) const {
    if (bFlipX) list.SetTransform(list.Transform() * Mirror());
    switch (Mode) {
        case EDrawMode::Simple: return list.AddPart(Picture, Area(), VisiblePart, Tint);
        // The last argument turns border widths into world units: at 100 drawing units to a world
        // unit, a border of 20 is 0.2 wide.
        case EDrawMode::Sliced: return list.AddSliced(Picture, Area(), Tint, 1 / Picture.PixelsPerUnit);
        case EDrawMode::Tiled: return list.AddTiled(Picture, Area(), Picture.WorldSize(), Tint);
    }
}

void SpriteRenderer::Describe(Fields& fields) {
    Drawn::Describe(fields);
    fields.Add("Sprite", Picture);
    fields.Add("Color", Tint);
    fields.Add("FlipX", bFlipX);
    FIELDS(Size, Mode);
}
REGISTER_COMPONENT(SpriteRenderer, .Aliases = "Sprite");
REGISTER_COMPONENT(SpriteMask);

}  // namespace engine
