// The stores and the museum.

#include <bit>

#include "playtest/driver/Survey.h"
#include "playtest/driver/career/Pursuits.h"
#include "rules/crime/Museum.h"
#include "strings/Places.h"

namespace playtest {
namespace {

using namespace game;

// A brisk thumb, and how long it stays in a store before its nerve fails.
constexpr double TAP_PAUSE = 0.15;
constexpr TimeSpan NERVE = 12s;
// What the first room of the museum holds, and the least chance at which an exhibit is worth a try.
constexpr int NEAR_EXHIBITS = 7;
constexpr float FAIR_CHANCE = 40;
constexpr int TILLS_OUTGROWN = 7;
constexpr int JEWELLER_OUTGROWN = 13;

// Each pass taps the loot, or RunAway once the 12 seconds are over. Time alone does not end the
// loop: it goes on until RunAway is no longer shown, and only then waits for the cards.
void Grab(Session& session, std::string_view loot) {
    session.SetStride(2);
    const DateTime end = session.Now() + NERVE;
    while (IsShown("RunAway")) {
        const bool bStays = session.Now() < end;
        const std::vector<Target> targets = TargetsNamed(bStays ? loot : "RunAway");
        // Loot without a point to tap costs only the pause, and the next pass looks at the clock
        // again.
        if (!targets.empty() && targets.front().Point) session.Run(fmt::format("tap {}", bStays ? loot : "RunAway"));
        session.Wait(TAP_PAUSE);
    }
    session.Run("until CardSelectionUI");
}

void RobTill(Session& session) {
    session.Run("tap Rob\n until RunAway\n clear\n tap Punch\n wait 1.2\n tap Register\n wait 1");
    Grab(session, "Register");
}

void RobJeweller(Session& session) {
    session.Run("tap Rob\n until RunAway\n clear\n tap Case\n wait 1.2");
    Grab(session, "Case");
}

int CheapestExhibit() {
    // Counts the set bits from the lowest up, which gives the index of the first clear one: 0b1011
    // gives 2. The cast is needed because std::countr_one takes only unsigned types.
    return std::countr_one(static_cast<unsigned>(Account().MuseumLoot));
}

bool IsMuseumTempting() {
    const AutoCrime_Json& museum = Account().AutoCrimes.Museum;
    // The bound must come before the lookup, as the index reaches the end of Valuables once the
    // bits of all exhibits are set.
    return IsDue<&NextTime::Museum>() && CheapestExhibit() < std::ssize(museum.Valuables) &&
           TheftChance(museum, museum.Valuables[CheapestExhibit()], Account().Experience) >= FAIR_CHANCE;
}

void RobMuseum(Session& session) {
    session.Run("tap Enter\n clear");
    // Exhibits 0 to 6 need no further step, while 7 and up are reached through the treasury.
    if (CheapestExhibit() >= NEAR_EXHIBITS) session.Run("tap ToTreasury");
    Do(session, "tap Exhibit{}\n until CardSelectionUI", CheapestExhibit());
}

}  // namespace

std::vector<Pursuit> Robberies() {
    return {
        {"museum", Places::Museum, IsMuseumTempting, RobMuseum},
        {"jewelry store", Places::JewelryStore, IsDue<&NextTime::JewelryStore>, RobJeweller, JEWELLER_OUTGROWN},
        {"convenience store", Places::ConvenienceStore, IsDue<&NextTime::ConvenienceStore>, RobTill, TILLS_OUTGROWN},
        {"gas station", Places::GasStation, IsDue<&NextTime::GasStation>, RobTill, TILLS_OUTGROWN}};
}

}  // namespace playtest
