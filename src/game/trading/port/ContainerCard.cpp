/*
 * Draws one container card from the account: the free kind shows a countdown or a ready mark, the
 * others a count and a price.
 */
#include "game/trading/port/ContainerCard.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/trading/port/Container.h"
#include "strings/Formats.h"

namespace game {
namespace {

constexpr int MANY = 100;

}  // namespace

void ContainerCard::Refresh() {
    // The same test guards the click in the container screen, so button and action agree.
    OpenButton->SetInteractable(CanOpen(Kind));
    Hint->SetActive(CanOpen(Kind));
    if (Kind == EContainer::Blue) return ShowCooldown();
    ShowStack();
}

void ContainerCard::ShowCooldown() {
    const bool bIsReady = CanOpen(Kind);
    Ready->SetActive(bIsReady);
    Waiting->SetActive(!bIsReady);
    // When the time is up, Refresh runs again and turns the card from waiting to ready by itself.
    if (!bIsReady) CountdownText->Start(Account().NextTimes.BlueContainer, Bound(this, &ContainerCard::Refresh));
}

void ContainerCard::ShowStack() {
    const int owned = Account().CountLootBoxes(IDOf(Kind));
    NumberofContainerText->Owner().SetActive(owned > 0);
    // With MANY at 100, 99 owned still takes the plain format and 100 takes the other.
    NumberofContainerText->SetText(Format(owned < MANY ? Formats::NumberofItem : Formats::NumberofItemMany, owned));
    BuyButton->SetInteractable(owned < MAX_CONTAINERS);
    PriceText->SetText(Format(Formats::Number, AllItems().AllLootBoxes.At(IDOf(Kind)).GetCoinPrice(Account())));
}

void ContainerCard::Describe(Fields& fields) {
    FIELDS(Kind, OpenButton, Hint, CountdownText, Waiting, Ready, NumberofContainerText, BuyButton, PriceText);
}
REGISTER_COMPONENT(ContainerCard);

}  // namespace game
