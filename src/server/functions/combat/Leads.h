#pragma once

#include <functional>
#include <string>

#include "rules/combat/Attacks.h"
#include "server/runner/Call.h"

namespace server {

// The caller's right to attack one player, once: a tip-off, a marriage, or a target that the tracker has found.
struct Lead {
    std::string VictimID;
    // The answer if that player has left the city. It is returned, so the lead stays used up.
    std::function<Reply()> WhenGone;
    std::int64_t Bounty = 0;
};

// Refuses unless the caller has a lead of that kind that can be followed now. Otherwise uses it up.
Lead TakeLead(Call& call, ECircleType type);

// Once the victim is down, there is nobody left for the caller's partner or gang to find.
void CloseSharedTargets(Call& call, std::string_view victimID);

}  // namespace server
