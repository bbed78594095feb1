#pragma once

#include "server/runner/Call.h"
#include "server/runner/Reply.h"
#include "server/steps/Payment.h"

namespace server {

// A stake may come out of cash, safe and bank together. The refusal tells the game what the player really has.
inline void CoverOrRefuse(const Player& player, std::int64_t stake) {
    if (player.GetTotalMoney() < stake) Refuse(Shortfall(player, EPaymentMethod::Money));
}

}  // namespace server
