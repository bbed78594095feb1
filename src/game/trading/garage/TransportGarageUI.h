#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/shops/common/ShopScreen.h"
#include "rules/items/ItemDefinitions.h"

namespace game {

// A vehicle in a transport garage, whoever owns it.
struct Transport {
    std::string ID;
    std::string ItemID;
    bool bIsImpounded = false;
    DateTime ImpoundTime;
    Prices_Json UnimpoundFee;
};

// The garage of a warehouse or a gang. Its panels are the same for both. What derives from it says whose vehicles they
// show, and who pays.
class TransportGarageUI : public ShopScreen {
public:
    // Oldest first.
    virtual std::vector<Transport> Vehicles() const = 0;
    virtual int GarageLimit() const = 0;
    // What it pays with. Empty where that is the player's own money, which the HUD shows.
    virtual std::optional<int64_t> Capital() const { return std::nullopt; }
    // Whether coins can stand in for money, and get a vehicle out of the impound early.
    virtual bool TakesCoins() const = 0;

    // Each goes from the question or the payment dialog to the last popup, and calls `onChanged` when it has changed
    // the account.
    virtual void BuyVehicle(const Vehicle& model, Action onChanged) = 0;
    virtual void SellVehicle(const Transport& vehicle, Action onChanged) = 0;
    virtual void UnimpoundVehicle(const Transport& vehicle, Action onChanged) = 0;
    virtual void Abandon(const Transport& vehicle, Action onChanged) = 0;
};

int64_t SalePriceOf(const Transport& vehicle);
// The last popup of a deal, with its sound.
void ShowBought(const Vehicle& model, std::string_view popup);
void ShowDone(std::string_view popup, std::string_view sound);

}  // namespace game
