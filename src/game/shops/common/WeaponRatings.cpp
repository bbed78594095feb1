#include "game/shops/common/WeaponRatings.h"

#include <algorithm>

#include "engine/templates/Fields.h"
#include "strings/Formats.h"
#include "strings/Localization.h"

namespace game {

void WeaponRatings::Draw(const Weapon& weapon, int bullets, int magazines) {
    ClassText->Show(weapon.Class);
    DamageText->SetText(Format(Formats::Number, weapon.Damage));

    if (weapon.RateofFire.find_first_of("0123456789") == 0) {
        RateofFireText->Show(TextKeys::FreeText, {weapon.RateofFire});
    } else {
        RateofFireText->Show(weapon.RateofFire);
    }

    const int loaded = std::min(bullets, weapon.Magazine * magazines);
    AmmoText->SetText(weapon.Slot == Weapon::MELEE_SLOT ? std::string(Formats::EmptyField)
                                                        : Format(Formats::Current_Max, loaded, bullets - loaded));
}

void WeaponRatings::Describe(Fields& fields) {
    FIELDS(ClassText, RateofFireText, DamageText, AmmoText);
}
REGISTER_COMPONENT(WeaponRatings);

}  // namespace game
