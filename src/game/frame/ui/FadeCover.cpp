/*
 * Moves the opacity of a canvas group toward 1 to darken or 0 to reveal, a step each frame. The
 * two fading flags exclude each other, and both are cleared on arrival.
 */
#include "game/frame/ui/FadeCover.h"

#include "engine/templates/Fields.h"

namespace game {

void FadeCover::OnCreated() {
    FadeEffectCanvas = Owner().Find<CanvasGroup>();
    Black();
}

void FadeCover::Black() {
    bIsFadingIn = bIsFadingOut = false;
    Cover(1);
}

void FadeCover::Darken() {
    bIsFadingIn = true;
    // A reveal interrupted at 0.4 darkens on from 0.4. With no reveal under way, darkening starts
    // from 0.
    Cover(std::exchange(bIsFadingOut, false) ? Opacity : 0);
}

void FadeCover::Reveal() {
    bIsFadingOut = true;
    Cover(std::exchange(bIsFadingIn, false) ? Opacity : 1);
}

void FadeCover::OnFrame() {
    if (!IsFading()) return;
    const float target = bIsFadingIn ? 1 : 0;
    Cover(MoveToward(Opacity, target, FadeSpeed * Time::Delta()));
    if (Opacity != target) return;
    // Cover has just made the group visible, so a finished reveal has to hide it here.
    FadeEffectCanvas->SetVisible(bIsFadingIn);
    bIsFadingIn = bIsFadingOut = false;
}

void FadeCover::Cover(float opacity) {
    FadeEffectCanvas->SetVisible(true);
    FadeEffectCanvas->Alpha = Opacity = opacity;
}

void FadeCover::Describe(Fields& fields) {
    FIELDS(FadeSpeed);
}
REGISTER_COMPONENT(FadeCover, .Needs = "CanvasGroup");

}  // namespace game
