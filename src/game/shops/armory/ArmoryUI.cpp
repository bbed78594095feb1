#include "game/shops/armory/ArmoryUI.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/shops/common/ShopPanel.h"
#include "game/stage/tutorial/TutorialType.h"
#include "game/stage/ui/UIManager.h"

namespace game {
namespace {

// The armory's first panel: the choice among its tabs. A screen may leave any of them out.
class ArmoryCategory : public ShopPanel {
public:
    void RefreshHints() override {
        if (CustomizationHintIcon) CustomizationHintIcon->SetActive(AllItems().NewItems.IsCustomizationHintActive());
        Armory().RefreshRepairHints();
    }

    void Describe(Fields& fields) override {
        ShopPanel::Describe(fields);
        FIELDS(Customization, Clothes, Gear, Weapons, CustomizationHintIcon);
        HANDLERS(OnClick_Customization, OnClick_Clothes, OnClick_Gear, OnClick_Weapons, OnClick_Back);
    }

private:
    ArmoryUI& Armory() const { return *Owner().FindInParents<ArmoryUI>(); }

    void ResetUI() override {
        Armory().Figure->Wear(Armory().SavedOutfit());
        RefreshHints();
    }

    void OnClick_Customization() { Open(*Customization, ETutorialType::ArmoryCustomizations); }
    void OnClick_Clothes() { Open(*Clothes, ETutorialType::ArmoryClothes); }
    void OnClick_Gear() { Open(*Gear, ETutorialType::ArmoryGear); }
    void OnClick_Weapons() { Open(*Weapons, ETutorialType::ArmoryWeapons); }

    void Open(Menu& tab, ETutorialType tutorial) {
        if (!Armory().Figure->HasArrived()) return;
        Base->SwitchTo(tab);
        UIManager::ShowTutorial(tutorial);
    }

    void OnClick_Back() {
        if (!Armory().Figure->IsLoading()) Base->Dismiss(*this);
    }

    Ref<Menu> Customization, Clothes, Gear, Weapons;
    Ref<Object> CustomizationHintIcon;
};
REGISTER_COMPONENT(ArmoryCategory);

}  // namespace

void ArmoryUI::Initialize(HeistInventory inventory, Action onExitInventory) {
    Heist = std::move(inventory);
    Enter(std::move(onExitInventory));
}

Outfit ArmoryUI::SavedOutfit() const {
    Outfit outfit = Outfit::Mine();
    if (Heist) {
        outfit.SetGear(Heist->Gear);
        outfit.HeldWeapon = Heist->Weapon;
    }
    return outfit;
}

void ArmoryUI::RefreshRepairHints() {
    for (const auto& hint : RepairHints) hint->SetActive(!Heist && Account().NeedsArmor());
}

void ArmoryUI::Describe(Fields& fields) {
    ShopScreen::Describe(fields);
    FIELDS(Figure, RepairHints);
}
REGISTER_COMPONENT(ArmoryUI);

}  // namespace game
