#include "engine/templates/Fields.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/homes/bank/BankPanel.h"
#include "rules/homes/Bank.h"

namespace game {
namespace {

const ReplyLadder CHANGE_LADDER{
    .Function = API::BankChangePassword,
    .Errors = {PopupKeys::BankChangePINError, PopupKeys::BankChangePINExeError,
               PopupKeys::BankChangePINExeErrorReturnInt, PopupKeys::BankChangePINExeErrorReturn},
    .Codes = {{0, PopupKeys::BankChangePINExeErrorParams, EReport::Bug},
              {1, PopupKeys::BankChangePINExeErrorWrongParams, EReport::Bug}}};

// Swaps the account's PIN for another, which is typed twice.
class ChangePinPanel : public BankPanel {
public:
    void Describe(Fields& fields) override {
        BankPanel::Describe(fields);
        FIELDS(OldPassword, NewPassword, VerifyPassword);
        HANDLERS(OnClick_Change);
    }

private:
    bool CheckInputs() const {
        if (!CheckPin(*OldPassword, PopupKeys::BankChangePINInvalidOld) ||
            !CheckPin(*NewPassword, PopupKeys::BankChangePINInvalidNew) ||
            !CheckPin(*VerifyPassword, PopupKeys::BankChangePINInvalidVerify)) {
            return false;
        }
        if (NewPassword->GetText() == VerifyPassword->GetText()) return true;
        ShowOutcome(PopupKeys::BankChangePINVerifyFail, Clearing({NewPassword, VerifyPassword}));
        return false;
    }

    void OnClick_Change() {
        if (!CheckInputs()) return;
        const auto onReply = [back = BackToMenu, clearOld = Clearing({OldPassword}),
                              clearAll = Clearing(Inputs)](const Reply& reply) {
            if (reply.Code() == ChangePinCode::NoAccount) {
                ShowNoAccount(back);
            } else if (reply.Code() == ChangePinCode::WrongPin) {
                ShowOutcome(PopupKeys::BankChangePINWrongPIN, clearOld);
            } else if (reply.Code() == ChangePinCode::Changed) {
                clearAll();
                ShowOutcome(GoodNews(PopupKeys::BankChangePINSuccess), back);
            } else {
                return false;
            }
            return true;
        };
        CHANGE_LADDER.Send({{"OldPassword", OldPassword->GetText()}, {"NewPassword", NewPassword->GetText()}}, onReply);
    }

    Ref<InputField> OldPassword, NewPassword, VerifyPassword;
};
REGISTER_COMPONENT(ChangePinPanel);

}  // namespace
}  // namespace game
