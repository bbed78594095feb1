#include "game/gang/manage/ManagePanel.h"

#include "engine/templates/Fields.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/ui/Forms.h"
#include "game/gang/GangScreen.h"
#include "strings/Sounds.h"

namespace game {

void ManagePanel::Open() {
    ShowPanel(Owner());
    OnOpened();
    SoundManager::PlayOneShotSFX(Sounds::Tap);
}

void ManagePanel::OnClick_Back() {
    ShowPanel(*Main);
    SoundManager::PlayOneShotSFX(Sounds::Tap);
}

Action ManagePanel::Leaver() {
    return Bound(this, [this] { ShowPanel(*Main); });
}

void ManagePanel::Describe(Fields& fields) {
    FIELDS(Main);
    HANDLERS(OnClick_Back);
}
REGISTER_COMPONENT(ManagePanel);

}  // namespace game
