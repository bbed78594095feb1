/*
 * Shows a message on a ribbon that shrinks into place while fading in, stays for a while and then
 * hides itself.
 */
#include "game/driving/ui/DriveBanner.h"

#include "engine/core/Time.h"
#include "engine/templates/Fields.h"
#include "engine/ui/RectTransform.h"

namespace game {
namespace {

constexpr float LANDING_SECONDS = 0.18f;
constexpr float LANDING_SCALE = 1.8f;
constexpr float STAYING_SECONDS = 3;

}  // namespace

REGISTER_COMPONENT(DriveBanner);

void DriveBanner::Describe(Fields& fields) {
    FIELDS(Stage, Ribbon, Words, GoodRibbon, BadRibbon, Rise);
}

void DriveBanner::SetRaised(bool bIsRaised) {
    Owner().Find<RectTransform>()->SetAnchoredPosition({0, bIsRaised ? Rise : 0});
}

void DriveBanner::Show(std::string_view key, const Sprite& ribbon) {
    Ribbon->SetSprite(ribbon);
    Words->Show(key);
    // Otherwise the earlier routine would go on and hide the new message too soon.
    Stamping.Stop();
    Stamping = StartRoutine(Stamp());
}

Routine DriveBanner::Stamp() {
    Stage->Owner().SetActive(true);
    for (float landed = 0; landed < 1;) {
        // Unscaled time keeps the landing equally quick when the game runs slowed.
        landed = MoveToward(landed, 1.f, Time::UnscaledDelta() / LANDING_SECONDS);
        Stage->Alpha = landed;
        // Squaring makes it speed up as it lands: halfway through, the scale is still 1.6.
        Stage->Owner().SetLocalScale(Lerp(LANDING_SCALE, 1.f, landed * landed));
        co_await NextFrame();
    }
    co_await Seconds(STAYING_SECONDS);
    Stage->Owner().SetActive(false);
}

}  // namespace game
