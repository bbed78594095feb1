#pragma once

#include <cstdint>
#include <vector>

#include "rules/Limits.h"
#include "server/runner/Call.h"

namespace server {

// Somewhere that money lies. It points into a record, so make one on the spot.
class Funds {
public:
    static Funds CashOf(Purse& purse);
    static Funds BankOf(Purse& purse);
    // Gives from the cash and then the home safe, and fills the safe first: as `Purse::AddMoney` does.
    static Funds PocketsOf(Purse& purse);
    // The same, but it gives from the bank too, as for a purchase.
    static Funds AllOf(Purse& purse);
    static Funds SafeOf(Gang& gang);
    // A sum that is set aside, such as a pending share or a bounty.
    static Funds Pot(std::int64_t& amount);

    std::int64_t Balance() const;
    std::int64_t Room() const;

private:
    friend std::int64_t MoveWhatFits(const Funds& from, const Funds& to, std::int64_t atMost);

    // One stored sum, and the most that it may be.
    struct Compartment {
        std::int64_t* Amount = nullptr;
        std::int64_t Ceiling = MAX_MONEY;
    };

    Funds(std::vector<Compartment> gives, std::vector<Compartment> takes)
        : Gives(std::move(gives)), Takes(std::move(takes)) {}
    explicit Funds(Compartment only) : Funds({only}, {only}) {}

    // Each in the order in which they are used.
    std::vector<Compartment> Gives, Takes;
};

// Money between players and gangs goes only through these two, so that one side loses exactly what the other gains.

// Returns what moved. What is lacking is not made up, and what has no room stays where it was.
std::int64_t MoveWhatFits(const Funds& from, const Funds& to, std::int64_t atMost);
// All of the amount, or a refusal.
void MoveOrRefuse(const Funds& from, const Funds& to, std::int64_t amount, Reply tooLittle, Reply noRoom);

}  // namespace server
