#include "engine/templates/Fields.h"
#include "game/account/items/Items.h"
#include "game/shops/common/ShopPanel.h"
#include "game/shops/common/ShopScreen.h"

namespace game {
namespace {

// The gun store's first panel: the choice between its two counters.
class BuyEquipmentCategory : public ShopPanel {
public:
    void RefreshHints() override {
        WeaponHintIcon->SetActive(AllItems().NewItems.IsWeaponsHintActive());
        GearHintIcon->SetActive(AllItems().NewItems.IsGearHintActive());
    }

    void Describe(Fields& fields) override {
        ShopPanel::Describe(fields);
        FIELDS(Weapons, Gear, WeaponHintIcon, GearHintIcon);
        HANDLERS(OnClick_Weapons, OnClick_Gear, OnClick_Back);
    }

private:
    void ResetUI() override { RefreshHints(); }
    void OnClick_Weapons() { Base->SwitchTo(*Weapons); }
    void OnClick_Gear() { Base->SwitchTo(*Gear); }
    void OnClick_Back() { Base->Dismiss(*this); }

    Ref<Menu> Weapons, Gear;
    Ref<Object> WeaponHintIcon, GearHintIcon;
};
REGISTER_COMPONENT(BuyEquipmentCategory);

}  // namespace
}  // namespace game
