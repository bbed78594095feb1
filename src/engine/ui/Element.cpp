/*
 * Flattens the trees of widgets into one list from back to front. Visit places and lists a tree
 * depth first, handing each child a copy of the element, so that what a group or control changes
 * reaches all under it but not its siblings. ArrangeCanvases does this canvas by canvas, and
 * Catches later tests a touch against what was worked out.
 */
#include "engine/ui/Element.h"

#include <algorithm>

#include "engine/scene/Roster.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/controls/Control.h"

namespace engine {
namespace {

constexpr Color PRESSED_TINT{0.78f, 0.78f, 0.78f, 1};
constexpr Color DIMMED_TINT{0.75f, 0.75f, 0.75f, 0.45f};
// In canvas units. At half a pixel to the unit, the element sinks by 2 pixels.
constexpr float PRESSED_SINK = 4;

// What a group or a control on the element's object does to it, and so to all under it.
void ApplyRoles(Element& element, const RectTransform::Roles& parts) {
    if (parts.Group) {
        element.Tint.a *= std::clamp(parts.Group->Alpha, 0.f, 1.f);
        element.bTakesTouches &= parts.Group->bBlocksTouches;
    }
    const Control::ELook look = parts.Target ? parts.Target->Look() : Control::ELook::Normal;
    if (look == Control::ELook::Disabled) element.Tint = element.Tint * DIMMED_TINT;
    if (look == Control::ELook::Pressed) {
        element.Tint = element.Tint * PRESSED_TINT;
        element.Sink += PRESSED_SINK * Canvas::PixelsPerUnit();
    }
}

// `element` comes with what it inherits. Those that belong on top are put off to `raised`.
void Visit(Element element, std::vector<Element>& listed, std::vector<Element>& raised) {
    RectTransform& rect = *element.Transform;
    const RectTransform::Roles& parts = rect.Parts();
    ApplyRoles(element, parts);
    // Tint is only multiplied and the touch flag only and-ed on the way down, so nothing below
    // could undo this. The children of such a branch are not placed either.
    if (element.Tint.a == 0 && !element.bTakesTouches) return;

    // Listed before its own clip is applied: a clipping rectangle cuts its children, not itself.
    if (parts.Picture || parts.Target) listed.push_back(element);
    if (rect.bClips) element.Clip = element.Clip.Intersection(rect.Owner().LocalToWorld().Bounds(rect.Box()));
    rect.PlaceChildren();
    for (RectTransform* child : rect.ActiveChildren()) {
        element.Transform = child;
        if (child->bIsOnTop) {
            // Escapes the clips of its ancestors, but keeps their tint, sink and touch flag.
            raised.emplace_back(element).Clip = Canvas::ScreenArea();
        } else {
            Visit(element, listed, raised);
        }
    }
}

}  // namespace

bool Element::Catches(Vec2 screenPoint) const {
    if (!bTakesTouches || !Transform || !Transform->IsRunning() || !Clip.Contains(screenPoint)) return false;
    const RectTransform::Roles& parts = Transform->Parts();
    const bool bIsControl = parts.Target && parts.Target->IsRunning() && parts.Target->TakesTouches();
    return (bIsControl || (parts.Picture && parts.Picture->BlocksTouches())) && Transform->Contains(screenPoint);
}

std::vector<Element> ArrangeCanvases() {
    std::vector<Canvas*> canvases = Roster<Canvas>::All();
    // Stable, so that canvases of equal order stay as the roster has them.
    std::ranges::stable_sort(canvases, {}, &Canvas::Order);

    std::vector<Element> listed;
    for (Canvas* canvas : canvases) {
        canvas->FitToScreen();
        std::vector<Element> trees{{.Transform = canvas->Owner().Find<RectTransform>(), .Clip = Canvas::ScreenArea()}};
        // Visit appends to the vector being walked, so the loop goes by index and reads the size
        // anew. Raised trees thus come after the canvas's ordinary ones, but before the next
        // canvas.
        for (size_t i = 0; i < trees.size(); ++i) Visit(trees[i], listed, trees);
    }
    return listed;
}

}  // namespace engine
