#pragma once

#include "server/runner/Call.h"

namespace server {

// Nobody is charged other than they were shown. Where the game says what it showed, and that is not the price any more,
// this refuses with {CurrentPrices}.
void RequireShownPrice(const Call& call, const Prices_Json& prices, EPaymentMethod method);
// After that check, takes the price in coins, or in money from cash, safe and bank, or refuses with `cannotAfford`.
void PayOrRefuse(Call& call, const Prices_Json& prices, EPaymentMethod method, Reply cannotAfford);
// The usual refusal is the `Shortfall`.
void PayOrRefuse(Call& call, const Prices_Json& prices, EPaymentMethod method);

EPaymentMethod ReadPaymentMethod(const Call& call, std::string_view argument);

// {Cash, Safe, Bank, Coins}, by which the game corrects its own balances.
Reply Balances(const Player& player);
// The same without the coins.
Reply MoneyBalances(const Player& player);
// Only the balances of that method, for a caller that tells from them what fell short.
Reply Shortfall(const Player& player, EPaymentMethod method);

}  // namespace server
