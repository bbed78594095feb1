/*
 * Works out what a load is worth, whether it gets through and what the police take. A cargo is a
 * list of amounts in the order of its trade's goods, and reading, pricing and itemizing all depend
 * on that order. The outcome is only returned, so the caller has to change the stock, the safe and
 * the vehicle.
 */
#include "server/functions/trading/Deliveries.h"

#include <algorithm>

#include "server/steps/Payment.h"

namespace server {
namespace {

// Rounded up, so that no load is too small to lose anything.
Cargo Seize(Call& call, Cargo load) {
    const Range<int>& share = call.Content.Get<DeliveryTuning>().SeizedPercent;
    // The share is drawn anew for each good. At 10 percent, 7 units give 70 + 99 = 169, so 1 is
    // seized, while 0 units give 99 and stay at 0. The wide type keeps the product from
    // overflowing.
    for (int& amount : load) amount = static_cast<int>((std::int64_t{amount} * share.Draw(call.Luck) + 99) / 100);
    return load;
}

int ExperienceFor(const DeliveryTuning& tuning, std::int64_t earning) {
    const auto [least, most] = tuning.Experience;
    // With 5 as the least, 50 as the most and 1000 per point, an earning of 12000 gives 5 + 12 =
    // 17, and one of 90000 gives 95, which is cut to 50.
    return static_cast<int>(std::min<std::int64_t>(least + earning / tuning.WorthPerPoint, most));
}

}  // namespace

Cargo ReadCargo(const Call& call, const Trade& trade, int empty) {
    const Fields amounts = call.Arguments.Object(trade.Argument);
    Cargo cargo;
    // A good that is not named still gets a 0, so that positions in the cargo keep matching the
    // trade's goods.
    for (const std::string_view good : trade.Goods) cargo.push_back(amounts.Has(good) ? amounts.Int(good) : 0);
    RefuseIf(CountOf(cargo) == 0, empty);
    return cargo;
}

std::int64_t AgreedWorth(const Call& call, const Cargo& cargo, const Market& market) {
    const std::int64_t worth = WorthOf(cargo, market);
    RequireShownPrice(call, {.Money = worth}, EPaymentMethod::Money);
    return worth;
}

Delivery RollDelivery(Call& call, const Cargo& load, const Market& market, float chance) {
    Delivery delivery{.bIsCaught = !call.Luck.Chance(chance), .Earning = AgreedWorth(call, load, market)};
    if (delivery.bIsCaught) {
        delivery.Seized = Seize(call, load);
        delivery.Earning -= WorthOf(delivery.Seized, market);
    }
    // This follows the seizure, so a caught delivery brings experience only for what was left.
    delivery.Experience = ExperienceFor(call.Content.Get<DeliveryTuning>(), delivery.Earning);
    return delivery;
}

Reply Itemize(const Trade& trade, const Cargo& cargo) {
    boost::json::object amounts;
    for (std::size_t good = 0; good < cargo.size(); ++good) amounts[trade.Goods[good]] = cargo[good];
    return Json(amounts);
}

Impound ImpoundOf(const Call& call, std::string_view itemID) {
    const auto& tuning = call.Content.Get<DeliveryTuning>();
    const Vehicle& vehicle = call.Items.AllVehicles.At(itemID);
    const float share = tuning.ImpoundFeePercent / 100;
    return {call.Now + std::chrono::minutes{tuning.ImpoundMinutes},
            AtLeastOne(share * static_cast<float>(vehicle.Price), share * static_cast<float>(vehicle.Coins))};
}

}  // namespace server
