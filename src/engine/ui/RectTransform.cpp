/*
 * Places rectangles from the top of the tree downward, each in room that its parent or a layout
 * hands it. PlaceIn settles the width first, as the height of "auto" content depends on it, then
 * the box around the pivot and the resting place, and finally moves the object. Refresh climbs to
 * the canvas or the topmost rectangle and places one level after another on its way back. Between
 * such passes LocalBox and Rest keep their last values, which Box, Contains and FractionAt use as
 * they are.
 */
#include "engine/ui/RectTransform.h"

#include "engine/templates/Fields.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Layout.h"
#include "engine/ui/controls/Control.h"

namespace engine {

void RectTransform::SetAnchoredPosition(Vec2 position) {
    Displacement = position;
    const Vec3 local(Rest + Displacement);
    // Moving an object makes all under it work out their transforms again, and most frames move nothing.
    if (Owner().LocalPosition() != local) Owner().SetLocalPosition(local);
}

Length RectTransform::Width() const {
    // A width of its own comes first, also over "fill". A filling rectangle otherwise takes "*",
    // whatever its size field says.
    return OwnWidth.value_or(Anchor.bFills ? Length() : Sides.Width);
}

Length RectTransform::Height() const {
    return OwnHeight.value_or(Anchor.bFills ? Length() : Sides.Height);
}

Vec2 RectTransform::Size() {
    Refresh();
    return LocalBox.Size();
}

Rect RectTransform::ScreenRect() {
    Refresh();
    return Owner().LocalToWorld().Bounds(LocalBox);
}

Rect RectTransform::RestingShare() {
    Refresh();
    Vec2 origin;
    // Adds up resting places only, so neither a slide of this rectangle or one above it, nor any
    // turn or scale, shows in the result.
    for (const RectTransform* rect = this; rect; rect = rect->ParentRect()) origin += rect->Rest;
    return {(origin + LocalBox.Min) / Canvas::SIZE, (origin + LocalBox.Max) / Canvas::SIZE};
}

bool RectTransform::Contains(Vec2 screenPoint) const {
    const auto local = Owner().LocalToWorld().Unproject(screenPoint);
    return local && LocalBox.Contains(*local);
}

Vec2 RectTransform::FractionAt(Vec2 screenPoint) const {
    const auto local = Owner().LocalToWorld().Unproject(screenPoint);
    // A point that can't be brought into local space gives (0, 0), and so does an empty box, which
    // would otherwise be divided by.
    return local && !LocalBox.IsEmpty() ? (*local - LocalBox.Min) / LocalBox.Size() : Vec2();
}

const RectTransform::Roles& RectTransform::Parts() {
    // The count starts at zero and this component is itself one, so the first call looks the parts
    // up. Later calls do so only after an addition.
    const Object& object = Owner();
    // Components are only ever added.
    if (std::exchange(KnownComponentCount, object.Components().size()) != object.Components().size()) {
        KnownParts = {object.Find<Graphic>(), object.Find<Layout>(), object.Find<CanvasGroup>(),
                      object.Find<Control>()};
    }
    return KnownParts;
}

std::vector<RectTransform*> RectTransform::ActiveChildren() const {
    std::vector<RectTransform*> rects;
    // Though const, this can add a component to a child. Children with no rectangle on or below
    // them are left out.
    for (Object& child : Owner().Children()) {
        if (!child.IsActiveSelf()) continue;
        RectTransform* rect = child.Find<RectTransform>();
        // A plain object that only holds widgets together fills its parent.
        if (!rect && child.FindInChildren<RectTransform>()) rect = &child.Add<RectTransform>();
        if (rect) rects.push_back(rect);
    }
    return rects;
}

// With a room of 300 and 10 of margin on either side, "88" takes 108, "*" takes 300, and "auto"
// offers its content 280 and takes at most 300. A fixed width may exceed the room. The result is
// never less than the margin for "*", so the box inside doesn't turn negative.
float RectTransform::OuterWidth(float room) {
    const Length width = Width();
    const float margin = Margin.Total().x;
    if (width.Kind == Length::EKind::Fixed) return width.Amount + margin;
    if (width.Kind == Length::EKind::Share) return std::max(room, margin);

    const Roles& parts = Parts();
    float content = 0;
    if (parts.Arrangement) {
        content = parts.Arrangement->FittingWidth(room - margin);
    } else if (parts.Picture) {
        content = parts.Picture->FittingWidth(room - margin);
    }
    return std::min(content + margin, std::max(room, margin));
}

float RectTransform::OuterHeight(float outerWidth, float room) {
    const Length height = Height();
    const Vec2 margin = Margin.Total();
    if (height.Kind == Length::EKind::Fixed) return height.Amount + margin.y;
    if (height.Kind == Length::EKind::Share) return std::max(room, margin.y);

    const Roles& parts = Parts();
    // Unlike the width, a fitting height isn't held to the room, so content may run past it.
    if (parts.Arrangement) return parts.Arrangement->FittingHeight(outerWidth - margin.x) + margin.y;
    return (parts.Picture ? parts.Picture->FittingHeight(outerWidth - margin.x) : 0) + margin.y;
}

void RectTransform::PlaceIn(const Rect& room) {
    const Rect area = PartOf(room, Span);
    const float width = OuterWidth(area.Size().x);
    const Vec2 outer{width, OuterHeight(width, area.Size().y)};
    // In a room of 400 by 200, a box of 100 by 50 without margin, anchored "right", rests from
    // (300, 75) to (400, 125). With a central pivot LocalBox runs from (-50, -25) to (50, 25), and
    // Rest is (350, 100) when At is zero.
    const Rect resting = Margin.Inside(AlignedIn(area, outer, Anchor.Point));

    LocalBox = AlignedIn({}, resting.Size(), Pivot.Point);
    Rest = resting.Min - LocalBox.Min + At;
    // The displacement stays as it was, so something halfway through a slide keeps its offset when
    // its resting place moves.
    SetAnchoredPosition(Displacement);
}

void RectTransform::PlaceChildren() {
    Layout* layout = Parts().Arrangement;
    for (RectTransform* child : ActiveChildren()) {
        if (!layout || child->bIsFloating) child->PlaceIn(LocalBox);
    }
    if (layout) layout->Arrange(LocalBox);
}

void RectTransform::Refresh() {
    if (Canvas* canvas = Owner().Find<Canvas>()) return canvas->FitToScreen();
    RectTransform* parent = ParentRect();
    if (!parent) return PlaceIn({{}, Canvas::SIZE});
    // The parent goes first, since its children are measured against its LocalBox. All of them are
    // then placed, because a cell in a layout can depend on the siblings.
    parent->Refresh();
    parent->PlaceChildren();
    // ActiveChildren passed over an inactive object, so it is placed here, in the parent's whole
    // box and not in a cell.
    if (!Owner().IsActiveSelf()) PlaceIn(parent->LocalBox);
}

RectTransform* RectTransform::ParentRect() const {
    return Owner().Parent() ? Owner().Parent()->FindInParents<RectTransform>() : nullptr;
}

void RectTransform::Describe(Fields& fields) {
    FIELDS(Anchor, At, Margin, Span, Pivot);
    fields.Add("size", Sides);
    fields.Add("width", OwnWidth);
    fields.Add("height", OwnHeight);
    fields.Add("floating", bIsFloating);
    fields.Add("clip", bClips);
    fields.Add("onTop", bIsOnTop);
}
REGISTER_COMPONENT(RectTransform, .Aliases = "Box", .ImpliedBy = "anchor at margin");

}  // namespace engine
