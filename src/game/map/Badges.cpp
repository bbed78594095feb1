// The badges that tell of a bonus or a discount. Each shows itself by the title's tuning, so a template only puts it
// where it belongs.

#include "engine/render/SpriteRenderer.h"
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/Seesaw.h"
#include "game/frame/text/LocalizedText.h"
#include "strings/Localization.h"

namespace game {
namespace {

// Pulses while there is a bonus on money or experience.
class BonusBadge : public Component {
public:
    void Describe(Fields& fields) override {
        FIELDS(BonusIcon, BonusText, bShowsMoney, Bonus_MinScale, Bonus_MaxScale, Bonus_AnimSpeed);
    }

private:
    void OnCreated() override {
        const auto& bonuses = Account().Bonuses;
        const float money = bShowsMoney ? bonuses.MoneyBonus : 0;
        const float xp = bonuses.XPBonus;
        if (money > 0 && xp > 0)
            return Show(ColorLibrary::MoneyXPBonusColor, TextKeys::MoneyXPBonusPercent, {money, xp});
        if (money > 0) return Show(ColorLibrary::MoneyBonusColor, TextKeys::MoneyBonusPercent, {money});
        if (xp > 0) return Show(ColorLibrary::XPBonusColor, TextKeys::XPBonusPercent, {xp});
        Owner().SetActive(false);
    }

    void Show(Color color, std::string_view key, FormatArguments percentages) {
        BonusIcon->SetColor(color);
        if (BonusText) BonusText->Show(key, std::move(percentages));
    }

    void OnFrame() override {
        Object& icon = BonusIcon->Owner();
        icon.SetLocalScale(Pulse.Step(icon.LocalScale().x, Bonus_MinScale, Bonus_MaxScale, Bonus_AnimSpeed));
    }

    Ref<SpriteRenderer> BonusIcon;
    Ref<LocalizedText> BonusText;
    // Off where the activity pays only experience.
    bool bShowsMoney = true;
    float Bonus_MinScale = 0.85f;
    float Bonus_MaxScale = 1.1f;
    float Bonus_AnimSpeed = 0.4f;
    Seesaw Pulse;
};
REGISTER_COMPONENT(BonusBadge);

enum class EDiscount { Ammo, Blood, Gear, Vehicle, Weapon, Property, Container, Clothes };
ENUM_NAMES(EDiscount, Ammo, Blood, Gear, Vehicle, Weapon, Property, Container, Clothes);

bool IsOn(EDiscount discount) {
    const auto& all = Account().Discounts;
    const int percentages[] = {all.DiscountAmmo,   all.DiscountBlood,    all.DiscountGear,      all.DiscountVehicle,
                               all.DiscountWeapon, all.DiscountProperty, all.DiscountContainer, all.DiscountClothes};
    return percentages[static_cast<int>(discount)] > 0;
}

// Shows while any of its discounts is on.
class DiscountBadge : public Component {
public:
    void Describe(Fields& fields) override { FIELDS(Of); }

private:
    void OnCreated() override { Owner().SetActive(std::ranges::any_of(Of, IsOn)); }

    std::vector<EDiscount> Of;
};
REGISTER_COMPONENT(DiscountBadge);

}  // namespace
}  // namespace game
