#include "server/steps/Gangs.h"

#include <algorithm>
#include <stdexcept>

#include "server/steps/Payment.h"
#include "strings/JsonKeys.h"

namespace server {

std::optional<Membership> FindMembership(Call& call) {
    Gang* gang = call.World.FindGangOf(call.Player);
    GangMember_Json* member = gang ? gang->FindMember(call.Player.ID) : nullptr;
    if (!member) return std::nullopt;
    return Membership{*gang, *member};
}

Membership MembershipOrRefuse(Call& call) {
    return OrRefuse(FindMembership(call), MoneyBalances(call.Player));
}

Membership MembershipOrRefuse(Call& call, EGangPermissions permission, Reply forbidden) {
    const Membership membership = MembershipOrRefuse(call);
    RefuseIf(!MayUse(membership.Member, permission, membership.Gang.Level), std::move(forbidden));
    return membership;
}

Reply SafeFigures(const Gang& gang) {
    return {{JsonKeys::Money, gang.Safe.Money},
            {JsonKeys::Level, gang.Safe.Level},
            {JsonKeys::Capacity, gang.Safe.Capacity},
            {JsonKeys::HQLevel, gang.Level}};
}

Reply GangResult(int result, const Gang& gang) {
    return Reply{{JsonKeys::Result, result}}.With(SafeFigures(gang));
}

bool HasUsedUp(const Player& player, const GangTarget_Json& target) {
    if (target.MemberID == player.ID) return player.VIVUV.State != EVIVUVState::Deal || player.VIVUV.ID != target.ID;
    return std::ranges::count(target.Attackers, player.ID) > 0;
}

GangTargets_Json TargetsLeft(const Gang& gang, const Player& player) {
    GangTargets_Json left = gang.Targets;
    std::erase_if(left.Targets, [&player](const GangTarget_Json& target) { return HasUsedUp(player, target); });
    return left;
}

void PayFromSafeOrRefuse(Gang& gang, std::int64_t price, int safeShort) {
    if (price < 0) throw std::logic_error{"a negative price would pay the buyer"};
    RefuseIf(gang.Safe.Money < price, GangResult(safeShort, gang));
    gang.Safe.Money -= price;
}

void AddReputation(Call& call, std::int64_t amount) {
    const auto membership = FindMembership(call);
    if (!membership) return;
    AddClamped(membership->Member.Rep, amount, 0, MAX_MONEY);
    AddClamped(membership->Gang.Rep, amount, 0, MAX_MONEY);
}

}  // namespace server
