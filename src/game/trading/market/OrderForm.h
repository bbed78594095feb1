#pragma once

#include <optional>
#include <vector>

#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/InputField.h"
#include "engine/ui/controls/Slider.h"
#include "game/account/calls/ServerCall.h"
#include "game/trading/market/PriceViews.h"

namespace game {

// Amounts to buy or to deliver, and what they came to on the screen.
struct Order {
    bool IsEmpty() const { return CountOf(Amounts) == 0; }
    Arguments ToArguments(const Trade& trade) const;

    Cargo Amounts;
    int64_t Total = 0;
};

// A row for each good with its price, its stock and an amount to enter, over the sums. It refuses nothing.
class OrderForm : public Component {
public:
    struct Terms {
        Market Prices;
        Cargo Stock;
        // How full the store or the vehicle is without the order, and what it holds.
        int64_t Occupied = 0;
        int64_t Capacity = 0;
        // What a purchase may cost. A delivery has none, and is bounded by the stock.
        std::optional<int64_t> Budget;
    };

    // The amounts stay as they are.
    void Show(Terms terms);
    void Clear();
    Order Entered() const;

    void Describe(Fields& fields) override;

private:
    void OnChange_Amount() { ShowSums(); }
    void OnEndEdit_Amount(int good);
    void OnClick_Most(int good);
    void ShowSums();

    std::vector<Ref<Quote>> Quotes;
    std::vector<Ref<TextComponent>> InventoryTexts;
    std::vector<Ref<InputField>> Inputs;
    Ref<TextComponent> CapacityText, TotalPriceText;
    Ref<Slider> CapacityBar;
    // Disabled while there is nothing to order.
    Ref<Button> ConfirmButton;
    // Of a sum that is in order, and of one that is too much.
    Color TotalColor, ExcessColor;

    Terms Current;
};

}  // namespace game
