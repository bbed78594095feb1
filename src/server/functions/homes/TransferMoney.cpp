#include "rules/homes/Bank.h"
#include "server/functions/homes/BankPin.h"
#include "server/runner/Function.h"
#include "server/steps/MoneyMoves.h"

namespace server {
namespace {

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
    return WithBalance(TransferResult::Transferred, sender);
}

const Function FUNCTION{API::TransferMoney, TransferMoney};

}  // namespace
}  // namespace server
