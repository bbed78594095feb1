/*
 * Copies the account's health and armour when created, takes each hit from one of the two copies,
 * and redraws both bars. The totals of lost points grow alongside, and the account itself is not
 * written.
 */
#include "game/combat/raid/RaidVitals.h"

#include "game/account/AccountManager.h"
#include "strings/Formats.h"

namespace game {
namespace {

constexpr Color BloodOverlayColor = Color::FromHex(0xd81420);
constexpr Color ArmorOverlayColor = Color::FromHex(0x58b4ff);

void DrawBar(Slider& bar, TextComponent& text, int points, int limit) {
    bar.SetMaxValue(static_cast<float>(limit));
    bar.SetValue(static_cast<float>(points));
    text.SetText(Format(Formats::Ratio, points, limit));
}

}  // namespace

void RaidVitals::OnCreated() {
    HealthPoints = Account().HealthPoints;
    ArmorPoints = Account().ArmorPoints;
    Draw();
}

void RaidVitals::OnTakeDamage(int damage) {
    const bool bOnArmor = HasArmor();
    // Chosen once, before the subtraction, so nothing spills over: with 5 armour and 40 health, a
    // hit of 20 takes 5 armour and no health.
    int& points = bOnArmor ? ArmorPoints : HealthPoints;
    // At least one point goes, but no more than are left.
    const int lost = std::min(points, std::max(damage, 1));
    points -= lost;
    (bOnArmor ? ArmorPointsLost : HealthPointsLost) += lost;
    HitOverlay->Show(bOnArmor ? ArmorOverlayColor : BloodOverlayColor);
    Draw();
}

void RaidVitals::Draw() {
    DrawBar(*HealthSlider, *HealthText, HealthPoints, Account().GetMaxHealthPoints());
    DrawBar(*ArmorSlider, *ArmorText, ArmorPoints, Account().MaxArmorPoints);
    HealthFill->Show(HealthPoints, Account().GetMaxHealthPoints());
}

void RaidVitals::Describe(Fields& fields) {
    FIELDS(HealthSlider, ArmorSlider, HealthText, ArmorText, HealthFill, HitOverlay);
}
REGISTER_COMPONENT(RaidVitals);

}  // namespace game
