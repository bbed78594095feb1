/*
 * Colors the health bar by how full it is, makes it pulse when health is low, and shows a hint
 * when the player is hurt or needs armor. Show decides whether to pulse, and OnFrame carries it
 * out for as long as bIsHealtAnimationStarted is set. The hint is worked out separately, so a
 * change of health needs both calls.
 */
#include "game/stage/hud/HealthBar.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/ColorLibrary.h"

namespace game {
namespace {

constexpr float SLIDER_ANIMATION_MAX_SCALE = 1.2f;
constexpr float SLIDER_ANIMATION_SPEED = 1;
constexpr int PULSE_AT_ONE_IN = 4;
constexpr double HINT_BELOW = 0.8;

}  // namespace

void HealthBar::OnHealthUpdated() {
    const AccountManager& account = Account();
    // Before the account is initialized the bar stays as it is.
    if (account.bIsInitialized) Show(account.HealthPoints, account.GetMaxHealthPoints());
}

void HealthBar::Show(int health, int limit) {
    HealthSliderFill->SetColor(ColorLibrary::RedToGreen(health, limit));
    // Whole-number division: with a limit of 150 the pulse starts at 37, not at 38.
    bIsHealtAnimationStarted = health <= limit / PULSE_AT_ONE_IN;
    // The pulse may stop at any size, so the normal one is restored here.
    if (!bIsHealtAnimationStarted) HealthSliderFill->Owner().SetLocalScale(1);
}

void HealthBar::CheckHealthStatisticHint() {
    const AccountManager& account = Account();
    // With a maximum of 100, 79 counts as hurt and 80 does not.
    const bool bIsHurt = account.GetMaxHealthPoints() * HINT_BELOW > account.HealthPoints;
    HealthStatisticHint->SetActive(bIsHurt || account.NeedsArmor());
}

void HealthBar::OnFrame() {
    if (!bIsHealtAnimationStarted) return;
    Object& fill = HealthSliderFill->Owner();
    // Goes on from the present scale, so the fill itself holds the pulse's position between
    // frames.
    fill.SetLocalScale(Pulse.Step(fill.LocalScale().x, 1, SLIDER_ANIMATION_MAX_SCALE, SLIDER_ANIMATION_SPEED));
}

void HealthBar::Describe(Fields& fields) {
    FIELDS(HealthSliderFill, HealthStatisticHint);
}
REGISTER_COMPONENT(HealthBar);

}  // namespace game
