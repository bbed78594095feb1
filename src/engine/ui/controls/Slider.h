#pragma once

#include "engine/templates/Event.h"
#include "engine/ui/Image.h"
#include "engine/ui/controls/Control.h"

namespace engine {

class RectTransform;

// A value in a range, shown by how far an image is filled. With a handle the player can drag it; without one it is a
// bar that only shows, and lets touches through.
class Slider : public Control {
public:
    Event<float> OnChange;
    // The side that it fills from is the slider's low end.
    Ref<Image> Fill;

    float GetValue() const { return Value; }
    float MinValue() const { return Min; }
    float MaxValue() const { return Max; }
    // From 0 at the low end to 1 at the high.
    float Fraction() const { return Max > Min ? (Value - Min) / (Max - Min) : 0; }

    // The value is kept within the range.
    void SetValue(float value);
    void SetValueWithoutNotify(float value);
    void SetRange(float min, float max);
    void SetMaxValue(float max) { SetRange(Min, max); }

    bool KeepsDrags() const override { return true; }
    bool TakesTouches() const override { return bool(Handle); }

    void Describe(Fields& fields) override;

private:
    void OnCreated() override;
    void OnPointerDown(Vec2 screenPoint) override { MoveTo(screenPoint); }
    void OnPointerHeld(const Touch& touch) override { MoveTo(touch.Position); }
    void MoveTo(Vec2 screenPoint);

    float Min = 0;
    float Max = 1;
    float Value = 0;
    bool bWholeNumbers = false;
    // It travels the length of its parent.
    Ref<RectTransform> Handle;
};

}  // namespace engine
