#include "server/steps/Payment.h"

#include <stdexcept>

#include "strings/JsonKeys.h"

namespace server {

void RequireShownPrice(const Call& call, const Prices_Json& prices, EPaymentMethod method) {
    if (!call.Arguments.Has(JsonKeys::ShownPrice)) return;
    const std::int64_t price = method == EPaymentMethod::Coins ? prices.Coins : prices.Money;
    RefuseIf(call.Arguments.Long(JsonKeys::ShownPrice) != price, {{JsonKeys::CurrentPrices, prices}});
}

void PayOrRefuse(Call& call, const Prices_Json& prices, EPaymentMethod method, Reply cannotAfford) {
    if (prices.Money < 0 || prices.Coins < 0) throw std::logic_error{"a negative price would pay the buyer"};
    RequireShownPrice(call, prices, method);
    RefuseIf(!call.Player.CanPay(prices, method), std::move(cannotAfford));
    call.Player.Pay(prices, method);
}

void PayOrRefuse(Call& call, const Prices_Json& prices, EPaymentMethod method) {
    PayOrRefuse(call, prices, method, Shortfall(call.Player, method));
}

EPaymentMethod ReadPaymentMethod(const Call& call, std::string_view argument) {
    return call.Arguments.Enum(argument, EPaymentMethod::Money, EPaymentMethod::Coins);
}

Reply Balances(const Player& player) {
    return Shortfall(player, EPaymentMethod::Money).With(Shortfall(player, EPaymentMethod::Coins));
}

Reply MoneyBalances(const Player& player) {
    return Shortfall(player, EPaymentMethod::Money);
}

Reply Shortfall(const Player& player, EPaymentMethod method) {
    if (method == EPaymentMethod::Coins) return {{JsonKeys::Coins, player.Coins}};
    return {{JsonKeys::Cash, player.Money.Cash}, {JsonKeys::Safe, player.Money.Safe}, {JsonKeys::Bank, player.Bank}};
}

}  // namespace server
