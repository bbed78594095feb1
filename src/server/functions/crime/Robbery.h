#pragma once

#include "rules/crime/Robbery.h"
#include "server/core/Range.h"
#include "server/steps/Activities.h"
#include "server/steps/Penalties.h"

namespace server {

// What robbing one store is worth and what it risks. The money and the chances are title data.
struct StoreTuning {
    // From running with nothing to emptying the store.
    Range<int> Experience;
    int BustedExperience = 0;
    Sentence Jail;
};
BOOST_DESCRIBE_STRUCT(StoreTuning, (), (Experience, BustedExperience, Jail))

// The stores, and what bounds the game's report of a robbery.
struct RobberyTuning {
    static constexpr std::string_view PATH = "crime/robberies.json";

    StoreTuning ConvenienceStore, GasStation, JewelryStore;
    // Well below the quickest that the game can play a grab.
    float FastestGrabSeconds = 0;
};
BOOST_DESCRIBE_STRUCT(RobberyTuning, (), (ConvenienceStore, GasStation, JewelryStore, FastestGrabSeconds))

// A robbery under way.
struct OpenRobbery : Activity {
    static constexpr std::string_view KEY = "Robbery";

    ECrimeType Store{};
    std::int64_t PotentialTake = 0;
};
BOOST_DESCRIBE_STRUCT(OpenRobbery, (Activity), (Store, PotentialTake))

inline ECrimeType ReadStore(const Call& call, int unknownStore) {
    const int type = call.Arguments.Int("Type");
    RefuseIf(type > static_cast<int>(ECrimeType::JewelryStore), unknownStore);
    return static_cast<ECrimeType>(type);
}

}  // namespace server
