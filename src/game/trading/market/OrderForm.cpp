#include "game/trading/market/OrderForm.h"

#include <algorithm>

#include "engine/templates/Fields.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/ui/Forms.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"

namespace game {
namespace {

int AmountIn(const InputField& input) {
    return std::max(TypedAmount<int>(input), 0);
}

void Enter(InputField& input, int64_t amount) {
    input.SetTextWithoutNotify(amount > 0 ? std::to_string(amount) : "");
}

}  // namespace

Arguments Order::ToArguments(const Trade& trade) const {
    boost::json::object amounts;
    for (size_t good = 0; good < Amounts.size(); ++good) {
        if (Amounts[good] != 0) amounts[trade.Goods[good]] = Amounts[good];
    }
    return {{trade.Argument, amounts}, {JsonKeys::ShownPrice, Total}};
}

void OrderForm::Show(Terms terms) {
    Current = std::move(terms);
    for (size_t good = 0; good < Quotes.size(); ++good) {
        Quotes[good]->Show(Current.Prices.at(good));
        InventoryTexts[good]->SetText(Format(Formats::Number, Current.Stock.at(good)));
    }
    ShowSums();
}

void OrderForm::Clear() {
    for (const Ref<InputField>& input : Inputs) Enter(*input, 0);
}

Order OrderForm::Entered() const {
    Order order;
    for (const Ref<InputField>& input : Inputs) order.Amounts.push_back(AmountIn(*input));
    order.Total = WorthOf(order.Amounts, Current.Prices);
    return order;
}

void OrderForm::OnEndEdit_Amount(int good) {
    Enter(*Inputs.at(good), AmountIn(*Inputs.at(good)));
}

// As much as the other amounts leave room, money or stock for. With nothing at all to carry it, that is the whole
// stock: the refusal then says what is missing.
void OrderForm::OnClick_Most(int good) {
    Enter(*Inputs.at(good), 0);
    const Order others = Entered();
    const int64_t price = std::max<int64_t>(TodaysPrice(Current.Prices.at(good)), 1);
    const int64_t available = Current.Budget ? (*Current.Budget - others.Total) / price : Current.Stock.at(good);
    const int64_t room = Current.Capacity - Current.Occupied - CountOf(others.Amounts);
    Enter(*Inputs[good], Current.Capacity == 0 ? available : std::min(room, available));
    ShowSums();
    SoundManager::PlaySFX(Sounds::Select);
}

void OrderForm::ShowSums() {
    const Order order = Entered();
    const int64_t filled = Current.Occupied + CountOf(order.Amounts);
    CapacityText->SetText(Format(Formats::Ratio, filled, Current.Capacity));
    CapacityText->SetColor(filled > Current.Capacity ? ExcessColor : Color());
    CapacityBar->SetMaxValue(static_cast<float>(std::max<int64_t>(Current.Capacity, 1)));
    CapacityBar->SetValue(static_cast<float>(filled));
    TotalPriceText->SetText(Format(Formats::Money, order.Total));
    TotalPriceText->SetColor(order.Total > Current.Budget.value_or(order.Total) ? ExcessColor : TotalColor);
    ConfirmButton->SetInteractable(!order.IsEmpty());
}

void OrderForm::Describe(Fields& fields) {
    FIELDS(Quotes, InventoryTexts, Inputs, CapacityText, CapacityBar, ConfirmButton, TotalPriceText, TotalColor,
           ExcessColor);
    HANDLERS(OnChange_Amount, OnEndEdit_Amount, OnClick_Most);
}
REGISTER_COMPONENT(OrderForm);

}  // namespace game
