/*
 * Checks the arithmetic of money, coins, prices, levels and daily jobs without a server or a game.
 * Most tests run a table of inputs, with the extreme values of the number types among them,
 * because amounts are meant to stop at their limits and not to wrap round.
 */
#include <gtest/gtest.h>

#include "rules/DailyJobProgress.h"
#include "rules/Limits.h"
#include "rules/Prices.h"
#include "rules/Purse.h"
#include "rules/Tuning.h"

namespace rules {
namespace {

TEST(Purse, MoneyMovesThroughSafeCashAndBankInOrder) {
    struct Holdings {
        std::int64_t Cash, Safe, Bank;
    };
    // The safe holds 1000 in each row. A gain fills it before cash: 500 on top of 900 puts 100 in
    // the safe and 400 in cash. An overfull safe spills into cash, and that 200 is not counted as
    // moved. A loss takes cash, then the safe, then the bank if allowed, so -400 takes 100, 50 and
    // 250.
    const struct {
        Holdings Before;
        std::int64_t Amount;
        bool bBank;
        Holdings After;
        std::int64_t Moved;
    } cases[] = {
        {{0, 900, 0}, 500, false, {400, 1000, 0}, 500},
        {{0, 1200, 0}, 50, false, {250, 1000, 0}, 50},
        {{MAX_MONEY, 1000, 0}, 50, false, {MAX_MONEY, 1000, 0}, 0},
        {{0, 0, 0}, INT64_MAX, false, {MAX_MONEY, 1000, 0}, MAX_MONEY + 1000},
        {{100, 50, 1000}, -120, false, {0, 30, 1000}, -120},
        {{100, 50, 1000}, -400, false, {0, 0, 1000}, -150},
        {{100, 50, 1000}, -400, true, {0, 0, 750}, -400},
        {{100, 50, 1000}, INT64_MIN, true, {0, 0, 0}, -1150},
    };
    for (const auto& [before, amount, bBank, after, moved] : cases) {
        Purse purse{{before.Cash, before.Safe}, {1, 1000}, before.Bank};
        EXPECT_EQ(purse.AddMoney(amount, bBank), moved) << amount;
        EXPECT_EQ(purse, (Purse{{after.Cash, after.Safe}, {1, 1000}, after.Bank})) << amount;
    }
}

TEST(Purse, PaysByOneMethodOnlyAndNeverWrapsRound) {
    Purse purse{.Money = {10, 10}, .Bank = 10, .Coins = MAX_COINS - 47};
    // Only 47 coins fit below the maximum, and the return value reports what was really added.
    EXPECT_EQ(purse.AddCoins(100), 47);
    // Cash, safe and bank make 30 together, one short of the price.
    EXPECT_FALSE(purse.CanPay({31, 0}, EPaymentMethod::Money));
    // Of the 25, cash and safe give 10 each and the bank 5. The price's 7 coins are left alone, as
    // the other method pays those.
    purse.Pay({25, 7}, EPaymentMethod::Money);
    purse.Pay({25, 7}, EPaymentMethod::Coins);
    EXPECT_EQ(purse, (Purse{.Bank = 5, .Coins = MAX_COINS - 7}));
    // Each part stops at the maximum of its own type, 64 bits for money and 32 for coins.
    EXPECT_EQ((Prices_Json{MAX_MONEY, 2} * INT32_MAX), (Prices_Json{INT64_MAX, INT32_MAX}));
}

TEST(Prices, ACoinPaysForAsManySmallThingsAsItIsWorth) {
    // Money is multiplied in full while coins may grow more slowly: sixty at $30 cost 7 coins, but
    // three at $500 still cost 3. At least one coin is charged even where the money price is zero.
    const std::tuple<Prices_Json, int, Prices_Json> cases[] = {
        {{3, 1}, 1, {3, 1}},  {{3, 1}, 30, {90, 1}},    {{30, 1}, 60, {1800, 7}},
        {{0, 1}, 50, {0, 1}}, {{500, 1}, 3, {1500, 3}}, {{MAX_MONEY, 2}, INT32_MAX, {INT64_MAX, INT32_MAX}}};
    for (const auto& [each, count, sum] : cases) EXPECT_EQ(InBulk(each, count), sum) << each.Money;
}

TEST(Prices, DiscountsAreSinglePrecisionAndLeaveSomethingToPay) {
    const struct {
        int Price, Percent, Expected;
    } cases[] = {
        {100, 15, 85}, {99, 33, 66}, {1, 10, 1}, {500, 100, 1}, {0, 0, 0}, {7, -5, 7}, {10'000'001, 10, 9'000'001}};
    for (const auto& [price, percent, expected] : cases) {
        EXPECT_EQ(Discounted({price, price}, percent), (Prices_Json{expected, expected})) << price;
    }
    // Unlike a discount, this may bring a price down to nothing.
    EXPECT_EQ(LessPercent({1000, 3}, 100), Prices_Json{});
    EXPECT_EQ(PercentOf(60, 999), 599);
}

TEST(Levels, FollowTheExperienceLimits) {
    const Tuning tuning{.ExperienceLimits = {0, 100, 300}};
    // Three limits make two levels, as the last one only ends level 2. Halfway from 100 to 300, at
    // 200, the progress is therefore 50.
    for (const auto& [experience, level] : {std::pair{-1, 1}, {0, 1}, {99, 1}, {100, 2}, {300, 2}, {5000, 2}}) {
        EXPECT_EQ(tuning.GetLevel(experience), level) << experience;
    }
    EXPECT_EQ(tuning.GetLevelProgress(2, 200), 50);
    EXPECT_EQ(tuning.GetLevelProgress(2, 5000), 100);
}

TEST(DailyJobs, ProgressBelongsToTodayAndStopsAtTheLimit) {
    using enum EDailyJobType;
    const DailyJobs_Json today{.Jobs = {{Money, 100}, {SpeedRecord, 200}, {Money, 500}}, .Code = 7};
    // Progress stored under code 6 is not today's 7, so it is dropped. With the right code 999 is
    // cut to the job's 100, and the jobs without an entry start at zero.
    EXPECT_EQ(DailyJobProgress(today, {{1, {9, 9, 9}, 6}}).Progress, (std::vector{0, 0, 0}));
    EXPECT_EQ(DailyJobProgress(today, {{1, {999}, 7}}).Progress, (std::vector{100, 0, 0}));

    DailyJobProgress progress(today, std::nullopt);
    progress.Update(Money, 60);
    progress.Update(Money, MAX_MONEY);
    progress.Update(SpeedRecord, 0, 150);
    progress.Update(SpeedRecord, 0, 120);
    progress.Update(Car, 1);
    // Money adds up to the first job's limit and does not spill into the second money job. A speed
    // record keeps the best value, 150, and a type without a job changes nothing.
    EXPECT_EQ(progress.Progress, (std::vector{100, 150, 0}));
}

}  // namespace
}  // namespace rules
