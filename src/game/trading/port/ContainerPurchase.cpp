/*
 * Sells containers of one kind for coins. Show picks the kind, and each change of the typed number
 * updates either the total price or the largest number that can be bought. A click on buy checks
 * the number, the coins and the room before anything is sent; the account changes when the reply
 * comes. CurrentContainer is null until Show, and the price, the room and the request all depend
 * on it.
 */
#include "game/trading/port/ContainerPurchase.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/account/items/Items.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Phrases.h"
#include "game/frame/ui/Forms.h"
#include "strings/API.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr std::string_view TOTAL_PRICE = "buy_container_price";
constexpr std::string_view BUY_LIMIT = "container_buy_limit";

const ReplyLadder BUY_LADDER{
    .Function = API::BuyContainer,
    .Errors = {PopupKeys::BuyContainerError, PopupKeys::BuyContainerExeError, PopupKeys::BuyContainerExeErrorReturnInt,
               PopupKeys::BuyContainerExeErrorReturnJson},
    .Codes = {{0, PopupKeys::BuyContainerExeErrorParams, EReport::Bug},
              {1, PopupKeys::BuyContainerExeErrorWrongParams, EReport::Bug},
              {2, PopupKeys::BuyContainerExeErrorNoItem, EReport::Bug},
              {3, PopupKeys::BuyContainerExeErrorWrongItem, EReport::Bug},
              {4, PopupKeys::BuyContainerExeErrorNotBuyable, EReport::Bug}}};

}  // namespace

void ContainerPurchase::Show(EContainer kind) {
    // Set first, since ClearNumber at the end already works out price and room from it.
    CurrentContainer = &AllItems().AllLootBoxes.At(IDOf(kind));
    Owner().SetActive(true);
    ContainerIcon->SetSprite((*ContainerIcons)[static_cast<int>(kind)]);
    ContainerNameText->Show(CurrentContainer->ItemName);
    PriceText->SetText(InCoins(CurrentContainer->GetCoinPrice(Account())));
    DiscountContainerText->UpdateParameters({Account().Discounts.DiscountContainer});
    ClearNumber();
}

void ContainerPurchase::OnChange_NumberofContainer() {
    if (EnteredNumber() > 0) return TotalPriceText->Show(TOTAL_PRICE, {InCoins(TotalPrice())});
    const int price = CurrentContainer->GetCoinPrice(Account());
    // At a price of 40, 130 coins pay for 3; with room for 2, the hint says 2. A price of zero
    // would divide by zero, so it counts as none affordable.
    const int affordable = price > 0 ? Account().Coins / price : 0;
    TotalPriceText->Show(BUY_LIMIT, {std::min(affordable, Room())});
}

void ContainerPurchase::OnEndEdit_NumberofContainer() {
    if (EnteredNumber() <= 0) ClearNumber();
}

void ContainerPurchase::OnClick_BuyContainer() {
    if (EnteredNumber() < 1) return ShowOutcome(PopupKeys::InvalidNumberofContainer);
    if (Account().Coins < TotalPrice()) return ShowOutcome(PopupKeys::BuyContainerNotEnoughCoins);
    if (EnteredNumber() > Room()) return ShowOutcome(PopupKeys::BuyContainerExeErrorLimit);
    // The total fits the cast, as it has just been found to be no more than the coins held.
    Buy(EnteredNumber(), static_cast<int>(TotalPrice()));
}

void ContainerPurchase::Buy(int number, int totalPrice) {
    // Item, number and price are captured as they were sent, so the booking does not depend on
    // what the panel shows when the reply arrives.
    const auto onReply = [id = CurrentContainer->ID, number, totalPrice,
                          onBought = Bound(this, [this] { OnBought.Raise(); }),
                          clear = Bound(this, &ContainerPurchase::ClearNumber),
                          close = Bound(this, &ContainerPurchase::OnClick_BuyClose)](const Reply& reply) {
        // An instance ID means the purchase went through. It names the bought stack, and the coins
        // are taken off here.
        if (const auto instanceID = reply.Text(JsonKeys::InstanceID)) {
            Account().UpdateCoins(-totalPrice);
            Account().NewLootBox(id, *instanceID, number);
            ShowOutcome(GoodNews(PopupKeys::BuyContainerSuccess), onBought);
            SoundManager::PlayOneShotSFX(Sounds::Buy);
        } else if (const auto coins = reply.Int(JsonKeys::Coins)) {
            // The server found too few coins and sent its own balance, which replaces the local
            // one.
            Account().SyncCoins(*coins, false);
            ShowOutcome(PopupKeys::BuyContainerNotEnoughCoins, close);
        } else if (reply.Code() == OVER_CONTAINER_LIMIT) {
            ShowOutcome(PopupKeys::BuyContainerExeErrorLimit, clear);
        } else {
            // False marks the reply as not dealt with here, which leaves it to the ladder's own
            // codes and errors.
            return false;
        }
        return true;
    };
    BUY_LADDER.Send({{"ItemID", CurrentContainer->ID}, {"BuyAmount", number}}, onReply);
}

void ContainerPurchase::OnClick_BuyClose() {
    Owner().SetActive(false);
    SoundManager::PlayOneShotSFX(Sounds::Select);
}

void ContainerPurchase::ClearNumber() {
    // The field is emptied without a notice, so the hint below it has to be updated by hand.
    NumberofContainerInput->SetTextWithoutNotify("");
    OnChange_NumberofContainer();
}

int ContainerPurchase::EnteredNumber() const {
    return TypedAmount<int>(*NumberofContainerInput);
}

int64_t ContainerPurchase::TotalPrice() const {
    // Widened before multiplying: 50,000 containers at 50,000 coins make 2,500,000,000, which is
    // more than a 32-bit int holds.
    return int64_t{EnteredNumber()} * CurrentContainer->GetCoinPrice(Account());
}

int ContainerPurchase::Room() const {
    return MAX_CONTAINERS - Account().CountLootBoxes(CurrentContainer->ID);
}

void ContainerPurchase::Describe(Fields& fields) {
    FIELDS(ContainerIcons, ContainerIcon, ContainerNameText, PriceText, NumberofContainerInput, TotalPriceText);
    FIELDS(DiscountContainerText, OnBought);
    HANDLERS(OnChange_NumberofContainer, OnEndEdit_NumberofContainer, OnClick_BuyContainer, OnClick_BuyClose);
}
REGISTER_COMPONENT(ContainerPurchase);

}  // namespace game
