#pragma once

#include <functional>
#include <string>

#include "game/frame/Game.h"
#include "rules/items/ItemInstances.h"

namespace game {

// What can be done to an owned vehicle, each from its question or payment dialog to its last popup.
namespace GarageActions {

// They are told once the account has been changed, so they must be bound to whoever listens.
struct Listeners {
    Action OnChanged;
    // The vehicle has left the account.
    Action OnGone;
    Action OnRepaired;
};

void Sell(const VehicleInstance& vehicle, const Listeners& listeners);
void Abandon(const VehicleInstance& vehicle, const Listeners& listeners);
// These are paid for, and cannot be done from jail or hospital.
void Repair(const VehicleInstance& vehicle, const Listeners& listeners);
void Unimpound(const VehicleInstance& vehicle, const Listeners& listeners);
void LowerLevel(const VehicleInstance& vehicle, const Listeners& listeners);

// Makes a vehicle, or none, the one in use. `close` follows every outcome.
void SaveChanges(const std::optional<std::string>& instanceID, const std::optional<std::string>& nickname,
                 const Action& close);

}  // namespace GarageActions

}  // namespace game
