/*
 * Shows a settled fight as shadows on a blind, set up before the sound starts and held until it
 * ends. One set of clips serves both results, turned round for a loss.
 */
#include "game/combat/attacks/Shootout.h"

#include "engine/templates/Fields.h"
#include "game/frame/world/CameraController.h"
#include "game/stage/GameManager.h"
#include "strings/Sounds.h"

namespace game {

Routine Shootout::Play(EAttackResult result, std::optional<Brawl> brawl) {
    Owner().SetActive(true);
    Clips->SetBool("HasKill", result != EAttackResult::Escape);
    Clips->SetBool("IsBrawl", brawl.has_value());
    // The player comes in from the left, so a loss is a win in the mirror.
    const bool bIsMirrored = result == EAttackResult::Lose;
    Shadows->SetLocalScale({bIsMirrored ? -1.f : 1.f, 1, 1});
    // First strikes last, so it is the player after a win or an escape and the other after a loss.
    // Hence the two figures swap along with the mirror.
    if (brawl && !brawl->bIsPlayerArmed) (bIsMirrored ? Second : First)->SetFrames(Fists.Share());
    if (brawl && !brawl->bIsOtherArmed) (bIsMirrored ? First : Second)->SetFrames(Fists.Share());

    CameraController& camera = *GameManager::Instance->CamController;
    camera.ShiftCamera(Owner().LocalPosition());
    SoundManager::StopMusic(false);
    const std::string_view sound = brawl ? Sounds::Brawl : Sounds::Attack;
    SoundManager::PlaySFX(sound);
    co_await Seconds(SoundManager::GetLength(sound));
}

void Shootout::Describe(Fields& fields) {
    FIELDS(Clips, Shadows, First, Second, Fists);
}
REGISTER_COMPONENT(Shootout);

}  // namespace game
