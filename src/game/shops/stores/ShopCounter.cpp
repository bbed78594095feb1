#include "game/shops/stores/ShopCounter.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/Phrases.h"
#include "game/frame/ui/Prize.h"
#include "game/map/Place.h"
#include "game/shops/common/ShopScreen.h"
#include "game/stage/GameManager.h"
#include "game/stage/payment/Purchase.h"
#include "strings/Formats.h"
#include "strings/JsonKeys.h"
#include "strings/Localization.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr std::string_view NEEDS_LEVEL = "shop_level";

}  // namespace

bool ShopCounter::Ware::IsLocked() const {
    return Account().Level < Unlock;
}

ItemLook ShopCounter::LookOf(const std::string& id) const {
    const Ware ware = WareOf(id);
    const std::string price =
        ware.Item.bIsCoinsOnly ? InCoins(ware.Prices.Coins) : Format(Formats::Money, ware.Prices.Money);
    return {.Icon = ware.Icon,
            .Name = ware.Name,
            .Note = ware.IsLocked() ? Localization::Text(NEEDS_LEVEL, ware.Unlock) : price,
            .bCostsCoins = ware.Item.bIsCoinsOnly,
            .bIsPair = ware.bCanDualWield,
            .bIsLocked = ware.IsLocked(),
            .bIsNew = AllItems().NewItems.IsUnseen(id),
            .bIsInUse = ware.Owned > 0};
}

void ShopCounter::OnSelectionChanged() {
    UpdatePreview();
    if (!Selection || !AllItems().NewItems.IsUnseen(*Selection)) return;
    AllItems().NewItems.MarkSeen(*Selection);
    GameManager::Instance->CurrentPlace->RefreshHints();
}

void ShopCounter::UpdateDetails() {
    const auto ware = Selection ? std::optional(WareOf(*Selection)) : std::nullopt;
    const bool bIsOnOffer = ware && !ware->IsLocked();
    ItemName->SetActive(ware.has_value());
    ItemAmount->SetActive(ware && ware->Owned > 0);
    Locked->SetActive(ware && !bIsOnOffer);
    Details->SetActive(bIsOnOffer);
    Buttons->SetActive(ware ? bIsOnOffer : !bHidesIdleButtons);
    BuyButton->SetInteractable(bIsOnOffer && CanBuy(*ware));
    if (!ware) return;

    ItemNameText->SetLiteral(ware->Name);
    ItemAmountText->UpdateParameters({ware->Owned});
    if (!bIsOnOffer) {
        return LockedText->UpdateParameters(NameAndNumberOfLevel(ware->Unlock));
    }
    PriceText->SetText(ware->Item.bIsCoinsOnly ? std::string(Formats::EmptyField)
                                               : Format(Formats::Money, ware->Prices.Money));
    PriceText_Coins->SetText(InCoins(ware->Prices.Coins));
    DrawDetails(*ware);
}

void ShopCounter::BuySelection(const ReplyLadder& ladder, std::string_view success, Delivery deliver,
                               std::optional<int> amount) {
    const Ware ware = WareOf(*Selection);
    Arguments arguments{{"ItemID", *Selection}};
    if (amount) arguments.Set("BuyAmount", *amount);

    const Prize prize{Headlines::Bought, PortraitOfWare(ware)};
    const Action redraw = Bound(this, &ShopCounter::Redraw);
    const auto onReply = [=, itemID = *Selection](const Reply& reply, const Purchase& purchase) {
        const auto instanceID = reply.Text(JsonKeys::InstanceID);
        if (!instanceID) return false;
        purchase.Pay();
        deliver(itemID, *instanceID);
        redraw();
        ShowPrize(prize, success);
        SoundManager::PlayOneShotSFX(Sounds::Buy);
        return true;
    };
    Buy(ladder, {ware.Name, ware.Prices * amount.value_or(1), ware.Item.bIsCoinsOnly}, arguments, onReply, redraw);
}

void ShopCounter::Advertise(Object& banner, int discount) {
    banner.SetActive(discount > 0);
    banner.FindInChildren<LocalizedText>()->UpdateParameters({discount});
}

void ShopCounter::OnClick_Back() {
    if (!IsBusy()) Base->Dismiss(*this);
}

void ShopCounter::Describe(Fields& fields) {
    ItemList::Describe(fields);
    FIELDS(ItemName, ItemNameText, ItemAmount, ItemAmountText, Details, PriceText, PriceText_Coins);
    FIELDS(Locked, LockedText, Buttons, BuyButton, Discount, bHidesIdleButtons);
    HANDLERS(OnClick_Buy, OnClick_Back);
}

}  // namespace game
