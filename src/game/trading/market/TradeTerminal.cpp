#include "game/trading/market/TradeTerminal.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/stage/ui/UIManager.h"

namespace game {

void TradeTerminal::Initialize(Action onReady) {
    StartTimer();
    onReady();
}

void TradeTerminal::StartTimer() {
    CountdownText->ShowUntil(NextTime(), Bound(this, &TradeTerminal::StartTimer));
    Owner().FindInParents<Place>()->RefreshHints();
}

void TradeTerminal::OnOpened() {
    UIManager::StartFadeOutScreen();
}

void TradeTerminal::OnClosed() {
    UIManager::StartFadeOutScreen();
}

void TradeTerminal::Describe(Fields& fields) {
    Opener::Describe(fields);
    FIELDS(CountdownText);
}

namespace {

// The terminal in the gang's headquarters.
class ArmsTrafficking : public TradeTerminal {
    DateTime NextTime() const override { return Account().NextTimes.ArmsTrafficking; }

    // Other members trade from the same stores.
    void OnOpened() override {
        TradeTerminal::OnOpened();
        Account().Refresh.HurryData();
    }
};
REGISTER_COMPONENT(ArmsTrafficking);

// The one in the warehouse.
class Smuggling : public TradeTerminal {
    DateTime NextTime() const override { return Account().NextTimes.Smuggling; }
};
REGISTER_COMPONENT(Smuggling);

}  // namespace
}  // namespace game
