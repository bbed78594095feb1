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

std::string_view MusicAt(int index, std::span<const std::string_view> randomMusics) {
    if (index != RANDOM_CHOICE) return Sounds::AllMusicNames[index];
    if (randomMusics.empty()) randomMusics = std::span(Sounds::AllMusicNames).subspan(1);
    return Random::Looks().Pick(randomMusics);
}

}  // namespace

void SoundManager::PlayMusic(std::string_view key, Action onMusicLoaded) {
    SoundManager& self = *Singleton;
    if (Configurations::bMuteMusics || self.JingleScene || key == self.Next || !Assets::Has<SoundClip>(key)) {
        return Invoke(onMusicLoaded);
    }

    self.Next = key;
    self.bIsFadingIn = true;
    // The track that is on its way out simply comes back.
    self.bIsFadingOut = key != self.CurrentSound.Key();
    self.NextSound = self.bIsFadingOut ? Assets::HoldNow<SoundClip>(key) : Held<SoundClip>();
    if (self.bIsFadingOut) self.Music->Volume = 1;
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
    SoundManager& self = *Singleton;
    self.Next.clear();
    self.NextSound.Release();
    self.bIsFadingIn = false;
    self.bIsFadingOut = true;
    if (!bIsImmediate) return;
    self.Music->Volume = 0;
    self.FadeMusic();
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
    if (!self.SFX->IsPlaying()) return;
    self.bIsSFXFading = true;
    if (!bIsImmediate) return;
    self.SFX->Volume = 0;
    self.FadeSFX();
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
    FadeMusic();
    FadeSFX();
}

void SoundManager::FadeMusic() {
    const float step = FadeSpeed * Time::Delta();
    if (bIsFadingOut) {
        Music->Volume = CurrentSound ? MoveToward(Music->Volume, 0, step) : 0;
        if (Music->Volume > 0) return;
        bIsFadingOut = false;
        CurrentSound = std::exchange(NextSound, {});
        Music->Stop();
        Music->SetClip(CurrentSound);
        if (CurrentSound) Music->Play();
    } else if (bIsFadingIn) {
        Music->Volume = MoveToward(Music->Volume, 1, step);
        bIsFadingIn = Music->Volume < 1;
    }
}

void SoundManager::FadeSFX() {
    if (!bIsSFXFading) return;
    SFX->Volume = MoveToward(SFX->Volume, 0, FadeSpeed * Time::Delta());
    if (SFX->Volume > 0) return;
    bIsSFXFading = false;
    SFX->Stop();
    SFX->ClearClip();
    SFX->Volume = 1;
}

void SoundManager::Describe(Fields& fields) {
    FIELDS(Music, SFX, FadeSpeed);
}
REGISTER_COMPONENT(SoundManager);

}  // namespace game
