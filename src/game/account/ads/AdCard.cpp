#include "game/account/ads/AdCard.h"

#include <cmath>

#include "engine/templates/Fields.h"
#include "engine/ui/controls/Slider.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/SceneUI.h"

namespace game {
namespace {

constexpr float DURATION = 10;

}  // namespace

void AdCard::Play(Action onWatched, Action onClosedEarly) {
    OnClosedEarly = std::move(onClosedEarly);
    Random::Looks().Pick(Posters)->SetActive(true);
    StartRoutine(Count(std::move(onWatched)));
}

Routine AdCard::Count(Action onWatched) {
    for (float watched = 0; watched < DURATION; watched += Time::UnscaledDelta()) {
        ProgressBar->SetValue(watched / DURATION);
        RemainingText->UpdateParameters({static_cast<int>(std::ceil(DURATION - watched))});
        co_await NextFrame();
    }
    End(std::move(onWatched));
}

void AdCard::OnClick_Close() {
    End(OnClosedEarly);
}

void AdCard::End(Action outcome) {
    if (Owner().IsDoomed()) return;
    Owner().Destroy();
    SceneUI::DelayInput();
    Invoke(outcome);
}

void AdCard::Describe(Fields& fields) {
    FIELDS(Posters, ProgressBar, RemainingText);
    HANDLERS(OnClick_Close);
}
REGISTER_COMPONENT(AdCard);

}  // namespace game
