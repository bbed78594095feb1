/*
 * Traces money from purse to safe and on through shares and bounties. Assigning a share or posting
 * a bounty takes the sum out of the safe at once; the player receives it only on asking for it.
 * The tests start from 10'000 in a safe that holds 50'000, and most amounts sit just on or just
 * beyond a limit. The bounty tests also depend on time, as a kill must follow the posting and a
 * new list must wait for the cooldown.
 */
#include "GangTest.h"
#include "server/functions/gang/Treasury.h"

namespace server {
namespace {

using namespace std::chrono_literals;

TEST_F(GangTest, ADonationMustFitTheDonorAndTheSafe) {
    EXPECT_EQ(Refused(API::Donate, {{"Amount", 0}}), 1);
    EXPECT_EQ(Refused(API::Donate, {{"Amount", Me().GetTotalMoney() + 1}}).at("Result"), DonateReply::MONEY_SHORT);
    // One more than the room left: 50'000 - 10'000 = 40'000.
    EXPECT_EQ(Refused(API::Donate, {{"Amount", 40'001}}).at("Result"), DonateReply::NO_ROOM);
    EXPECT_EQ(Invoke(API::Donate, {{"Amount", 40'000}}).at("Money"), 50'000);
    EXPECT_EQ(Wolves().FindMember(Caller.PlayerID)->Donation, 40'000);
}

TEST_F(GangTest, SharesArePaidAllOrNotAtAll) {
    // Bob's valid 6000 comes first in each request, so a partial payment would show up as a share
    // of his.
    const auto pay = [&](GangShare_Json second) {
        return Invoke(API::GangShareMoney,
                      {{"Shares", List<GangShare_Json>("Shares", {{Bob.PlayerID, 6000}, second})}});
    };
    // 99 is below the least share. -6000 would bring the sum down to 0, and the largest integer
    // would overflow it; both must fail before the sum is compared with the safe.
    for (const std::int64_t amount :
         {std::int64_t{99}, std::int64_t{-6000}, std::numeric_limits<std::int64_t>::max()}) {
        EXPECT_EQ(pay({Carl.PlayerID, amount}), 1) << amount;
    }
    EXPECT_EQ(pay({Bob.PlayerID, 100}), 1);
    EXPECT_EQ(pay({Dora.PlayerID, 100}).at("Result"), ShareMoneyReply::MEMBER_GONE);
    // 6000 + 4001 is one more than the safe holds.
    const Json tooMuch = pay({Carl.PlayerID, 4001});
    EXPECT_EQ(tooMuch.at("Result"), ShareMoneyReply::SAFE_SHORT);
    EXPECT_EQ(tooMuch.at("Money"), 10'000);
    // Leaves room for 99, so that a share of 100 is one too many.
    EditWolves([&](Gang& gang) { gang.Shares.Shares = {{Caller.PlayerID, MAX_MONEY - 99}}; });
    EXPECT_EQ(pay({Caller.PlayerID, 100}), ShareMoneyReply::SHARE_FULL);
    // After all those refusals Bob still has nothing to take.
    EXPECT_EQ(InvokeAs(Bob, API::GangTakeShare), TakeShareReply::NO_SHARE);

    EXPECT_EQ(pay({Carl.PlayerID, 4000}).at("Money"), 0);
    EXPECT_EQ(InvokeAs(Bob, API::GangTakeShare).at("Share"), 6000);
    EXPECT_EQ(InvokeAs(Bob, API::GangTakeShare), TakeShareReply::NO_SHARE);
    EXPECT_EQ(Wolves().FindMember(Bob.PlayerID)->TakenShare, 6000);
}

TEST_F(GangTest, FullSafesBuyEveryUpgradeAndThenNoMore) {
    using namespace UpgradeHQReply;
    EXPECT_EQ(Invoke(API::GangUpgradeSafe).at("Result"), SAFE_SHORT);
    EXPECT_EQ(Invoke(API::GangUpgradeHQ).at("Result"), SAFE_SHORT);
    for (int level = 1; level <= MAX_GANG_LEVEL; ++level) {
        // Refills and upgrades the safe until this headquarters level allows no more. The refused
        // last try costs nothing, so the safe is full when the headquarters is upgraded below.
        do {
            EditWolves([](Gang& gang) { gang.Safe.Money = gang.Safe.Capacity; });
        } while (Invoke(API::GangUpgradeSafe).at("Result") == UPGRADED);
        const GangSafe_Json safe = Wolves().Safe;
        EXPECT_EQ(safe.Level, Title().GangHQData.SafeLimits[level]);
        // Capacity doubles with each level: 50'000 at level 1, 200'000 at level 3.
        EXPECT_EQ(safe.Capacity, NEW_GANG_SAFE.Capacity << (safe.Level - 1));

        const Json reply = Invoke(API::GangUpgradeHQ);
        EXPECT_EQ(reply.at("Result"), level < MAX_GANG_LEVEL ? UPGRADED : FULLY_UPGRADED);
        // At the top level there is no cost to look up, and the money must stay as it was.
        EXPECT_EQ(reply.at("Money"), safe.Money - HQUpgradeCost(Title(), level).value_or(0));
    }
}

class BountyTest : public GangTest {
protected:
    Json Post(const std::vector<BountyItem_Json>& list) {
        return Invoke(API::GangBountyList, {{"BountyList", List("List", list)}});
    }
    // Replaces the killer's earlier kills with new ones dated now, so its place before or after a
    // Post decides whether they count.
    void KillDora(const Session& killer, int times = 1) {
        Server.Edit(killer.PlayerID, [&](Call& call) {
            call.Player.LastKills = {std::vector(times, KillInfo{Dora.PlayerID, call.Now})};
        });
    }
    void AwaitCooldown() { Server.Skip(Title().CooldownTimes.BountyList); }
};

TEST_F(BountyTest, ABadListIsRefusedWhole) {
    const BountyItem_Json good{Dora.PlayerID, "", 500};
    EXPECT_EQ(Post({good, good}), BountyListReply::DUPLICATE);
    EXPECT_EQ(Post({good, {"nobody", "", 500}}), 1);
    EXPECT_EQ(Post({{Dora.PlayerID, "", 99}}), 1);
    EXPECT_EQ(Post({good, {Bob.PlayerID, "", 500}}).at("Result"), BountyListReply::SAME_GANG);
    EXPECT_EQ(Post({{Dora.PlayerID, "", 10'001}}).at("Result"), BountyListReply::SAFE_SHORT);
    // The same entry was part of refused lists, yet only 500 is missing, and no refusal has
    // started the cooldown. The empty list that follows does meet it.
    EXPECT_EQ(Post({good}).at("Money"), 9500);
    EXPECT_EQ(Post({}).at("Time"), ToJson(Server.Now() + Title().CooldownTimes.BountyList));
}

TEST_F(BountyTest, ItPaysOnceForAKillMadeSinceItWasPostedAtThatPrice) {
    KillDora(Bob);
    EXPECT_EQ(InvokeAs(Bob, API::GangCollectBounty), CollectBountyReply::NO_LIST);
    // Puts the posting after the kill. The name and the empty time in the request are not
    // believed; with that time, Bob's kill would seem to come later and be paid.
    Server.Skip(1ms);
    Post({{Dora.PlayerID, "Forged", 500, DateTime{}}});
    EXPECT_EQ(Wolves().BountyList.List.at(0).Name, "Dora");
    EXPECT_EQ(InvokeAs(Bob, API::GangCollectBounty).at("Result"), CollectBountyReply::LIST_CHANGED);
    EXPECT_EQ(InvokeAs(Carl, API::GangCollectBounty), CollectBountyReply::NO_KILL);

    // This kill follows the posting at 500 but precedes the one at 3000. A changed price counts as
    // a new posting, so it earns nothing.
    KillDora(Bob);
    AwaitCooldown();
    Post({{Dora.PlayerID, "", 3000}});
    EXPECT_EQ(InvokeAs(Bob, API::GangCollectBounty).at("Result"), CollectBountyReply::LIST_CHANGED);

    KillDora(Bob, 2);
    KillDora(Carl);
    AwaitCooldown();
    // With the price unchanged the entry keeps its earlier posting time, so the kills before this
    // save count. Bob is paid once for two, and nothing is left for Carl.
    Post({{Dora.PlayerID, "", 3000}});
    EXPECT_EQ(InvokeAs(Bob, API::GangCollectBounty).at("Bounty"), 3000);
    EXPECT_EQ(InvokeAs(Carl, API::GangCollectBounty), CollectBountyReply::NO_LIST);
    // The 500 went back when the price changed, so only 3000 is gone.
    EXPECT_EQ(Wolves().Safe.Money, 7000);
}

TEST_F(BountyTest, SavingAnOlderListDoesNotPostAgainWhatIsCollected) {
    Post({{Dora.PlayerID, "", 3000}});
    // The list as a client would hold it, read before the bounty is collected and sent back
    // afterwards.
    const std::vector<BountyItem_Json> seen = Wolves().BountyList.List;
    Server.Skip(1s);
    KillDora(Bob);
    EXPECT_EQ(InvokeAs(Bob, API::GangCollectBounty).at("Bounty"), 3000);
    AwaitCooldown();
    EXPECT_EQ(Post(seen).at("Money"), 7000);
    EXPECT_TRUE(Wolves().BountyList.List.empty());
}

TEST_F(BountyTest, ARefundThatDoesNotFitWaitsForTheLeader) {
    Post({{Dora.PlayerID, "", 3000}});
    // The safe has room for 1000 of the 3000 that the empty list gives back. The other 2000 become
    // the leader's share.
    EditWolves([](Gang& gang) { gang.Safe.Money = gang.Safe.Capacity - 1000; });
    AwaitCooldown();
    EXPECT_EQ(Post({}).at("Money"), NEW_GANG_SAFE.Capacity);
    EXPECT_EQ(ShareOf(Wolves(), Caller.PlayerID), 2000);
}

}  // namespace
}  // namespace server
