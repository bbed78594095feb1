#include <random>

#include "rules/Requests.h"
#include "rules/combat/Attacks.h"
#include "rules/gang/Gangs.h"
#include "server/functions/gang/Roster.h"
#include "server/steps/Inventory.h"
#include "support/server/RivalsTest.h"

namespace server {
namespace {

constexpr int NUM_OF_ROUNDS = 1000;
constexpr std::string_view GANG = "Ravens";

// Friends who try to make money out of nothing but each other. Alice and Bob have a gang, which the others have not.
class FriendsTest : public RivalsTest {
protected:
    void SetUp() override {
        RivalsTest::SetUp();
        Server.MakeVeteran(Dan.PlayerID);
        Edit([&](Call& call) {
            Gang& gang = *call.World.FoundGang(std::string(GANG));
            for (const Session* each : {&Caller, &Bob})
                Enlist(call.World, *call.World.FindPlayer(each->PlayerID), gang);
        });
        Server.Tuning().Override("BountyListCooldown", JsonObject({{"Minutes", 5}}));
        Server.Tuning().Override("HoneymoonMurderCooldown", JsonObject({{"Minutes", 5}}));
    }

    int Below(int limit) { return static_cast<int>(Dice() % limit); }
    const Session& Anyone() { return *Friends[Below(Friends.size())]; }
    template <class Entry>
    static Json List(std::string_view key, const Entry& entry) {
        return JsonObject({{key, std::vector{entry}}});
    }

    void GetUpAgain() {
        for (const Session* each : Friends) {
            EditOf(*each, [](Call& call) {
                call.Player.Penalties = {};
                call.Player.HealthPoints = 100;
                for (WeaponInstance gun : AllOwned<WeaponInstance>(call.Player, call.Items)) {
                    gun.AddAmmo(gun.Definition->MaxAmmo);
                    Put(call.Player, gun);
                }
            });
        }
    }

    // Follows every lead there is. Returns the cash on the cards, which is all that a fight may bring beside the
    // loser's.
    std::int64_t Attack(const Session& attacker, const Session& victim) {
        using enum ECircleType;
        std::int64_t cash = 0;
        for (const auto type : {Partner, Target, TargetOverPartner, TargetOverGang}) {
            const Json reply = InvokeAs(attacker, API::AttackPlayer, {{"Type", type}, {"ID", victim.PlayerID}});
            const auto card = Member<Json>(reply, "CardDrop");
            if (!card) continue;
            ++Fights;
            if (Require<ERewardType>(*card, "Type") == ERewardType::Cash) cash += Require<int>(*card, "Reward");
        }
        return cash;
    }

    // Returns the money that came into the city, or left it.
    std::int64_t PlayRound(const Session& one, const Session& other) {
        const std::int64_t amount = 100 + Below(5000);
        switch (Below(10)) {
            case 0:
            case 1: {
                const std::int64_t before = Read(one).GetTotalMoney();
                Track(one, other, static_cast<EShareInfoType>(Below(3)));
                WaitForTheSearch();
                return Read(one).GetTotalMoney() - before;
            }
            case 2:
                InvokeAs(one, API::Propose, {{"ID", other.PlayerID}});
                InvokeAs(
                    other, API::UpdateProposals,
                    {{"Proposals", List("Proposals", ConcludedRequest{one.PlayerID, "", ERequestStatus::Accept})}});
                break;
            case 3: InvokeAs(one, Below(4) ? API::GangCollectBounty : API::Divorce); break;
            case 4: InvokeAs(one, API::Donate, {{"Amount", amount}}); break;
            case 5:
                InvokeAs(one, API::GangShareMoney,
                         {{"Shares", List("Shares", GangShare_Json{other.PlayerID, amount})}});
                InvokeAs(other, API::GangTakeShare);
                break;
            case 6:
                InvokeAs(one, API::GangBountyList,
                         {{"BountyList", List("List", BountyItem_Json{other.PlayerID, "", amount})}});
                break;
            default: return Attack(one, other);
        }
        return 0;
    }

    std::int64_t AllMoney() {
        const Gang gang = FromText<Gang>(Server.Stored().Records.FindGang(GANG).value()).value();
        std::int64_t money = gang.Safe.Money + TotalBounty(gang.BountyList.List);
        for (const GangShare_Json& share : gang.Shares.Shares) money += share.Money;
        for (const Session* each : Friends) money += Read(*each).GetTotalMoney();
        return money;
    }

    Session Dan = AddPlayer("Dan");
    std::array<const Session*, 4> Friends{&Caller, &Bob, &Carol, &Dan};
    int Fights = 0;
    std::mt19937 Dice{27};
};

TEST_F(FriendsTest, MakeNoMoneyOutOfEachOther) {
    std::int64_t money = AllMoney();
    for (int round = 0; round < NUM_OF_ROUNDS && !HasFailure(); ++round) {
        GetUpAgain();
        money += PlayRound(Anyone(), Anyone());
        Server.Skip(std::chrono::minutes{1});
        EXPECT_EQ(AllMoney(), money) << "after round " << round;
    }
    EXPECT_GT(Fights, NUM_OF_ROUNDS / 40);
    for (const auto function : {API::UpdateProposals, API::Divorce, API::GangTakeShare, API::GangCollectBounty})
        EXPECT_TRUE(Server.FunctionsServed().contains(std::string(function))) << function << " never went through";
}

}  // namespace
}  // namespace server
