#pragma once

#include <string>
#include <vector>

#include "game/account/state/ItemIndex.h"
#include "game/frame/Game.h"
#include "rules/Json.h"

namespace game {

// The transport vehicles of a gang or a warehouse. `Record` is the garage as the server sends it.
template <class Record>
struct TransportGarage {
    using Instance = typename decltype(Record::Vehicles)::value_type;

    void NewVehicle(std::string instanceID, std::string itemID) {
        Park({.ID = std::move(instanceID), .ItemID = std::move(itemID)});
    }

    void RemoveVehicle(std::string instanceID) {
        const auto removed = Garage.extract(instanceID);
        if (!removed) return;
        std::erase(Garage_SortedByDate, instanceID);
        Garage_SortedByItemId.Remove(removed.mapped().ItemID, instanceID);
    }

    void ReleaseVehicle(std::string_view instanceID) {
        if (Instance* vehicle = FindByID(Garage, instanceID)) vehicle->bIsImpounded = false;
    }

    // A vehicle whose impound time is over still waits for its fee.
    void FillGarage(const Record& record) {
        *this = {};
        for (const Instance& vehicle : record.Vehicles) Park(vehicle);
    }

    // From a member of a reply. "0" empties the garage, and what is not a garage leaves it alone.
    void RefreshGarage(const Json& garage) {
        const auto record = IsNone(garage) ? Record{} : FromJson<Record>(garage);
        if (record) FillGarage(*record);
    }

    ByID<Instance> Garage;
    std::vector<std::string> Garage_SortedByDate;
    ItemIndex Garage_SortedByItemId;

private:
    void Park(const Instance& vehicle) {
        if (!Garage.emplace(vehicle.ID, vehicle).second) return;
        Garage_SortedByDate.push_back(vehicle.ID);
        Garage_SortedByItemId.AddNew(vehicle.ItemID, vehicle.ID);
    }
};

}  // namespace game
