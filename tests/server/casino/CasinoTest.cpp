/*
 * Checks the casino at two depths: the payout rules by themselves, and the server functions that
 * take stakes, draw results and keep cooldowns. The function tests set the player's money or the
 * server's odds, load the dice where the outcome matters, and compare the reply with the player's
 * new state. Refused calls are checked by their code or by the figures they send back.
 */
#include "rules/casino/Roulette.h"
#include "rules/casino/Slots.h"
#include "rules/casino/Wheel.h"
#include "server/functions/casino/Gambling.h"
#include "server/functions/casino/Odds.h"
#include "server/steps/Draws.h"
#include "server/steps/Inventory.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;

struct CasinoTest : FunctionTest {
    // The whole money record is reset before cash is set, so nothing left in the safe can add to
    // the sums a test expects.
    void SetMoney(std::int64_t cash, std::int64_t bank) {
        Edit([&](Call& call) {
            call.Player.Money = {};
            call.Player.Money.Cash = cash;
            call.Player.Bank = bank;
        });
    }

    // With every other weight at zero the wheel can only stop at this section, which must be a
    // valid index. Clearing the player's wheel state lets a test spin twice without waiting, and
    // the changed odds stay in force afterwards.
    Json SpinTo(int section) {
        CasinoOdds odds = Server.Tuning().Get<CasinoOdds>();
        odds.WheelWeights.assign(WHEEL_SECTIONS, 0);
        odds.WheelWeights[section] = 1;
        Server.Tuning().Override(odds);
        Edit([](Call& call) { call.Player.SpinWheel = {}; });
        return Invoke(API::SpinWheel);
    }
};

TEST(RouletteTest, EverySpotReturns36In38) {
    using namespace Roulette;
    for (int spot = FIRST_SPOT; spot <= LAST_SPOT; ++spot) {
        std::int64_t total = 0;
        // Counts the net result of a 100 bet over all 38 numbers. A single number wins 3,500 once
        // and loses 100 in the other 37 cases, which makes -200.
        for (int number = DOUBLE_ZERO_NUMBER; number <= HIGHEST_NUMBER; ++number) total += NetWin({spot, 100}, number);
        EXPECT_EQ(total, -200) << spot;
    }
}

TEST(RouletteTest, ANumberPaysItsOwnSpotAndItsGroups) {
    using namespace Roulette;
    // The expected spots are listed in ascending order, as the loop collects them. Zero and double
    // zero, which is -1, pay no group, so a bet on red or even loses to both.
    const std::pair<int, std::vector<int>> CASES[] = {{-1, {-1}},
                                                      {0, {0}},
                                                      {12, {12, FIRST_DOZEN, FIRST_COLUMN + 2, LOW, EVEN, RED}},
                                                      {19, {19, FIRST_DOZEN + 1, FIRST_COLUMN, RED, ODD, HIGH}},
                                                      {29, {29, FIRST_DOZEN + 2, FIRST_COLUMN + 1, BLACK, ODD, HIGH}}};
    for (const auto& [number, expected] : CASES) {
        std::vector<int> paid;
        for (int spot = FIRST_SPOT; spot <= LAST_SPOT; ++spot) {
            if (NetWin({spot, 100}, number) > 0) paid.push_back(spot);
        }
        EXPECT_EQ(paid, expected) << number;
    }
}

TEST_F(CasinoTest, BetsThatTheTablesDoNotTakeAreRefused) {
    MakeVeteran();
    // Code 2 means that a list could not be read as numbers, an empty one included. Code 1 means
    // readable bets that break a rule, such as lists of unequal length, a spot named twice or a
    // spot outside the table.
    const std::tuple<std::string, std::string, int> CASES[] = {
        {"[]", "[]", 2},      {"[1,2]", "[100]", 1}, {"[7,7]", "[100,100]", 1},
        {"[49]", "[100]", 1}, {"[-2]", "[100]", 1},  {"[7]", "[-100]", 1},
        {"[7]", "[101]", 1},  {"[red]", "[100]", 2}, {"[1,2,3,4,5,6]", "[100,100,100,100,100,100]", 1}};
    for (const auto& [indexes, bets, code] : CASES) {
        EXPECT_EQ(Refused(API::PlayRoulette, {{"Indexes", indexes}, {"Bets", bets}}), code) << indexes << bets;
    }
    EXPECT_EQ(Refused(API::PlayRoulette, {{"Indexes", "[7]"}}), 0);
    EXPECT_EQ(Refused(API::PlaySlots), 0);
    EXPECT_EQ(Refused(API::PlaySlots, {{"Bet", 101}}), 1);
}

TEST_F(CasinoTest, AStakeMayTakeTheLastDollarInTheBankButNoMore) {
    Server.LoadDice(EDice::High);
    SetMoney(100, 499);
    // The two bets make 600 against 599 in cash and bank together. The refusal reports the bank's
    // real balance, and with one dollar more the same bets are taken.
    EXPECT_EQ(Refused(API::PlayRoulette, {{"Indexes", "[1,2]"}, {"Bets", "[100,500]"}}).at("Bank"), 499);
    SetMoney(100, 500);
    EXPECT_EQ(Invoke(API::PlayRoulette, {{"Indexes", "[1,2]"}, {"Bets", "[100,500]"}}).at("Win"), -600);
    EXPECT_EQ(Me().GetTotalMoney(), 0);

    // The slots draw on the bank in the same way: 1 and 98 fall one short of the bet.
    SetMoney(1, 98);
    EXPECT_EQ(Refused(API::PlaySlots, {{"Bet", 100}}).at("Cash"), 1);
    SetMoney(1, 99);
    EXPECT_EQ(Invoke(API::PlaySlots, {{"Bet", 100}}).at("Result"), Slots::NO_WIN);
    EXPECT_EQ(Me().GetTotalMoney(), 0);
}

TEST_F(CasinoTest, ARouletteWinIsNetAndASlotsWinLeavesTheBet) {
    Server.LoadDice(EDice::Low);
    SetMoney(1000, 0);
    // The low dice bring double zero: 100 wins 3,500, and the lost 500 is taken off, which leaves
    // 3,000.
    EXPECT_EQ(Invoke(API::PlayRoulette, {{"Indexes", "[17,-1]"}, {"Bets", "[500,100]"}}).at("Win"), 3000);
    EXPECT_EQ(Invoke(API::PlaySlots, {{"Bet", 100}}).at("Win"), 20000);
    // 1,000 and 3,000 from roulette make 4,000, and the slots add their full 20,000, so the
    // winning bet of 100 was not deducted.
    EXPECT_EQ(Me().GetTotalMoney(), 24000);
}

TEST_F(CasinoTest, TheSlotsReturnWhatTheirOddsPromise) {
    constexpr int SPINS = 300'000;
    const CasinoOdds& odds = Server.Tuning().Get<CasinoOdds>();
    SeededRandom luck{1};
    double returned = 0;
    for (int i = 0; i < SPINS; ++i) {
        // One is added to the payout because a winning bet is kept as well. The sum is thus
        // counted in bets, and the fixed seed gives the same spins on each run.
        if (const auto row = DrawRow(luck, odds.SlotChances)) returned += Slots::PAYOUTS.at(*row) + 1;
    }
    EXPECT_NEAR(100 * returned / SPINS, odds.SlotReturn(), 2.5);
}

TEST_F(CasinoTest, TheWheelWaitsOutItsCooldown) {
    Invoke(API::SpinWheel);
    // Stops five seconds short of the end, so the refusal must name 5,000 milliseconds; at the
    // exact end the spin is allowed.
    Server.Skip(Title().CooldownTimes.WheelSpin - 5s);
    EXPECT_EQ(Refused(API::SpinWheel).at("Time"), 5000);
    Server.Skip(5s);
    EXPECT_TRUE(Invoke(API::SpinWheel).as_object().contains("Section"));
}

TEST_F(CasinoTest, AVehicleThatDoesNotFitIsPaidOut) {
    constexpr int CAR_SECTION = 0;
    const Vehicle& car = Items().AllVehicles.At(Title().CasinoWheel.Car);
    Edit([&](Call& call) {
        while (GarageRoom(call) > 1) Grant(call, car);
    });
    EXPECT_EQ(SpinTo(CAR_SECTION).at("ItemID"), ToJson(car.ID));

    const Player before = Me();
    EXPECT_EQ(SpinTo(CAR_SECTION).at("Result"), ToJson(EWheelResult::MoneyForCar));
    EXPECT_EQ(GarageCount(Me()), GarageCount(before));
    // The car is paid out at half its price, and the garage count above shows that it was not
    // stored too.
    EXPECT_EQ(Me().GetTotalMoney() - before.GetTotalMoney(), car.Price / 2);
}

TEST_F(CasinoTest, APeriodHasOneSetOfCardsAndOneExtra) {
    const auto refusal = [&](int type) { return Refused(API::Scratchcards, {{"Type", type}}); };
    Server.LoadDice(EDice::Low);
    // The refusals come in a fixed order: without a bank account 2, for an unknown type 3, and for
    // the extra card before any set 4. The account is therefore opened in between.
    EXPECT_EQ(refusal(0), 2);
    Edit([](Call& call) { call.Player.bHasBankAccount = true; });
    EXPECT_EQ(refusal(2), 3);
    EXPECT_EQ(refusal(1), 4);

    EXPECT_EQ(Invoke(API::Scratchcards, {{"Type", 0}}).at("Result"), "[50,50,50]");
    EXPECT_EQ(refusal(0).at("Ad"), 0);
    // One second before the end of the period the extra card is still to be had, but only once.
    Server.Skip(Title().CooldownTimes.Scratchcards - 1s);
    Server.LoadDice(EDice::High);
    EXPECT_EQ(Invoke(API::Scratchcards, {{"Type", 1}}).at("Result"), "[0,0,0]");
    EXPECT_EQ(refusal(1), 5);
    // The reply gives the second that remains and, with Ad now at 1, shows that the extra has been
    // used.
    EXPECT_EQ(refusal(0), Json(JsonObject({{"Time", 1000}, {"Ad", 1}})));
    // The three winning cards of 50 went to the bank, and the blank extra added nothing.
    EXPECT_EQ(Me().Bank, 150);

    Server.Skip(1s);
    Invoke(API::Scratchcards, {{"Type", 0}});
    // A new set begins a new period, which makes the extra card available again.
    EXPECT_FALSE(Me().Scratchcards.bAd);
}

}  // namespace
}  // namespace server
