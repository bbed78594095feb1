#include "game/shops/stores/AmmoCounter.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Phrases.h"
#include "game/frame/ui/Forms.h"
#include "game/stage/payment/Purchase.h"
#include "game/stage/ui/UIManager.h"
#include "rules/shops/ShopCodes.h"
#include "strings/API.h"
#include "strings/Formats.h"
#include "strings/JsonKeys.h"
#include "strings/Popup.h"
#include "strings/Sounds.h"

namespace game {
namespace {

using namespace PopupKeys;

const ReplyLadder BUY_AMMO_LADDER{
    .Function = API::BuyAmmo,
    .Errors = {BuyAmmoError, BuyAmmoExeError, BuyAmmoExeErrorReturnInt, BuyAmmoExeErrorReturnJson},
    .Codes = {{0, BuyAmmoExeErrorParams, EReport::Bug},
              {1, BuyAmmoExeErrorWrongParams, EReport::Bug},
              {2, BuyAmmoExeErrorNoInstance, EReport::Bug},
              {3, BuyAmmoExeErrorWrongItem, EReport::Bug},
              {4, BuyAmmoExeErrorItem, EReport::Bug},
              {5, BuyAmmoExeErrorLocked}},
    .NotEnough = {BuyAmmoExeErrorNotEnoughMoney, BuyAmmoExeErrorNotEnoughCoins},
    .bReadsPenalty = true,
    .bReportsFailureAsBug = true};

bool Settle(const std::string& instanceID, int bullets, const Action& redraw, const Reply& reply,
            const Purchase& purchase) {
    WeaponInstance& firearm = Account().MyWeapons.at(instanceID);
    if (reply.Code() == AMMO_BOUGHT) {
        purchase.Pay();
        firearm.AddAmmo(bullets);
        ShowOutcome(GoodNews(BuyAmmoSuccess), redraw);
        SoundManager::PlayOneShotSFX(Sounds::Buy);
        return true;
    }
    if (!reply.Has(JsonKeys::CurrentAmmo)) return false;
    const int room = reply.Require<int>(JsonKeys::Remaining);
    firearm.CurrentAmmo = reply.Require<int>(JsonKeys::CurrentAmmo);
    ShowOutcome(BuyAmmoLimit, redraw, {room});
    return true;
}

}  // namespace

void AmmoCounter::Open(std::string instanceID) {
    InstanceID = std::move(instanceID);
    Owner().SetActive(true);
    Redraw();
}

// The price of one bullet is the list price, and is called that in a sale; the discount shows in the total. So do
// coins, of which one pays for many bullets.
void AmmoCounter::Redraw() {
    PriceCaption->Show(Account().Discounts.DiscountAmmo > 0 ? LIST_PRICE : PRICE_EACH);
    AmmoPriceText->SetText(Format(Formats::Money, Firearm().Definition->AmmoPrice));
    CurrentAmmoText->SetText(std::to_string(Firearm().CurrentAmmo));
    EmptyHint->SetActive(Firearm().CurrentAmmo == 0);

    const bool bHasRoom = BuyableAmmoAmount() > 0;
    NumberofBulletsInput->SetTextWithoutNotify("");
    NumberofBulletsInput->SetInteractable(bHasRoom);
    BuyAmmoButton->SetInteractable(bHasRoom);
    TotalAmmoPriceText->Show(bHasRoom ? BuyAmmoLimit : FULL_AMMO, {Format(Formats::Number, BuyableAmmoAmount())});
}

void AmmoCounter::OnChange_AmmoAmount() {
    const int bullets = TypedAmount<int>(*NumberofBulletsInput);
    if (bullets < 1 || bullets > BuyableAmmoAmount())
        return TotalAmmoPriceText->Show(BuyAmmoLimit, {Format(Formats::Number, BuyableAmmoAmount())});
    const Prices_Json total = InBulk(Firearm().Definition->GetAmmoPrices(Account()), bullets);
    TotalAmmoPriceText->Show(TOTAL_AMMO_PRICE, InBothCurrencies(total));
}

void AmmoCounter::OnEndEdit_AmmoAmount() {
    if (TypedAmount<int>(*NumberofBulletsInput) < 1) Redraw();
}

void AmmoCounter::OnClick_BuyAmmo() {
    const Action redraw = Bound(this, &AmmoCounter::Redraw);
    const int bullets = TypedAmount<int>(*NumberofBulletsInput);
    if (bullets < 1) return ShowOutcome(InvalidNumberofBullets, redraw);
    if (bullets > BuyableAmmoAmount())
        return UIManager::Warn(BuyAmmoLimit, {Format(Formats::Number, BuyableAmmoAmount())});

    const Weapon& weapon = *Firearm().Definition;
    Buy(BUY_AMMO_LADDER, {"bullets", InBulk(weapon.GetAmmoPrices(Account()), bullets), weapon.bIsCoinsOnly},
        {{"ItemID", weapon.ID}, {"BuyAmount", bullets}}, std::bind_front(Settle, InstanceID, bullets, redraw));
}

const WeaponInstance& AmmoCounter::Firearm() const {
    return Account().MyWeapons.at(InstanceID);
}

int AmmoCounter::BuyableAmmoAmount() const {
    return Firearm().Definition->MaxAmmo - Firearm().CurrentAmmo;
}

void AmmoCounter::Describe(Fields& fields) {
    FIELDS(PriceCaption, AmmoPriceText, CurrentAmmoText, TotalAmmoPriceText, NumberofBulletsInput, BuyAmmoButton,
           EmptyHint);
    HANDLERS(OnChange_AmmoAmount, OnEndEdit_AmmoAmount, OnClick_BuyAmmo);
}
REGISTER_COMPONENT(AmmoCounter);

}  // namespace game
