#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/Storage.h"
#include "game/account/items/Items.h"
#include "game/account/items/Portraits.h"
#include "game/avatar/pieces/IngameWeapon.h"
#include "game/shops/common/WeaponRatings.h"
#include "game/shops/preview/ModelPreview.h"
#include "game/shops/stores/AmmoCounter.h"
#include "game/shops/stores/ShopCounter.h"
#include "game/stage/ui/UIManager.h"
#include "strings/API.h"
#include "strings/Popup.h"

namespace game {
namespace {

using namespace PopupKeys;

const ReplyLadder BUY_WEAPON_LADDER{
    .Function = API::BuyWeapon,
    .Errors = {BuyWeaponError, BuyWeaponExeError, BuyWeaponExeErrorReturnInt, BuyWeaponExeErrorReturnJson},
    .Codes = {{0, BuyWeaponExeErrorParams, EReport::Bug},
              {1, BuyWeaponExeErrorWrongParams, EReport::Bug},
              {2, BuyWeaponExeErrorNoItem, EReport::Bug},
              {3, BuyWeaponExeErrorWrongItem, EReport::Bug},
              {4, BuyWeaponExeErrorNotBuyable, EReport::Bug},
              {5, BuyWeaponExeErrorLocked},
              {6, BuyWeaponLimit},
              {7, BuyWeaponArmoryFull}},
    .NotEnough = {BuyWeaponNotEnoughMoney, BuyWeaponNotEnoughCoins},
    .bReadsPenalty = true};

// Of several, the oldest is the one that gets a twin and the bullets. Null if the player has none.
const WeaponInstance* OwnedCopy(const std::string& itemID) {
    const MyItem* owned = FindByID(Account().MyWeapons_SortedByItemID, itemID);
    return owned ? &Account().MyWeapons.at(owned->Instances.front()) : nullptr;
}

// The gun store's counter for weapons, singly or in pairs, and for the ammunition of those that the player has.
class BuyEquipmentWeapon : public ShopCounter {
public:
    void Describe(Fields& fields) override {
        ShopCounter::Describe(fields);
        FIELDS(Model, Ratings, BuyAmmoMenu, DiscountAmmo, LimitText, BuyX2Button);
        HANDLERS(OnClick_BuyWeapon);
    }

private:
    void ResetUI() override {
        Advertise(*Discount, Account().Discounts.DiscountWeapon);
        Advertise(*DiscountAmmo, Account().Discounts.DiscountAmmo);
        Stock(AllItems().AllWeapons_SortedByPrice, AllItems().AllWeapons, &Weapon::GetCategory);
    }

    Ware WareOf(const std::string& id) const override {
        const Weapon& weapon = AllItems().AllWeapons.At(id);
        const WeaponInstance* owned = OwnedCopy(id);
        return {.Item = weapon,
                .Name = weapon.ItemName,
                .Icon = IconAt(weapon.IconIndex),
                .Prices = weapon.GetPrices(Account()),
                .Unlock = weapon.Unlock,
                .Owned = owned ? owned->Count() : 0,
                .bCanDualWield = weapon.bCanDualWield};
    }

    void UpdateDetails() override {
        LimitText->SetText(Storage::Armory().Text());
        BuyX2Button->SetInteractable(false);
        BuyAmmoMenu->Owner().SetActive(false);
        ShopCounter::UpdateDetails();
    }

    void DrawDetails(const Ware& ware) override {
        const Weapon& weapon = AllItems().AllWeapons.At(ware.Item.ID);
        Ratings->Draw(weapon, weapon.MaxAmmo);
        BuyX2Button->SetInteractable(ware.bCanDualWield && ware.Owned == 0);
        if (ware.Owned > 0 && weapon.Slot != Weapon::MELEE_SLOT) BuyAmmoMenu->Open(OwnedCopy(weapon.ID)->InstanceID);
    }

    bool CanBuy(const Ware& ware) const override {
        return ware.Owned < (ware.bCanDualWield ? WeaponInstance::PAIR : 1);
    }

    Sprite PortraitOfWare(const Ware& ware) const override {
        return PortraitOf(AllItems().AllWeapons.At(ware.Item.ID));
    }
    void UpdatePreview() override { Selection ? Model->ShowPiece<IngameWeapon>(*Selection) : Model->ClearPicture(); }
    const Preview& GetPreview() const override { return *Model; }
    void OnClick_Buy() override { OnClick_BuyWeapon(1); }

    void OnClick_BuyWeapon(int amount) {
        if (IsBusy()) return;
        if (!Storage::Armory().HasRoomFor(amount)) return UIManager::Warn(BuyWeaponArmoryFull);
        const auto deliver = [amount](const auto& itemID, const auto& instanceID) {
            Account().NewWeapon(itemID, instanceID, amount);
        };
        BuySelection(BUY_WEAPON_LADDER, BuyWeaponSuccess, deliver, amount);
    }

    Ref<PicturePreview> Model;
    Ref<WeaponRatings> Ratings;
    Ref<AmmoCounter> BuyAmmoMenu;
    Ref<Object> DiscountAmmo;
    Ref<TextComponent> LimitText;
    Ref<Button> BuyX2Button;
};
REGISTER_COMPONENT(BuyEquipmentWeapon);

}  // namespace
}  // namespace game
