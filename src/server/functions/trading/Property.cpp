/*
 * Sells a player the warehouse or one of the businesses. Both handlers read the arguments first,
 * then go through the refusals, and change what the player owns only once the payment has gone
 * through.
 */
#include "rules/Property.h"

#include <algorithm>

#include "server/runner/Function.h"
#include "server/steps/Payment.h"
#include "server/steps/Penalties.h"

namespace server {
namespace {

Reply BuyWarehouse(Call& call) {
    using namespace BuyWarehouseReply;
    const EPaymentMethod method = ReadPaymentMethod(call, "PaymentMethod");

    RefuseWithPenalty(call);
    RefuseIf(call.Player.bWarehouse, ALREADY_BOUGHT);
    RefuseIf(call.Level() < call.Tuning.LevelLimits.Warehouse, LEVEL_TOO_LOW);
    PayOrRefuse(call, PropertyCost(call.Tuning, call.Tuning.WarehouseData.Price), method);

    call.Player.bWarehouse = true;
    return BOUGHT;
}

// A business is asked for by its index, but owned by its place in the order of price.
Reply BuyBusiness(Call& call) {
    using namespace BuyBusinessReply;
    const int index = call.Arguments.Int("Index");
    const EPaymentMethod method = ReadPaymentMethod(call, "PaymentMethod");
    const std::vector<BusinessData>& businesses = call.Tuning.BusinessesData;
    Player& player = call.Player;

    RefuseWithPenalty(call);
    const auto business = std::ranges::find(businesses, index, &BusinessData::Index);
    RefuseIf(business == businesses.end(), NO_SUCH_BUSINESS);
    // The third business in the list has the deed 1 << 2 = 4, so a player with Businesses == 5
    // owns the first and the third. Moving an entry within the list would change what players own.
    const int deed = 1 << (business - businesses.begin());
    RefuseIf((player.Businesses & deed) != 0, ALREADY_BOUGHT);
    RefuseIf(call.Level() < business->Unlock, LEVEL_TOO_LOW);
    PayOrRefuse(call, PropertyCost(call.Tuning, ListedPrice(*business)), method);

    player.Businesses |= deed;
    // Each business raises the limit of the deposit by its own capacity, up to MAX_MONEY at most.
    AddClamped(player.Deposit.Limit, business->Capacity, 0, MAX_MONEY);
    return BOUGHT;
}

const Function WAREHOUSE{API::BuyWarehouse, BuyWarehouse};
const Function BUSINESS{API::BuyBusiness, BuyBusiness};

}  // namespace
}  // namespace server
