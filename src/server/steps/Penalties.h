#pragma once

#include <cstdint>
#include <optional>

#include "rules/Penalties.h"
#include "server/runner/Call.h"

namespace server {

// A term in jail, as a tuning file gives it.
struct Sentence {
    int Seconds = 0;
    Prices_Json Bail;
};
BOOST_DESCRIBE_STRUCT(Sentence, (), (Seconds, Bail))

bool IsInJail(const Player& player, DateTime now);
// A patient stays one after the time is up, until they have left the room.
bool IsInHospital(const Player& player, DateTime now);

// The penalty object of a term or stay that is running. It sends the game there.
std::optional<Reply> FindPenalty(const Call& call);
// Refuses with it. Only for a function whose caller reads one.
void RefuseWithPenalty(const Call& call);

// Returns {JailTime, BailMoney, BailCoins}.
Reply SendToJail(Player& player, DateTime now, const Sentence& sentence);
void SendToHospital(Player& player, DateTime now, TimeSpan stay, EHospitalReason reason);

}  // namespace server
