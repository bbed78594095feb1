#pragma once

#include <algorithm>
#include <string_view>

#include "rules/trading/Transports.h"
#include "server/runner/Call.h"

// Steps for either garage: a warehouse's or a gang's.
namespace server {

// Null when the garage has no such vehicle.
template <class Garage>
auto* FindTransport(Garage& garage, std::string_view id) {
    const auto found = std::ranges::find_if(garage.Vehicles, [&](const auto& vehicle) { return vehicle.ID == id; });
    return found == garage.Vehicles.end() ? nullptr : &*found;
}

// The id is copied, since it may be the vehicle's own.
template <class Garage>
void RemoveTransport(Garage& garage, std::string id) {
    std::erase_if(garage.Vehicles, [&](const auto& vehicle) { return vehicle.ID == id; });
}

// Returns its id.
template <class Garage>
std::string ParkTransport(Call& call, Garage& garage, const Vehicle& vehicle) {
    garage.Vehicles.push_back({.ID = call.Player.NewID(), .ItemID = vehicle.ID});
    return garage.Vehicles.back().ID;
}

// A function's own codes for a vehicle that the caller cannot buy.
struct TransportRefusals {
    int NotATransport = 0;
    int NotInCatalog = 0;
    int LevelTooLow = 0;
};

inline const Vehicle& TransportOnSale(const Call& call, std::string_view itemID, const TransportRefusals& refusals) {
    RefuseIf(!call.Tuning.GetTransportVehicleData(itemID), refusals.NotATransport);
    const Vehicle& vehicle = OrRefuse(call.Items.AllVehicles.Find(itemID), refusals.NotInCatalog);
    RefuseIf(call.Level() < vehicle.Unlock, refusals.LevelTooLow);
    return vehicle;
}

}  // namespace server
