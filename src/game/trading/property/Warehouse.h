#pragma once

#include <vector>

#include "game/map/Place.h"

namespace game {

// The sheds by the docks: for sale, or the player's own with the smuggling terminal inside and a garage.
class Warehouse : public Place {
public:
    // Shows it anew, out of the black, once it has been bought.
    void Refresh();
    void RefreshHints() override;

    void Describe(Fields& fields) override;

private:
    void Prepare() override;

    Ref<Object> Bought, NotBought, BuyHint;
    std::vector<Ref<Object>> SmugglingHints;
};

}  // namespace game
