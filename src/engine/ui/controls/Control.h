#pragma once

#include "engine/input/Input.h"
#include "engine/scene/Component.h"

namespace engine {

class RectTransform;

// The base of whatever answers to a finger. It takes the touches in its object's rectangle, one finger at a time.
class Control : public Component {
public:
    enum class ELook { Normal, Pressed, Disabled };

    // One that is not interactable looks dimmed, and still stops touches.
    void SetInteractable(bool bInteractable) { bIsInteractable = bInteractable; }
    // Running and interactable, as are all the groups around it.
    bool IsUsable() const;
    bool IsHeld() const { return bIsHeld; }
    RectTransform& Frame() const;

    virtual ELook Look() const;
    // Whether a finger that wanders stays with it, also inside a scrolling list.
    virtual bool KeepsDrags() const { return false; }
    // Whether a finger presses it by sliding on to it, and lets go by sliding on to another such control.
    virtual bool PassesFingersOn() const { return false; }
    virtual bool TakesTouches() const { return true; }

    // What the interface tells it. Every press is followed by one release, also if it is disabled in between.
    void Press(Vec2 screenPoint);
    void Drag(const Touch& touch);
    void Cross(bool bIsNowInside);
    void Release(bool bIsClick);

    void Describe(Fields& fields) override;

protected:
    virtual void OnPointerDown(Vec2) {}
    // In every frame of the press after the first, moving or not.
    virtual void OnPointerHeld(const Touch&) {}
    virtual void OnPointerEnter() {}
    virtual void OnPointerExit() {}
    virtual void OnPointerUp() {}
    // After the release, if the finger lifted where it had pressed.
    virtual void OnPointerClick() {}

    // Whether it sinks and darkens under a finger, and dims when it is disabled.
    bool bShowsPress = true;
    bool bShowsDisabled = true;

private:
    bool bIsInteractable = true;
    bool bIsHeld = false;
    bool bIsFingerInside = false;
};

}  // namespace engine
