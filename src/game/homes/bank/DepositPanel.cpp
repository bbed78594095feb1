#include "engine/templates/Fields.h"
#include "engine/ui/controls/Slider.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/Booking.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Countdown.h"
#include "game/homes/bank/BankPanel.h"
#include "game/homes/bank/BankUI.h"
#include "rules/homes/Bank.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"

namespace game {
namespace {

const ReplyLadder DEPOSIT_LADDER{
    .Function = API::DepositMoney,
    .Errors = {PopupKeys::DepositError, PopupKeys::DepositExeError, PopupKeys::DepositExeReturnInt,
               PopupKeys::DepositExeReturnJson, PopupKeys::DepositExeReturnJsonInt,
               PopupKeys::DepositExeReturnJsonIntParse},
    .Codes = {{0, PopupKeys::DepositExeErrorParams, EReport::Bug},
              {1, PopupKeys::DepositExeErrorWrongParams, EReport::Bug}},
    .Results = {{DepositResult::MoneyShort, PopupKeys::DepositNotEnough, EReport::None,
                 [](const Reply& reply) { BookBalances(reply, false); }}},
    .bReadsPenalty = true};

int64_t RemainingLimit() {
    return Account().DepositMoney.Limit - Account().DepositMoney.Amount;
}

void ShowOverLimit() {
    ShowOutcome(PopupKeys::DepositExceedLimit, {}, {Format(Formats::Money, RemainingLimit())});
}

void BookDeposit(int64_t amount, bool bOpensWindow) {
    AccountManager& account = Account();
    if (bOpensWindow) {
        account.DepositMoney.Amount = 0;
        account.NextTimes.Deposit = Time::Now() + account.CooldownTimes.Deposit;
    }
    const int64_t net = AfterTax(account, amount);
    account.UpdateBankAccount(net, false);
    account.UpdateMoney(-amount, false);
    account.DepositMoney.Amount += amount;

    ShowOutcome(GoodNews(PopupKeys::DepositSuccess), {}, {Format(Formats::Money, net)});
    SoundManager::PlayOneShotSFX(Sounds::BankOperation);
    Notifications::SetupNotification(Notifications::DEPOSIT_MONEY);
}

// True for the refusals that name a limit.
bool BookLimit(const Reply& reply) {
    const auto limit = reply.Int64(JsonKeys::Limit);
    if (!limit) return false;
    if (reply.ResultCode() == DepositResult::OverWhatIsLeft) {
        Account().DepositMoney = {*limit, reply.Require<int64_t>(JsonKeys::Amount)};
        ShowOverLimit();
    } else if (reply.ResultCode() == DepositResult::OverLimit) {
        Account().DepositMoney = {*limit, 0};
        Account().NextTimes.Deposit = Time::Now();
        ShowOverLimit();
    } else if (reply.ResultCode() == DepositResult::AccountFull) {
        ShowOutcome(*limit != 0 ? PopupKeys::DepositNumberLimit : PopupKeys::DepositAccountFull, {},
                    {Format(Formats::Money, *limit)});
    } else {
        return false;
    }
    return true;
}

// Moves money from the pocket and the safe into the account, up to the limit of the running window.
class DepositPanel : public BankPanel {
public:
    void Describe(Fields& fields) override {
        BankPanel::Describe(fields);
        FIELDS(DescriptionText, LimitText, LimitBar, LimitTimeText, AmountInput);
        HANDLERS(OnClick_Deposit);
    }

private:
    void OnOpened() override { FollowWindow(); }

    void FollowWindow() {
        ShowLimit();
        LimitTimeText->Owner().SetActive(true);
        LimitTimeText->Start(Account().NextTimes.Deposit, Bound(this, &DepositPanel::EndWindow));
    }

    void EndWindow() {
        Account().DepositMoney.Amount = 0;
        LimitTimeText->Owner().SetActive(false);
        ShowLimit();
    }

    void ShowLimit() {
        const int64_t limit = Account().DepositMoney.Limit;
        DescriptionText->UpdateParameters({Format(Formats::Money, limit), TaxRateText()});
        LimitText->UpdateParameters({Format(Formats::Money, RemainingLimit())});
        LimitBar->SetMaxValue(static_cast<float>(limit));
        LimitBar->SetValue(static_cast<float>(RemainingLimit()));
    }

    void OnClick_Deposit() {
        const auto amount = ReadAmount(*AmountInput, PopupKeys::DepositMinLimit);
        if (!amount) return;
        if (Account().Money.Cash + Account().Money.Safe < *amount) return ShowOutcome(PopupKeys::DepositNotEnough);
        if (RemainingLimit() < *amount) return ShowOverLimit();

        const auto onReply = [amount = *amount, back = BackToMenu, clear = Clearing(Inputs),
                              redraw = Bound(this, &DepositPanel::FollowWindow)](const Reply& reply) {
            if (reply.Code() == DepositCode::NoAccount) {
                ShowNoAccount(back);
            } else if (reply.ResultCode() == DepositResult::Deposited) {
                BookDeposit(amount, reply.Int(JsonKeys::Time) == 1);
                clear();
            } else if (!BookLimit(reply)) {
                return false;
            }
            redraw();
            return true;
        };
        DEPOSIT_LADDER.Send({{"Type", DEPOSIT_TYPE}, {"Amount", *amount}}, onReply);
    }

    Ref<LocalizedText> DescriptionText, LimitText;
    Ref<Slider> LimitBar;
    Ref<Countdown> LimitTimeText;
    Ref<InputField> AmountInput;
};
REGISTER_COMPONENT(DepositPanel);

}  // namespace
}  // namespace game
