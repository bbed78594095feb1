#include <algorithm>

#include "engine/ui/UserInterface.h"
#include "engine/ui/controls/Button.h"

namespace engine {
namespace {

// A button whose `onEnter` and `onExit` tell whether any finger is on it, wherever that finger came down.
class TouchArea : public Button {
public:
    TouchArea() { bShowsPress = false; }

private:
    void OnFrame() override {
        const auto isOnIt = [this](const Touch& touch) {
            return touch.Phase != ETouchPhase::Ended && UserInterface::Get().ControlAt(touch.Position) == this;
        };
        Cross(IsUsable() && std::ranges::any_of(Input::Touches(), isOnIt));
    }

    void OnDisabled() override { Cross(false); }
};
REGISTER_COMPONENT(TouchArea, .Needs = "RectTransform");

}  // namespace
}  // namespace engine
