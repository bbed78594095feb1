#include "game/combat/attacks/Shootout.h"

#include "engine/templates/Fields.h"
#include "game/frame/GameManager.h"
#include "game/frame/world/CameraController.h"
#include "strings/Sounds.h"

namespace game {

Routine Shootout::Play(EAttackResult result) {
    Owner().SetActive(true);
    Clips->SetBool("HasKill", result != EAttackResult::Escape);
    // The player comes in from the left, so a loss is a win in the mirror.
    Shadows->SetLocalScale({result == EAttackResult::Lose ? -1.f : 1.f, 1, 1});

    CameraController& camera = *GameManager::Instance->CamController;
    camera.ShiftCamera(Owner().LocalPosition());
    SoundManager::StopMusic(false);
    SoundManager::PlaySFX(Sounds::Attack);
    co_await Seconds(SoundManager::GetLength(Sounds::Attack));
}

void Shootout::Describe(Fields& fields) {
    FIELDS(Clips, Shadows);
}
REGISTER_COMPONENT(Shootout);

}  // namespace game
