#include "game/trading/market/TradeReplies.h"

#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/Utility.h"
#include "game/frame/text/TimeText.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/Interlude.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr std::string_view NEW_PRICES = "trade_new_prices";

}  // namespace

bool HandleNewPrices(const Reply& reply, Action redraw) {
    if (!reply.Has(JsonKeys::CurrentPrices)) return false;
    CallServer(API::GetDailyUpdates, {}, [redraw = std::move(redraw)](const Reply& today) {
        auto& arms = Account().ArmsTraffickingPrices;
        auto& smuggling = Account().SmugglingPrices;
        arms = today.Get<ArmsTraffickingPrices_Json>(JsonKeys::ArmsTrafficking).value_or(arms);
        smuggling = today.Get<SmugglingPrices_Json>(JsonKeys::Smuggling).value_or(smuggling);
        ShowOutcome(NEW_PRICES);
        redraw();
    });
    return true;
}

void ShowTooSoon(std::string_view popup, DateTime nextTime) {
    ShowOutcome(popup, {}, {GetTimeTextInHMS(Utility::TimeUntil(nextTime) / 1s)});
}

void ShowPurchased(std::string_view popup) {
    ShowOutcome(GoodNews(popup));
    SoundManager::PlayOneShotSFX(Sounds::Buy);
}

void DeliveryRun::Play(Action onArrival) const {
    UIManager::BlackScreen();
    SoundManager::StopMusic(false);
    Interlude::Play(bIsCaught ? "StoppedDeliveryStage" : "DeliveryStage", "interlude_delivery",
                    Sprite::Named(VehicleItemID + "-views#2"));
    GameManager::Instance->PlaySFXCallback(Sound, false, std::move(onArrival));
}

void ReturnFromDelivery() {
    UIManager::StartFadeOutScreen();
    GameManager::Instance->DefaultMusic();
}

}  // namespace game
