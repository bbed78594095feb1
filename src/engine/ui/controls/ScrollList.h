#pragma once

#include "engine/ui/controls/Control.h"

namespace engine {

// A window on content that is taller than itself. It follows a finger, glides on after it, and turns with the wheel.
class ScrollList : public Control {
public:
    // What scrolls: anchored to the top, with a height of "auto". Rows are added under it.
    Ref<RectTransform> Content;
    // Whether the content lies at the window's foot while it is the shorter one, as a chat's lines do.
    bool bFillsFromBottom = false;

    // In units from the top.
    float Offset() const { return Scrolled; }
    void ScrollTo(float offset);
    // Scrolls no further than it takes to show all of something in the content.
    void Reveal(RectTransform& part);
    // Sets it gliding, so that it comes to rest that many units further down.
    void Fling(float distance);
    bool CanScroll() const { return Overhang() > 0; }

    ELook Look() const override { return ELook::Normal; }
    bool KeepsDrags() const override { return true; }

    void Describe(Fields& fields) override;

private:
    void OnPointerDown(Vec2) override { Speed = 0; }
    void OnPointerHeld(const Touch& touch) override;
    void OnLateFrame() override;
    float Overhang() const;
    float SpareRoom() const;
    void Show(float offset);

    // Shows which part of the content is in view, along the length of its parent.
    Ref<RectTransform> Thumb;
    float Scrolled = 0;
    float Speed = 0;
};

}  // namespace engine
