#pragma once

#include "server/runner/Call.h"
#include "server/runner/Reply.h"
#include "server/steps/Penalties.h"

// The two ends of a robbery or a theft. Each books its rewards, perhaps makes an offer, and returns the whole reply.
namespace server {

Reply WinCrime(Call& call, std::int64_t payout, int experience);
Reply LoseCrime(Call& call, const Sentence& sentence, int experience);

}  // namespace server
