#include "game/avatar/VehicleEngine.h"

#include "engine/templates/Fields.h"

namespace game {

REGISTER_COMPONENT(VehicleEngine);

void VehicleEngine::Describe(Fields& fields) {
    FIELDS(Source, OneShots, RevSound, PassBySound, MinPitch, MaxPitch);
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
    StartRoutine(PlayOnce(RevSound, std::move(onSoundEnd)));
}

void VehicleEngine::PassBy(Action onSoundEnd) {
    StartRoutine(PlayOnce(PassBySound, std::move(onSoundEnd)));
}

Routine VehicleEngine::PlayOnce(const Held<SoundClip>& sound, Action onSoundEnd) {
    OneShots->PlayOneShot(sound);
    if (sound) co_await Seconds(sound->Length());
    Invoke(onSoundEnd);
}

float VehicleEngine::GetPassByLength() const {
    return PassBySound ? PassBySound->Length() : 0;
}

}  // namespace game
