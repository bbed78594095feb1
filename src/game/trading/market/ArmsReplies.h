#pragma once

#include "game/gang/GangLadder.h"
#include "game/trading/market/TradeReplies.h"
#include "game/trading/market/TradeUI.h"

// What the server answers to the gang's purchases and runs, and what follows from it.
namespace game::ArmsReplies {

extern const GangLadder BUY_LADDER;
extern const GangLadder SELL_LADDER;

bool OnBuySuccess(const TradeUI::Updates& screen, const Reply& reply);
// `chooseAgain` is for a vehicle that turns out not to be there for the run.
bool OnSellSuccess(const DeliveryRun& run, const TradeUI::Updates& screen, const Action& chooseAgain,
                   const Reply& reply);

}  // namespace game::ArmsReplies
