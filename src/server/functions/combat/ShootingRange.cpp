#include "rules/combat/ShootingRange.h"

#include "server/functions/combat/Practice.h"
#include "server/runner/Function.h"
#include "server/steps/Cooldowns.h"
#include "server/steps/Penalties.h"
#include "strings/API.h"

namespace server {
namespace {

// The cooldown runs from here, so a practice that is never finished costs it too.
Reply ShootingRange(Call& call) {
    RefuseWithPenalty(call);
    StartCooldownOrRefuse(call, call.Player.ShootingRange.Time, call.Tuning.CooldownTimes.ShootingRange);
    OpenActivity(call, OpenPractice{});
    return PRACTICE_STARTED;
}

const Function FUNCTION{API::ShootingRange, ShootingRange};

}  // namespace
}  // namespace server
