#pragma once

#include "game/frame/Game.h"

namespace game {

// Points the camera for the sniper, and keeps it over the skyline. What is aimed at is the middle of the view.
class SniperView : public Component {
public:
    void Reset();
    // 1 is the naked eye.
    void Zoom(float level);
    // Behind the scope only the middle of the view can be seen, and the rest need not be drawn.
    void Narrow(bool bIsNarrow);
    // By a finger's movement, in layout units.
    void UpdateCameraLocation(Vec2 delta);
    Vec2 Aim() const;

    void Describe(Fields& fields) override;

    // Two sizes of the camera, and how far from this object it may go at each.
    float MinZoomOutLimit = 1;
    float MaxZoomOutLimit = 2;
    Rect MinZoomOutCameraLimits;
    Rect MaxZoomOutCameraLimits;

private:
    void OnDestroyed() override { Narrow(false); }
};

}  // namespace game
