// The dealers' showroom.

#include "engine/animation/Flipbook.h"
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/Storage.h"
#include "game/account/items/Items.h"
#include "game/account/items/Portraits.h"
#include "game/shops/common/ShopEntrance.h"
#include "game/shops/common/ShopScreen.h"
#include "game/shops/common/VehicleRatings.h"
#include "game/shops/preview/ModelPreview.h"
#include "game/shops/stores/ShopCounter.h"
#include "game/stage/ui/UIManager.h"
#include "strings/API.h"
#include "strings/Popup.h"

namespace rules {
ENUM_NAMES(EVehicleType, Car, Motorcycle);
}

namespace game {
namespace {

using namespace PopupKeys;

const ReplyLadder BUY_VEHICLE_LADDER{
    .Function = API::BuyVehicle,
    .Errors = {BuyVehicleError, BuyVehicleExeError, BuyVehicleExeErrorReturnInt, BuyVehicleExeErrorReturnJson},
    .Codes = {{0, BuyVehicleExeErrorParams, EReport::Bug},
              {1, BuyVehicleExeErrorWrongParams, EReport::Bug},
              {2, BuyVehicleExeErrorNoItem, EReport::Bug},
              {3, BuyVehicleExeErrorWrongItem, EReport::Bug},
              {4, BuyVehicleExeErrorNotBuyable, EReport::Bug},
              {5, BuyVehicleExeErrorLocked},
              {6, BuyVehicleGarageFull}},
    .NotEnough = {BuyVehicleNotEnoughMoney, BuyVehicleNotEnoughCoins},
    .bReadsPenalty = true};

// Where a dealer sells vehicles of one type.
class BuyVehicle : public ShopEntrance {
public:
    void Describe(Fields& fields) override {
        ShopEntrance::Describe(fields);
        FIELDS(Type, Title);
    }

    EVehicleType Type = EVehicleType::Car;
    AssetKey<LocalizedMessage> Title;
};
REGISTER_COMPONENT(BuyVehicle);

// The vehicles of the dealer that opened it, with the selected one on the turntable.
class BuyVehicleUI : public ShopCounter {
public:
    void Describe(Fields& fields) override {
        ShopCounter::Describe(fields);
        FIELDS(Model, Showpiece, Ratings, TitleText, LimitText);
    }

private:
    void ResetUI() override {
        const BuyVehicle& dealer = *Base->IngameUI->Owner().Find<BuyVehicle>();
        TitleText->Show(dealer.Title.Key);
        Showpiece->Show(static_cast<int>(dealer.Type));
        Advertise(*Discount, Account().Discounts.DiscountVehicle);
        const Catalog& catalog = AllItems();
        Stock(dealer.Type == EVehicleType::Car ? catalog.AllCars_SortedByPrice : catalog.AllMotorcycle_SortedByPrice,
              catalog.AllVehicles, [](const Vehicle&) { return 0; });
    }

    Ware WareOf(const std::string& id) const override {
        const Vehicle& vehicle = AllItems().AllVehicles.At(id);
        return {
            .Item = vehicle,
            .Name = GetVehicleName(vehicle),
            .Icon = IconAt(vehicle.IconIndex, static_cast<int>(vehicle.Type)),
            .Prices = vehicle.GetPrices(Account()),
            .Unlock = vehicle.Unlock,
            .Owned = Account().MyCars_SortedByItemID.CountOf(id) + Account().MyMotorcycles_SortedByItemID.CountOf(id)};
    }

    void UpdateDetails() override {
        ShopCounter::UpdateDetails();
        LimitText->SetText(Storage::Garage().Text());
    }

    void DrawDetails(const Ware& ware) override {
        const Vehicle& vehicle = AllItems().AllVehicles.At(ware.Item.ID);
        Ratings->Draw(vehicle, vehicle.Armor);
    }

    bool CanBuy(const Ware&) const override { return true; }
    Sprite PortraitOfWare(const Ware& ware) const override {
        return PortraitOf(AllItems().AllVehicles.At(ware.Item.ID));
    }
    void UpdatePreview() override { Selection ? Model->ShowVehicle(*Selection) : Model->Clear(); }
    const Preview& GetPreview() const override { return *Model; }

    void OnClick_Buy() override {
        if (Storage::Garage().IsFull()) return UIManager::Warn(BuyVehicleGarageFull);
        BuySelection(BUY_VEHICLE_LADDER, BuyVehicleSuccess,
                     [](const auto& itemID, const auto& instanceID) { Account().NewVehicle(itemID, instanceID); });
    }

    Ref<VehiclePreview> Model;
    // What stands under wraps until a vehicle is picked, by EVehicleType.
    Ref<Flipbook> Showpiece;
    Ref<VehicleRatings> Ratings;
    Ref<LocalizedText> TitleText;
    Ref<TextComponent> LimitText;
};
REGISTER_COMPONENT(BuyVehicleUI);

}  // namespace
}  // namespace game
