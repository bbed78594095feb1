#include "engine/render/Camera.h"
#include "engine/templates/Fields.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/controls/Control.h"
#include "game/combat/sniper/HitmanJobSniperUI.h"

namespace game {
namespace {

// The area in which a finger drags the sniper's view. Other fingers are free to zoom and to fire.
class HitmanJobSniperController : public Control {
public:
    HitmanJobSniperController() { bShowsPress = false; }

    bool KeepsDrags() const override { return true; }

private:
    void OnPointerHeld(const Touch& touch) override {
        const float unitsPerPixel = Canvas::SIZE.y / Camera::Main()->Viewport().Size().y;
        Owner().FindInParents<HitmanJobSniperUI>()->Swipe(touch.Delta * unitsPerPixel);
    }
};
REGISTER_COMPONENT(HitmanJobSniperController, .Needs = "RectTransform");

}  // namespace
}  // namespace game
