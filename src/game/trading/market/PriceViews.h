#pragma once

#include <vector>

#include "engine/ui/Image.h"
#include "game/frame/text/LocalizedText.h"
#include "rules/trading/Trade.h"

// The ways in which a good's price is shown.
namespace game {

// One day's price of a good, with whichever parts its template has: the figure, a sign for how it has moved since the
// day before, and a bar.
class DayPrice : public Component {
public:
    // A day beyond the history has the price at its end. The bar goes from the history's lowest price to its highest.
    void Show(const PriceHistory& history, int day);

    void Describe(Fields& fields) override;

private:
    void ShowStatus(int64_t change);

    Ref<TextComponent> PriceText;
    Ref<Image> PriceStatus, Bar;
    Sprite NeutralStateIcon, ActiveStateIcon;
};

// A good's price today, after those of the days before.
class Quote : public Component {
public:
    // Prices that are out of date end yesterday, and today's repeats the last of them.
    void Show(const PriceHistory& history, bool bIsOutOfDate = false);

    void Describe(Fields& fields) override;

private:
    Ref<DayPrice> Today;
    std::vector<Ref<DayPrice>> Week;
};

// The week's prices of all goods, under the dates.
class PriceTables : public Component {
public:
    // The month and the day are those of the last prices.
    void Show(const Market& market, int month, int day);

    void Describe(Fields& fields) override;

private:
    std::vector<Ref<LocalizedText>> DayTexts;
    std::vector<Ref<Quote>> Quotes;
};

}  // namespace game
