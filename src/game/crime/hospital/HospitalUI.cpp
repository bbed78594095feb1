#include "game/crime/hospital/HospitalUI.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/text/Phrases.h"
#include "game/frame/ui/Forms.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "game/stage/payment/Purchase.h"
#include "rules/crime/Hospital.h"
#include "strings/API.h"
#include "strings/Formats.h"
#include "strings/Popup.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr std::string_view FULL_HP = "full_hp";
constexpr std::string_view TOTAL_PRICE = "buy_blood_price";

const ReplyLadder BLOOD_LADDER{.Function = API::BuyBlood,
                               .Errors = {PopupKeys::BuyBloodError, PopupKeys::BuyBloodExeError,
                                          PopupKeys::BuyBloodExeErrorReturnInt, PopupKeys::BuyBloodExeErrorReturnJson},
                               .Codes = {{0, PopupKeys::BuyBloodExeErrorParams, EReport::Bug},
                                         {1, PopupKeys::BuyBloodExeErrorWrongParams, EReport::Bug}},
                               .NotEnough = {PopupKeys::BuyBloodNotEnoughMoney, PopupKeys::BuyBloodNotEnoughCoins},
                               .bReadsPenalty = true};

int BuyableUnits() {
    return std::max(Account().GetMaxHealthPoints() - Account().HealthPoints, 0);
}

bool IsBuyable(int units) {
    return units > 0 && units <= BuyableUnits();
}

}  // namespace

void HospitalUI::Initialize() {
    const int discount = Account().Discounts.DiscountBlood;
    DiscountBloodText->Owner().SetActive(discount > 0);
    DiscountBloodText->UpdateParameters({discount});
    UpdateDetails();
}

void HospitalUI::UpdateDetails() {
    const AccountManager& account = Account();
    PriceUnitText->UpdateParameters(InBothCurrencies(BloodUnitPrices(Account())));
    HealthBar->SetMaxValue(account.GetMaxHealthPoints());
    HealthBar->SetValue(account.HealthPoints);
    HealthText->SetText(Format(Formats::Ratio, account.HealthPoints, account.GetMaxHealthPoints()));

    const bool bIsHurt = BuyableUnits() > 0;
    UnitsInput->SetTextWithoutNotify({});
    UnitsInput->SetInteractable(bIsHurt);
    BuyButton->SetInteractable(bIsHurt);
    PriceText->Show(bIsHurt ? PopupKeys::BuyBloodLimit : FULL_HP, {BuyableUnits()});
}

void HospitalUI::OnChange_Units() {
    const int units = TypedAmount<int>(*UnitsInput);
    if (!IsBuyable(units)) return PriceText->Show(PopupKeys::BuyBloodLimit, {BuyableUnits()});
    PriceText->Show(TOTAL_PRICE, InBothCurrencies(InBulk(BloodUnitPrices(Account()), units)));
}

void HospitalUI::OnEndEdit_Units() {
    if (!IsBuyable(TypedAmount<int>(*UnitsInput))) UpdateDetails();
}

void HospitalUI::OnClick_BuyBlood() {
    const Action startOver = Bound(this, &HospitalUI::UpdateDetails);
    const int units = TypedAmount<int>(*UnitsInput);
    if (units <= 0) return ShowOutcome(PopupKeys::InvalidUnitsofBlood, startOver);
    if (units > BuyableUnits()) return ShowOutcome(PopupKeys::BuyBloodLimit, startOver, {BuyableUnits()});

    const auto onReply = [units, startOver](const Reply& reply, const Purchase& purchase) {
        if (reply.Code() == BLOOD_BOUGHT) {
            purchase.Pay();
            Account().UpdateHealthPoints(units);
            ShowOutcome(GoodNews(PopupKeys::BuyBloodSuccess), startOver);
            SoundManager::PlayOneShotSFX(Sounds::Healing);
        } else if (const auto health = reply.Int(JsonKeys::HP)) {
            Account().SyncHealthPoints(*health, false);
            ShowOutcome(PopupKeys::BuyBloodLimit, startOver, {BuyableUnits()});
        } else {
            return false;
        }
        GameManager::Instance->CurrentPlace->RefreshHints();
        return true;
    };
    Buy(BLOOD_LADDER, {"blood_bank", InBulk(BloodUnitPrices(Account()), units)}, {{"Units", units}}, onReply);
}

void HospitalUI::Describe(Fields& fields) {
    OpenedScreen::Describe(fields);
    FIELDS(PriceUnitText, DiscountBloodText, HealthBar, HealthText, UnitsInput, PriceText, BuyButton);
    HANDLERS(OnChange_Units, OnEndEdit_Units, OnClick_BuyBlood);
}
REGISTER_COMPONENT(HospitalUI);

}  // namespace game
