#pragma once

// What the places of the properties, and the map, mark as worth a look.
namespace game {

bool CanBuyWarehouse();
bool CanSmuggle();
bool HasBusinessForSale();
// A business is of no use before the bank takes deposits.
bool WantsBusiness();

}  // namespace game
