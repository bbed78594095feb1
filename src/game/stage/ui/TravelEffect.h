#pragma once

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/frame/Game.h"

namespace game {

// The tyre tracks or footprints that are laid across the black screen during a trip, and fade once the new place is in.
class TravelEffect : public Component {
public:
    void Show(Action onTransitionFinished);
    void StartFadeOut() { bIsPlaceLoaded = true; }

    void Describe(Fields& fields) override;

private:
    void OnCreated() override;
    Routine Play(Action onTransitionFinished);

    Ref<CanvasGroup> TyreTrack;
    Ref<RectTransform> TyreTrackTransform;
    // A black sheet that slides off the tracks.
    Ref<RectTransform> TransitionTransform;
    Ref<Image> TyreTrackImage;
    float TransitionSpeed = 2000;
    // How much of the track is laid at a time. 0 lays it smoothly.
    float Stride = 0;
    float FadeSpeed = 1;
    RoutineHandle Playing;
    bool bIsPlaceLoaded = false;
};

}  // namespace game
