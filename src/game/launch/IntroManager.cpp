#include "engine/audio/AudioSource.h"
#include "engine/core/Display.h"
#include "engine/input/Input.h"
#include "engine/render/VideoPlayer.h"
#include "engine/scene/Spawner.h"
#include "engine/templates/Fields.h"
#include "engine/ui/Image.h"
#include "game/frame/text/LocalizedText.h"
#include "game/launch/Panels.h"
#include "strings/SceneNames.h"

namespace game {
namespace {

constexpr std::string_view INTRO_VIDEO_PATH = "intro-video";
constexpr std::string_view INTRO_SKIP_TEXT_KEY = "skip_intro";
constexpr int INTRO_FRAME_RATE = 60;

// Directs the "Intro" scene: plays the film while the main menu loads, and lets that in on a touch or after the music.
class IntroManager : public Component {
public:
    void Describe(Fields& fields) override {
        FIELDS(IntroImage, IntroImagePlaceholder, IntroVideoPlayer, IntroMusicPlayer, CompanyNameText, Loading);
        FIELDS(BlackScreen, TouchToSkipText, NameTransitionSpeed, TransitionDelay, FadeOutSpeed);
    }

private:
    void OnCreated() override {
        Input::SetMultiTouch(false);
        Display::Get().bMaySleep = false;
        Display::Get().FrameCap = INTRO_FRAME_RATE;
    }

    void OnSetUp() override {
        CompanyNameText->SetOpacity(0);
        const auto play = Bound(this, &IntroManager::PlayIntro);
        IntroVideoPlayer->Prepare(INTRO_VIDEO_PATH, play);
        StartRoutine(ShowSkipText());
    }

    void OnFrame() override { SkipCheck(); }

    void PlayIntro(bool bIsVideoLoaded) {
        IntroImagePlaceholder->SetActive(false);
        IntroImage->SetActive(bIsVideoLoaded);
        IntroVideoPlayer->Play();
        Display::Get().bIsBlank = false;
        StartRoutine(ShowCompanyName());
        if (!IntroMusicPlayer->Clip()) return;
        IntroMusicPlayer->Play();
        StartRoutine(FadeOut());
    }

    Routine ShowCompanyName() {
        co_await Seconds(TransitionDelay);
        co_await FadeIn(CompanyNameText, NameTransitionSpeed);
    }

    Routine ShowSkipText() {
        Spawner::Get().LoadScene(SceneNames::MainMenu, true);
        co_await Until(IsNextSceneLoaded);
        Loading->SetActive(false);
        TouchToSkipText->UpdateText(INTRO_SKIP_TEXT_KEY);
        bIsShowingSkip = true;
    }

    void SkipCheck() const {
        const auto touches = Input::Touches();
        if (bIsShowingSkip && !touches.empty() && touches.front().Phase == ETouchPhase::Began)
            Spawner::Get().ActivateScene();
    }

    Routine FadeOut() {
        co_await Until([this] { return !IntroMusicPlayer->IsPlaying(); });
        co_await FadeIn(BlackScreen, FadeOutSpeed);
        co_await Until([this] { return bIsShowingSkip; });
        Spawner::Get().ActivateScene();
    }

    template <class Tinted>
    static Routine FadeIn(Ref<Tinted> shown, float speed) {
        for (Color color = shown->GetColor(); color.a < 1;) {
            co_await NextFrame();
            color.a = MoveToward(color.a, 1.f, speed * Time::Delta());
            shown->SetColor(color);
        }
    }

    Ref<Object> IntroImage;
    Ref<Object> IntroImagePlaceholder;
    Ref<VideoPlayer> IntroVideoPlayer;
    Ref<AudioSource> IntroMusicPlayer;
    Ref<TextComponent> CompanyNameText;
    Ref<Object> Loading;
    Ref<Image> BlackScreen;
    Ref<LocalizedText> TouchToSkipText;

    float NameTransitionSpeed = 1;
    float TransitionDelay = 1;
    float FadeOutSpeed = 1;
    bool bIsShowingSkip = false;
};

REGISTER_COMPONENT(IntroManager);

}  // namespace
}  // namespace game
