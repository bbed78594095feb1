#pragma once

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/controls/Button.h"
#include "game/frame/ui/Highlighter.h"
#include "game/heist/HeistPayloads.h"

namespace game {

// The city map on which the leader suggests an area and the driver picks one. It lies over the whole screen and takes
// the touches that no button does: a drag moves the map, and a tap marks an area, which Select then confirms.
class HeistAreaMap : public Control {
public:
    void Reset();
    void Open();
    void Close() { Overlay->SetVisible(false); }
    // The other player's choice.
    void UpdateAreaSelection(int index);
    void Repaint();
    // The local player's.
    int ConfirmedArea() const;

    bool KeepsDrags() const override { return true; }

    void Describe(Fields& fields) override;

private:
    void OnPointerDown(Vec2 screenPoint) override;
    void OnPointerHeld(const Touch& touch) override;
    void OnPointerClick() override;
    // NO_AREA takes the mark off.
    void Mark(int index);
    void OnClick_Area_Select();
    void OnClick_Area_Back();

    Ref<CanvasGroup> Overlay;
    Ref<Button> Area_SelectButton;
    Ref<Highlighter> Area_SelectButtonHighlighter;
    // How far the camera may stray from its spot.
    Vec2 Area_CameraLimit;

    // Tapped, and not yet confirmed.
    int MarkedAreaIndex = NO_AREA;
    Vec2 TouchStart;
    bool bIsMoving_Area = false;
};

}  // namespace game
