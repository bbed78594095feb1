#include <utility>

#include "engine/render/Camera.h"
#include "engine/templates/Fields.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/UserInterface.h"
#include "engine/ui/controls/Control.h"
#include "game/combat/sniper/HitmanJobSniperUI.h"

namespace game {
namespace {

constexpr float ZOOM_PER_UNIT = 0.01f;

// The area in which one finger drags the sniper's view, and two zoom it. Other fingers are free to fire.
class HitmanJobSniperController : public Control {
public:
    HitmanJobSniperController() { bShowsPress = false; }

    bool KeepsDrags() const override { return true; }

private:
    void OnPointerDown(Vec2) override { Spread = 0; }

    void OnPointerHeld(const Touch& touch) override {
        const float unitsPerPixel = Canvas::SIZE.y / Camera::Main()->Viewport().Size().y;
        auto* screen = Owner().FindInParents<HitmanJobSniperUI>();

        const float spread = SpreadFrom(touch) * unitsPerPixel;
        const float before = std::exchange(Spread, spread);
        if (spread == 0) return screen->Swipe(touch.Delta * unitsPerPixel);
        if (before != 0) screen->Zoom((spread - before) * ZOOM_PER_UNIT);
    }

    // How far away another finger is, or 0.
    float SpreadFrom(const Touch& touch) const {
        for (const Touch& other : Input::Touches()) {
            if (other.Finger == touch.Finger || UserInterface::Get().ControlAt(other.Position) != this) continue;
            return (other.Position - touch.Position).Length();
        }
        return 0;
    }

    float Spread = 0;
};
REGISTER_COMPONENT(HitmanJobSniperController, .Needs = "RectTransform");

}  // namespace
}  // namespace game
