#include "game/launch/Panels.h"

#include "engine/scene/Spawner.h"
#include "game/frame/ui/Menu.h"

namespace game {

void SwitchPanels(Menu& from, Menu& to) {
    from.OnHideEnd = Bound(&to, &Menu::Show);
    from.Hide();
}

bool IsNextSceneLoaded() {
    return Spawner::Get().SceneProgress() >= Spawner::LOADED_PROGRESS;
}

}  // namespace game
