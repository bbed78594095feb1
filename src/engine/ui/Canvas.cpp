/*
 * Keeps a canvas over the letterboxed part of the screen, and in the roster while it is enabled.
 * ArrangeCanvases calls FitToScreen again on each pass, which is how a new display size takes
 * effect.
 */
#include "engine/ui/Canvas.h"

#include "engine/core/Display.h"
#include "engine/render/Camera.h"
#include "engine/scene/Roster.h"
#include "engine/templates/Fields.h"
#include "engine/ui/RectTransform.h"

namespace engine {

Rect Canvas::ScreenArea() {
    return Letterbox(Display::Get().Size, SIZE.x / SIZE.y);
}

void Canvas::FitToScreen() {
    RectTransform& rect = *Owner().Find<RectTransform>();
    rect.Pivot = {{0, 0}};
    rect.SetAnchoredPosition(ScreenArea().Min);
    rect.PlaceIn({{}, SIZE});
    // An area 960 pixels wide gives 960 / 1920, a scale of 0.5.
    if (Owner().LocalScale().x != PixelsPerUnit()) Owner().SetLocalScale(PixelsPerUnit());
}

void Canvas::OnEnabled() {
    Roster<Canvas>::Join(*this);
    // So that what was spawned with it can read its position before the first frame.
    FitToScreen();
    Owner().Find<RectTransform>()->PlaceChildren();
}

void Canvas::OnDisabled() {
    Roster<Canvas>::Leave(*this);
}

void Canvas::Describe(Fields& fields) {
    FIELDS(Order);
}
REGISTER_COMPONENT(Canvas, .Needs = "RectTransform");

}  // namespace engine
