/*
 * Sends a typed gift code to the server and books whatever the reply grants. The ladder delivers
 * the reply to OnRedeemed, which deals with wrong and used codes itself and hands the rest to
 * BookGift. That function both changes the account and describes the gift, so that a single popup
 * can present money, coins, vehicles and weapons alike.
 */
#include "engine/templates/Fields.h"
#include "engine/text/Unicode.h"
#include "engine/ui/controls/InputField.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/account/items/Items.h"
#include "game/account/items/Portraits.h"
#include "game/charmenu/tabs/CharacterMenuTab.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Phrases.h"
#include "game/frame/ui/Prize.h"
#include "rules/charmenu/MenuCodes.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"

namespace game {
namespace {

// Codes 0 and 3 are reported as bugs. The others are met in normal play, such as a full garage,
// and only bring up a popup.
const ReplyLadder REDEEM_LADDER{
    .Function = API::RedeemCode,
    .Errors = {PopupKeys::RedeemCodeError, PopupKeys::RedeemCodeExeError, PopupKeys::RedeemCodeExeErrorReturnInt,
               PopupKeys::RedeemCodeExeErrorReturnJson},
    .Codes = {{0, PopupKeys::RedeemCodeExeErrorParams, EReport::Bug},
              {3, PopupKeys::RedeemCodeExeErrorType, EReport::Bug},
              {4, PopupKeys::RedeemCodeExeErrorGarageFull},
              {5, PopupKeys::RedeemCodeExeErrorAlreadyHave},
              {6, PopupKeys::RedeemCodeExeErrorArmoryFull},
              {7, PopupKeys::RedeemCodeExeErrorTooManyTries}}};

// How to tell the player of a gift.
struct Announcement {
    std::string_view Popup;
    // Ready for display: a formatted amount, a number of coins or the name of the item.
    std::string Gift;
    Sprite Picture;
};

// Adds the reply's gift to the account. Empty when it names none.
std::optional<Announcement> BookGift(const Reply& reply) {
    // The keys are tried in turn and the first one found ends the search, so one reply is booked
    // as one gift, even if it should name several.
    if (const auto money = reply.Int64(JsonKeys::Money)) {
        Account().UpdateMoney(*money);
        return {{PopupKeys::RedeemCodeSuccessCurrency, Format(Formats::Money, *money), Sprite::Named("MoneyCase")}};
    }
    if (const auto coins = reply.Int(JsonKeys::Coins)) {
        Account().UpdateCoins(*coins);
        return {{PopupKeys::RedeemCodeSuccessCurrency, InCoins(*coins), Sprite::Named("CoinBag")}};
    }
    // Cars and motorcycles differ only in their keys, so each pass tries one pair of item and
    // instance key.
    for (const auto& [itemKey, instanceKey] : {std::pair(JsonKeys::CarItemID, JsonKeys::CarInstanceID),
                                               {JsonKeys::MotorcycleItemID, JsonKeys::MotorcycleInstanceID}}) {
        const auto itemID = reply.Text(itemKey);
        if (!itemID) continue;
        // The instance ID is required and not merely looked up, since a vehicle can't be added
        // without it. Weapons follow the same rule below.
        const auto& vehicle = Account().NewVehicle(*itemID, reply.Require<std::string>(instanceKey));
        return {
            {PopupKeys::RedeemCodeSuccessItem, GetVehicleName(*vehicle.Definition), PortraitOf(*vehicle.Definition)}};
    }
    if (const auto itemID = reply.Text(JsonKeys::WeaponItemID)) {
        const auto& weapon = Account().NewWeapon(*itemID, reply.Require<std::string>(JsonKeys::WeaponInstanceID));
        return {{PopupKeys::RedeemCodeSuccessItem, weapon.Definition->ItemName, PortraitOf(*weapon.Definition)}};
    }
    return std::nullopt;
}

// A code that is wrong, used or just redeemed is of no more use, so these answers also empty the input.
bool OnRedeemed(const Reply& reply, const Action& emptyInput) {
    // These two answers are matched here and not listed in the ladder's Codes, because they also
    // have to empty the input.
    if (reply.Code() == WRONG_GIFT_CODE) {
        ShowOutcome(PopupKeys::RedeemCodeExeErrorWrongCode, emptyInput);
    } else if (reply.Code() == GIFT_CODE_ALREADY_USED) {
        ShowOutcome(PopupKeys::RedeemCodeExeErrorAlreadyUsed, emptyInput);
    } else if (const auto announcement = BookGift(reply)) {
        ShowPrize({Headlines::Bought, announcement->Picture}, announcement->Popup, emptyInput, {announcement->Gift});
        SoundManager::PlayOneShotSFX(Sounds::ShakeAndWin);
    } else {
        return false;
    }
    return true;
}

// Trades a typed code for its gift. Only the server knows the codes.
class CharacterMenuGiftCodes : public CharacterMenuTab {
public:
    void Describe(Fields& fields) override {
        CharacterMenuTab::Describe(fields);
        FIELDS(CodeInput);
        HANDLERS(OnClick_RedeemCode);
    }

private:
    void OnClick_RedeemCode() {
        const Action emptyInput = Bound(this, [this] { CodeInput->SetTextWithoutNotify({}); });
        // The code is sent in upper case, so it doesn't matter how the player typed it.
        REDEEM_LADDER.Send({{"Code", ToUpper(CodeInput->GetText(), ECasing::Common)}},
                           [emptyInput](const Reply& reply) { return OnRedeemed(reply, emptyInput); });
    }

    Ref<InputField> CodeInput;
};
REGISTER_COMPONENT(CharacterMenuGiftCodes);

}  // namespace
}  // namespace game
