#include "game/stage/payment/Purchase.h"

#include "game/account/AccountManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Popup.h"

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
                           choose(EPaymentMethod::Coins), offer.MoneyTime, offer.Purpose);
}

void Buy(const ReplyLadder& ladder, const PaymentOffer& offer, Arguments arguments,
         std::function<bool(const Reply&, const Purchase&)> onReply, Action afterOK) {
    const auto offerAnew = [=](const Prices_Json& prices) {
        Buy(ladder, {offer.Purpose, prices, offer.bCoinsOnly, offer.MoneyTime}, arguments, onReply, afterOK);
    };
    OfferPurchase(offer, [=](const Purchase& purchase) mutable {
        const auto onAnswer = [=](const Reply& reply) {
            const auto current = reply.Get<Prices_Json>(JsonKeys::CurrentPrices);
            if (!current) return onReply(reply, purchase);
            ShowOutcome(PopupKeys::PriceChanged, std::bind_front(offerAnew, *current));
            return true;
        };
        arguments.Set("PaymentMethod", purchase.Method);
        arguments.Set(JsonKeys::ShownPrice, purchase.Amount());
        ladder.Send(arguments, onAnswer, afterOK);
    });
}

}  // namespace game
