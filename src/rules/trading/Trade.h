#pragma once

#include <array>
#include <cstdint>
#include <span>
#include <string_view>
#include <vector>

#include "rules/Tuning.h"
#include "rules/records/GangRecords.h"
#include "strings/JsonParameterKeys.h"

// Arms trafficking and smuggling are one trade in different goods. Whatever lists them has the goods in the same order.
namespace rules {

// So many of each good.
using Cargo = std::vector<int>;
// Oldest first, and today's last.
using PriceHistory = std::vector<std::int64_t>;
using Market = std::vector<PriceHistory>;

// The names under which a cargo is sent.
struct Trade {
    std::string_view Argument;
    std::span<const std::string_view> Goods;
};

inline constexpr std::array ARMS_KEYS{JsonParameterKeys::WeaponBox, JsonParameterKeys::AmmoBox,
                                      JsonParameterKeys::ExplosiveBox};
inline constexpr std::array SMUGGLING_KEYS{JsonParameterKeys::Heroin, JsonParameterKeys::Coke,
                                           JsonParameterKeys::Marijuana, JsonParameterKeys::Meth};
inline constexpr Trade ARMS_TRADE{"Arms", ARMS_KEYS};
inline constexpr Trade SMUGGLING_TRADE{"Smuggling", SMUGGLING_KEYS};

Market MarketOf(const ArmsTraffickingPrices_Json& prices);
Market MarketOf(const SmugglingPrices_Json& prices);
// 0 for a history without a price.
std::int64_t TodaysPrice(const PriceHistory& history);

Cargo CargoOf(const GangInventory_Json& stock);
Cargo CargoOf(const WarehouseInventory_Json& stock);
void SetCargo(GangInventory_Json& stock, const Cargo& cargo);
void SetCargo(WarehouseInventory_Json& stock, const Cargo& cargo);

// The sums stop at the largest number instead of wrapping round.
Cargo Joined(Cargo cargo, const Cargo& more);
Cargo Without(Cargo cargo, const Cargo& part);
std::int64_t CountOf(const Cargo& cargo);
std::int64_t WorthOf(const Cargo& cargo, const Market& market);
bool Covers(const Cargo& stock, const Cargo& cargo);

// The percentage of arms deliveries that get through.
float ArmsChance(const Tuning& tuning, int experience);

// What the four functions answer. A `Code` is the whole reply, and a `Result` stands under "Result".

namespace ArmsBuyReply {
enum Code { NO_BOX = 2, FORBIDDEN };
enum Result { INVENTORY_FULL, OVER_LIMIT, SAFE_SHORT, BOUGHT };
}  // namespace ArmsBuyReply

namespace ArmsSellReply {
enum Code { NO_BOX = 2, FORBIDDEN, OVERLOADED, NO_TRANSPORT_DATA };
enum Result {
    STOCK_SHORT,
    VEHICLE_GONE,
    VEHICLE_IN_USE,
    VEHICLE_IMPOUNDED,
    CAUGHT,
    CAUGHT_WITH_HITMAN_JOB,
    CAUGHT_WITH_PLAYER_LOCATION,
    DELIVERED
};
}  // namespace ArmsSellReply

namespace SmugglingBuyReply {
enum Code { NO_UNIT = 2, NO_WAREHOUSE, INVENTORY_FULL, OVER_LIMIT, BOUGHT };
}

namespace SmugglingSellReply {
enum Code { NO_UNIT = 2, NO_WAREHOUSE, STOCK_SHORT, NO_VEHICLE, OVERLOADED, NO_ITEM, NO_TRANSPORT_DATA };
enum Result { CAUGHT, DELIVERED };
}  // namespace SmugglingSellReply

}  // namespace rules
