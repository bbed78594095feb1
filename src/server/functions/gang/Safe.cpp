// What goes into the gang's safe, and what it pays for.

#include "rules/gang/GangCodes.h"
#include "server/functions/gang/Lists.h"
#include "server/functions/gang/Treasury.h"
#include "server/runner/Function.h"
#include "server/steps/Gangs.h"
#include "server/steps/Payment.h"
#include "server/steps/Penalties.h"

namespace server {
namespace {

Reply Donate(Call& call) {
    using namespace DonateReply;
    const std::int64_t amount = call.Arguments.Long("Amount", 1);

    RefuseWithPenalty(call);
    const auto withBalances = [&](Result result) {
        return MoneyBalances(call.Player).With({{JsonKeys::Result, result}});
    };
    const auto [gang, donor] = OrRefuse(FindMembership(call), withBalances(NOT_IN_GANG));
    // Can fail in two ways, each with its own reply: the player has too little, or the safe has no
    // room. The balances are read before anything moves.
    MoveOrRefuse(Funds::AllOf(call.Player), Funds::SafeOf(gang), amount, withBalances(MONEY_SHORT),
                 GangResult(NO_ROOM, gang));

    // The total on the member's record stops at MAX_MONEY, even though the whole amount has moved.
    AddClamped(donor.Donation, amount, 0, MAX_MONEY);
    return GangResult(DONATED, gang);
}

GangShare_Json ReadShare(const Fields& entry) {
    return {entry.Text("ID"), entry.Long("Money", MIN_SHARE)};
}

Reply GangShareMoney(Call& call) {
    using namespace ShareMoneyReply;
    const auto shares = ReadList(call, "Shares", JsonParameterKeys::Shares, ReadShare);
    RefuseIf(shares.empty() || NamesAnyoneTwice(shares), WRONG_ARGUMENT);

    Gang& gang = MembershipOrRefuse(call, EGangPermissions::Share, FORBIDDEN).Gang;
    // Everybody is checked before the first transfer, so that ShareFunds opens no share for an
    // outsider.
    for (const GangShare_Json& share : shares) {
        if (!gang.FindMember(share.ID)) Refuse(GangResult(MEMBER_GONE, gang).With({{JsonKeys::Members, gang.Members}}));
    }

    // Made beforehand, since a refusal must tell of the safe as it was.
    const Reply safeShort = GangResult(SAFE_SHORT, gang);
    // Paid one after another: from a safe with 500, two shares of 300 fail at the second, which
    // finds 200 left.
    for (const GangShare_Json& share : shares) {
        MoveOrRefuse(Funds::SafeOf(gang), ShareFunds(gang, share.ID), share.Money, safeShort, SHARE_FULL);
    }
    return GangResult(PAID, gang).With({{JsonKeys::Shares, gang.Shares}});
}

Reply GangTakeShare(Call& call) {
    const auto [gang, member] = MembershipOrRefuse(call);
    // MAX_MONEY here means as much as fits: from a share of 500 with room for 200, 200 are taken
    // and 300 stay. Zero means an empty share or full pockets.
    const std::int64_t taken = MoveWhatFits(ShareFunds(gang, member.ID), Funds::PocketsOf(call.Player), MAX_MONEY);
    RefuseIf(taken == 0, TakeShareReply::NO_SHARE);

    // An emptied share is dropped from the list; one that did not fit whole stays for the next
    // time.
    if (ShareOf(gang, member.ID) == 0) RemoveShare(gang, member.ID);
    AddClamped(member.TakenShare, taken, 0, MAX_MONEY);
    return {{JsonKeys::Share, taken}};
}

Reply GangUpgradeSafe(Call& call) {
    using namespace UpgradeGangSafeReply;
    Gang& gang = MembershipOrRefuse(call, EGangPermissions::Safe, FORBIDDEN).Gang;
    RefuseIf(!CanSafeGrow(call.Tuning, gang.Level, gang.Safe), GangResult(FULLY_UPGRADED, gang));
    // The price is the present capacity, so the safe must be full to pay it: one with room for
    // 1000 costs 1000.
    PayFromSafeOrRefuse(gang, gang.Safe.Capacity, SAFE_SHORT);

    // Comes after the payment, since the new safe is made from the old one as it stands.
    gang.Safe = NextGangSafe(gang.Safe);
    return GangResult(UPGRADED, gang);
}

Reply GangUpgradeHQ(Call& call) {
    using namespace UpgradeHQReply;
    Gang& gang = MembershipOrRefuse(call, EGangPermissions::UpgradeHQ, FORBIDDEN).Gang;
    // Having no cost means that there is no further level.
    const std::int64_t cost = OrRefuse(HQUpgradeCost(call.Tuning, gang.Level), GangResult(FULLY_UPGRADED, gang));
    PayFromSafeOrRefuse(gang, cost, SAFE_SHORT);

    // The level goes into both the member limit and CanSafeGrow, so a step up can open places and
    // further upgrades of the safe.
    ++gang.Level;
    return GangResult(UPGRADED, gang);
}

const Function FUNCTIONS[] = {{API::Donate, Donate},
                              {API::GangShareMoney, GangShareMoney},
                              {API::GangTakeShare, GangTakeShare},
                              {API::GangUpgradeSafe, GangUpgradeSafe},
                              {API::GangUpgradeHQ, GangUpgradeHQ}};

}  // namespace
}  // namespace server
