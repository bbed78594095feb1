/*
 * Leads fingers, the wheel and keys to controls, and draws the same list of elements that it tests
 * them against. That list, Shown, runs from back to front: drawing follows it, and hit tests walk
 * it in reverse. Each finger that came down on the interface has a Grip, which remembers the
 * control it presses until the call of RouteInput after it lifts. Touches are handled before the
 * wheel and keys, and a touch can end the typing that would otherwise swallow those keys. An
 * element's Transform can be null, so it is tested before use.
 */
#include "engine/ui/UserInterface.h"

#include <ranges>

#include "engine/render/Renderer.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/InputField.h"
#include "engine/ui/controls/ScrollList.h"

namespace engine {
namespace {

// In canvas units, so that it is as far for the hand on a screen of any resolution.
constexpr float TAP_SLOP = 16;
// What a fingertip needs on a phone, in canvas units. A smaller control also takes what comes down right beside it.
constexpr float FINGERTIP = 112;
// How far a notch of the wheel scrolls.
constexpr float WHEEL_STEP = 140;
// In fractions of a control, for when something lies over its middle.
constexpr Vec2 PROBES[] = {{0.5f, 0.5f},   {0.15f, 0.5f},  {0.85f, 0.5f},  {0.5f, 0.15f}, {0.5f, 0.85f},
                           {0.05f, 0.05f}, {0.95f, 0.05f}, {0.05f, 0.95f}, {0.95f, 0.95f}};

// The upright box around the control on the screen, as last placed. For a turned control it is
// larger than the control itself.
Rect ScreenBox(const Control& control) {
    return control.Owner().LocalToWorld().Bounds(control.Frame().Box());
}

}  // namespace

UserInterface::UserInterface() {
    // The callback keeps a bare pointer to this object, which must therefore live as long as the
    // callback can be called.
    Renderer::Get().Overlay = [this](DrawList& list) { Draw(list); };
}

bool UserInterface::HasStrayed(Vec2 start, Vec2 now) {
    // At two pixels to the unit, a finger has strayed after 32 pixels.
    return (now - start).Length() >= TAP_SLOP * Canvas::PixelsPerUnit();
}

bool UserInterface::IsOverUI(Vec2 screenPoint) const {
    return ObjectAt(screenPoint) || ControlUnderFinger(screenPoint);
}

Object* UserInterface::ObjectAt(Vec2 screenPoint) const {
    for (const Element& element : Shown | std::views::reverse) {
        if (element.Catches(screenPoint)) return &element.Transform->Owner();
    }
    return nullptr;
}

Control* UserInterface::ControlAt(Vec2 screenPoint) const {
    const Object* top = ObjectAt(screenPoint);
    return top ? top->FindInParents<Control>() : nullptr;
}

// Walks from front to back and notes the nearest control, until an element catches the point
// itself. What lies behind that element is never considered.
Control* UserInterface::ControlUnderFinger(Vec2 screenPoint) const {
    const float reach = FINGERTIP / 2 * Canvas::PixelsPerUnit();
    Control* nearest = nullptr;
    Rect nearestBox;
    float leastGap = reach;
    for (const Element& element : Shown | std::views::reverse) {
        if (element.Catches(screenPoint)) {
            // It is out of reach behind a panel, or on a control that it does not lie on.
            Control* hit = element.Transform->Owner().FindInParents<Control>();
            // A small button on a list row wins over the row, because its middle lies in the row's
            // box. A neighbour beside the touched control does not, as its middle lies outside.
            return nearest && (!hit || ScreenBox(*hit).Contains(nearestBox.Center())) ? nearest : hit;
        }
        Control* control = element.Transform ? element.Transform->Parts().Target : nullptr;
        if (!control || !element.bTakesTouches || !control->TakesTouches() || !control->IsUsable()) continue;
        const Rect showing = ScreenBox(*control).Intersection(element.Clip);
        const Vec2 half = showing.Size() / 2;
        const Vec2 offset = screenPoint - (showing.Min + half);
        const float x = std::abs(offset.x), y = std::abs(offset.y);
        // The distance past the nearer edges, negative inside. At one pixel to the unit the reach
        // is 56: a control 40 wide takes a finger 50 to the right of its middle, with a gap of 30,
        // but not one at 60. One 200 wide gains nothing, since its half of 100 is already beyond
        // the reach. On equal gaps the control further back wins.
        const float gap = std::max(x - half.x, y - half.y);
        if (showing.IsEmpty() || x > std::max(half.x, reach) || y > std::max(half.y, reach) || gap > leastGap) continue;
        nearest = control;
        nearestBox = showing;
        leastGap = gap;
    }
    return nearest;
}

std::optional<Vec2> UserInterface::ReachablePoint(const Control& control) const {
    // A control that isn't among the shown elements has no such point, nor has one that is clipped
    // away or covered at every probe. ControlAt is asked, so the extra reach of small controls
    // doesn't count.
    const auto element = std::ranges::find(Shown, &control.Frame(), [](const Element& e) { return e.Transform.Get(); });
    if (element == Shown.end()) return std::nullopt;
    const Rect showing = ScreenBox(control).Intersection(element->Clip);
    for (const Vec2 probe : PROBES) {
        const Vec2 point = showing.Min + showing.Size() * probe;
        if (!showing.IsEmpty() && ControlAt(point) == &control) return point;
    }
    return std::nullopt;
}

void UserInterface::Focus(InputField* field) {
    if (Focused == field) return;
    // The new field is in place before the old one ends its edit, so whatever runs from there
    // already sees the new focus.
    if (const Ref<InputField> previous = std::exchange(Focused, field)) previous->EndEdit();
}

void UserInterface::RouteInput() {
    // Dropped here and not in End, so that OwnsFinger still holds in the frame of the lift.
    std::erase_if(Grips, [](const auto& entry) { return entry.second.bHasLifted; });
    if (Focused && !Focused->IsUsable()) Focus(nullptr);

    for (const Touch& touch : Input::Touches()) {
        if (touch.Phase == ETouchPhase::Began) {
            Begin(touch);
            continue;
        }
        // Comes before the lookup, because it can make a grip for a finger that had none.
        SlideOn(touch);
        if (const auto grip = Grips.find(touch.Finger); grip != Grips.end()) {
            Move(grip->second, touch);
            if (touch.Phase == ETouchPhase::Ended) End(grip->second);
        }
    }
    RouteWheel();
    RouteKeys();
}

void UserInterface::Begin(const Touch& touch) {
    Control* control = ControlUnderFinger(touch.Position);
    // Also done for a touch that misses the interface, so a tap on the scene ends the typing.
    if (Focused.Get() != control) Focus(nullptr);
    if (!IsOverUI(touch.Position)) return;

    // A grip is made even when nothing can be pressed: a finger on a plain panel or a disabled
    // control still belongs to the interface.
    Grip& grip = Grips[touch.Finger] = {.Start = touch.Position};
    if (control && control->IsUsable() && !control->IsHeld()) {
        grip.Held = control;
        control->Press(touch.Position);
    }
}

void UserInterface::Move(Grip& grip, const Touch& touch) {
    // A control disabled during a press is let go without a click, and the finger keeps its grip
    // with nothing held.
    if (grip.Held && !grip.Held->IsUsable()) std::exchange(grip.Held, nullptr)->Release(false);
    // Comes before the crossing is worked out, since the held control may now be the list.
    YieldToScrolling(grip, touch);
    if (!grip.Held) return;

    const bool bIsInside = ControlUnderFinger(touch.Position) == grip.Held.Get();
    if (std::exchange(grip.bIsInside, bIsInside) != bIsInside) grip.Held->Cross(bIsInside);
    grip.Held->Drag(touch);
}

void UserInterface::End(Grip& grip) {
    grip.bHasLifted = true;
    // Lifting outside the control releases it without a click.
    if (grip.Held) grip.Held->Release(grip.bIsInside);
}

void UserInterface::YieldToScrolling(Grip& grip, const Touch& touch) const {
    if (grip.Held && grip.Held->KeepsDrags()) return;
    if (!HasStrayed(grip.Start, touch.Position)) return;
    // A disabled row takes no press, but the list can be dragged by it all the same.
    const Control* origin = grip.Held ? grip.Held.Get() : ControlAt(grip.Start);
    ScrollList* list = origin ? origin->Owner().FindInParents<ScrollList>() : nullptr;
    if (!list || !list->CanScroll() || !list->IsUsable() || list->IsHeld()) return;

    // The row is released without a click before the list is pressed, so a drag that began on a
    // button doesn't set it off.
    if (grip.Held) grip.Held->Release(false);
    grip.Held = list;
    list->Press(touch.Position);
}

// Nobody looks at their thumbs: one may also come down beside such a control, or on one that another still holds.
void UserInterface::SlideOn(const Touch& touch) {
    const auto grip = Grips.find(touch.Finger);
    Control* held = grip == Grips.end() ? nullptr : grip->second.Held.Get();
    if (held && !held->PassesFingersOn()) return;
    Control* next = ControlAt(touch.Position);
    // The control that the finger already holds counts as held too, so resting on it doesn't press
    // it again.
    if (!next || !next->PassesFingersOn() || !next->IsUsable() || next->IsHeld()) return;

    if (held) held->Release(false);
    // A fresh grip, so straying is measured from where the finger slid on.
    Grips[touch.Finger] = {.Held = next, .Start = touch.Position};
    next->Press(touch.Position);
}

// A finger that is not down has no position, so the wheel turns the front-most list that has a row within reach.
void UserInterface::RouteWheel() const {
    // Tested first, since Reachable probes all the shown controls.
    if (Input::Pinch() == 0) return;
    const std::vector<Control*> controls = Reachable<Control>();
    for (const Control* control : controls | std::views::reverse) {
        ScrollList* list = control->Owner().FindInParents<ScrollList>();
        if (list && list->CanScroll()) return list->Fling(-Input::Pinch() * WHEEL_STEP);
    }
}

void UserInterface::RouteKeys() {
    for (auto held = HeldByKey.begin(); held != HeldByKey.end();) {
        // Copied, because the entry is erased before the button is told of its release.
        const Ref<Button> button = held->second;
        if (button && button->IsUsable() && Input::IsKeyHeld(held->first)) {
            ++held;
            continue;
        }
        held = HeldByKey.erase(held);
        // A button that was disabled or covered while its key was down is released without a
        // click.
        if (button) button->Release(button->IsUsable() && ReachablePoint(*button));
    }

    for (const Keystroke& stroke : Input::Keystrokes()) {
        // Asked for each stroke, so if one ends the typing, the next can already be a shortcut.
        if (Focused) {
            Focused->Receive(stroke);
        } else if (Button* button = Input::WasKeyPressed(stroke.Key) ? ButtonFor(stroke.Key) : nullptr) {
            HeldByKey[stroke.Key] = button;
            // ButtonFor chooses only from buttons that have a reachable point, so there is one to
            // take here.
            button->Press(*ReachablePoint(*button));
        }
    }
}

// A key does only what a finger could do: it reaches no button that is covered.
Button* UserInterface::ButtonFor(std::string_view key) const {
    const std::vector<Button*> buttons = Reachable<Button>();
    // If two share a key, the one in front gets it, or the one behind while the first is held.
    for (Button* button : buttons | std::views::reverse) {
        if (button->HasShortcut(key) && !button->IsHeld()) return button;
    }
    return nullptr;
}

void UserInterface::Draw(DrawList& list) const {
    for (const Element& element : Shown) {
        Graphic* picture = element.Transform ? element.Transform->Parts().Picture : nullptr;
        if (!picture || element.Tint.a == 0 || element.Clip.IsEmpty()) continue;
        Affine toScreen = element.Transform->Owner().LocalToWorld();
        // Moves only the picture. Hit tests use the box where it was placed, so a sunken button
        // doesn't slip from under the finger.
        toScreen.Origin.y -= element.Sink;

        // The clip is in screen space, so the transform is reset before it is pushed.
        list.SetTransform({});
        list.PushClip(element.Clip);
        list.SetTransform(toScreen);
        picture->Draw(list, element.Transform->Box(), element.Tint);
        list.PopClip();
    }
}

}  // namespace engine
