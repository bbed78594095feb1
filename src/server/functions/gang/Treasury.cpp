/*
 * Finds, opens and removes the sums that a gang has set aside, and puts returned money back with
 * the gang.
 */
#include "server/functions/gang/Treasury.h"

#include "rules/gang/Gangs.h"

namespace server {

std::int64_t ShareOf(const Gang& gang, std::string_view memberID) {
    const auto share = std::ranges::find(gang.Shares.Shares, memberID, &GangShare_Json::ID);
    return share == gang.Shares.Shares.end() ? 0 : share->Money;
}

Funds ShareFunds(Gang& gang, const std::string& memberID) {
    auto& shares = gang.Shares.Shares;
    const auto share = std::ranges::find(shares, memberID, &GangShare_Json::ID);
    // The Funds refer to the amount in the list, so use them before another share is opened or
    // removed, which may move the entries.
    return Funds::Pot(share != shares.end() ? share->Money : shares.emplace_back(GangShare_Json{memberID}).Money);
}

std::int64_t RemoveShare(Gang& gang, std::string_view memberID) {
    const std::int64_t amount = ShareOf(gang, memberID);
    std::erase_if(gang.Shares.Shares, [&](const GangShare_Json& share) { return share.ID == memberID; });
    return amount;
}

std::int64_t RemoveBounties(Gang& gang, const std::function<bool(const BountyItem_Json&)>& isMeant) {
    const std::int64_t before = TotalBounty(gang.BountyList.List);
    std::erase_if(gang.BountyList.List, isMeant);
    return before - TotalBounty(gang.BountyList.List);
}

void ReturnToGang(Gang& gang, std::int64_t amount) {
    // `amount` shrinks by what the safe takes: of 500 with room for 200, 300 go to the first
    // member. The gang must have a member for that.
    MoveWhatFits(Funds::Pot(amount), Funds::SafeOf(gang), amount);
    if (amount > 0) MoveWhatFits(Funds::Pot(amount), ShareFunds(gang, gang.Members.Members.front().ID), amount);
}

}  // namespace server
