/*
 * Plays particles and an optional splash at one point, then reports through IsPlaying when both
 * have run out.
 */
#include "game/combat/ShotEffect.h"

#include <algorithm>

#include "game/frame/ColorLibrary.h"

namespace game {
namespace {

constexpr std::string_view SPLASH_ANIM_STATE_NAME = "Splash";
// The rest of the clip is too faint to see.
constexpr float SPLASH_END = 0.9f;

}  // namespace

void ShotEffect::Play(Vec2 point, int sortingOrder) {
    // Keeps its own z, as the point has none.
    Owner().SetPosition({point.x, point.y, Owner().Position().z});
    for (const auto& particles : Particles) {
        particles->SetSortingOrder(sortingOrder);
        particles->Play();
    }
    if (!Splash) return;
    // The splash's object has to carry a SpriteRenderer of its own.
    SpriteRenderer& picture = *Splash->Owner().Find<SpriteRenderer>();
    picture.SetColor(ColorLibrary::BloodColor);
    picture.SetSortingOrder(sortingOrder);
    Splash->Play(SPLASH_ANIM_STATE_NAME);
}

bool ShotEffect::IsPlaying() const {
    // The clip's name is checked first, since NormalizedTime counts only for the splash: at 0.85
    // it still plays, at 0.9 it is over.
    if (Splash && Splash->CurrentClip() == SPLASH_ANIM_STATE_NAME && Splash->NormalizedTime() < SPLASH_END) return true;
    return std::ranges::any_of(Particles, [](const auto& particles) { return particles->IsPlaying(); });
}

void ShotEffect::SetSpeed(float speed) {
    if (Splash) Splash->Speed = speed;
}

void ShotEffect::Describe(Fields& fields) {
    FIELDS(Particles, Splash);
}
REGISTER_COMPONENT(ShotEffect);

}  // namespace game
