#pragma once

#include "server/runner/Call.h"

namespace server {

// Takes the price in coins, or in money from cash, safe and bank, or refuses with `cannotAfford`.
void PayOrRefuse(Player& player, const Prices_Json& prices, EPaymentMethod method, Reply cannotAfford);
// The usual refusal is the `Shortfall`.
void PayOrRefuse(Player& player, const Prices_Json& prices, EPaymentMethod method);

EPaymentMethod ReadPaymentMethod(const Call& call, std::string_view argument);

// {Cash, Safe, Bank, Coins}, by which the game corrects its own balances.
Reply Balances(const Player& player);
// Only the balances of that method, for a caller that tells from them what fell short.
Reply Shortfall(const Player& player, EPaymentMethod method);

}  // namespace server
