/*
 * Lists the businesses on pages and sells the one on show. Initialize has the list call Fill for a
 * page, and Fill draws it from the account: owned or not, locked by level or not, the price and
 * the resulting deposit limit. A click sends the purchase through Price with a reply handler, and
 * that handler books the business in the account before it redraws, because Fill reads ownership
 * and limit from there. The page number serves as the ownership bit and as the position in
 * BusinessesData, while the icon and the request go by the business's Index.
 */
#include "engine/assets/Held.h"
#include "engine/templates/Fields.h"
#include "engine/ui/Image.h"
#include "game/account/AccountManager.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/Utility.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/text/Phrases.h"
#include "game/frame/ui/PagedList.h"
#include "game/frame/ui/Prize.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "game/stage/payment/PropertyPrice.h"
#include "game/stage/world/Opener.h"
#include "rules/Property.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"

namespace game {
namespace {

using namespace PopupKeys;

// BOUGHT and ALREADY_BOUGHT have no entry here because the reply handler in OnClick_Buy deals with
// both.
const ReplyLadder BUSINESS_LADDER{
    .Function = API::BuyBusiness,
    .Errors = {BuyBusinessError, BuyBusinessExeError, BuyBusinessExeErrorReturnInt, BuyBusinessExeErrorReturnJson},
    .Codes = {{0, BuyBusinessExeErrorParams, EReport::Bug},
              {1, BuyBusinessExeErrorWrongParams, EReport::Bug},
              {BuyBusinessReply::NO_SUCH_BUSINESS, BuyBusinessExeErrorIndex, EReport::Bug},
              {BuyBusinessReply::LEVEL_TOO_LOW, BuyBusinessExeErrorLevelLimit}},
    .NotEnough = {BuyBusinessNotEnoughMoney, BuyBusinessNotEnoughCoins},
    .bReadsPenalty = true};

// A business is owned by its page, which is its place in the order of price.
void TakeOverBusiness(int page) {
    // The bit must be set before the hints are refreshed, since they may depend on whether a
    // business is still for sale.
    Utility::AddNthBit(Account().Businesses, page);
    AddClamped(Account().DepositMoney.Limit, Account().BusinessesData.at(page).Capacity, 0, MAX_MONEY);
    GameManager::Instance->CurrentPlace->RefreshHints();
}

// The businesses, one a page from the cheapest, with what each adds to the bank's deposit limit.
class BuyBusinessUI : public OpenedScreen {
public:
    void Describe(Fields& fields) override {
        OpenedScreen::Describe(fields);
        FIELDS(Icons, Pages, Icon, NameText, Sold, Locked, LockedText, Details, Price, CapacityText, TotalCapacityText);
        FIELDS(BuyButton);
        HANDLERS(OnClick_Buy);
    }

private:
    void Initialize() override {
        // Stays off until Fill has found a page whose business is unlocked and not yet owned.
        BuyButton->SetInteractable(false);
        Pages->Show(std::ssize(Account().BusinessesData), [this](int, int page) { Fill(page); });
    }

    Sprite IconOf(const BusinessData& business) const { return (*Icons)[business.Index]; }

    void Fill(int page) {
        const BusinessData& business = Account().BusinessesData.at(page);
        const bool bIsOwned = Utility::CheckNthBit(Account().Businesses, page);
        const bool bIsLocked = Account().Level < business.Unlock;
        Icon->SetSprite(IconOf(business));
        Icon->SetColor(bIsLocked ? ColorLibrary::Locked : Color());
        NameText->Show(business.Name);
        Sold->SetActive(bIsOwned);
        Locked->SetActive(bIsLocked);
        LockedText->UpdateParameters(NameAndNumberOfLevel(business.Unlock));
        Details->SetActive(!bIsLocked);
        BuyButton->SetInteractable(!bIsLocked && !bIsOwned);

        Price->Show(ListedPrice(business), !bIsOwned);
        // Shows the limit as it would be after the purchase. With a limit of 1000 and a capacity
        // of 500, an unowned page shows 1500 in green. Once bought, the account's limit is itself
        // 1500 and nothing more is added, so the page still shows 1500, now in the plain colour.
        const int64_t limit = SaturatingAdd(Account().DepositMoney.Limit, bIsOwned ? 0 : business.Capacity);
        CapacityText->SetText(Format(Formats::AddedMoney, business.Capacity));
        TotalCapacityText->SetText(Format(Formats::Money, limit));
        TotalCapacityText->SetColor(bIsOwned ? Color() : ColorLibrary::GreenTextColor);
    }

    void OnClick_Buy() {
        const int page = Pages->CurrentPage();
        const BusinessData& business = Account().BusinessesData.at(page);
        // Page and picture are taken at the click, so the reply is booked to the business that was
        // asked for, even if another page is on show by then.
        const auto onReply = [page, picture = IconOf(business), redraw = Bound(Pages.Get(), &PagedList::Redraw)](
                                 const Reply& reply, const Purchase& purchase) {
            const bool bIsBought = reply.Code() == BuyBusinessReply::BOUGHT;
            // False tells the caller that this handler did not act on the code; nothing has been
            // changed at that point.
            if (!bIsBought && reply.Code() != BuyBusinessReply::ALREADY_BOUGHT) return false;
            // Both answers mean that the player owns the business, so both update the account.
            // Payment and prize follow only for a purchase made now.
            TakeOverBusiness(page);
            redraw();
            if (bIsBought) {
                purchase.Pay();
                ShowPrize({Headlines::Bought, picture}, BuyBusinessSuccess);
                SoundManager::PlayOneShotSFX(Sounds::Buy);
            } else {
                ShowOutcome(BuyBusinessExeErrorAlreadyBought);
            }
            return true;
        };
        Price->Buy(BUSINESS_LADDER, business.Name, {{"Index", business.Index}}, onReply);
    }

    Held<SpriteSet> Icons;
    Ref<PagedList> Pages;
    Ref<Image> Icon;
    Ref<LocalizedText> NameText, LockedText;
    Ref<Object> Sold, Locked, Details;
    Ref<PropertyPrice> Price;
    Ref<TextComponent> CapacityText, TotalCapacityText;
    Ref<Button> BuyButton;
};
REGISTER_COMPONENT(BuyBusinessUI);

}  // namespace
}  // namespace game
