#pragma once

#include "game/frame/Singleton.h"
#include "game/frame/ui/News.h"

namespace game {

class FadeCover;
class PopupQueue;
struct Prize;

// What lies over every scene: the popups, the loading indicator and the black cover. With no scene, the calls do
// nothing. From the stage up, call them on `UIManager`, which is this and the rest of what is on screen.
class SceneUI : public SceneDirector<SceneUI> {
public:
    // A parameter is shown literally, unless it is given as `Markup(text)`.
    static void SpawnPopup(News news, Action onClickOK = {}, const FormatArguments& parameters = {});
    // Escape says "No", unless that does something and `onCancel` is given.
    static void SpawnQuestionPopup(std::string_view textKey, Action onClickYes, Action onClickNo,
                                   const FormatArguments& parameters = {}, Action onCancel = {});
    static void SpawnPrizePopup(const Prize& prize, std::string_view textKey, Action onClickOK,
                                const FormatArguments& parameters = {});
    // The usual refusal: a popup over the loading indicator, which its OK hides.
    static void Warn(News news, const FormatArguments& parameters = {});
    static bool IsShowingPopup();

    // It swallows touches. There is no counter: one hide undoes any number of shows.
    static void ShowLoading();
    static void HideLoading();
    static bool IsLoading();

    static void BlackScreen();
    // "In" is the cover coming in, to black. The latest request wins.
    static void StartFadeInScreen();
    static void StartFadeOutScreen();
    static float GetCurrentFadeAlpha();
    static bool IsFading();

    // Ignores taps on the world for a moment more, so that the touch that closed something does not fall through.
    static void DelayInput();
    // For a screen that comes up under a tapping thumb, and must not be answered unseen: over once the thumb has
    // rested.
    static Routine AwaitCalm();

    void Describe(Fields& fields) override;

protected:
    void OnSetUp() override { DelayInput(); }
    void OnFrame() override;

    float InputDelay = 0;

private:
    Ref<PopupQueue> PopupParent;
    Ref<FadeCover> FadeEffect;
    Ref<Object> Loading;
};

}  // namespace game
