#pragma once

#include "engine/templates/Event.h"
#include "engine/ui/controls/Control.h"

namespace engine {

// A switch that a click turns on and off.
class Toggle : public Control {
public:
    Event<bool> OnChange;

    bool IsOn() const { return bIsOn; }
    void SetOn(bool bOn);
    void SetOnWithoutNotify(bool bOn);

    void Describe(Fields& fields) override;

private:
    void OnCreated() override { SetOnWithoutNotify(bIsOn); }
    void OnPointerClick() override { SetOn(!bIsOn); }

    bool bIsOn = false;
    // Each is active in its state only.
    Ref<Object> OnLook;
    Ref<Object> OffLook;
};

}  // namespace engine
