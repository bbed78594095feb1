#include "game/stage/payment/PropertyPrice.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/text/LocalizedText.h"
#include "rules/Property.h"
#include "strings/Formats.h"

namespace game {

void PropertyPrice::Show(const Prices_Json& listed, bool bIsOnSale) {
    CurrentPrice = PropertyCost(Account(), listed);
    PriceText->SetText(Format(Formats::Money, CurrentPrice.Money));
    PriceCoinsText->SetText(Format(Formats::Number, CurrentPrice.Coins));

    const int discount = Account().Discounts.DiscountProperty;
    Discount->SetActive(bIsOnSale && discount > 0);
    DiscountText->UpdateParameters({discount});
}

void PropertyPrice::Buy(const ReplyLadder& ladder, std::string purpose, Arguments arguments,
                        std::function<bool(const Reply&, const Purchase&)> onReply) const {
    game::Buy(ladder, {std::move(purpose), CurrentPrice}, std::move(arguments), std::move(onReply));
}

void PropertyPrice::Describe(Fields& fields) {
    FIELDS(PriceText, PriceCoinsText, Discount, DiscountText);
}
REGISTER_COMPONENT(PropertyPrice);

}  // namespace game
