// The prices that a gang puts on other players. A bounty is funded: its money has left the safe, and lies in the list.

#include "rules/gang/GangCodes.h"
#include "server/functions/gang/Lists.h"
#include "server/functions/gang/Treasury.h"
#include "server/runner/Function.h"
#include "server/steps/Gangs.h"

namespace server {
namespace {

Reply ListResult(int result, const Gang& gang) {
    return GangResult(result, gang).With({{JsonKeys::BountyList, gang.BountyList}, {JsonKeys::Shares, gang.Shares}});
}

// The name that comes with it is not believed.
BountyItem_Json ReadBounty(const Fields& entry) {
    const std::int64_t time = entry.Has("Time") ? entry.Long("Time") : 0;
    return {.ID = entry.Text("ID"), .Bounty = entry.Long("Bounty", MIN_BOUNTY), .Time = FromEpoch(time)};
}

// An entry with a time has been on the list: it stays as it is there by now, or is gone if somebody has collected it.
// One without is new, and no earlier kill can claim it, unless it is there at that price already.
std::optional<BountyItem_Json> Posted(Call& call, const Gang& gang, const BountyItem_Json& wanted) {
    const auto& list = gang.BountyList.List;
    const auto old = std::ranges::find(list, wanted.ID, &BountyItem_Json::ID);
    const bool bWasListed = wanted.Time != DateTime{};
    if (old != list.end() && (bWasListed || old->Bounty == wanted.Bounty)) return *old;
    if (bWasListed) return std::nullopt;
    const Player& target = OrRefuse(call.World.FindPlayer(wanted.ID), WRONG_ARGUMENT);
    return BountyItem_Json{target.ID, target.Name, wanted.Bounty, call.Now};
}

Reply GangBountyList(Call& call) {
    using namespace BountyListReply;
    const auto wanted = ReadList(call, "BountyList", JsonParameterKeys::List, ReadBounty);
    RefuseIf(std::ssize(wanted) > MAX_BOUNTIES, WRONG_ARGUMENT);
    RefuseIf(NamesAnyoneTwice(wanted), DUPLICATE);

    Gang& gang = MembershipOrRefuse(call, EGangPermissions::BountyList, FORBIDDEN).Gang;
    RefuseIf(call.Now < gang.BountyList.NextTime, {{JsonKeys::Time, gang.BountyList.NextTime}});
    std::vector<BountyItem_Json> list;
    for (const BountyItem_Json& entry : wanted) {
        if (gang.FindMember(entry.ID)) Refuse(ListResult(SAME_GANG, gang).With({{JsonKeys::Members, gang.Members}}));
        if (const auto posted = Posted(call, gang, entry)) list.push_back(*posted);
    }
    const std::int64_t added = TotalBounty(list) - TotalBounty(gang.BountyList.List);
    if (added > gang.Safe.Money) Refuse(ListResult(SAFE_SHORT, gang));

    if (added > 0) PayFromSafeOrRefuse(gang, added, SAFE_SHORT);
    if (added < 0) ReturnToGang(gang, -added);
    gang.BountyList = {std::move(list), call.Now + call.Tuning.CooldownTimes.BountyList};
    return ListResult(SAVED, gang);
}

Reply GangCollectBounty(Call& call) {
    using namespace CollectBountyReply;
    Gang& gang = MembershipOrRefuse(call).Gang;
    auto& kills = call.Player.LastKills;
    RefuseIf(gang.BountyList.List.empty(), NO_LIST);
    RefuseIf(!kills || kills->Kills.empty(), NO_KILL);

    std::int64_t earned = RemoveBounties(gang, [&](const BountyItem_Json& bounty) { return IsEarned(bounty, *kills); });
    if (earned == 0) Refuse(ListResult(LIST_CHANGED, gang));

    const std::int64_t paid = MoveWhatFits(Funds::Pot(earned), Funds::PocketsOf(call.Player), earned);
    ReturnToGang(gang, earned);
    kills.reset();
    return ListResult(COLLECTED, gang).With({{JsonKeys::Bounty, paid}});
}

const Function FUNCTIONS[] = {{API::GangBountyList, GangBountyList}, {API::GangCollectBounty, GangCollectBounty}};

}  // namespace
}  // namespace server
