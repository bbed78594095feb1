#pragma once

#include <string_view>

#include "server/runner/Call.h"

namespace server {

bool HasMarriageLevel(const Call& call, const Player& player);

bool HasProposalFrom(const Player& player, std::string_view proposerID);
void RemoveProposal(Player& player, std::string_view proposerID);

// Puts the caller's proposal last on the other's list. Only a player's latest few stand: an older one is withdrawn.
void SendProposal(Call& call, Player& other);
void WithdrawProposals(Call& call);

}  // namespace server
