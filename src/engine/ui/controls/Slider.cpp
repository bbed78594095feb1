/*
 * Keeps a value within a range and shows it as the filled share of an image, with the handle at
 * the front of the fill. Dragging works backwards: the image tells which fill would reach the
 * finger, and that share is mapped onto the range.
 */
#include "engine/ui/controls/Slider.h"

#include "engine/ui/RectTransform.h"

namespace engine {

void Slider::OnCreated() {
    bShowsPress = false;
    SetValueWithoutNotify(Value);
}

void Slider::SetValue(float value) {
    const float before = Value;
    SetValueWithoutNotify(value);
    if (Value != before) OnChange.Raise(Value);
}

void Slider::SetValueWithoutNotify(float value) {
    // Rounding comes before the limits, so that it cannot carry the value out of the range.
    Value = std::max(Min, std::min(Max, bWholeNumbers ? std::round(value) : value));
    if (!Fill) return;
    Fill->SetFill(Fraction());
    if (Handle) Handle->Span = Rect::Around(Fill->FillFront(), {});
}

void Slider::SetRange(float min, float max) {
    Min = min;
    Max = max;
    SetValue(Value);
}

void Slider::MoveTo(Vec2 screenPoint) {
    const RectTransform& track = *Handle->Owner().Parent()->Find<RectTransform>();
    SetValue(Lerp(Min, Max, Fill->FillReaching(track.FractionAt(screenPoint))));
}

void Slider::Describe(Fields& fields) {
    Control::Describe(fields);
    FIELDS(OnChange, Fill, Handle, Min, Max, Value);
    fields.Add("wholeNumbers", bWholeNumbers);
}
REGISTER_COMPONENT(Slider, .Needs = "RectTransform");

}  // namespace engine
