#pragma once

#include <string>
#include <vector>

#include "engine/templates/Event.h"
#include "engine/ui/controls/Control.h"

namespace engine {

// Announces presses and clicks, by a finger or by one of its keys.
class Button : public Control {
public:
    Event<> OnClick;
    Event<> OnPress;
    Event<> OnRelease;
    // As the finger that pressed it comes and goes.
    Event<> OnEnter;
    Event<> OnExit;
    std::vector<std::string> Shortcut;
    // For buttons that are held side by side, as on a gamepad.
    bool bPassesFingersOn = false;

    bool HasShortcut(std::string_view key) const;
    bool PassesFingersOn() const override { return bPassesFingersOn; }

    void Describe(Fields& fields) override;

protected:
    void OnPointerDown(Vec2) override { OnPress.Raise(); }
    void OnPointerEnter() override { OnEnter.Raise(); }
    void OnPointerExit() override { OnExit.Raise(); }
    void OnPointerUp() override { OnRelease.Raise(); }
    void OnPointerClick() override { OnClick.Raise(); }
};

}  // namespace engine
