// The three panels of a transport garage.

#include <algorithm>

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/frame/text/Countdown.h"
#include "game/frame/text/Phrases.h"
#include "game/shops/preview/ModelPreview.h"
#include "game/shops/stores/ShopCounter.h"
#include "game/trading/garage/TransportGarageUI.h"
#include "rules/trading/Transports.h"
#include "strings/Formats.h"

namespace game {
namespace {

constexpr std::array<std::string_view, 1> NO_VEHICLES{"transport_none"};

// The cast throws std::bad_cast on any other kind of shop screen, so these panels belong only on a
// screen derived from TransportGarageUI.
TransportGarageUI& GarageOf(const Ref<ShopScreen>& screen) {
    return dynamic_cast<TransportGarageUI&>(*screen);
}

// What both lists say of the garage, and of the selected vehicle's load.
class TransportFacts : public Component {
public:
    void ShowGarage(const TransportGarageUI& garage) {
        LimitText->SetText(Format(Formats::Ratio, garage.Vehicles().size(), garage.GarageLimit()));
        // No capital and an empty safe are different things: nullopt hides the row, while 0 is
        // shown as a sum. `value_or` only gives the hidden text something to hold.
        const std::optional<int64_t> capital = garage.Capital();
        CapitalMoney->SetActive(capital.has_value());
        CapitalMoneyText->SetText(Format(Formats::Money, capital.value_or(0)));
    }

    // The load is worked out for this account and a model, so it serves a vehicle for sale as well
    // as one already owned.
    void ShowPayload(std::string_view itemID) {
        const TransportVehicle_Json payload = PayloadOf(Account(), itemID);
        PayloadBoxText->SetText(InCrates(payload.CapacityBox));
        PayloadUnitText->SetText(InUnits(payload.CapacityUnit));
    }

    void Describe(Fields& fields) override {
        FIELDS(LimitText, CapitalMoney, CapitalMoneyText, PayloadBoxText, PayloadUnitText);
    }

private:
    Ref<TextComponent> LimitText, CapitalMoneyText, PayloadBoxText, PayloadUnitText;
    Ref<Object> CapitalMoney;
};
REGISTER_COMPONENT(TransportFacts);

// The first panel, which leads to the other two.
class TransportCategory : public ShopPanel {
public:
    void Describe(Fields& fields) override {
        ShopPanel::Describe(fields);
        FIELDS(Garage, BuyVehicle, Model);
        HANDLERS(OnClick_Garage, OnClick_BuyVehicle, OnClick_Back);
    }

private:
    void ResetUI() override { Model->Clear(); }
    void OnClick_Garage() { Base->SwitchTo(*Garage); }
    void OnClick_BuyVehicle() { Base->SwitchTo(*BuyVehicle); }
    void OnClick_Back() { Base->Dismiss(*this); }

    Ref<Menu> Garage, BuyVehicle;
    Ref<VehiclePreview> Model;
};
REGISTER_COMPONENT(TransportCategory);

// The vans and lorries for sale.
class TransportShop : public ShopCounter {
public:
    void Describe(Fields& fields) override {
        ShopCounter::Describe(fields);
        FIELDS(Model, Facts, CoinPrice);
    }

private:
    // The entries are the account's transport models alone, in its own order. Their IDs must also
    // exist in AllVehicles, where WareOf looks them up. The coin price is hidden for a garage that
    // takes no coins, such as the gang's.
    void ResetUI() override {
        Advertise(*Discount, Account().Discounts.DiscountVehicle);
        CoinPrice->SetActive(GarageOf(Base).TakesCoins());
        std::vector<Entry> entries;
        for (const TransportVehicle_Json& transport : Account().Transport.Vehicles) entries.push_back({transport.ID});
        Fill(entries);
    }

    // Owned counts by ItemID, not by the vehicle's own ID: a garage with two of this model and one
    // of another gives 2.
    Ware WareOf(const std::string& id) const override {
        const Vehicle& model = AllItems().AllVehicles.At(id);
        return {.Item = model,
                .Name = GetVehicleName(model),
                .Icon = IconAt(model.IconIndex),
                .Prices = model.GetPrices(Account()),
                .Unlock = model.Unlock,
                .Owned = static_cast<int>(std::ranges::count(GarageOf(Base).Vehicles(), id, &Transport::ItemID))};
    }

    // The garage's figures don't depend on the selection, so they are renewed here, and the load
    // only in DrawDetails, which has a ware.
    void UpdateDetails() override {
        ShopCounter::UpdateDetails();
        Facts->ShowGarage(GarageOf(Base));
    }

    void DrawDetails(const Ware& ware) override { Facts->ShowPayload(ware.Item.ID); }
    // The button is never turned off from here. A full garage or a lack of funds is answered by a
    // popup once BuyVehicle is called.
    bool CanBuy(const Ware&) const override { return true; }
    void UpdatePreview() override { Selection ? Model->ShowVehicle(*Selection) : Model->Clear(); }
    const Preview& GetPreview() const override { return *Model; }

    // Needs a selection. The garage takes over from here, and calls Redraw only when the purchase
    // has changed something, so that the count, the capital and the number owned are right again.
    void OnClick_Buy() override {
        GarageOf(Base).BuyVehicle(AllItems().AllVehicles.At(*Selection), Bound(this, &TransportShop::Redraw));
    }

    Ref<VehiclePreview> Model;
    Ref<TransportFacts> Facts;
    Ref<Object> CoinPrice;
};
REGISTER_COMPONENT(TransportShop);

// The garage's own vehicles. It draws from its own copy, so that one which another member has sold is never looked up.
class TransportList : public ItemList {
public:
    void Describe(Fields& fields) override {
        ItemList::Describe(fields);
        FIELDS(Model, Facts, Footer, Details, Free, SalePriceText, Impound, RemainingTimeText, UnimpoundFeeText);
        FIELDS(UnimpoundFeeCoinsText, UnimpoundButton);
        HANDLERS(OnClick_Sell, OnClick_Unimpound, OnClick_Abandon, OnClick_Back);
    }

private:
    // The copy must be taken before the list is filled, because LookOf finds each entry's vehicle
    // in it through Parked.
    void ResetUI() override {
        EmptyTexts = NO_VEHICLES;
        Vehicles = GarageOf(Base).Vehicles();
        std::vector<Entry> entries;
        for (const Transport& vehicle : Vehicles) entries.push_back({vehicle.ID});
        Fill(entries);
    }

    // Keeps the page. A vehicle that has come since is listed the next time.
    void CatchUp() {
        // Suppose that A, B and C are listed and the garage now holds A, C and D. B is removed
        // from the list, while D enters the copy but gets no entry until ResetUI runs again.
        std::vector<Transport> current = GarageOf(Base).Vehicles();
        for (const Transport& listed : Vehicles) {
            // Removal comes while the old copy still holds the vehicle, so that a look-up made on
            // the way still finds it.
            if (std::ranges::count(current, listed.ID, &Transport::ID) == 0) Remove(listed.ID);
        }
        // The new copy also brings changes to vehicles that stay, such as an impound that has
        // begun or ended, and Redraw shows them.
        Vehicles = std::move(current);
        Redraw();
    }

    // The result is used without a test for the end, so the ID must be in Vehicles. IDs from the
    // entries and the selection are, as long as CatchUp removes an entry before it drops the
    // vehicle.
    const Transport& Parked(const std::string& id) const { return *std::ranges::find(Vehicles, id, &Transport::ID); }

    ItemLook LookOf(const std::string& id) const override {
        const Vehicle& model = AllItems().AllVehicles.At(Parked(id).ItemID);
        return {
            .Icon = IconAt(model.IconIndex), .Name = GetVehicleName(model), .bIsImpounded = Parked(id).bIsImpounded};
    }

    void OnSelectionChanged() override { Selection ? Model->ShowVehicle(Parked(*Selection).ItemID) : Model->Clear(); }

    void UpdateDetails() override {
        Facts->ShowGarage(GarageOf(Base));
        Footer->SetActive(!Vehicles.empty());
        Details->SetActive(Selection.has_value());
        // Stopped before the early return, so that the countdown of a vehicle selected earlier
        // can't run on for none or for a free one. ShowImpound starts it again where it is needed.
        RemainingTimeText->Stop();
        if (!Selection) return;

        const Transport& vehicle = Parked(*Selection);
        Facts->ShowPayload(vehicle.ItemID);
        SalePriceText->SetText(Format(Formats::Money, SalePriceOf(vehicle)));
        // Exactly one of the two boxes is shown, by the state in the copy and not by the garage's
        // present one.
        Free->SetActive(!vehicle.bIsImpounded);
        Impound->SetActive(vehicle.bIsImpounded);
        if (vehicle.bIsImpounded) ShowImpound(vehicle);
    }

    // Money gets a vehicle out only once its time is up.
    void ShowImpound(const Transport& vehicle) {
        // With 10 minutes left, the gang's garage shows no fee and the button is off; the
        // warehouse shows no money fee either, but its coin fee keeps the button on. Once the time
        // is reached, both show the money fee and the button works.
        const bool bIsHeld = vehicle.ImpoundTime > Time::Now();
        const bool bTakesCoins = GarageOf(Base).TakesCoins();
        // The end of the countdown calls UpdateDetails, which tests the time afresh. Without it
        // the fee and the button would stay as they were until the next redraw.
        RemainingTimeText->ShowUntil(vehicle.ImpoundTime, Bound(this, &TransportList::UpdateDetails));
        UnimpoundFeeText->SetText(bIsHeld ? std::string(Formats::EmptyField)
                                          : Format(Formats::Money, vehicle.UnimpoundFee.Money));
        UnimpoundFeeCoinsText->SetText(bTakesCoins ? InCoins(vehicle.UnimpoundFee.Coins) : "");
        UnimpoundButton->SetInteractable(!bIsHeld || bTakesCoins);
    }

    Action OnChanged() { return Bound(this, &TransportList::CatchUp); }
    // The vehicle is passed as a reference into Vehicles, which CatchUp later replaces. A garage
    // must therefore copy what it needs before it waits for an answer, as both do.
    void OnClick_Sell() { GarageOf(Base).SellVehicle(Parked(*Selection), OnChanged()); }
    void OnClick_Unimpound() { GarageOf(Base).UnimpoundVehicle(Parked(*Selection), OnChanged()); }
    void OnClick_Abandon() { GarageOf(Base).Abandon(Parked(*Selection), OnChanged()); }
    void OnClick_Back() { Base->Dismiss(*this); }

    Ref<VehiclePreview> Model;
    Ref<TransportFacts> Facts;
    Ref<Object> Footer, Details, Free, Impound;
    Ref<TextComponent> SalePriceText, UnimpoundFeeText, UnimpoundFeeCoinsText;
    Ref<Countdown> RemainingTimeText;
    Ref<Button> UnimpoundButton;

    // The copy that the list and the details draw from. Only ResetUI and CatchUp replace it.
    std::vector<Transport> Vehicles;
};
REGISTER_COMPONENT(TransportList);

}  // namespace
}  // namespace game
