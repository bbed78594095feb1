/*
 * Covers two kinds of loot that can be taken once: museum valuables, which need a roll of the
 * dice, and hidden packages, which fill the warehouse. The tests check the pay, the index limits
 * and the refusals after a success or a failure.
 */
#include "rules/Goods.h"
#include "rules/crime/Robbery.h"
#include "strings/API.h"
#include "strings/JsonKeys.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using LootTest = FunctionTest;

TEST_F(LootTest, AValuablePaysItsWorthOnceAndClosesTheWholeMuseum) {
    EXPECT_EQ(Refused(API::AutoSteal, {{"Type", 1}, {"Index", 0}}), 2);
    // Valid indices run from 0 to 13, and 13 is stolen below.
    EXPECT_EQ(Refused(API::AutoSteal, {{"Type", 0}, {"Index", 14}}), 3);

    Server.LoadDice(EDice::Low);
    const std::int64_t before = Me().GetTotalMoney();
    EXPECT_TRUE(IsWin(Require<ECrimeResult>(Invoke(API::AutoSteal, {{"Type", 0}, {"Index", 13}}), JsonKeys::Result)));
    EXPECT_EQ(Me().GetTotalMoney() - before, Title().AutoCrimes.Museum.Valuables[13].Worth);

    const TimeSpan cooldown = Title().CooldownTimes.Museum;
    // Asks for another valuable than the stolen one, which shows that the pause holds for the
    // museum as a whole. Once it is over, index 13 is refused with 4, because that piece is gone.
    EXPECT_EQ(Require<TimeSpan>(Refused(API::AutoSteal, {{"Type", 0}, {"Index", 0}}), JsonKeys::Time), cooldown);
    Server.Skip(cooldown);
    EXPECT_EQ(Refused(API::AutoSteal, {{"Type", 0}, {"Index", 13}}), 4);
}

TEST_F(LootTest, AFailedTheftLeavesTheValuableAndJailsTheThief) {
    Server.LoadDice(EDice::High);
    EXPECT_FALSE(IsWin(Require<ECrimeResult>(Invoke(API::AutoSteal, {{"Type", 0}, {"Index", 2}}), JsonKeys::Result)));
    EXPECT_EQ(Me().Museum.Loot, 0);
    // A failure also starts the museum's pause. The next refusal still reports the jail penalty,
    // which is thus checked first.
    EXPECT_GT(Me().Museum.Time, Server.Now());
    EXPECT_EQ(Require<int>(Refused(API::AutoSteal, {{"Type", 0}, {"Index", 2}}), JsonKeys::Penalty), 0);
}

TEST_F(LootTest, APackagePaysOnceAndNeverOverfillsTheWarehouse) {
    const std::pair<int, int> REFUSALS[] = {{-1, 1}, {12, 3}, {31, 3}};
    for (const auto& [index, code] : REFUSALS) EXPECT_EQ(Refused(API::Collect, {{"Type", 0}, {"Index", index}}), code);
    EXPECT_EQ(Refused(API::Collect, {{"Type", 1}, {"Index", 0}}), 2);

    const int limit = Title().WarehouseData.InventoryLimit;
    // Leaves room for a single unit, so the package is cut to an amount of 1. It counts as
    // collected all the same, and a second call gets 4.
    Edit([&](Call& call) { call.Player.WarehouseInventory.Coke = limit - 1; });
    EXPECT_EQ(Invoke(API::Collect, {{"Type", 0}, {"Index", 11}}).at(JsonKeys::HiddenPackage).at(JsonKeys::Amount), 1);
    EXPECT_EQ(TotalStock(Me().WarehouseInventory), limit);
    EXPECT_EQ(Refused(API::Collect, {{"Type", 0}, {"Index", 11}}), 4);
}

}  // namespace
}  // namespace server
