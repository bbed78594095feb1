#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/Prize.h"
#include "game/homes/Mansion.h"
#include "game/map/Map.h"
#include "game/stage/GameManager.h"
#include "game/stage/payment/PropertyPrice.h"
#include "game/stage/world/Opener.h"
#include "rules/homes/Homes.h"
#include "strings/API.h"
#include "strings/Sounds.h"

namespace game {
namespace {

const ReplyLadder BUY_LADDER{
    .Function = API::BuyMansion,
    .Errors = {PopupKeys::BuyMansionError, PopupKeys::BuyMansionExeError, PopupKeys::BuyMansionExeErrorReturnInt,
               PopupKeys::BuyMansionExeErrorReturnJson},
    .Codes = {{0, PopupKeys::BuyMansionExeErrorParams, EReport::Bug},
              {1, PopupKeys::BuyMansionExeErrorWrongParams, EReport::Bug}},
    .NotEnough = {PopupKeys::BuyMansionNotEnoughMoney, PopupKeys::BuyMansionNotEnoughCoins},
    .bReadsPenalty = true};

void MoveIn() {
    Account().SafehouseInventory.Level = MANSION_STORAGE_LEVEL;
    Account().bHasBoughtMansion = true;
    GameManager& director = *GameManager::Instance;
    if (auto* mansion = dynamic_cast<Mansion*>(director.CurrentPlace.Get())) mansion->Refresh();
    director.CurrentMap->OnBuyMansion();
}

bool OnBuySuccess(const Reply& reply, const Purchase& purchase, const Action& closeScreen) {
    if (reply.Code() == MANSION_ALREADY_BOUGHT) {
        ShowOutcome(PopupKeys::BuyMansionExeErrorAlreadyBought, [closeScreen] {
            MoveIn();
            closeScreen();
        });
        return true;
    }
    if (reply.Code() != MANSION_BOUGHT) return false;
    purchase.Pay();
    MoveIn();
    ShowPrize({Headlines::Bought, Sprite::Named("PrizeKeys")}, PopupKeys::BuyMansionSuccess, closeScreen);
    SoundManager::PlayOneShotSFX(Sounds::Buy);
    return true;
}

// Describes the mansion and sells it.
class BuyMansionUI : public OpenedScreen {
public:
    void Describe(Fields& fields) override {
        OpenedScreen::Describe(fields);
        FIELDS(DescriptionText, Price);
        HANDLERS(OnClick_Buy);
    }

private:
    void Initialize() override {
        const auto& limits = Account().InventoryLimits;
        DescriptionText->UpdateParameters(
            {limits.GarageLimits.at(MANSION_STORAGE_LEVEL), limits.ArmoryLimits.at(MANSION_STORAGE_LEVEL)});
        Price->Show(Account().MansionPrice);
    }

    void OnClick_Buy() {
        const Action close = Bound(this, [this] { Close(); });
        Price->Buy(BUY_LADDER, "mansion", {}, [close](const Reply& reply, const Purchase& purchase) {
            return OnBuySuccess(reply, purchase, close);
        });
    }

    Ref<LocalizedText> DescriptionText;
    Ref<PropertyPrice> Price;
};
REGISTER_COMPONENT(BuyMansionUI);

}  // namespace
}  // namespace game
