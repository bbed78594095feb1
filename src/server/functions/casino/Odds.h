#pragma once

#include <vector>

#include "server/title/Content.h"

namespace server {

// The casino's odds, which the game is never told.
struct CasinoOdds {
    static constexpr std::string_view PATH = "casino/odds.json";

    void Check(const Content&) const;

    // The percentage of all bets that the slot machine gives back in the long run.
    double SlotReturn() const;

    std::vector<double> SlotChances;
    std::vector<double> WheelWeights;
    int VehicleBuyBack = 0;
    int CardsInASet = 0;
};
BOOST_DESCRIBE_STRUCT(CasinoOdds, (), (SlotChances, WheelWeights, VehicleBuyBack, CardsInASet))

}  // namespace server
