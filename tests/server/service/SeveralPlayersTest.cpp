#include "server/runner/Erasure.h"
#include "server/steps/MoneyMoves.h"
#include "server/steps/Rewards.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using SeveralPlayersTest = FunctionTest;

// Stands for a feature that leaves something with another player.
const OnErasure BEQUEATH{[](Call& leaving) {
    if (Player* heir = leaving.World.FindPlayerNamed("Heir")) heir->Bank += 7;
}};
const OnErasure BREAK_DOWN{[](Call& leaving) {
    if (leaving.Player.Name == "Unlucky") throw std::runtime_error{"made to fail"};
}};

TEST_F(SeveralPlayersTest, StepsActOnAnotherPlayerAndTheirAccount) {
    const std::string bob = AddPlayer("Bob").PlayerID;
    Edit([&](Call& call) {
        Call other = call.For(*call.World.FindPlayer(bob));
        AddExperience(other, 40);
        other.Account.Language = "tr";
    });
    EXPECT_EQ(Me().Experience, 0);
    EXPECT_EQ(Server.Read(bob).Experience, 40);
    EXPECT_EQ(Server.Stored().Accounts.Find(bob)->Language, "tr");
}

TEST(MoneyMoves, WhatHasNoRoomStaysWhereItWas) {
    Purse giver{.Money = {.Cash = 30, .Safe = 100}, .Bank = 500};
    Purse taker{.Money = {.Cash = MAX_MONEY - 20, .Safe = 10}, .SafeCapacity = {.Capacity = 50}};

    EXPECT_THROW(MoveOrRefuse(Funds::PocketsOf(giver), Funds::BankOf(taker), 131, 2, 3), Refusal);
    EXPECT_THROW(MoveOrRefuse(Funds::AllOf(giver), Funds::PocketsOf(taker), 61, 2, 3), Refusal);
    EXPECT_EQ(MoveWhatFits(Funds::AllOf(giver), Funds::PocketsOf(taker), -5), 0);
    EXPECT_EQ(giver.GetTotalMoney(), 630);

    EXPECT_EQ(MoveWhatFits(Funds::AllOf(giver), Funds::PocketsOf(taker), 1000), 60);
    EXPECT_EQ(std::tuple(giver.Money.Cash, giver.Money.Safe, giver.Bank), std::tuple(0, 70, 500));
    EXPECT_EQ(std::tuple(taker.Money.Cash, taker.Money.Safe), std::tuple(MAX_MONEY, 50));
}

TEST_F(SeveralPlayersTest, FeaturesTidyUpBeforeAnErasureAndCannotPreventIt) {
    const std::string heir = AddPlayer("Heir").PlayerID;
    const std::string unlucky = AddPlayer("Unlucky").PlayerID;
    Server.Edit(unlucky, [](Call& call) { call.Account.DeleteAt = call.Now; });

    Server.Skip(std::chrono::minutes{2});
    Invoke(API::GetBanMeter);
    EXPECT_FALSE(Server.Stored().Accounts.Find(unlucky));
    EXPECT_EQ(Server.Read(heir).Bank, 7);
}

}  // namespace
}  // namespace server
