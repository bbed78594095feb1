#pragma once

#include "engine/text/TextComponent.h"
#include "game/frame/Game.h"
#include "game/frame/text/LocalizedText.h"
#include "rules/items/ItemDefinitions.h"

namespace game {

// A weapon's class, damage, rate of fire and ammunition.
class WeaponRatings : public Component {
public:
    // The bullets are shown as those in the magazines, and those in reserve.
    void Draw(const Weapon& weapon, int bullets, int magazines = 1);

    void Describe(Fields& fields) override;

private:
    Ref<LocalizedText> ClassText, RateofFireText;
    Ref<TextComponent> DamageText, AmmoText;
};

}  // namespace game
