#include <algorithm>

#include "engine/core/Time.h"
#include "engine/scene/Component.h"
#include "engine/templates/Fields.h"
#include "engine/ui/CanvasGroup.h"
#include "game/frame/Game.h"
#include "game/frame/ui/Popup.h"

namespace game {
namespace {

// The spinner on the loading cover. It shows only once a wait is long enough to notice, and never beside a popup, where
// it is the game that waits for the player.
class LoadingSign : public Component {
    static constexpr float PATIENCE = 0.15f;
    static constexpr float FADE_TIME = 0.15f;

    void OnEnabled() override { ShowAfter(0); }
    void OnFrame() override { ShowAfter(Popups->HasPopup() ? 0 : Waited + Time::Delta()); }

    void ShowAfter(float seconds) {
        Waited = seconds;
        Group->Alpha = std::clamp((Waited - PATIENCE) / FADE_TIME, 0.f, 1.f);
    }

    void Describe(Fields& fields) override { FIELDS(Group, Popups); }

    Ref<CanvasGroup> Group;
    Ref<PopupQueue> Popups;
    float Waited = 0;
};
REGISTER_COMPONENT(LoadingSign);

}  // namespace
}  // namespace game
