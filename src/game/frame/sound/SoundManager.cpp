#include "game/frame/sound/SoundManager.h"

#include "engine/os/Preferences.h"
#include "engine/templates/Fields.h"
#include "game/frame/Configurations.h"
#include "strings/PlayerPreferences.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr int NO_CHOICE = -1;
constexpr int RANDOM_CHOICE = 0;

constexpr float DUCKED_VOLUME = 0.5f;
constexpr float RECOVERY_SPEED = 0.5f;

std::string_view MusicAt(int index, std::span<const std::string_view> randomMusics) {
    if (index != RANDOM_CHOICE) return Sounds::AllMusicNames[index];
    if (randomMusics.empty()) randomMusics = std::span(Sounds::AllMusicNames).subspan(1);
    return Random::Looks().Pick(randomMusics);
}

}  // namespace

void SoundManager::PlayMusic(std::string_view key, Action onMusicLoaded) {
    SoundManager& self = *Singleton;
    const bool bIsOther = key != self.Music->Clip().Key() && Assets::Has<SoundClip>(key);
    if (bIsOther && !self.JingleScene && !Configurations::bMuteMusics) {
        self.LeaveMusic();
        self.Music->SetClip(Assets::HoldNow<SoundClip>(key));
        self.Music->FadeIn(1 / self.FadeSpeed, self.LeftOffAt[std::string(key)]);
    }
    Invoke(onMusicLoaded);
}

void SoundManager::PlayMusicFor(EMusicContext context, std::span<const std::string_view> randomMusics) {
    if (PlayChosenMusic(PlayerPreferences::CustomMusic[context], randomMusics)) return;
    PlayMusic(MusicAt(DefaultMusics[context], randomMusics));
}

bool SoundManager::PlayChosenMusic(std::string_view preference, std::span<const std::string_view> randomMusics) {
    const int choice = Preferences::Get().GetIndex(preference, Sounds::AllMusicNames.size(), NO_CHOICE);
    if (choice != NO_CHOICE) PlayMusic(MusicAt(choice, randomMusics));
    return choice != NO_CHOICE;
}

void SoundManager::StopMusic(bool bIsImmediate) {
    Singleton->LeaveMusic();
    if (bIsImmediate) Singleton->Music->Stop();
}

void SoundManager::LeaveMusic() {
    if (Music->Clip()) LeftOffAt[std::string(Music->Clip().Key())] = Music->PlayedSeconds();
    Music->FadeOut(1 / FadeSpeed);
    Music->ClearClip();
}

void SoundManager::DuckMusic() {
    Singleton->Music->Volume = DUCKED_VOLUME;
}

bool SoundManager::IsPlayingMusic() {
    return Singleton->Music->IsPlaying();
}

void SoundManager::PlaySFX(std::string_view key, bool bLoop, float pitch) {
    AudioSource& channel = *Singleton->SFX;
    channel.SetClip(Assets::HoldNow<SoundClip>(key));
    channel.bLoop = bLoop;
    channel.Pitch = pitch;
    channel.Play();
}

void SoundManager::PlayOneShotSFX(std::string_view key, float volume) {
    Singleton->SFX->PlayOneShot(Assets::HoldNow<SoundClip>(key), volume);
}

void SoundManager::PlayBrowseSFX(int step) {
    PlaySFX(step > 0 ? Sounds::BrowseRight : Sounds::BrowseLeft);
}

void SoundManager::StopSFX(bool bIsImmediate) {
    SoundManager& self = *Singleton;
    if (!bIsImmediate) self.SFX->FadeOut(1 / self.FadeSpeed);
    self.SFX->ClearClip();
}

float SoundManager::GetLength(std::string_view key) {
    const AssetInfo* info = Assets::Index().Find(SoundClip::KIND, key);
    return info ? SoundClip(*info).Length() : 0;
}

void SoundManager::LoadOneShotMusic(std::string_view musicKey) {
    if (Singleton->JingleScene || !Assets::Has<SoundClip>(musicKey)) return;
    Singleton->OneShotMusic = Assets::Hold<SoundClip>(musicKey);
}

void SoundManager::PlayOneShotMusic() {
    SoundManager& self = *Singleton;
    if (self.JingleScene || self.OneShotMusic.Key().empty() || !self.Director) return;
    StopMusic(true);
    self.JingleScene = self.Director;
    self.JingleScene->StartRoutine(self.PlayJingle());
}

Routine SoundManager::PlayJingle() {
    PlayOneShotSFX(OneShotMusic.Key());
    co_await Seconds(GetLength(OneShotMusic.Key()));
    OneShotMusic.Release();
    JingleScene = nullptr;
    Invoke(DefaultMusic);
}

void SoundManager::SetDirector(Component& director, Action defaultMusic) {
    Singleton->Director = &director;
    Singleton->DefaultMusic = std::move(defaultMusic);
}

void SoundManager::ReleaseOneShotMusic() {
    if (!Singleton->JingleScene) Singleton->OneShotMusic.Release();
}

void SoundManager::OnFrame() {
    Music->Volume = MoveToward(Music->Volume, 1, RECOVERY_SPEED * Time::UnscaledDelta());
}

void SoundManager::Describe(Fields& fields) {
    FIELDS(Music, SFX, FadeSpeed);
}
REGISTER_COMPONENT(SoundManager);

}  // namespace game
