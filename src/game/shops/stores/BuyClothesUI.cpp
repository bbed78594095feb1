#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/shops/preview/FigurePreview.h"
#include "game/shops/stores/ShopCounter.h"
#include "strings/API.h"
#include "strings/Inventory.h"
#include "strings/Popup.h"

namespace game {
namespace {

using namespace PopupKeys;

const ReplyLadder BUY_CLOTHES_LADDER{
    .Function = API::BuyClothes,
    .Errors = {BuyClothesError, BuyClothesExeError, BuyClothesExeErrorReturnInt, BuyClothesExeErrorReturnJson},
    .Codes = {{0, BuyClothesExeErrorParams, EReport::Bug},
              {1, BuyClothesExeErrorWrongParams, EReport::Bug},
              {2, BuyClothesExeErrorAlreadyHave, EReport::Bug},
              {3, BuyClothesExeErrorNoItem, EReport::Bug},
              {4, BuyClothesExeErrorWrongItem, EReport::Bug},
              {5, BuyClothesExeErrorNotBuyable, EReport::Bug},
              {6, BuyClothesExeErrorCoinsOnly, EReport::Bug}},
    .NotEnough = {BuyClothesNotEnoughMoney, BuyClothesNotEnoughCoins},
    .bReadsPenalty = true};

// The clothing store's fitting room. The selection is tried on over whatever of the player's own clothes goes with it.
class BuyClothesUI : public ShopCounter {
public:
    void Describe(Fields& fields) override {
        ShopCounter::Describe(fields);
        FIELDS(Figure, ReminderText);
    }

private:
    void ResetUI() override {
        EmptyTexts = InventoryKeys::NoClothesBuy;
        Advertise(*Discount, Account().Discounts.DiscountClothes);
        const Catalog& catalog = AllItems();
        Stock(Account().ForGender(catalog.AllMaleClothes_SortedByPrice, catalog.AllFemaleClothes_SortedByPrice),
              catalog.AllClothes, &Clothes::GetCategory);
    }

    Ware WareOf(const std::string& id) const override {
        const Clothes& clothes = AllItems().AllClothes.At(id);
        return {.Item = clothes,
                .Name = GetClothesName(clothes),
                .Icon = IconAt(clothes.IconIndex),
                .Prices = clothes.GetPrices(Account()),
                .Owned = Account().MyClothes_SortedByItemID.contains(id)};
    }

    void DrawDetails(const Ware& ware) override {
        ReminderText->SetActive(AllItems().AllClothes.At(ware.Item.ID).bIsColorChangeable);
    }

    void UpdatePreview() override {
        Outfit outfit = Outfit::Mine();
        outfit.WornGear = {};
        outfit.HeldWeapon.reset();
        if (Selection) outfit.PutOnClothes({.ItemID = *Selection});
        Figure->Wear(outfit);
    }

    const Preview& GetPreview() const override { return *Figure; }
    bool CanSelect() const override { return Figure->HasArrived(); }

    void OnClick_Buy() override {
        if (IsBusy()) return;
        BuySelection(BUY_CLOTHES_LADDER, BuyClothesSuccess,
                     [](const auto& itemID, const auto& instanceID) { Account().NewClothes(itemID, instanceID); });
    }

    Ref<FigurePreview> Figure;
    Ref<Object> ReminderText;
};
REGISTER_COMPONENT(BuyClothesUI);

}  // namespace
}  // namespace game
