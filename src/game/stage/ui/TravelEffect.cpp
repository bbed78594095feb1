/*
 * Plays the tracks of a trip as a coroutine: lay them, wait for the place, fade, then call back.
 * Show starts it afresh, and StartFadeOut only raises the flag it waits for, so an early call
 * doesn't cut the laying short.
 */
#include "game/stage/ui/TravelEffect.h"

#include "engine/templates/Fields.h"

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

    const float length = std::ceil(TyreTrackTransform->Size().y);
    for (float time = 0, laid = 0; laid < length; time += Time::Delta()) {
        laid = TransitionSpeed * time;
        // Rounds up to the next whole step, so the first one shows at once: with a Stride of 100,
        // 0 gives 100 and 250 gives 300. The min below stops the sheet at the track's end.
        if (Stride > 0) laid = Stride * (std::floor(laid / Stride) + 1);
        TransitionTransform->SetAnchoredPosition({0, std::min(laid, length)});
        co_await NextFrame();
    }

    co_await Until([this] { return bIsPlaceLoaded; });
    for (float alpha = 1; alpha > 0; alpha -= FadeSpeed * Time::Delta()) {
        TyreTrackImage->SetColor(Color().WithAlpha(alpha));
        co_await NextFrame();
    }
    TyreTrack->SetVisible(false);
    Invoke(onTransitionFinished);
}

void TravelEffect::Describe(Fields& fields) {
    FIELDS(TyreTrack, TyreTrackTransform, TransitionTransform, TyreTrackImage, TransitionSpeed, FadeSpeed, Stride);
}
REGISTER_COMPONENT(TravelEffect, .Needs = "CanvasGroup");

}  // namespace game
