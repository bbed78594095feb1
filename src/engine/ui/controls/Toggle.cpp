/*
 * Keeps an on or off state and shows it by activating one of two optional objects. Setting the
 * state it already has raises nothing.
 */
#include "engine/ui/controls/Toggle.h"

namespace engine {

void Toggle::SetOn(bool bOn) {
    if (bOn == bIsOn) return;
    SetOnWithoutNotify(bOn);
    OnChange.Raise(bOn);
}

void Toggle::SetOnWithoutNotify(bool bOn) {
    bIsOn = bOn;
    if (OnLook) OnLook->SetActive(bOn);
    if (OffLook) OffLook->SetActive(!bOn);
}

void Toggle::Describe(Fields& fields) {
    Control::Describe(fields);
    FIELDS(OnChange, OnLook, OffLook);
    fields.Add("on", bIsOn);
}
REGISTER_COMPONENT(Toggle, .Needs = "RectTransform");

}  // namespace engine
