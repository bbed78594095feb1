#pragma once

#include <functional>

#include "server/steps/MoneyMoves.h"

// The gang's money that is set aside: its members' shares, and its bounties. What the two `Remove` steps return is in
// no record any more, and must be paid to somebody.
namespace server {

std::int64_t ShareOf(const Gang& gang, std::string_view memberID);
// Opens an empty one for a member who has none.
Funds ShareFunds(Gang& gang, const std::string& memberID);
std::int64_t RemoveShare(Gang& gang, std::string_view memberID);

std::int64_t RemoveBounties(Gang& gang, const std::function<bool(const BountyItem_Json&)>& isMeant);

// Into the safe. What the safe has no room for becomes the leader's share.
void ReturnToGang(Gang& gang, std::int64_t amount);

}  // namespace server
