#include "game/stage/ui/Interlude.h"

#include "engine/templates/Fields.h"
#include "engine/ui/CanvasGroup.h"
#include "game/avatar/Cameo.h"
#include "game/frame/text/LocalizedText.h"
#include "game/stage/ui/UIManager.h"

namespace game {

void Interlude::Play(std::string_view stage, std::string_view captionKey, const Sprite& prop) {
    if (!Instance) return;
    Instance->StopAllRoutines();
    Instance->Reel->Owner().SetActive(false);
    Instance->Film->Stage.Key = stage;
    Instance->Film->Prop = prop;
    Instance->Caption->Show(captionKey);
    Instance->StartRoutine(Instance->FollowCover());
}

Routine Interlude::FollowCover() {
    co_await Until([] { return !UIManager::IsFading(); });
    Reel->Owner().SetActive(true);
    // It is gone while the cover is still nearly black, or the two pictures would show through each other.
    while ((Reel->Alpha = (UIManager::GetCurrentFadeAlpha() - 0.8f) / 0.2f) > 0) co_await NextFrame();
    Reel->Owner().SetActive(false);
}

void Interlude::Describe(Fields& fields) {
    FIELDS(Reel, Film, Caption);
}
REGISTER_COMPONENT(Interlude);

}  // namespace game
