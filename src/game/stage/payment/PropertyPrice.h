#pragma once

#include "engine/text/TextComponent.h"
#include "game/stage/payment/Purchase.h"

namespace game {

class LocalizedText;

// The price tag of the mansion, the warehouse or a business: it takes the day's discount off, and sells at what it
// shows.
class PropertyPrice : public Component {
public:
    // Only what is still on sale advertises its discount.
    void Show(const Prices_Json& listed, bool bIsOnSale = true);
    // As `game::Buy`.
    void Buy(const ReplyLadder& ladder, std::string purpose, Arguments arguments,
             std::function<bool(const Reply&, const Purchase&)> onReply) const;

    void Describe(Fields& fields) override;

private:
    Ref<TextComponent> PriceText, PriceCoinsText;
    Ref<Object> Discount;
    Ref<LocalizedText> DiscountText;

    Prices_Json CurrentPrice;
};

}  // namespace game
