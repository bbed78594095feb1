/*
 * Tests opening and buying containers by calling the server's functions with a clock and dice that
 * the tests control. Containers are either granted straight into the player's stack or bought for
 * coins, then opened, and the drops are checked against the player's money, garage and armory.
 * Refusals are told apart by their numeric codes, so each bad request is set up to fail for one
 * reason only.
 */
#include "rules/trading/Containers.h"

#include <cmath>

#include "server/steps/Inventory.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;

constexpr auto BLUE = Catalog::BLUE_CONTAINER_ID;
constexpr auto GREEN = Catalog::GREEN_CONTAINER_ID;
constexpr auto YELLOW = Catalog::YELLOW_CONTAINER_ID;

struct ContainersTest : FunctionTest {
    Drops_Json Open(std::string_view id) {
        return FromJson<Drops_Json>(Invoke(API::OpenContainer, {{"ID", id}})).value();
    }
    // Grants without payment, so that a test of opening does not depend on prices.
    void Give(std::string_view id, int count) {
        Edit([&](Call& call) { Grant(call, call.Items.AllLootBoxes.At(id), count); });
    }
    void SetCoins(int coins) {
        Edit([&](Call& call) { call.Player.Coins = coins; });
    }
};

TEST_F(ContainersTest, TheFreeOneComesOnceACooldownAndTheOthersOffTheirStack) {
    Open(BLUE);
    // One second short of the cooldown, so the refusal must report exactly 1s, and skipping that
    // second must be enough.
    Server.Skip(Title().CooldownTimes.BlueContainer - 1s);
    EXPECT_EQ(Require<TimeSpan>(Refused(API::OpenContainer, {{"ID", BLUE}}), JsonKeys::Time), 1s);
    Server.Skip(1s);
    Open(BLUE);

    Give(GREEN, 1);
    // A green container in stock does not help with a yellow one.
    EXPECT_EQ(Refused(API::OpenContainer, {{"ID", YELLOW}}), 5);
    Open(GREEN);
    EXPECT_EQ(Refused(API::OpenContainer, {{"ID", GREEN}}), 5);
}

TEST_F(ContainersTest, ABadRequestToOpenChangesNothing) {
    // Puts one in stock, so that the last case is refused for its key and not for a missing
    // container.
    Give(GREEN, 1);
    EXPECT_EQ(Refused(API::OpenContainer), 0);
    EXPECT_EQ(Refused(API::OpenContainer, {{"ID", true}}), 1);
    EXPECT_EQ(Refused(API::OpenContainer, {{"ID", "00_001"}}), 2);
    EXPECT_EQ(Refused(API::OpenContainer, {{"ID", BLUE}, {"Key1", 1}}), 3);
    EXPECT_EQ(Refused(API::OpenContainer, {{"ID", BLUE}, {"Key1", 1}, {"Key2", "Jail"}}), 4);
    EXPECT_EQ(Refused(API::OpenContainer, {{"ID", GREEN}, {"Key1", 1}, {"Key2", "BlueContainer"}}), 4);
}

TEST_F(ContainersTest, WhatHasNoRoomAtHomeIsSold) {
    // With the dice fixed, each opening drops a car and a weapon, so the rooms at home fill up
    // predictably.
    Server.LoadDice(EDice::Low);
    Give(GREEN, MAX_CONTAINERS);
    const Tuning tuning = Title();
    const int armoryLimit = tuning.InventoryLimits.ArmoryLimits.front();
    // The garage has to be full by the end of this loop too, or the next car would still find
    // room.
    for (int i = 0; i < armoryLimit; ++i) Open(GREEN);

    // Taken after the loop, as the earlier openings paid out money as well.
    const std::int64_t before = Me().GetTotalMoney();
    const Drops_Json drops = Open(GREEN);
    EXPECT_TRUE(drops.Car.Sold > 0 && drops.Weapon.Sold > 0 && !drops.Car.InstanceID && !drops.Weapon.InstanceID);
    EXPECT_EQ(Me().GetTotalMoney() - before, drops.Money + drops.Car.Sold + drops.Weapon.Sold);
    EXPECT_EQ(GarageCount(Me()), tuning.InventoryLimits.GarageLimits.front());
    EXPECT_EQ(ArmoryCount(Me()), armoryLimit);
}

TEST_F(ContainersTest, DropsFollowTheTableThatTheGameShows) {
    constexpr int OPENINGS = 2000;
    Give(YELLOW, OPENINGS);
    const ContainerDrops_Json table = Title().ContainerDrops.YellowContainer;
    std::vector<int> keys(NUM_OF_CAR_KEYS);
    std::vector<int> boxes(NUM_OF_WEAPON_BOXES);
    for (int i = 0; i < OPENINGS; ++i) {
        const Drops_Json drops = Open(YELLOW);
        // Clamping leaves a value unchanged only if it lies within the bounds, so this checks the
        // range, both ends included.
        ASSERT_EQ(drops.Money, std::clamp(drops.Money, table.Money[0], table.Money[1]));
        ASSERT_EQ(drops.Coins, std::clamp<std::int64_t>(drops.Coins, table.Coins[0], table.Coins[1]));
        if (drops.Car.ID) ++keys.at(CarKeyOf(Items().AllVehicles.At(*drops.Car.ID)).value());
        if (drops.Weapon.ID) ++boxes.at(WeaponBoxOf(Items().AllWeapons.At(*drops.Weapon.ID)));
    }
    for (const auto& [counts, chances] : {std::pair(keys, table.CarKey), std::pair(boxes, table.WeaponBox)}) {
        for (std::size_t i = 0; i < counts.size(); ++i) {
            // The chances are percentages. A chance of 5 gives 100 expected drops and a tolerance
            // of 3 * sqrt(100) = 30, so 70 to 130 pass. With a chance of 0 the tolerance is 0 too,
            // and a single drop fails.
            const double expected = OPENINGS * chances[i] / 100;
            EXPECT_NEAR(counts[i], expected, 3 * std::sqrt(expected)) << "entry " << i;
        }
    }
}

TEST_F(ContainersTest, BuyingTakesTheDiscountedPriceAndKeepsToOneStack) {
    Server.Tuning().Override("DiscountContainer", 30);
    SetCoins(105);
    const Json first = Invoke(API::BuyContainer, {{"ItemID", GREEN}, {"BuyAmount", 2}});
    // Two containers took 70 of the 105 coins, which is 35 each after the discount of 30 percent.
    // Two more would need 70 again, but one more can just be paid for.
    EXPECT_EQ(Me().Coins, 35);
    EXPECT_EQ(Require<int>(Refused(API::BuyContainer, {{"ItemID", GREEN}, {"BuyAmount", 2}}), JsonKeys::Coins), 35);
    EXPECT_EQ(Invoke(API::BuyContainer, {{"ItemID", GREEN}, {"BuyAmount", 1}}), first);
    EXPECT_EQ(AllOwned<LootBoxInstance>(Me(), Items()).at(0).NumofInstances, 3);
}

TEST_F(ContainersTest, ABadRequestToBuyChangesNothing) {
    SetCoins(50'000);
    // Leaves room for exactly one more, so buying two green ones is refused for the stack. The
    // coins are plentiful enough not to be the reason.
    Give(GREEN, MAX_CONTAINERS - 1);
    const std::tuple<std::string_view, int, int> CASES[] = {
        {GREEN, 0, 1}, {GREEN, -1, 1}, {"00_001", 1, 2}, {BLUE, 1, 4}, {GREEN, 2, 5}, {YELLOW, Fields::INT_LIMIT, 5}};
    for (const auto& [id, amount, code] : CASES)
        EXPECT_EQ(Refused(API::BuyContainer, {{"ItemID", id}, {"BuyAmount", amount}}), code) << id << " " << amount;
}

}  // namespace
}  // namespace server
