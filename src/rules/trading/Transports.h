#pragma once

#include <cstdint>
#include <ranges>

#include "rules/Tuning.h"
#include "rules/items/ItemDefinitions.h"

// The vans and lorries of a warehouse or a gang.
namespace rules {

// No discount enters it.
inline std::int64_t TransportSalePrice(const Tuning& tuning, const Vehicle& vehicle) {
    return PercentOf(tuning.Rates.SaleRate, vehicle.Price);
}

// A vehicle that the title data does not list carries nothing.
inline TransportVehicle_Json PayloadOf(const Tuning& tuning, std::string_view itemID) {
    const TransportVehicle_Json* payload = tuning.GetTransportVehicleData(itemID);
    return payload ? *payload : TransportVehicle_Json{};
}

// The units that those of a warehouse's vehicles carry together which are not impounded.
std::int64_t HaulCapacity(const Tuning& tuning, const std::ranges::range auto& vehicles) {
    std::int64_t units = 0;
    for (const auto& vehicle : vehicles) {
        if (!vehicle.bIsImpounded) units += PayloadOf(tuning, vehicle.ItemID).CapacityUnit;
    }
    return units;
}

// What their functions answer. A `Code` is the whole reply, and a `Result` stands under "Result".

namespace WarehouseBuyVehicleReply {
enum Code { NO_WAREHOUSE = 2, WRONG_ITEM, GARAGE_FULL, NO_ID, NO_ITEM, LEVEL_TOO_LOW };
}

// Of a sale, a release and an abandonment alike. Their code 4 differs.
namespace WarehouseVehicleReply {
enum Code { NO_WAREHOUSE = 2, NOT_FOUND, NO_ITEM = 4, NOT_IMPOUNDED = 4, DONE };
}

namespace GangBuyVehicleReply {
enum Code { FORBIDDEN = 2, WRONG_ITEM, NO_ID, NO_ITEM, LEVEL_TOO_LOW };
enum Result { GARAGE_FULL, SAFE_SHORT, BOUGHT };
}  // namespace GangBuyVehicleReply

// What a sale, a release and an abandonment have in common.
namespace GangVehicleReply {
enum Code { FORBIDDEN = 2, NO_ITEM };
enum Result { NOT_FOUND };
}  // namespace GangVehicleReply

namespace GangSellVehicleReply {
enum Result { IMPOUNDED = 1, SOLD };
}

namespace GangUnimpoundReply {
enum Result { NOT_IMPOUNDED = 1, STILL_HELD, SAFE_SHORT, RELEASED };
}

namespace GangAbandonReply {
enum Result { NOT_IMPOUNDED = 1, ABANDONED };
}

}  // namespace rules
