/*
 * Slides a content rectangle behind a window. Each move ends in Show, which keeps the offset
 * within the overhang, places the content and fits the thumb. A held finger sets both offset and
 * speed; after it lets go, late frames carry the list on while the speed decays.
 */
#include "engine/ui/controls/ScrollList.h"

#include "engine/core/Time.h"
#include "engine/templates/Fields.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"

namespace engine {
namespace {

// The share of its speed that a gliding list still has after a second.
constexpr float GLIDE_KEPT = 0.02f;
// How much of the finger's latest speed goes into the list's, which evens out jittery frames.
constexpr float SPEED_BLEND = 0.4f;

}  // namespace

float ScrollList::Overhang() const {
    return std::max(0.f, Content->Box().Size().y - Frame().Box().Size().y);
}

float ScrollList::SpareRoom() const {
    return std::max(0.f, Frame().Box().Size().y - Content->Box().Size().y);
}

void ScrollList::ScrollTo(float offset) {
    Speed = 0;
    // Rows may have been added in this frame.
    Content->Refresh();
    Show(offset);
}

void ScrollList::Reveal(RectTransform& part) {
    const Rect wanted = part.ScreenRect();
    const Rect window = Frame().ScreenRect();
    const float below = std::max(0.f, window.Min.y - wanted.Min.y);
    const float above = std::max(0.f, wanted.Max.y - window.Max.y);
    // Screen pixels become units here: a part that reaches 60 pixels below the window, at 2 pixels
    // per unit, scrolls the list 30 units further down.
    ScrollTo(Scrolled + (below - above) / Canvas::PixelsPerUnit());
}

void ScrollList::Fling(float distance) {
    // A speed v that decays to the share k each second covers -v / ln(k) in all. As ln(0.02) is
    // about -3.91, 100 units take a speed of 391.
    Speed -= distance * std::log(GLIDE_KEPT);
}

void ScrollList::OnPointerHeld(const Touch& touch) {
    const float travel = touch.Delta.y / Canvas::PixelsPerUnit();
    Show(Scrolled + travel);
    if (Time::UnscaledDelta() > 0) Speed = Lerp(Speed, travel / Time::UnscaledDelta(), SPEED_BLEND);
}

void ScrollList::OnLateFrame() {
    if (IsHeld()) return;
    Show(Scrolled + Speed * Time::UnscaledDelta());
    // Show clamps to these very values, so the exact comparison holds.
    const bool bIsAtEnd = Scrolled == 0 || Scrolled == Overhang();
    Speed = bIsAtEnd ? 0 : Speed * std::pow(GLIDE_KEPT, Time::UnscaledDelta());
}

void ScrollList::Show(float offset) {
    Scrolled = std::clamp(offset, 0.f, Overhang());
    Content->SetAnchoredPosition({0, bFillsFromBottom ? Scrolled - SpareRoom() : Scrolled});
    if (!Thumb) return;

    Thumb->Owner().SetActive(CanScroll());
    if (!CanScroll()) return;
    const float height = Content->Box().Size().y;
    // In fractions of the track from its foot: content of 400 in a window of 100, scrolled by 100,
    // gives 0.5 to 0.75.
    Thumb->Span = {{0, (Overhang() - Scrolled) / height}, {1, 1 - Scrolled / height}};
}

void ScrollList::Describe(Fields& fields) {
    Control::Describe(fields);
    FIELDS(Content, Thumb, bFillsFromBottom);
}
REGISTER_COMPONENT(ScrollList, .Needs = "RectTransform");

}  // namespace engine
