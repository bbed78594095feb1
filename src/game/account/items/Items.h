#pragma once

#include <string>
#include <vector>

#include "game/account/items/WhatsNew.h"
#include "game/frame/Singleton.h"
#include "rules/items/Catalog.h"

namespace game {

// The catalog, fetched from the server once in a run.
class Items : public GameService<Items>, public Catalog {
public:
    // Answers at once when the catalog is there already. `onFail` runs when the player has read what went wrong.
    void Initialize(Action onSuccess, Action onFail);

    WhatsNew NewItems;
    bool bIsInitialized = false;

private:
    Routine Setup(std::vector<CatalogItem> items, Action onSuccess);
};

inline Items& AllItems() {
    return *Items::Singleton;
}

// The names that the player reads, in the current language.
std::string GetVehicleName(const Vehicle& vehicle);
std::string GetGearName(const Gear& gear);
std::string GetClothesName(const Clothes& clothes);

}  // namespace game
