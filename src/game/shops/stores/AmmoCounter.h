#pragma once

#include <string>
#include <string_view>

#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/InputField.h"
#include "game/frame/Game.h"
#include "game/frame/text/LocalizedText.h"
#include "rules/items/ItemInstances.h"

namespace game {

// The part of the weapon counter that sells bullets for a firearm that the player has.
class AmmoCounter : public Component {
public:
    static constexpr std::string_view FULL_AMMO = "full_ammo";
    static constexpr std::string_view TOTAL_AMMO_PRICE = "total_ammo_price";
    static constexpr std::string_view PRICE_EACH = "shop_each";
    static constexpr std::string_view LIST_PRICE = "shop_list_price";

    void Open(std::string instanceID);

    void Describe(Fields& fields) override;

private:
    void Redraw();
    void OnChange_AmmoAmount();
    void OnEndEdit_AmmoAmount();
    void OnClick_BuyAmmo();

    const WeaponInstance& Firearm() const;
    int BuyableAmmoAmount() const;

    Ref<TextComponent> AmmoPriceText, CurrentAmmoText;
    Ref<LocalizedText> PriceCaption, TotalAmmoPriceText;
    Ref<InputField> NumberofBulletsInput;
    Ref<Button> BuyAmmoButton;
    Ref<Object> EmptyHint;

    std::string InstanceID;
};

}  // namespace game
