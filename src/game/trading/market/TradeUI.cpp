#include "game/trading/market/TradeUI.h"

#include "engine/os/OperatingSystem.h"
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/ui/Forms.h"
#include "game/trading/market/TradeReplies.h"
#include "game/trading/market/TradeTerminal.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"

namespace game {
namespace {

// The player's own times between which the prices change: the whole hour nearest to midnight UTC, and 55 minutes on.
FormatArguments HourOfNewPrices() {
    using namespace std::chrono;
    const DateTime midnight = floor<days>(Time::Now());
    const TimeSpan offset =
        OperatingSystem::Get().GetLocale().ToLocal(midnight).time_since_epoch() - midnight.time_since_epoch();
    const DateTime from = midnight + hours(std::lround(offset / 1.0h)) - offset;
    return {GetClockText(from), GetClockText(from + 55min)};
}

}  // namespace

void TradeUI::Initialize() {
    Hud = {EHud::MenuBar, EHud::Statistics};
    Info_InfoText->UpdateParameters(HourOfNewPrices());
    NextTimeCountdown();
    ShowOnly(*Main);
    StartRoutine(FollowPrices());
}

// A trader may be waiting for the day's new prices. Only an order keeps those that it was begun at, so that no deal is
// made at a price that nobody had time to read.
Routine TradeUI::FollowPrices() {
    for (;;) {
        const DateTime end = Account().DailyUpdateTime;
        while (Account().DailyUpdateTime == end) co_await NextFrame();
        if (!Buy->Owner().IsActiveSelf() && !Sell->Owner().IsActiveSelf()) Redraw();
    }
}

TradeTerminal& TradeUI::Terminal() const {
    return dynamic_cast<TradeTerminal&>(*IngameUI);
}

void TradeUI::Redraw() {
    const Books books = ReadBooks();
    CapitalMoneyText->SetText(Format(Formats::Money, books.Capital));
    for (size_t good = 0; good < TodaysQuotes.size(); ++good) TodaysQuotes[good]->Show(books.Prices.at(good));
    Tables->Show(books.Prices, books.PricesMonth, books.PricesDay);
    Buy->Show({books.Prices, books.Stock, CountOf(books.Stock), books.InventoryLimit, books.Capital});
    Sell->Show({books.Prices, books.Stock, 0, MaxCapacity()});
}

void TradeUI::NextTimeCountdown() {
    const DateTime next = Terminal().NextTime();
    const bool bIsWaiting = next > Time::Now();
    SellButton->SetInteractable(!bIsWaiting);
    Hint->SetActive(!bIsWaiting);
    NextTimeText->ShowUntil(next, Bound(this, &TradeUI::NextTimeCountdown));
}

void TradeUI::ShowOnly(Object& panel) {
    ShowPanel(panel);
    BackButton->SetActive(Main != &panel);
    Redraw();
}

void TradeUI::TurnTo(Object& panel) {
    ShowOnly(panel);
    SoundManager::PlayOneShotSFX(Sounds::Tap);
}

void TradeUI::OpenForm(OrderForm& form) {
    form.Clear();
    TurnTo(form.Owner());
}

bool TradeUI::WarnIfUnaffordable(const Order& order, const PurchaseRefusals& refusals) const {
    const Books books = ReadBooks();
    const int64_t room = books.InventoryLimit - CountOf(books.Stock);
    if (room <= 0) {
        ShowOutcome(refusals.InventoryFull);
    } else if (CountOf(order.Amounts) > room) {
        ShowOutcome(refusals.InventoryLimit, {}, {Format(Formats::Number, room)});
    } else if (books.Capital < order.Total) {
        ShowOutcome(refusals.NotEnoughMoney);
    } else {
        return false;
    }
    return true;
}

bool TradeUI::WarnIfTooSoon(std::string_view popup) const {
    if (Terminal().NextTime() <= Time::Now()) return false;
    ShowTooSoon(popup, Terminal().NextTime());
    return true;
}

TradeUI::Updates TradeUI::ScreenUpdates() {
    const auto startTimers = [this] {
        Terminal().StartTimer();
        NextTimeCountdown();
    };
    const auto afterPurchase = [this] {
        Buy->Clear();
        Redraw();
    };
    const auto afterDelivery = [this, startTimers] {
        startTimers();
        ShowOnly(*Main);
    };
    return {.Redraw = Bound(this, &TradeUI::Redraw),
            .AfterPurchase = Bound(this, afterPurchase),
            .AfterDelivery = Bound(this, afterDelivery),
            .StartTimers = Bound(this, startTimers),
            .Close = Bound(this, &TradeUI::Close)};
}

void TradeUI::Describe(Fields& fields) {
    OpenedScreen::Describe(fields);
    FIELDS(Main, Buy, Sell, Tables, Info, BackButton, CapitalMoneyText, TodaysQuotes);
    FIELDS(SellButton, NextTimeText, Hint, Info_InfoText);
    HANDLERS(OnClick_Buy, OnClick_Sell, OnClick_Tables, OnClick_Info, OnClick_Back, OnClick_Order, OnClick_Deliver);
}

}  // namespace game
