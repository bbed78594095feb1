#pragma once

#include <functional>
#include <optional>
#include <string>

#include "game/account/calls/ReplyLadder.h"
#include "rules/Prices.h"

namespace game {

// What the payment dialog puts to the player.
struct PaymentOffer {
    // What it pays for: a thing's name, or the key of a text.
    std::string Purpose;
    Prices_Json Prices;
    bool bCoinsOnly = false;
    // Until then, only coins are taken.
    std::optional<DateTime> MoneyTime;
};

// An offer that the player took.
struct Purchase {
    // Takes the price out of the account, as the server did, and shows it on the HUD.
    void Pay() const;
    int64_t Amount() const { return Method == EPaymentMethod::Coins ? Prices.Coins : Prices.Money; }

    Prices_Json Prices;
    EPaymentMethod Method = EPaymentMethod::Money;
};

// Opens the payment dialog. `onChosen` runs for a method that the player can afford, with the dialog still open.
void OfferPurchase(const PaymentOffer& offer, std::function<void(const Purchase&)> onChosen);

// The whole of a purchase: the dialog, then the ladder's function with "PaymentMethod" added to its arguments.
// If the server's price is no longer the one shown, the player is told so and gets the dialog again with the new one.
// `onReply` is as for `ReplyLadder::Send`; for a success it pays, and ends with ShowOutcome, which closes the dialog.
void Buy(const ReplyLadder& ladder, const PaymentOffer& offer, Arguments arguments,
         std::function<bool(const Reply&, const Purchase&)> onReply, Action afterOK = {});

}  // namespace game
