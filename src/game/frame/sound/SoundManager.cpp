#include "game/frame/sound/SoundManager.h"

#include "engine/os/Preferences.h"
#include "engine/templates/Fields.h"
#include "game/account/Configurations.h"
#include "game/frame/GameManager.h"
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

void WithSound(std::string_view key, std::function<void(Held<SoundClip>)> use) {
    if (!key.empty() && !Assets::Load<SoundClip>(key, std::move(use))) Log::Error("there is no sound '{}'", key);
}

}  // namespace

void SoundManager::PlayMusic(std::string_view key, Action onMusicLoaded) {
    SoundManager& self = *Singleton;
    if (Configurations::bMuteMusics || self.JingleScene || key == self.Next || !Assets::Has<SoundClip>(key)) {
        return Invoke(onMusicLoaded);
    }

    self.Next = key;
    self.NextSound.Release();
    if (key == self.CurrentSound.Key()) {
        self.bIsFadingOut = false;
        self.bIsFadingIn = true;
        return Invoke(onMusicLoaded);
    }
    WithSound(key, Bound(&self, &SoundManager::OnMusicLoaded, self.Next, std::move(onMusicLoaded)));
}

void SoundManager::OnMusicLoaded(const std::string& key, const Action& onMusicLoaded, Held<SoundClip> music) {
    if (key == Next) {
        NextSound = std::move(music);
        Music->SetVolume(1);
        bIsFadingOut = bIsFadingIn = true;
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
    SoundManager& self = *Singleton;
    self.Next.clear();
    self.NextSound.Release();
    self.bIsFadingIn = false;
    self.bIsFadingOut = true;
    if (!bIsImmediate) return;
    self.Music->SetVolume(0);
    self.FadeMusic();
}

bool SoundManager::IsPlayingMusic() {
    return Singleton->Music->IsPlaying();
}

void SoundManager::PlaySFX(std::string_view key, bool bLoop, float pitch) {
    Singleton->NextEffect = key;
    WithSound(key, [bLoop, pitch](Held<SoundClip> sound) {
        if (!Singleton || sound.Key() != Singleton->NextEffect) return;
        AudioSource& channel = *Singleton->SFX;
        channel.SetClip(std::move(sound));
        channel.SetLoop(bLoop);
        channel.SetPitch(pitch);
        channel.Play();
    });
}

void SoundManager::PlayOneShotSFX(std::string_view key, float volume) {
    WithSound(key, [volume](Held<SoundClip> sound) {
        if (Singleton) Singleton->SFX->PlayOneShot(sound, volume);
    });
}

void SoundManager::StopSFX(bool bIsImmediate) {
    SoundManager& self = *Singleton;
    self.NextEffect.clear();
    if (!self.SFX->IsPlaying()) return;
    self.bIsSFXFading = true;
    if (!bIsImmediate) return;
    self.SFX->SetVolume(0);
    self.FadeSFX();
}

float SoundManager::GetLength(std::string_view key) {
    const AssetInfo* info = Assets::Index().Find(SoundClip::KIND, key);
    return info ? SoundClip::LengthOf(*info) : 0;
}

void SoundManager::LoadOneShotMusic(std::string_view musicKey) {
    if (Singleton->JingleScene || !Assets::Has<SoundClip>(musicKey)) return;
    Singleton->OneShotMusic = Assets::Hold<SoundClip>(musicKey);
}

void SoundManager::PlayOneShotMusic() {
    SoundManager& self = *Singleton;
    if (self.JingleScene || self.OneShotMusic.Key().empty() || !GameManager::Instance) return;
    StopMusic(true);
    self.JingleScene = GameManager::Instance;
    self.JingleScene->PlaySFXCallback(self.OneShotMusic.Key(), true, Bound(&self, &SoundManager::EndOneShotMusic));
}

void SoundManager::EndOneShotMusic() {
    OneShotMusic.Release();
    std::exchange(JingleScene, nullptr)->DefaultMusic();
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
        Music->SetVolume(CurrentSound ? MoveToward(Music->GetVolume(), 0, step) : 0);
        if (Music->GetVolume() > 0) return;
        bIsFadingOut = false;
        CurrentSound = std::exchange(NextSound, {});
        Music->Stop();
        Music->SetClip(CurrentSound.Share());
        if (CurrentSound) Music->Play();
    } else if (bIsFadingIn) {
        Music->SetVolume(MoveToward(Music->GetVolume(), 1, step));
        bIsFadingIn = Music->GetVolume() < 1;
    }
}

void SoundManager::FadeSFX() {
    if (!bIsSFXFading) return;
    SFX->SetVolume(MoveToward(SFX->GetVolume(), 0, FadeSpeed * Time::Delta()));
    if (SFX->GetVolume() > 0) return;
    bIsSFXFading = false;
    SFX->Stop();
    SFX->SetClip({});
    SFX->SetVolume(1);
}

void SoundManager::Describe(Fields& fields) {
    FIELDS(Music, SFX, FadeSpeed);
}
REGISTER_COMPONENT(SoundManager);

}  // namespace game
