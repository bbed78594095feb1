#include "game/avatar/VehicleEngine.h"

#include "engine/templates/Fields.h"
#include "game/frame/sound/SoundManager.h"
#include "game/stage/GameManager.h"

namespace game {
namespace {

// On the game's own channel, so that the sound and the wait for it outlast the vehicle.
void PlayOnce(const Held<SoundClip>& sound, Action onSoundEnd) {
    if (!onSoundEnd) return SoundManager::PlayOneShotSFX(sound.Key());
    GameManager::Instance->PlaySFXCallback(sound.Key(), true, std::move(onSoundEnd));
}

}  // namespace

REGISTER_COMPONENT(VehicleEngine);

void VehicleEngine::Describe(Fields& fields) {
    FIELDS(Source, RevSound, PassBySound, MinPitch, MaxPitch);
}

void VehicleEngine::StartEngine() {
    Source->Pitch = MinPitch;
    Source->Play();
}

void VehicleEngine::StopEngine() {
    Source->Stop();
}

void VehicleEngine::UpdatePitch(float ratio) {
    Source->Pitch = Lerp(MinPitch, MaxPitch, std::clamp(ratio, 0.f, 1.f));
}

void VehicleEngine::Death() {
    Source->Pitch = 0;
}

void VehicleEngine::Rev(Action onSoundEnd) {
    PlayOnce(RevSound, std::move(onSoundEnd));
}

void VehicleEngine::PassBy(Action onSoundEnd) {
    PlayOnce(PassBySound, std::move(onSoundEnd));
}

float VehicleEngine::GetPassByLength() const {
    return PassBySound ? PassBySound->Length() : 0;
}

}  // namespace game
