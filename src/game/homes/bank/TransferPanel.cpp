#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/Booking.h"
#include "game/account/calls/PlayerLookup.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/sound/SoundManager.h"
#include "game/homes/bank/BankPanel.h"
#include "rules/homes/Bank.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr PlayerLookup RECEIVER_LOOKUP{PopupKeys::TransferAccountNotFound, PopupKeys::TransferAccountError};

const ReplyLadder TRANSFER_LADDER{
    .Function = API::TransferMoney,
    .Errors = {PopupKeys::TransferError, PopupKeys::TransferExeError, PopupKeys::TransferExeErrorReturnInt,
               PopupKeys::TransferExeErrorReturnJson, PopupKeys::TransferExeErrorReturnJsonInt,
               PopupKeys::TransferExeErrorReturnJsonIntParse},
    .Codes = {{0, PopupKeys::TransferExeErrorParams, EReport::Bug},
              {1, PopupKeys::TransferExeErrorWrongParams, EReport::Bug},
              {TransferCode::ToSelf, PopupKeys::TransferExeErrorSelf},
              {TransferCode::NoReceiver, PopupKeys::TransferAccountNotFound},
              {TransferCode::ReceiverHasNoAccount, PopupKeys::TransferNoBankAccount},
              {TransferCode::WrongPin, PopupKeys::TransferWrongPIN},
              {TransferCode::ReceiverFull, PopupKeys::TransferAccountFull},
              {TransferCode::LevelTooLow, PopupKeys::TransferLevel}},
    .Results = {{TransferResult::MoneyShort, PopupKeys::TransferNotEnough, EReport::None,
                 [](const Reply& reply) { BookBalances(reply, false); }}}};

// Sends money from the player's account to another's. A refusal leaves the inputs as they were typed.
class TransferPanel : public BankPanel {
public:
    void Describe(Fields& fields) override {
        BankPanel::Describe(fields);
        FIELDS(UsernameInput, AmountInput, PasswordInput);
        HANDLERS(OnClick_Transfer);
    }

private:
    void OnClick_Transfer() {
        const auto amount = ReadAmount(*AmountInput, PopupKeys::TransferMinLimit);
        if (!amount) return;
        if (Account().Bank < *amount) {
            return ShowOutcome(PopupKeys::TransferExceedLimit, {}, {Format(Formats::Money, Account().Bank)});
        }
        if (!CheckPin(*PasswordInput, PopupKeys::InvalidPINNumber)) return;

        const std::string name = TypedName(*UsernameInput);
        RECEIVER_LOOKUP.Find(name, Bound(this, &TransferPanel::Transfer, *amount, name));
    }

    void Transfer(int64_t amount, const std::string& name, const std::string& receiverID) {
        const auto onReply = [amount, name, back = BackToMenu, clear = Clearing(Inputs)](const Reply& reply) {
            if (reply.Code() == TransferCode::NoAccount) {
                ShowNoAccount(back);
                return true;
            }
            if (reply.ResultCode() != TransferResult::Transferred) return false;
            Account().SyncBankAccount(reply.Require<int64_t>(JsonKeys::Bank));
            clear();
            ShowOutcome(GoodNews(PopupKeys::TransferSuccess), {}, {Format(Formats::Money, amount), name});
            SoundManager::PlayOneShotSFX(Sounds::BankOperation);
            return true;
        };
        TRANSFER_LADDER.Send({{"ID", receiverID}, {"Amount", amount}, {"Password", PasswordInput->GetText()}}, onReply);
    }

    Ref<InputField> UsernameInput, AmountInput, PasswordInput;
};
REGISTER_COMPONENT(TransferPanel);

}  // namespace
}  // namespace game
