#pragma once

#include "engine/text/TextComponent.h"
#include "engine/ui/controls/Slider.h"
#include "game/combat/ScreenFlash.h"
#include "game/stage/hud/HealthBar.h"

namespace game {

// The player's health and armour during a raid, with their bars. The account is charged only when the job is settled.
class RaidVitals : public Component {
public:
    // Whatever armour is left stops the whole hit.
    void OnTakeDamage(int damage);
    bool HasArmor() const { return ArmorPoints > 0; }
    bool IsDead() const { return HealthPoints <= 0; }

    void Describe(Fields& fields) override;

    int HealthPointsLost = 0;
    int ArmorPointsLost = 0;

private:
    void OnCreated() override;
    void Draw();

    Ref<Slider> HealthSlider, ArmorSlider;
    Ref<TextComponent> HealthText, ArmorText;
    Ref<HealthBar> HealthFill;
    Ref<ScreenFlash> HitOverlay;

    int HealthPoints = 0;
    int ArmorPoints = 0;
};

}  // namespace game
