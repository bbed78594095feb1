#include "game/account/payment/Purchase.h"

#include "game/account/AccountManager.h"
#include "game/frame/ui/UIManager.h"

namespace game {

void Purchase::Pay() const {
    if (Method == EPaymentMethod::Coins) {
        Account().UpdateCoins(-Prices.Coins);
    } else {
        Account().UpdateMoney(-Prices.Money, true, true);
    }
}

void OfferPurchase(const PaymentOffer& offer, std::function<void(const Purchase&)> onChosen) {
    const auto choose = [&](EPaymentMethod method) {
        return std::bind_front(onChosen, Purchase{offer.Prices, method});
    };
    UIManager::ShowPayment(offer.Prices.Money, offer.Prices.Coins, offer.bCoinsOnly, choose(EPaymentMethod::Money),
                           choose(EPaymentMethod::Coins), offer.MoneyTime);
}

void Buy(const ReplyLadder& ladder, const PaymentOffer& offer, Arguments arguments,
         std::function<bool(const Reply&, const Purchase&)> onReply, Action afterOK) {
    OfferPurchase(offer, [=](const Purchase& purchase) mutable {
        arguments.Set("PaymentMethod", purchase.Method);
        ladder.Send(
            arguments, [onReply, purchase](const Reply& reply) { return onReply(reply, purchase); }, afterOK);
    });
}

}  // namespace game
