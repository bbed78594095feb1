#pragma once

#include "rules/trading/Trade.h"
#include "server/core/Range.h"
#include "server/runner/Call.h"
#include "server/steps/Penalties.h"

// What arms trafficking and smuggling have in common.
namespace server {

// The risks and the rewards of a delivery.
struct DeliveryTuning {
    static constexpr std::string_view PATH = "trading/deliveries.json";

    void Check(const Content&) const {
        Expect(SeizedPercent.Min >= 0 && SeizedPercent.Max <= 100, "SeizedPercent must be a percentage");
        Expect(WorthPerPoint > 0, "WorthPerPoint must be above 0");
    }

    float SmugglingChance = 0;
    Range<int> SeizedPercent;
    int ImpoundMinutes = 0;
    float ImpoundFeePercent = 0;
    Range<int> Experience;
    std::int64_t WorthPerPoint = 0;
    Sentence ArmsJail;
    int VehicleMinutes = 0;
};
BOOST_DESCRIBE_STRUCT(DeliveryTuning, (),
                      (SmugglingChance, SeizedPercent, ImpoundMinutes, ImpoundFeePercent, Experience, WorthPerPoint,
                       ArmsJail, VehicleMinutes))

// An order for nothing is refused with that code.
Cargo ReadCargo(const Call& call, const Trade& trade, int empty);
// At today's prices, which must be those that the game has shown.
std::int64_t AgreedWorth(const Call& call, const Cargo& cargo, const Market& market);

// What came of a delivery.
struct Delivery {
    bool bIsCaught = false;
    Cargo Seized;
    std::int64_t Earning = 0;
    int Experience = 0;
};

// `chance` is the percentage that gets through whole.
Delivery RollDelivery(Call& call, const Cargo& load, const Market& market, float chance);
// Each amount under its good's name.
Reply Itemize(const Trade& trade, const Cargo& cargo);

// Until when the police keep a vehicle that they have stopped, and what they want for it.
struct Impound {
    DateTime Until;
    Prices_Json Fee;
};
Impound ImpoundOf(const Call& call, std::string_view itemID);

}  // namespace server
