#include "game/frame/ui/TravelEffect.h"

#include "engine/templates/Fields.h"
#include "game/frame/Utility.h"

namespace game {
namespace {

constexpr float MAX_TILT = 35;

}  // namespace

void TravelEffect::OnCreated() {
    TyreTrack->SetVisible(false);
}

void TravelEffect::Show(Action onTransitionFinished) {
    bIsPlaceLoaded = false;
    Playing.Stop();
    Playing = StartRoutine(Play(std::move(onTransitionFinished)));
}

Routine TravelEffect::Play(Action onTransitionFinished) {
    TyreTrack->SetVisible(true);
    TyreTrackTransform->Owner().SetLocalAngle(Random::Looks().Range(-MAX_TILT, MAX_TILT));
    TyreTrackImage->SetColor({});

    const Vec2 hideLocation{0, std::ceil(TyreTrackTransform->Size().y)};
    for (Vec2 at; at != hideLocation; at = Utility::Approach(at, hideLocation, TransitionSpeed * Time::Delta())) {
        TransitionTransform->SetAnchoredPosition(at);
        co_await NextFrame();
    }
    TransitionTransform->SetAnchoredPosition(hideLocation);

    co_await Until([this] { return bIsPlaceLoaded; });
    for (float alpha = 1; alpha > 0; alpha -= FadeSpeed * Time::Delta()) {
        TyreTrackImage->SetColor(Color().WithAlpha(alpha));
        co_await NextFrame();
    }
    TyreTrack->SetVisible(false);
    Invoke(onTransitionFinished);
}

void TravelEffect::Describe(Fields& fields) {
    FIELDS(TyreTrack, TyreTrackTransform, TransitionTransform, TyreTrackImage, TransitionSpeed, FadeSpeed);
}
REGISTER_COMPONENT(TravelEffect, .Needs = "CanvasGroup");

}  // namespace game
