/*
 * Ties each kind of goods to its own stock field in the warehouse record.
 */
#pragma once

#include <array>
#include <cstdint>

#include "rules/records/PlayerRecords.h"

namespace rules {

// What a warehouse holds. The numbers are sent.
enum class EGoods : std::uint8_t { Heroin, Coke, Marijuana, Meth };
inline constexpr std::array ALL_GOODS{EGoods::Heroin, EGoods::Coke, EGoods::Marijuana, EGoods::Meth};

inline int& StockOf(WarehouseInventory_Json& warehouse, EGoods goods) {
    // Must keep the order of EGoods: Marijuana is 2 and picks the third pointer. A number outside
    // the enumeration makes at() throw.
    const std::array stocks{&warehouse.Heroin, &warehouse.Coke, &warehouse.Marijuana, &warehouse.Meth};
    return *stocks.at(static_cast<std::size_t>(goods));
}

inline int TotalStock(const WarehouseInventory_Json& warehouse) {
    return warehouse.Heroin + warehouse.Coke + warehouse.Marijuana + warehouse.Meth;
}

}  // namespace rules
