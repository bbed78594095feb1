#pragma once

#include <optional>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/ui/Placement.h"

namespace engine {

class CanvasGroup;
class Control;
class Graphic;
class Layout;

// Gives an object under a canvas a rectangle, and keeps the object's position on that rectangle's pivot.
//
// The room that it is given is its parent's rectangle, or its cell of a layout, less the margin. Its anchor point is
// laid on the same point of that room and moved by `At`. That is where it rests; whatever slides or drags it sets the
// anchored position, which counts from there.
class RectTransform : public Component {
public:
    // The other components of the object that the interface works with. Any may be null.
    struct Roles {
        Graphic* Picture = nullptr;
        Layout* Arrangement = nullptr;
        CanvasGroup* Group = nullptr;
        Control* Target = nullptr;
    };

    Alignment Anchor;
    Vec2 At;
    Insets Margin;
    // Narrows its room to a piece, in fractions.
    Rect Span{{0, 0}, {1, 1}};
    // The point that it turns and scales about. It has no bearing on where the rectangle lies.
    Alignment Pivot;
    // Its parent's layout passes it over.
    bool bIsFloating = false;
    // Nothing under it shows, or can be touched, outside it.
    bool bClips = false;
    // Drawn over the rest of its canvas, and never clipped.
    bool bIsOnTop = false;

    Vec2 AnchoredPosition() const { return Displacement; }
    void SetAnchoredPosition(Vec2 position);

    Length Width() const;
    Length Height() const;
    void SetWidth(float units) { OwnWidth = Length::Units(units); }
    void SetHeight(float units) { OwnHeight = Length::Units(units); }

    // Places it now instead of at the end of the frame. The four below do so themselves.
    void Refresh();
    Vec2 Size();
    // In pixels.
    Rect ScreenRect();
    // The corners of its resting place, in fractions of the canvas.
    Vec2 AnchorMin() { return RestingShare().Min; }
    Vec2 AnchorMax() { return RestingShare().Max; }

    // In the object's own space, as it was last placed.
    const Rect& Box() const { return LocalBox; }
    bool Contains(Vec2 screenPoint) const;
    // Where a point of the screen lies in the rectangle, from (0, 0) at its lower left to (1, 1).
    Vec2 FractionAt(Vec2 screenPoint) const;

    const Roles& Parts();
    // The rectangles of the active children.
    std::vector<RectTransform*> ActiveChildren() const;

    // The room that it takes, margin included, of the room that there is.
    float OuterWidth(float room);
    float OuterHeight(float outerWidth, float room);
    // `room` is in the parent's space.
    void PlaceIn(const Rect& room);
    void PlaceChildren();

    void Describe(Fields& fields) override;

private:
    Rect RestingShare();
    RectTransform* ParentRect() const;

    Extent Sides;
    std::optional<Length> OwnWidth;
    std::optional<Length> OwnHeight;
    Vec2 Displacement;
    // The pivot's place in the parent's space while the anchored position is zero.
    Vec2 Rest;
    Rect LocalBox;
    Roles KnownParts;
    size_t KnownComponentCount = 0;
};

}  // namespace engine
