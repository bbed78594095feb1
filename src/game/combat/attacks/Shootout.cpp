#include "game/combat/attacks/Shootout.h"

#include "engine/templates/Fields.h"
#include "game/frame/GameManager.h"
#include "game/frame/world/CameraController.h"
#include "strings/Sounds.h"

namespace game {

Routine Shootout::Play(EAttackResult result, bool bIsBrawl) {
    Owner().SetActive(true);
    Clips->SetBool("HasKill", result != EAttackResult::Escape);
    Clips->SetBool("IsBrawl", bIsBrawl);
    // The player comes in from the left, so a loss is a win in the mirror.
    Shadows->SetLocalScale({result == EAttackResult::Lose ? -1.f : 1.f, 1, 1});

    CameraController& camera = *GameManager::Instance->CamController;
    camera.ShiftCamera(Owner().LocalPosition());
    SoundManager::StopMusic(false);
    const std::string_view sound = bIsBrawl ? Sounds::Brawl : Sounds::Attack;
    SoundManager::PlaySFX(sound);
    co_await Seconds(SoundManager::GetLength(sound));
}

void Shootout::Describe(Fields& fields) {
    FIELDS(Clips, Shadows);
}
REGISTER_COMPONENT(Shootout);

}  // namespace game
