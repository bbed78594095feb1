#pragma once

#include "rules/Tuning.h"

// The mansion, the warehouse and the businesses are all bought alike.
namespace rules {

// Today's price of what is listed at that.
inline Prices_Json PropertyCost(const Tuning& tuning, const Prices_Json& listed) {
    return Discounted(listed, tuning.Discounts.DiscountProperty);
}

inline Prices_Json ListedPrice(const BusinessData& business) {
    return {business.Price, business.PriceCoins};
}

namespace BuyWarehouseReply {
enum Code { ALREADY_BOUGHT = 2, LEVEL_TOO_LOW, BOUGHT };
}

namespace BuyBusinessReply {
enum Code { NO_SUCH_BUSINESS = 2, ALREADY_BOUGHT, LEVEL_TOO_LOW, BOUGHT };
}

}  // namespace rules
