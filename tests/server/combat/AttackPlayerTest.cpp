#include "rules/combat/Attacks.h"
#include "rules/homes/Bank.h"
#include "server/steps/Inventory.h"
#include "server/steps/Penalties.h"
#include "server/steps/Scores.h"
#include "support/server/RivalsTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;
using namespace AttackCodes;
using enum ECircleType;

class AttackPlayerTest : public RivalsTest {
protected:
    // With low dice every shot hits and the attacker is first, so only a weaker attacker loses.
    void SetUp() override {
        RivalsTest::SetUp();
        Server.LoadDice(EDice::Low);
        for (const Session* player : {&Caller, &Bob, &Carol})
            EditOf(*player, [](Call& call) { call.Player.Attack.Health = call.Player.Defense.Health = 0; });
    }

    Json Attack(ECircleType type, const std::string& id = "") {
        return Invoke(API::AttackPlayer, {{"Type", type}, {"ID", id}});
    }
    Json Refusal(ECircleType type, const std::string& id = "") {
        return Refused(API::AttackPlayer, {{"Type", type}, {"ID", id}});
    }
    std::string AcceptedTipOff(const Session& target) {
        const std::string id = TipOff(target);
        Invoke(API::AnswerMail, {{"ID", id}, {"IsAccepted", 1}});
        return id;
    }
    void SetHealth(const Session& player, int health) {
        EditOf(player, [health](Call& call) { call.Player.HealthPoints = health; });
    }

    static EAttackResult ResultOf(const Json& reply) { return Require<EAttackResult>(reply, "Result"); }
    static std::int64_t CardCash(const Json& reply) {
        const Json& card = reply.at("CardDrop");
        return Require<ERewardType>(card, "Type") == ERewardType::Cash ? Require<std::int64_t>(card, "Reward") : 0;
    }
};

TEST_F(AttackPlayerTest, AWinTakesTheCashAndNothingElseAndCannotBeReplayed) {
    Server.Tuning().Override("MoneyBonus", 10);
    EditOf(Bob, [](Call& call) { call.Player.Bank = 700; });
    const Player me = Me(), bob = Read(Bob);
    const std::string id = AcceptedTipOff(Bob);
    const Json reply = Attack(PlayerLocation, id);

    ASSERT_EQ(ResultOf(reply), EAttackResult::Win);
    EXPECT_EQ(reply.at("Money"), bob.Money.Cash);
    EXPECT_EQ(reply.at("Brawl"), 0);
    EXPECT_EQ(Me().GetTotalMoney(), me.GetTotalMoney() + bob.Money.Cash + 1100 + CardCash(reply));
    EXPECT_EQ(Read(Bob).GetTotalMoney(), bob.Money.Safe + 700);
    EXPECT_EQ(Me().LastKills.value().Kills.at(0).ID, Bob.PlayerID);
    EXPECT_EQ(Refusal(PlayerLocation, id), OFFER_NOT_FOUND);

    EditOf(Bob, [&](Call& call) {
        EXPECT_EQ(ScoreOf(call, call.Player, UserStatistics::KDScore), 0);
        EXPECT_EQ(ScoreOf(call, me, UserStatistics::KDScore), 1);
        EXPECT_LT(AllOwned<WeaponInstance>(call.Player, call.Items)[0].CurrentAmmo,
                  AllOwned<WeaponInstance>(bob, call.Items)[0].CurrentAmmo);
        EXPECT_TRUE(AllOwned<VehicleInstance>(call.Player, call.Items)[0].IsDamaged());
    });
    const Json penalty = InvokeAs(Bob, API::VIVUVAskTarget, {{"ID", Caller.PlayerID}});
    EXPECT_EQ(Require<EPenalty>(penalty, "Penalty"), EPenalty::Hospital);
    EXPECT_EQ(penalty.at("Cash"), 0);
}

TEST_F(AttackPlayerTest, TwoWhoGoForEachOtherConserveTheirMoney) {
    Server.LoadDice(EDice::Fair);
    for (int round = 0; round < 20; ++round, Server.Skip(1h)) {
        for (const Session* player : {&Caller, &Bob}) {
            EditOf(*player, [](Call& call) {
                call.Player.Penalties = {};
                call.Player.HealthPoints = 60;
                call.Player.Money.Cash += 10'000;
            });
        }
        Track(Caller, Bob);
        Track(Bob, Caller);
        WaitForTheSearch();

        std::int64_t total = Me().GetTotalMoney() + Read(Bob).GetTotalMoney();
        for (const Session* player : {&Caller, &Bob}) {
            const Json reply = InvokeAs(*player, API::AttackPlayer, {{"Type", Target}});
            if (Member<Json>(reply, "CardDrop")) total += CardCash(reply);
        }
        EXPECT_EQ(Me().GetTotalMoney() + Read(Bob).GetTotalMoney(), total);
    }
}

TEST_F(AttackPlayerTest, ARematchEarnsOnePointAndNeitherMoneyNorRank) {
    const auto earned = [&](const Session& attacker, const Session& victim) {
        for (const Session* player : {&attacker, &victim})
            EditOf(*player, [](Call& call) { call.Player.Penalties = {}; });
        SetHealth(attacker, 500);
        SetHealth(victim, 1);
        Track(attacker, victim);
        WaitForTheSearch();
        const int before = Read(attacker).Experience;
        InvokeAs(attacker, API::AttackPlayer, {{"Type", Target}});
        return Read(attacker).Experience - before;
    };
    EXPECT_GT(earned(Caller, Bob), 1);
    // Whatever else a card could hold would leave the experience as it was.
    for (int rematch = 0; rematch < 5; ++rematch) EXPECT_EQ(earned(Caller, Bob), 1);
    EXPECT_EQ(earned(Bob, Caller), 1);
    Edit([](Call& call) { EXPECT_EQ(ScoreOf(call, call.Player, UserStatistics::KDScore), 1); });
    EXPECT_GT(earned(Caller, Carol), 1);
    Server.Skip(24h);
    EXPECT_GT(earned(Bob, Caller), 1);
}

TEST_F(AttackPlayerTest, ATipOffMustBeOnesOwnAcceptedAndRunning) {
    EXPECT_EQ(Refused(API::AttackPlayer, {{"Type", HitmanJob}}), 1);
    EXPECT_EQ(Refused(API::AttackPlayer, {{"Type", PlayerLocation}}), OFFER_NO_ID);
    EXPECT_EQ(Refusal(PlayerLocation, TipOff(Bob)), OFFER_NOT_ACTIVE);

    const std::string id = AcceptedTipOff(Bob);
    EXPECT_EQ(InvokeAs(Carol, API::AttackPlayer, {{"Type", PlayerLocation}, {"ID", id}}), OFFER_NOT_FOUND);
    Server.Skip(Title().CooldownTimes.PlayerLocation);
    EXPECT_EQ(Refusal(PlayerLocation, id), OFFER_TOO_LATE);

    Ban(Carol);
    const std::string gone = AcceptedTipOff(Carol);
    EXPECT_EQ(Attack(PlayerLocation, gone), OFFER_NO_PLAYER);
    EXPECT_EQ(Refusal(PlayerLocation, gone), OFFER_NOT_FOUND);
}

TEST_F(AttackPlayerTest, ARefusalForWantOfMeansLeavesTheLead) {
    const std::string id = AcceptedTipOff(Bob);
    const Player ready = Me();
    const auto unload = [](Call& call) { call.Player.Inventory.back().CustomData["CurrentAmmo"] = "0"; };
    const auto takeBatOnly = [](Call& call) {
        call.Player.CurrentWeapons = {.Melee = Grant(call, call.Items.AllWeapons.At("03_001")).InstanceID};
        call.Player.Attack.Melee = 0;
    };
    const std::pair<std::function<void(Call&)>, int> cases[] = {
        {[](Call& call) { call.Player.CurrentWeapons = {}; }, NO_WEAPON},
        {[](Call& call) { call.Player.HealthPoints = call.Player.Attack.Health = 30; }, WRONG_TACTIC_HP},
        {[](Call& call) { call.Player.CurrentWeapons.Primary = "another's"; }, MY_INSTANCE},
        {[](Call& call) { call.Player.Inventory.back().ItemID = "withdrawn"; }, UNKNOWN_ITEM},
        {unload, NO_AMMO_MELEE},
        {takeBatOnly, WRONG_TACTIC_MELEE}};
    for (const auto& [spoil, code] : cases) {
        Edit(spoil);
        EXPECT_EQ(Refusal(PlayerLocation, id), code);
        Edit([&](Call& call) { call.Player = ready; });
    }
    EditOf(Bob, [](Call& call) { SendToHospital(call.Player, call.Now, 1min, EHospitalReason::Fail); });
    EXPECT_EQ(Refusal(PlayerLocation, id), OUT_OF_REACH);
    Server.Skip(11min);

    Edit([&](Call& call) {
        takeBatOnly(call);
        call.Player.Attack.Melee = 1;
    });
    EditOf(Bob, takeBatOnly);
    const Json fight = Attack(PlayerLocation, id);
    EXPECT_EQ(fight.at("Brawl"), 1);
    EXPECT_EQ(fight.at("OtherMelee"), "03_001");
}

TEST_F(AttackPlayerTest, ATrackedTargetIsOpenOnlyWhileFoundAndRefundedOnceIfGone) {
    EXPECT_EQ(Refusal(Target), TARGET_NOT_ACTIVE);
    Track(Caller, Bob);
    EXPECT_EQ(Refusal(Target), TARGET_NOT_FOUND_YET);
    Server.Skip(Title().VIVUVTime.CooldownTime);
    EXPECT_EQ(Refusal(Target), TARGET_TOO_LATE);

    const Purse before = Me();
    Track(Caller, Bob, EShareInfoType::Private, EPaymentMethod::Coins);
    WaitForTheSearch();
    Erase(Bob);
    EXPECT_EQ(ResultOf(Attack(Target)), EAttackResult::CoinsRefund);
    EXPECT_EQ(Purse{Me()}, before);
    EXPECT_EQ(Refusal(Target), TARGET_NOT_ACTIVE);
}

TEST_F(AttackPlayerTest, AFightBetweenPartnersEndsTheMarriageAfterTheHoneymoon) {
    EXPECT_EQ(Refusal(Partner), PARTNER_NOT_MARRIED);
    MarryTo(Bob);
    const Json honeymoon = Refusal(Partner);
    EXPECT_EQ(ResultOf(honeymoon), EAttackResult::Honeymoon);
    Server.Skip(Require<TimeSpan>(honeymoon, "Time"));

    SetHealth(Caller, 10);
    const Player me = Me(), bob = Read(Bob);
    const Json reply = Attack(Partner);
    ASSERT_EQ(ResultOf(reply), EAttackResult::Lose);
    EXPECT_EQ(reply.at("Money"), -me.Money.Cash);
    EXPECT_EQ(Me().Penalties.HospitalLoss, me.Money.Cash);
    EXPECT_EQ(Require<EHospitalReason>(reply, "Reason"), EHospitalReason::Partner);
    EXPECT_EQ(Read(Bob).GetTotalMoney(), bob.GetTotalMoney() + me.Money.Cash);
    EXPECT_FALSE(Me().Married || Read(Bob).Married);

    const auto gifts = Require<std::vector<Gift_Json>>(InvokeAs(Bob, API::RefreshData), JsonKeys::Gifts);
    ASSERT_EQ(gifts.size(), 1);
    EXPECT_EQ(std::pair(gifts[0].Name, gifts[0].Money), std::pair(std::string(), me.Money.Cash));
}

TEST_F(AttackPlayerTest, APartnersTargetClosesWhenEitherHasDealtWithIt) {
    EXPECT_EQ(Refusal(TargetOverPartner), PARTNERS_NOT_MARRIED);
    MarryTo(Carol);
    Track(Carol, Bob, EShareInfoType::Partner);
    EXPECT_EQ(Refusal(TargetOverPartner), PARTNERS_NO_TARGET);
    WaitForTheSearch();
    EXPECT_EQ(ResultOf(InvokeAs(Carol, API::AttackPlayer, {{"Type", Target}})), EAttackResult::Win);
    EXPECT_EQ(Refusal(TargetOverPartner), PARTNERS_NO_TARGET);

    Track(Carol, Bob, EShareInfoType::Partner);
    Server.Skip(Title().VIVUVTime.CooldownTime);
    EXPECT_EQ(Refusal(TargetOverPartner), PARTNERS_TOO_LATE);
}

TEST_F(AttackPlayerTest, NobodyCanBeKeptInHospital) {
    int minutesThere = 0;
    for (int minute = 0; minute < 60; ++minute, Server.Skip(1min)) {
        minutesThere += Read(Bob).Penalties.HospitalEnd > Server.Now();
        Edit([](Call& call) { call.Player.HealthPoints = 500; });
        Track(Caller, Bob);
        Attack(Target);
    }
    EXPECT_GT(minutesThere, 15);
    EXPECT_LE(minutesThere, 20);
}

TEST_F(AttackPlayerTest, ThePeaceAfterAStayIsOverForWhoeverAttacks) {
    Track(Bob, Carol);
    Track(Caller, Bob);
    EditOf(Bob, [](Call& call) { SendToHospital(call.Player, call.Now, 1min, EHospitalReason::Player); });
    WaitForTheSearch();
    EXPECT_EQ(Refusal(Target), OUT_OF_REACH);
    InvokeAs(Bob, API::AttackPlayer, {{"Type", Target}});
    EXPECT_EQ(ResultOf(Attack(Target)), EAttackResult::Win);
}

// Their game still shows a car that can take the damage.
TEST_F(AttackPlayerTest, ARacerWhoIsAttackedOnTheWayIsNoCheat) {
    const auto myCar = [this] { return AllOwned<VehicleInstance>(Me(), Items()).at(0); };
    Track(Bob, Caller);
    WaitForTheSearch();
    Invoke(API::StreetRace, {{"Rival", myCar().ItemID}, {"Bet", 500}});
    const int armorInGame = myCar().CurrentArmor;
    InvokeAs(Bob, API::AttackPlayer, {{"Type", Target}});
    ASSERT_LT(myCar().CurrentArmor, armorInGame);

    Server.Skip(2min);
    const Json result =
        Invoke(API::StreetRaceResult,
               {{"Result", 0}, {"Damage", armorInGame - 1}, {"PursuitTime", 0}, {"SP", 0}, {"AvgSpeed", 120}});
    EXPECT_EQ(Member<int>(result, "Result"), 0) << TextOf(result);
    EXPECT_EQ(Me().BanMeter.Meter, 0);
}

TEST_F(AttackPlayerTest, EachMemberGetsOneGoAtAGangsTarget) {
    const std::string bob = Bob.PlayerID;
    EXPECT_EQ(Refusal(TargetOverGang, bob).at("Cash"), Me().Money.Cash);
    FoundGangWith(Carol);
    EXPECT_EQ(Refusal(TargetOverGang, bob), GANGS_NO_TARGET);
    Track(Carol, Bob, EShareInfoType::Gang);
    WaitForTheSearch();
    EXPECT_EQ(InvokeAs(Carol, API::AttackPlayer, {{"Type", TargetOverGang}, {"ID", bob}}), GANGS_OWN_DEAL);
    const auto countTargets = [this](const Session& member) {
        const auto listed = [&](std::string_view function) {
            return Require<GangTargets_Json>(InvokeAs(member, function), "Targets").Targets.size();
        };
        EXPECT_EQ(listed(API::GetGang), listed(API::RefreshData));
        return listed(API::GetGang);
    };
    EXPECT_EQ(countTargets(Caller), 1);
    EXPECT_EQ(countTargets(Carol), 1);

    MarryTo(Bob);
    EXPECT_EQ(Refusal(TargetOverGang, bob), GANGS_YOUR_PARTNER);
    Edit([](Call& call) { EndMarriage(call.World, call.Player); });

    Server.LoadDice(EDice::High);
    EXPECT_EQ(ResultOf(Attack(TargetOverGang, bob)), EAttackResult::Escape);
    EXPECT_EQ(Refusal(TargetOverGang, bob), GANGS_ALREADY_ATTACKED);
    EXPECT_EQ(countTargets(Caller), 0);
    EXPECT_EQ(countTargets(Carol), 1);
    InvokeAs(Carol, API::AttackPlayer, {{"Type", Target}});
    EXPECT_EQ(countTargets(Carol), 0);
}

}  // namespace
}  // namespace server
