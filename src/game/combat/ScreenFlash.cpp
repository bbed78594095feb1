/*
 * Fades a tinted image out, from Show through OnFrame, both of which leave the drawing to Draw.
 */
#include "game/combat/ScreenFlash.h"

#include "engine/templates/Fields.h"

namespace game {

void ScreenFlash::Show(Color color) {
    Tint = color;
    Elapsed = 0;
    Draw();
}

void ScreenFlash::OnFrame() {
    Elapsed += Time::Delta();
    Draw();
}

void ScreenFlash::Draw() {
    Owner().SetActive(Elapsed < FadeTime);
    // With Opacity 0.8 and FadeTime 2, alpha is 0.4 after 1 s.
    Owner().Find<Image>()->SetColor(Tint.WithAlpha(Opacity * std::max(1 - Elapsed / FadeTime, 0.f)));
}

void ScreenFlash::Describe(Fields& fields) {
    FIELDS(Opacity, FadeTime);
}
REGISTER_COMPONENT(ScreenFlash, .Needs = "Image");

}  // namespace game
