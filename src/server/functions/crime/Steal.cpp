/*
 * Opens a robbery of one store: it holds the player to that store's cooldown, draws at random how
 * much there is to take, and keeps the draw in an OpenRobbery, against which StealResult later
 * checks the reported take.
 */
#include "server/functions/crime/Robbery.h"
#include "server/runner/Function.h"
#include "server/steps/Cooldowns.h"
#include "server/steps/Tutorial.h"
#include "strings/API.h"

namespace server {
namespace {

constexpr int UNKNOWN_STORE = 2;

// Starts the store's cooldown and decides how much there is to take.
Reply Steal(Call& call) {
    const ECrimeType store = ReadStore(call, UNKNOWN_STORE);
    RefuseWithPenalty(call);

    // A reference into the player, so the tutorial's reset and the new cooldown both land there.
    DateTime& next = ForStore(call.Player, store).Time;
    if (OwesTutorialStep(call.Player, TutorialSteps::ROBBERY)) next = call.Now;
    StartCooldownOrRefuse(call, next, ForStore(call.Tuning.CooldownTimes, store));

    const std::vector<std::int64_t>& money = ForStore(call.Tuning.Crimes, store).Money;
    const std::int64_t potentialTake = call.Luck.Between(money.at(0), money.at(1));
    OpenActivity(call, OpenRobbery{.Store = store, .PotentialTake = potentialTake});
    return {{JsonKeys::PotentialTake, potentialTake}};
}

const Function FUNCTION{API::Steal, Steal};

}  // namespace
}  // namespace server
