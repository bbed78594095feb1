#include "game/launch/Panels.h"

#include "engine/scene/Spawner.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/ui/Menu.h"
#include "strings/Sounds.h"

namespace game {

void SwitchPanels(Menu& from, Menu& to) {
    from.OnHideEnd = Bound(&to, &Menu::Show);
    from.Hide();
}

void PlayBrowseSound(int increment) {
    SoundManager::PlaySFX(increment < 1 ? Sounds::BrowseLeft : Sounds::BrowseRight);
}

bool IsNextSceneLoaded() {
    return Spawner::Get().SceneProgress() >= Spawner::LOADED_PROGRESS;
}

}  // namespace game
