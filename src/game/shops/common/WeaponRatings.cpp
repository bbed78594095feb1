#include "game/shops/common/WeaponRatings.h"

#include <algorithm>

#include "engine/templates/Fields.h"
#include "strings/Formats.h"
#include "strings/Localization.h"

namespace game {
namespace {

constexpr Color SOME_LEFT = Color::FromHex(0xf4efe6);
constexpr Color NONE_LEFT = Color::FromHex(0xff6a5e);

}  // namespace

void WeaponRatings::Draw(const Weapon& weapon, int bullets, int magazines) {
    ClassText->Show(weapon.Class);
    DamageText->SetText(Format(Formats::Number, weapon.Damage));

    if (weapon.RateofFire.find_first_of("0123456789") == 0) {
        RateofFireText->Show(TextKeys::FreeText, {weapon.RateofFire});
    } else {
        RateofFireText->Show(weapon.RateofFire);
    }

    const bool bIsFirearm = weapon.Slot != Weapon::MELEE_SLOT;
    const int loaded = std::min(bullets, weapon.Magazine * magazines);
    AmmoText->SetText(bIsFirearm ? Format(Formats::Current_Max, loaded, bullets - loaded)
                                 : std::string(Formats::EmptyField));
    AmmoText->SetColor(bIsFirearm && bullets == 0 ? NONE_LEFT : SOME_LEFT);
}

void WeaponRatings::Describe(Fields& fields) {
    FIELDS(ClassText, RateofFireText, DamageText, AmmoText);
}
REGISTER_COMPONENT(WeaponRatings);

}  // namespace game
