#include "engine/templates/Fields.h"
#include "engine/text/TextComponent.h"
#include "engine/ui/controls/InputField.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/Booking.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/ui/Forms.h"
#include "game/gang/GangLadder.h"
#include "game/gang/GangScreen.h"
#include "game/stage/ui/UIManager.h"
#include "rules/gang/GangCodes.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"

namespace game {
namespace {

const ReplyLadder DONATE_LADDER{
    .Function = API::Donate,
    .Errors = {PopupKeys::DonateError, PopupKeys::DonateExeError, PopupKeys::DonateExeErrorReturnInt,
               PopupKeys::DonateExeErrorReturnJson, PopupKeys::DonateExeErrorReturnJsonIntParse,
               PopupKeys::DonateExeErrorReturnJsonInt},
    .Codes = {{0, PopupKeys::DonateExeErrorParams, EReport::Bug},
              {1, PopupKeys::DonateExeErrorWrongParams, EReport::Bug}},
    .bReadsPenalty = true};

int64_t RoomLeft() {
    return std::max<int64_t>(MyGang().Safe.Capacity - MyGang().Safe.Money, 0);
}

void WarnOfTooLittleMoney() {
    UIManager::Warn(PopupKeys::DonateExceedLimit, {Format(Formats::Money, Account().GetTotalMoney())});
}

void WarnOfTooLittleRoom() {
    UIManager::Warn(PopupKeys::DonateSafeAlmostFull, {Format(Formats::Money, RoomLeft())});
}

bool OnDonateSuccess(const Reply& reply, int64_t amount, const Action& close) {
    switch (reply.ResultCode().value_or(-1)) {
        case DonateReply::NOT_IN_GANG: LoseGang(reply, PopupKeys::DonateExeErrorNoGang); return true;
        case DonateReply::MONEY_SHORT:
            BookBalances(reply, false);
            WarnOfTooLittleMoney();
            return true;
        case DonateReply::NO_ROOM:
            BookGang(reply);
            RoomLeft() > 0 ? WarnOfTooLittleRoom() : ShowOutcome(PopupKeys::DonateSafeFull, close);
            return true;
        case DonateReply::DONATED:
            Account().UpdateMoney(-amount, true, true);
            BookGang(reply);
            ShowOutcome(GoodNews(PopupKeys::DonateSuccess), close);
            SoundManager::PlayOneShotSFX(Sounds::BankOperation);
            return true;
        default: return false;
    }
}

// Puts a member's own money into the gang's safe.
class DonateUI : public GangScreen {
public:
    void UpdateDetails() override {
        CapitalText->SetText(Format(Formats::Money, MyGang().Safe.Money));
        RoomText->SetText(Format(Formats::Money, RoomLeft()));
    }

    void Describe(Fields& fields) override {
        GangScreen::Describe(fields);
        FIELDS(AmountInput, CapitalText, RoomText);
        HANDLERS(OnClick_Donate);
    }

private:
    void OnClick_Donate() {
        const int64_t amount = TypedAmount(*AmountInput);
        if (amount <= 0) {
            return ShowOutcome(PopupKeys::InvalidAmountofMoney,
                               Bound(this, [this] { AmountInput->SetTextWithoutNotify(""); }));
        }
        if (amount > Account().GetTotalMoney()) return WarnOfTooLittleMoney();
        if (amount > RoomLeft()) return WarnOfTooLittleRoom();

        DONATE_LADDER.Send({{"Amount", amount}}, [amount, close = Closer()](const Reply& reply) {
            return OnDonateSuccess(reply, amount, close);
        });
    }

    Ref<InputField> AmountInput;
    Ref<TextComponent> CapitalText, RoomText;
};
REGISTER_COMPONENT(DonateUI);

}  // namespace
}  // namespace game
