#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/account/items/Portraits.h"
#include "game/avatar/pieces/IngameGear.h"
#include "game/shops/preview/ModelPreview.h"
#include "game/shops/stores/ShopCounter.h"
#include "strings/API.h"
#include "strings/Formats.h"
#include "strings/Popup.h"

namespace game {
namespace {

using namespace PopupKeys;

const ReplyLadder BUY_GEAR_LADDER{
    .Function = API::BuyGear,
    .Errors = {BuyGearError, BuyGearExeError, BuyGearExeErrorReturnInt, BuyGearExeErrorReturnJson},
    .Codes = {{0, BuyGearExeErrorParams, EReport::Bug},
              {1, BuyGearExeErrorWrongParams, EReport::Bug},
              {2, BuyGearExeErrorAlreadyHave, EReport::Bug},
              {3, BuyGearExeErrorNoItem, EReport::Bug},
              {4, BuyGearExeErrorWrongItem, EReport::Bug},
              {5, BuyGearExeErrorNotBuyable, EReport::Bug},
              {6, BuyGearExeErrorLocked}},
    .NotEnough = {BuyGearNotEnoughMoney, BuyGearNotEnoughCoins},
    .bReadsPenalty = true};

// The gun store's counter for protective gear, of which a player can have one of each.
class BuyEquipmentGear : public ShopCounter {
public:
    void Describe(Fields& fields) override {
        ShopCounter::Describe(fields);
        FIELDS(Model, ArmorPointsText);
    }

private:
    void ResetUI() override {
        Advertise(*Discount, Account().Discounts.DiscountGear);
        Stock(AllItems().AllGear_SortedByPrice, AllItems().AllGear, &Gear::GetCategory);
    }

    Ware WareOf(const std::string& id) const override {
        const Gear& gear = AllItems().AllGear.At(id);
        return {.Item = gear,
                .Name = GetGearName(gear),
                .Icon = IconAt(gear.IconIndex),
                .Prices = gear.GetPrices(Account()),
                .Unlock = gear.Unlock,
                .Owned = Account().MyGear_SortedByItemID.contains(id)};
    }

    void DrawDetails(const Ware& ware) override {
        ArmorPointsText->SetText(Format(Formats::Number, AllItems().AllGear.At(ware.Item.ID).Armor));
    }

    Sprite PortraitOfWare(const Ware& ware) const override { return PortraitOf(AllItems().AllGear.At(ware.Item.ID)); }
    void UpdatePreview() override { Selection ? Model->ShowPiece<IngameGear>(*Selection) : Model->ClearPicture(); }
    const Preview& GetPreview() const override { return *Model; }

    void OnClick_Buy() override {
        if (IsBusy()) return;
        BuySelection(BUY_GEAR_LADDER, BuyGearSuccess,
                     [](const auto& itemID, const auto& instanceID) { Account().NewGear(itemID, instanceID); });
    }

    Ref<PicturePreview> Model;
    Ref<TextComponent> ArmorPointsText;
};
REGISTER_COMPONENT(BuyEquipmentGear);

}  // namespace
}  // namespace game
