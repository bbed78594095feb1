/*
 * Keeps the state of one press and turns it into calls of the virtual handlers. Press enters
 * before it reports the finger down; Release reports up, then a click if there is one, then the
 * exit.
 */
#include "engine/ui/controls/Control.h"

#include "engine/templates/Fields.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"

namespace engine {

bool Control::IsUsable() const {
    // One group that isn't interactable, on the object or anywhere above it, is enough to disable
    // the control.
    for (const Object* object = &Owner(); object; object = object->Parent()) {
        const CanvasGroup* group = object->Find<CanvasGroup>();
        if (group && !group->bInteractable) return false;
    }
    return bIsInteractable && IsRunning() && !Owner().IsDoomed();
}

RectTransform& Control::Frame() const {
    return *Owner().Find<RectTransform>();
}

Control::ELook Control::Look() const {
    if (!bIsInteractable) return bShowsDisabled ? ELook::Disabled : ELook::Normal;
    // One that passes fingers on looks pressed for as long as it is held, even with the finger
    // outside.
    const bool bIsPressed = PassesFingersOn() ? bIsHeld : bIsFingerInside;
    return bShowsPress && bIsPressed ? ELook::Pressed : ELook::Normal;
}

void Control::Press(Vec2 screenPoint) {
    bIsHeld = true;
    Cross(true);
    Guard("a press", [&] { OnPointerDown(screenPoint); });
}

void Control::Drag(const Touch& touch) {
    Guard("a drag", [&] { OnPointerHeld(touch); });
}

void Control::Cross(bool bIsNowInside) {
    // Repeats are dropped, so the exit at the end of Release is silent if the finger had already
    // left.
    if (std::exchange(bIsFingerInside, bIsNowInside) == bIsNowInside) return;
    Guard("a finger's crossing", [&] { bIsNowInside ? OnPointerEnter() : OnPointerExit(); });
}

void Control::Release(bool bIsClick) {
    bIsHeld = false;
    Guard("a release", [&] {
        OnPointerUp();
        if (bIsClick) OnPointerClick();
    });
    Cross(false);
}

void Control::Describe(Fields& fields) {
    fields.Add("interactable", bIsInteractable);
    fields.Add("showsPress", bShowsPress);
    fields.Add("showsDisabled", bShowsDisabled);
}

}  // namespace engine
