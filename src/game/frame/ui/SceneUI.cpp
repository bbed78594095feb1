#include "game/frame/ui/SceneUI.h"

#include <algorithm>

#include "engine/input/Input.h"
#include "engine/templates/Fields.h"
#include "game/frame/ui/FadeCover.h"
#include "game/frame/ui/Popup.h"

namespace game {
namespace {

constexpr float INPUT_DELAY = 0.2f;
// Longer than between two taps of someone in a hurry.
constexpr float CALM_TIME = 0.7f;

}  // namespace

void SceneUI::OnFrame() {
    InputDelay = std::max(InputDelay - Time::Delta(), 0.f);
}

void SceneUI::SpawnPopup(News news, Action onClickOK, const FormatArguments& parameters) {
    if (Instance) Instance->PopupParent->Tell(news, std::move(onClickOK), parameters);
}

void SceneUI::SpawnQuestionPopup(std::string_view textKey, Action onClickYes, Action onClickNo,
                                 const FormatArguments& parameters, Action onCancel) {
    if (!Instance) return;
    Instance->PopupParent->Ask(textKey, std::move(onClickYes), std::move(onClickNo), parameters, std::move(onCancel));
}

void SceneUI::SpawnPrizePopup(const Prize& prize, std::string_view textKey, Action onClickOK,
                              const FormatArguments& parameters) {
    if (Instance) Instance->PopupParent->Tell(textKey, std::move(onClickOK), parameters, prize);
}

void SceneUI::Warn(News news, const FormatArguments& parameters) {
    ShowLoading();
    SpawnPopup(news, HideLoading, parameters);
}

bool SceneUI::IsShowingPopup() {
    return Instance && Instance->PopupParent->HasPopup();
}

void SceneUI::ShowLoading() {
    if (Instance) Instance->Loading->SetActive(true);
}

void SceneUI::HideLoading() {
    if (Instance) Instance->Loading->SetActive(false);
}

bool SceneUI::IsLoading() {
    return Instance && Instance->Loading->IsActiveSelf();
}

void SceneUI::BlackScreen() {
    if (Instance) Instance->FadeEffect->Black();
}

void SceneUI::StartFadeInScreen() {
    if (Instance) Instance->FadeEffect->Darken();
}

void SceneUI::StartFadeOutScreen() {
    if (Instance) Instance->FadeEffect->Reveal();
}

float SceneUI::GetCurrentFadeAlpha() {
    return Instance ? Instance->FadeEffect->Alpha() : 0;
}

bool SceneUI::IsFading() {
    return Instance && Instance->FadeEffect->IsFading();
}

void SceneUI::DelayInput() {
    if (Instance) Instance->InputDelay = INPUT_DELAY;
}

Routine SceneUI::AwaitCalm() {
    const auto isNewTouch = [](const Touch& touch) { return touch.Phase == ETouchPhase::Began; };
    for (float calm = 0; calm < CALM_TIME; calm += Time::Delta()) {
        if (std::ranges::any_of(Input::Touches(), isNewTouch)) calm = 0;
        co_await NextFrame();
    }
}

void SceneUI::Describe(Fields& fields) {
    FIELDS(PopupParent, FadeEffect, Loading);
}

}  // namespace game
