#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/sound/SoundManager.h"
#include "game/homes/bank/BankPanel.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "rules/homes/Bank.h"
#include "strings/Sounds.h"

namespace game {
namespace {

const ReplyLadder OPEN_LADDER{
    .Function = API::OpenBankAccount,
    .Errors = {PopupKeys::BankOpenAccountError, PopupKeys::BankOpenAccountExeError,
               PopupKeys::BankOpenAccountExeErrorReturn, PopupKeys::BankOpenAccountExeErrorReturn},
    .Codes = {{0, PopupKeys::BankOpenAccountExeErrorParams, EReport::Bug},
              {1, PopupKeys::BankOpenAccountExeErrorWrongParams, EReport::Bug}},
    .bReadsPenalty = true};

bool OnOpenAccountSuccess(const Action& backToMenu, const Reply& reply) {
    const auto conclude = [&](bool bHasAccount, News news) {
        Account().bHasBankAccount = bHasAccount;
        GameManager::Instance->CurrentPlace->RefreshHints();
        ShowOutcome(news, backToMenu);
        return true;
    };
    if (reply.Code() == OpenAccountCode::LevelTooLow) return conclude(false, PopupKeys::BankOpenAccountLevel);
    if (reply.Code() == OpenAccountCode::AlreadyHave) return conclude(true, PopupKeys::BankOpenAccountAlreadyHave);
    if (reply.Code() != OpenAccountCode::Opened) return false;
    SoundManager::PlayOneShotSFX(Sounds::Marriage);
    return conclude(true, GoodNews(PopupKeys::BankOpenAccountSuccess));
}

// Takes the PIN of a new account.
class OpenAccountPanel : public BankPanel {
public:
    void Describe(Fields& fields) override {
        BankPanel::Describe(fields);
        FIELDS(PasswordInput);
        HANDLERS(OnClick_Open);
    }

private:
    void OnClick_Open() {
        if (!CheckPin(*PasswordInput, PopupKeys::InvalidPINNumber)) return;
        OPEN_LADDER.Send({{"Password", PasswordInput->GetText()}}, std::bind_front(OnOpenAccountSuccess, BackToMenu));
    }

    Ref<InputField> PasswordInput;
};
REGISTER_COMPONENT(OpenAccountPanel);

}  // namespace
}  // namespace game
