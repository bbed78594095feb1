#include "server/steps/MoneyMoves.h"

#include <algorithm>
#include <stdexcept>

namespace server {

Funds Funds::CashOf(Purse& purse) {
    return Funds{Compartment{&purse.Money.Cash}};
}

Funds Funds::BankOf(Purse& purse) {
    return Funds{Compartment{&purse.Bank}};
}

Funds Funds::PocketsOf(Purse& purse) {
    const Compartment cash{&purse.Money.Cash};
    const Compartment safe{&purse.Money.Safe, purse.SafeCapacity.Capacity};
    return {{cash, safe}, {safe, cash}};
}

Funds Funds::AllOf(Purse& purse) {
    Funds funds = PocketsOf(purse);
    funds.Gives.push_back({&purse.Bank});
    return funds;
}

Funds Funds::SafeOf(Gang& gang) {
    return Funds{Compartment{&gang.Safe.Money, gang.Safe.Capacity}};
}

Funds Funds::Pot(std::int64_t& amount) {
    return Funds{Compartment{&amount}};
}

std::int64_t Funds::Balance() const {
    std::int64_t balance = 0;
    for (const Compartment& each : Gives) balance += *each.Amount;
    return balance;
}

std::int64_t Funds::Room() const {
    std::int64_t room = 0;
    for (const Compartment& each : Takes) room += std::max<std::int64_t>(each.Ceiling - *each.Amount, 0);
    return room;
}

std::int64_t MoveWhatFits(const Funds& from, const Funds& to, std::int64_t atMost) {
    const std::int64_t amount = std::max<std::int64_t>(std::min({atMost, from.Balance(), to.Room()}), 0);
    for (std::int64_t left = amount; const Funds::Compartment& each : from.Gives) {
        const std::int64_t part = std::min(left, *each.Amount);
        *each.Amount -= part;
        left -= part;
    }
    for (std::int64_t left = amount; const Funds::Compartment& each : to.Takes) {
        const std::int64_t part = std::clamp<std::int64_t>(each.Ceiling - *each.Amount, 0, left);
        *each.Amount += part;
        left -= part;
    }
    return amount;
}

void MoveOrRefuse(const Funds& from, const Funds& to, std::int64_t amount, Reply tooLittle, Reply noRoom) {
    if (amount < 0) throw std::invalid_argument{"a negative amount cannot be moved"};
    RefuseIf(from.Balance() < amount, std::move(tooLittle));
    RefuseIf(to.Room() < amount, std::move(noRoom));
    MoveWhatFits(from, to, amount);
}

}  // namespace server
