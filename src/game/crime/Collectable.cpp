#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/Utility.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Phrases.h"
#include "game/frame/ui/Prize.h"
#include "game/frame/world/Interactable.h"
#include "game/map/Place.h"
#include "rules/Goods.h"
#include "rules/Limits.h"
#include "rules/crime/Collectables.h"
#include "strings/API.h"
#include "strings/Popup.h"
#include "strings/Sounds.h"

namespace game {
namespace {

// The names of the goods, by EGoods.
constexpr std::array<std::string_view, ALL_GOODS.size()> HIDDEN_PACKAGE_TYPE{"heroin", "coke", "marijuana", "meth"};

const ReplyLadder COLLECT_LADDER{.Function = API::Collect,
                                 .Errors = {PopupKeys::CollectError, PopupKeys::CollectExeError,
                                            PopupKeys::CollectExeErrorReturnInt, PopupKeys::CollectExeErrorReturnJson},
                                 .Codes = {{0, PopupKeys::CollectExeErrorParams, EReport::Bug},
                                           {1, PopupKeys::CollectExeErrorWrongParams, EReport::Bug},
                                           {2, PopupKeys::CollectExeErrorType, EReport::Bug},
                                           {3, PopupKeys::CollectExeErrorIndex, EReport::Bug}}};

constexpr std::string_view NO_ROOM = "collect_no_room";

bool IsWarehouseFull() {
    return TotalStock(Account().MyWarehouse) >= Account().WarehouseData.InventoryLimit;
}

// False, with nothing changed, when the reply holds no goods that the game knows.
bool Unpack(const Reply& reply) {
    const auto contents = reply.Get<PackageContents>(JsonKeys::HiddenPackage);
    if (!contents || contents->Type > ALL_GOODS.back()) return false;

    int& stock = StockOf(Account().MyWarehouse, contents->Type);
    stock = SaturatingAdd(stock, contents->Amount);
    ShowPrize(
        {Headlines::Found, Sprite::Named("PrizeParcel")}, PopupKeys::CollectSuccessHiddenPackage, {},
        {InUnits(contents->Amount), Localization::Text(HIDDEN_PACKAGE_TYPE[static_cast<size_t>(contents->Type)])});
    SoundManager::PlayOneShotSFX(Sounds::CollectableSounds[static_cast<size_t>(ECollectableType::HiddenPackage)]);
    return true;
}

// A package tucked away in a place. Each player finds it once, and its goods go to the warehouse.
class Collectable : public Component, public IInteractable, public IPlacePart {
public:
    void Initialize(Action onReady) override {
        if (Utility::CheckNthBit(Account().HiddenPackages, CollectableIndex)) Owner().Destroy();
        onReady();
    }

    void OnClick(const TapHit&) override {
        // It can be opened only once, and what does not fit in is lost.
        if (IsWarehouseFull()) return ShowOutcome(NO_ROOM);
        const auto onReply = [package = Ref(this), index = CollectableIndex](const Reply& reply) {
            if (reply.Code() == PACKAGE_ALREADY_COLLECTED) {
                ShowOutcome(PopupKeys::CollectExeErrorAlreadyCollected);
            } else if (!Unpack(reply)) {
                return false;
            }
            Utility::AddNthBit(Account().HiddenPackages, index);
            if (package) package->Owner().Destroy();
            return true;
        };
        COLLECT_LADDER.Send({{"Type", ECollectableType::HiddenPackage}, {"Index", CollectableIndex}}, onReply);
    }

    void Describe(Fields& fields) override { FIELDS(CollectableIndex); }

private:
    // Its bit in the account's `HiddenPackages`.
    int CollectableIndex = 0;
};
REGISTER_COMPONENT(Collectable);

}  // namespace
}  // namespace game
