/*
 * Plays 3000 random calls of the gang functions by eight players and checks after every twentieth
 * that no money has appeared or vanished. The books rest on one running total: AuditAll counts
 * what players and gangs hold, CallAtRandom returns what a purchase took out of the game, and the
 * test subtracts that before the next count. The same audit checks that member lists, player
 * records, applications, bounties and shares agree with one another. At the end the functions
 * served are looked up, so that a run which left one of them out fails.
 */
#include <random>

#include "GangTest.h"
#include "rules/Requests.h"

namespace server {
namespace {

constexpr int NUM_OF_CALLS = 3000;
// Three names for eight players make clashes common. AuditAll looks up just these, so a gang
// founded under another name would drop out of the count.
constexpr std::array GANG_NAMES{"Wolves", "Foxes", "Crows"};

// Several players call the gang's functions at random, often with arguments that no game would send.
class RandomGangsTest : public GangTest {
protected:
    RandomGangsTest() {
        for (const char* name : {"Eve", "Finn", "Gus", "Hana"}) Everyone.push_back(AddVeteran(name));
        // With 20 seconds skipped after each call, five minutes are 15 calls, so the cooldown can
        // run out many times in one run.
        Server.Tuning().Override("BountyListCooldown", JsonObject({{"Minutes", 5}}));
        Server.Tuning().Override("GangUpgradeCosts", ToJson(std::vector{0, 0, 30'000, 60'000, 90'000}));
    }

    // Gives 0 to limit - 1, so a condition such as Below(20) is false once in 20 draws on average.
    // A limit of 0 would divide by zero.
    int Below(int limit) { return static_cast<int>(Dice() % limit); }
    const auto& Any(const auto& list) { return list[Below(std::size(list))]; }
    std::string AnyID() { return Below(20) ? Any(Everyone).PlayerID : "nobody"; }
    // Seven draws in eight give 100 to 9099. The rest include 99, one less than the smallest
    // ordinary amount, and the largest 64-bit number, to which nothing can be added without
    // overflow.
    std::int64_t AnyAmount() {
        const std::int64_t hostile[] = {-500, 0, 99, MAX_MONEY, std::numeric_limits<std::int64_t>::max()};
        return Below(8) ? 100 + Below(9000) : Any(hostile);
    }
    template <class Make>
    Json AnyList(std::string_view key, Make make) {
        // Nine lists in ten have one or two entries: the integer division gives 1 just for 1 / 1,
        // so two entries come up once in four. The tenth has 0 to 6, which covers the empty list.
        // IDs are drawn anew for each entry and may repeat.
        std::vector<std::invoke_result_t<Make>> entries(Below(10) ? 1 + Below(2) / (1 + Below(2)) : Below(7));
        std::ranges::generate(entries, make);
        return List(key, entries);
    }

    // Returns what the call has burnt: the price of what it bought.
    std::int64_t CallAtRandom(const Session& who) {
        const auto call = [&](std::string_view function, Arguments arguments = {}) {
            return InvokeAs(who, function, arguments);
        };
        const auto hasUpgraded = [](const Json& reply) {
            return Member<int>(reply, "Result") == UpgradeHQReply::UPGRADED;
        };
        // Numbers 0 to 17 have their own cases and 18 to 23 fall to the default, so a quarter of
        // the calls answer applications.
        switch (Below(24)) {
            case 0: {
                const Json reply = call(API::CreateGang, {{"Name", Any(GANG_NAMES)}, {"PaymentMethod", 0}});
                return reply == CreateGangReply::CREATED ? FoundingCost(Title()).Money : 0;
            }
            case 1: {
                const Json reply = call(API::GangUpgradeHQ);
                // The price belongs to the level before the one in the reply: after a reply of 3
                // the cost is asked for level 2.
                return hasUpgraded(reply) ? *HQUpgradeCost(Title(), Require<int>(reply, "HQLevel") - 1) : 0;
            }
            case 2: {
                const Json reply = call(API::GangUpgradeSafe);
                // Half the capacity in the reply is booked as the price, so 200,000 counts as
                // 100,000 burnt.
                return hasUpgraded(reply) ? Require<std::int64_t>(reply, "Capacity") / 2 : 0;
            }
            case 3: call(API::GangCancelRequest, {{"Name", Any(GANG_NAMES)}}); break;
            case 4: call(Below(2) ? API::LeaveGang : API::RefreshGangMembers); break;
            case 5: call(API::GangKickMember, {{"ID", AnyID()}}); break;
            case 6: call(API::GangTakeShare); break;
            case 7: call(API::Donate, {{"Amount", AnyAmount()}}); break;
            // Fills the safe to the brim, the largest donation that Audit's bound on the safe
            // still allows. On a full safe the amount is 0.
            case 8: call(API::Donate, {{"Amount", RoomInSafeOf(who)}}); break;
            case 9:
                // Plants two fresh kills right before the collection. Both may name the same
                // player, or "nobody".
                Server.Edit(who.PlayerID, [&](Call& edit) {
                    edit.Player.LastKills = {{{AnyID(), edit.Now}, {AnyID(), edit.Now}}};
                });
                call(API::GangCollectBounty);
                break;
            case 10:
            case 11:
                call(API::GangShareMoney, {{"Shares", AnyList("Shares", [&] {
                                                return GangShare_Json{AnyID(), AnyAmount()};
                                            })}});
                break;
            case 12:
            case 13:
                call(API::GangBountyList, {{"BountyList", AnyList("List", [&] {
                                                return BountyItem_Json{AnyID(), "", AnyAmount()};
                                            })}});
                break;
            case 14:
            case 15:
                call(API::GangUpdateMembers, {{"Members", AnyList("Members", [&] {
                                                   return UpdateMember{AnyID(), Below(270), Below(6) - 1};
                                               })}});
                break;
            case 16:
            case 17: call(API::GangSendRequest, {{"Name", Any(GANG_NAMES)}}); break;
            default:
                const auto answer = [&] {
                    return ConcludedRequest{AnyID(), "", Below(5) ? ERequestStatus::Accept : ERequestStatus::Deny};
                };
                call(API::GangApplications, {{"Applications", AnyList("Applications", answer)}});
        }
        return 0;
    }

    std::int64_t RoomInSafeOf(const Session& who) {
        // A reply without a safe counts as a new gang's safe, so case 8 still sends an amount for
        // a player outside any gang.
        const GangSafe_Json safe = Member<GangSafe_Json>(InvokeAs(who, API::GetGang), "Safe").value_or(NEW_GANG_SAFE);
        return safe.Capacity - safe.Money;
    }

    // Returns all of the gang's money.
    std::int64_t Audit(const Gang& gang, std::map<std::string, std::string>& gangOf) {
        EXPECT_EQ(std::ranges::count(gang.Members.Members, "leader", &GangMember_Json::Role), 1);
        EXPECT_LE(std::ssize(gang.Members.Members), MemberLimit(Title(), gang.Level));
        EXPECT_TRUE(gang.Safe.Money >= 0 && gang.Safe.Money <= gang.Safe.Capacity);
        // The map is shared by all gangs of one audit, so emplace fails for a player who is listed
        // twice, be it in one gang or in two.
        for (const auto& member : gang.Members.Members) EXPECT_TRUE(gangOf.emplace(member.ID, gang.Name).second);
        for (const auto& waiting : gang.Applications.Applications) EXPECT_FALSE(Server.Read(waiting.ID).Gang);
        for (const auto& bounty : gang.BountyList.List) EXPECT_FALSE(gang.FindMember(bounty.ID));

        // Money set out as bounties or shares is no longer in the safe but still in the game, so
        // leaving it out would look like a loss.
        std::int64_t money = gang.Safe.Money + TotalBounty(gang.BountyList.List);
        for (const GangShare_Json& share : gang.Shares.Shares) {
            EXPECT_TRUE(share.Money > 0 && gang.FindMember(share.ID));
            money += share.Money;
        }
        return money;
    }

    // Returns all the money that there is.
    std::int64_t AuditAll() {
        std::int64_t money = 0;
        std::map<std::string, std::string> gangOf;
        for (const char* name : GANG_NAMES) {
            if (const auto text = Server.Stored().Records.FindGang(name))
                money += Audit(FromText<Gang>(*text).value(), gangOf);
        }
        for (const Session& each : Everyone) {
            const Player player = Server.Read(each.PlayerID);
            // The gangs were read first, so the map is complete by now. Looking up an absent
            // player inserts an empty name, which matches a record without a gang.
            EXPECT_EQ(player.Gang.value_or(""), gangOf[each.PlayerID]);
            money += player.GetTotalMoney();
        }
        return money;
    }

    std::vector<Session> Everyone{Caller, Bob, Carl, Dora};
    // The fixed seed makes a failing run repeatable.
    std::mt19937 Dice{22};
};

TEST_F(RandomGangsTest, MoneyIsConservedAndEveryGangHasOneLeader) {
    std::int64_t money = AuditAll();
    // Stops at the first failure, as later audits would mostly repeat the same difference.
    for (int i = 1; i <= NUM_OF_CALLS && !HasFailure(); ++i) {
        money -= CallAtRandom(Any(Everyone));
        Server.Skip(std::chrono::seconds{20});
        // A wrong total was caused within the last 20 calls, as the audit before it still agreed.
        if (i % 20 == 0) EXPECT_EQ(AuditAll(), money) << "by call " << i;
    }
    for (const auto function :
         {API::CreateGang, API::GangSendRequest, API::GangCancelRequest, API::LeaveGang, API::GangUpgradeHQ,
          API::GangUpgradeSafe, API::GangShareMoney, API::GangTakeShare, API::Donate, API::GangKickMember,
          API::GangUpdateMembers, API::GangApplications, API::GangBountyList, API::GangCollectBounty}) {
        EXPECT_TRUE(Server.FunctionsServed().contains(std::string(function))) << function << " never went through";
    }
}

}  // namespace
}  // namespace server
