/*
 * Shows what the warehouse offers and either the purchase or the level it needs, depending on the
 * player's level. A click sends the purchase through Price, and OnBuySuccess sorts the reply. When
 * the warehouse turns out to be the player's, TakeOverWarehouse marks it in the account and then
 * has the place and the map follow. The screen's own reactions, closing and switching to the level
 * view, are handed to the free function as actions.
 */
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/text/Phrases.h"
#include "game/frame/ui/Prize.h"
#include "game/map/Map.h"
#include "game/stage/GameManager.h"
#include "game/stage/payment/PropertyPrice.h"
#include "game/stage/world/Opener.h"
#include "game/trading/property/Warehouse.h"
#include "rules/Property.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"

namespace game {
namespace {

using namespace PopupKeys;

// ALREADY_BOUGHT and LEVEL_TOO_LOW are left to OnBuySuccess, because they change the account or
// the screen besides showing a message.
const ReplyLadder WAREHOUSE_LADDER{
    .Function = API::BuyWarehouse,
    .Errors = {BuyWarehouseError, BuyWarehouseExeError, BuyWarehouseExeErrorReturnInt, BuyWarehouseExeErrorReturnJson},
    .Codes = {{0, BuyWarehouseExeErrorParams, EReport::Bug}, {1, BuyWarehouseExeErrorWrongParams, EReport::Bug}},
    .NotEnough = {BuyWarehouseNotEnoughMoney, BuyWarehouseNotEnoughCoins},
    .bReadsPenalty = true};

void TakeOverWarehouse() {
    // Must come first: Warehouse::Refresh chooses its objects and hints by this flag.
    Account().MyWarehouse.bHasBought = true;
    GameManager& director = *GameManager::Instance;
    // The current place may be of another type, in which case there is nothing to redraw there.
    // The map is told either way.
    if (auto* warehouse = dynamic_cast<Warehouse*>(director.CurrentPlace.Get())) warehouse->Refresh();
    director.CurrentMap->OnBuyWarehouse();
}

// Receives refusals as well as success. Only BOUGHT pays; ALREADY_BOUGHT takes the warehouse over
// without paying, through the action given to ShowOutcome. Returns false for a code it does not
// handle, having changed nothing.
bool OnBuySuccess(const Action& closeScreen, const Action& showLevelView, const Reply& reply,
                  const Purchase& purchase) {
    if (reply.Code() == BuyWarehouseReply::ALREADY_BOUGHT) {
        ShowOutcome(BuyWarehouseExeErrorAlreadyBought, TakeOverWarehouse);
    } else if (reply.Code() == BuyWarehouseReply::LEVEL_TOO_LOW) {
        // The level check in Initialize had let the player click, yet the server refused, so the
        // view is switched to the one that names the level.
        ShowOutcome(BuyWarehouseExeErrorLevel, showLevelView);
    } else if (reply.Code() == BuyWarehouseReply::BOUGHT) {
        purchase.Pay();
        TakeOverWarehouse();
        ShowPrize({Headlines::Bought, Sprite::Named("PrizeKeys")}, BuyWarehouseSuccess, closeScreen);
        SoundManager::PlayOneShotSFX(Sounds::Buy);
    } else {
        return false;
    }
    return true;
}

// Describes the warehouse, and sells it to a player who has the level.
class BuyWarehouseUI : public OpenedScreen {
public:
    void Describe(Fields& fields) override {
        OpenedScreen::Describe(fields);
        FIELDS(DescriptionText, NotEnoughLevel, NotEnoughLevelText, Buy, Price);
        HANDLERS(OnClick_Buy);
    }

private:
    void Initialize() override {
        const auto& warehouse = Account().WarehouseData;
        const int level = Account().LevelLimits.Warehouse;
        DescriptionText->UpdateParameters({Format(Formats::Number, warehouse.InventoryLimit), warehouse.GarageLimit});
        NotEnoughLevelText->UpdateParameters(NameAndNumberOfLevel(level));
        Price->Show(warehouse.Price);
        ShowView(Account().Level >= level);
    }

    void ShowView(bool bHasLevel) {
        Buy->SetActive(bHasLevel);
        NotEnoughLevel->SetActive(!bHasLevel);
    }

    void OnClick_Buy() {
        const Action close = Bound(this, &BuyWarehouseUI::Close);
        const Action showLevelView = Bound(this, &BuyWarehouseUI::ShowView, false);
        // The two bound actions fill the first parameters of OnBuySuccess, which leaves the reply
        // and the purchase for the caller to supply.
        Price->Buy(WAREHOUSE_LADDER, "warehouse", {}, std::bind_front(OnBuySuccess, close, showLevelView));
    }

    Ref<LocalizedText> DescriptionText, NotEnoughLevelText;
    Ref<Object> NotEnoughLevel, Buy;
    Ref<PropertyPrice> Price;
};
REGISTER_COMPONENT(BuyWarehouseUI);

}  // namespace
}  // namespace game
