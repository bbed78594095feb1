#include "game/trading/market/PriceViews.h"

#include <algorithm>

#include "engine/os/OperatingSystem.h"
#include "engine/templates/Fields.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/text/Localization.h"
#include "strings/Formats.h"

namespace game {
namespace {

using std::chrono::days;
using std::chrono::local_days;
using std::chrono::year_month_day;

constexpr float DECREASING_STATUS_ROTATION = 180;
// The week's lowest price still has a bar.
constexpr float SHORTEST_BAR = 0.2f;

constexpr std::array MONTHS{"january", "february", "march",     "april",   "may",      "june",
                            "july",    "august",   "september", "october", "november", "december"};

constexpr std::string_view FIRST_OF_MONTH = "first_of_month";

int64_t PriceOn(const PriceHistory& history, int day) {
    return history.empty() ? 0 : history[std::clamp<int64_t>(day, 0, std::ssize(history) - 1)];
}

void ShowDate(LocalizedText& text, local_days when) {
    const year_month_day date(when);
    const bool bIsMonthFirst = Localization::Singleton->GetDateSystem() == EDateSystem::MDY;
    const char* month = MONTHS[static_cast<unsigned>(date.month()) - 1];
    const int day = static_cast<int>(static_cast<unsigned>(date.day()));
    text.Show(bIsMonthFirst ? fmt::format("{}_day", month) : fmt::format("day_{}", month),
              {day == 1 ? FormatArgument(Localization::Text(FIRST_OF_MONTH)) : FormatArgument(day)});
}

bool IsDate(local_days when, int month, int day) {
    const year_month_day date(when);
    return date.month() / date.day() == std::chrono::month(month) / day;
}

}  // namespace

void DayPrice::Show(const PriceHistory& history, int day) {
    const int64_t price = PriceOn(history, day);
    if (PriceText) PriceText->SetText(Format(Formats::Money, price));
    if (PriceStatus) ShowStatus(price - PriceOn(history, day - 1));
    if (!Bar || history.empty()) return;
    const auto [lowest, highest] = std::ranges::minmax(history);
    const float share =
        highest > lowest ? static_cast<float>(price - lowest) / static_cast<float>(highest - lowest) : 1;
    Bar->SetFill(std::lerp(SHORTEST_BAR, 1.f, share));
}

void DayPrice::ShowStatus(int64_t change) {
    PriceStatus->SetSprite(change == 0 ? NeutralStateIcon : ActiveStateIcon);
    PriceStatus->SetColor(change > 0   ? ColorLibrary::GreenTextColor
                          : change < 0 ? ColorLibrary::RedTextColor
                                       : Color());
    PriceStatus->Owner().SetLocalAngle(change < 0 ? DECREASING_STATUS_ROTATION : 0);
}

void DayPrice::Describe(Fields& fields) {
    FIELDS(PriceText, PriceStatus, Bar, NeutralStateIcon, ActiveStateIcon);
}
REGISTER_COMPONENT(DayPrice);

void Quote::Show(const PriceHistory& history, bool bIsOutOfDate) {
    const int last = static_cast<int>(history.size()) - 1;
    if (Today) Today->Show(history, last);
    int day = last - static_cast<int>(Week.size()) + (bIsOutOfDate ? 2 : 1);
    for (const Ref<DayPrice>& price : Week) price->Show(history, day++);
}

void Quote::Describe(Fields& fields) {
    FIELDS(Today, Week);
}
REGISTER_COMPONENT(Quote);

// West of Greenwich the new prices come on the evening before their date, and count as today's.
void PriceTables::Show(const Market& market, int month, int day) {
    const local_days today = std::chrono::floor<days>(OperatingSystem::Get().GetLocale().ToLocal(Time::Now()));
    const bool bIsCurrent = IsDate(today, month, day) || IsDate(today + days(1), month, day);

    local_days date = today - days(DayTexts.size() - 1);
    for (const Ref<LocalizedText>& text : DayTexts) {
        ShowDate(*text, date);
        date += days(1);
    }
    for (size_t good = 0; good < Quotes.size(); ++good) Quotes[good]->Show(market.at(good), !bIsCurrent);
}

void PriceTables::Describe(Fields& fields) {
    FIELDS(DayTexts, Quotes);
}
REGISTER_COMPONENT(PriceTables);

}  // namespace game
