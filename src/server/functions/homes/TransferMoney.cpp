#include "rules/homes/Bank.h"
#include "server/functions/homes/BankPin.h"
#include "server/runner/Function.h"
#include "server/steps/Gifts.h"
#include "server/steps/MoneyMoves.h"

namespace server {
namespace {

// What a newcomer has sent to others, less what others have sent them.
struct GivenAway {
    static constexpr std::string_view KEY = "GivenAway";

    std::int64_t Money = 0;
};
BOOST_DESCRIBE_STRUCT(GivenAway, (), (Money))

// A new account is given enough to be worth signing up for again and again. Until its player can be attacked, little
// more leaves it than others have sent there.
constexpr std::int64_t NEWCOMERS_GIFTS = 2000;

bool IsNewcomer(const Call& call) {
    return call.Level() < call.Tuning.LevelLimits.Murder;
}

std::int64_t GivenAwayBy(const Player& player) {
    return player.Recall<GivenAway>().value_or(GivenAway{}).Money;
}

void CountGift(const Call& call, std::int64_t amount) {
    if (IsNewcomer(call)) call.Player.Remember(GivenAway{GivenAwayBy(call.Player) + amount});
}

Reply WithBalance(int result, const Player& sender) {
    return {{JsonKeys::Result, result}, {JsonKeys::Bank, sender.Bank}};
}

Reply TransferMoney(Call& call) {
    const std::string receiverID = call.Arguments.Text("ID");
    const std::int64_t amount = call.Arguments.Long("Amount", MIN_BANK_AMOUNT);
    const std::string pin = ReadPin(call, "Password");
    Player& sender = call.Player;

    Player& receiver = OrRefuse(call.World.FindPlayer(receiverID), TransferCode::NoReceiver);
    RefuseIf(&receiver == &sender, TransferCode::ToSelf);
    RefuseIf(!receiver.bHasBankAccount, TransferCode::ReceiverHasNoAccount);
    RefuseIf(!sender.bHasBankAccount, TransferCode::NoAccount);
    if (!TryPin(call, pin)) return TransferCode::WrongPin;

    MoveOrRefuse(Funds::BankOf(sender), Funds::BankOf(receiver), amount,
                 WithBalance(TransferResult::MoneyShort, sender), TransferCode::ReceiverFull);
    CountGift(call, amount);
    CountGift(call.For(receiver), -amount);
    RefuseIf(IsNewcomer(call) && GivenAwayBy(sender) > NEWCOMERS_GIFTS, TransferCode::LevelTooLow);
    RecordGift(receiver, sender.Name, amount);
    return WithBalance(TransferResult::Transferred, sender);
}

const Function FUNCTION{API::TransferMoney, TransferMoney};

}  // namespace
}  // namespace server
