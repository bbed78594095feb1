/*
 * Plays the port's container screens through scripted commands, then checks both the texts on
 * screen and the account behind them. The veteran tests walk to the pile themselves, while the
 * tutorial tests share a helper that first puts a beginner on the right step. A scripted "reply"
 * stands in for the server's answer, so it has to come before the tap that sends the request.
 */
#include "engine/scene/Object.h"
#include "game/account/AccountManager.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "game/trading/port/ContainerItem.h"
#include "rules/TutorialSteps.h"
#include "rules/trading/Containers.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

struct PortTest : GameTest {
    // Only active items count, and sorting makes the result independent of their order in the
    // scene. Expected lists must follow the same character order, in which "$1,000" comes before
    // "$10,000" and "100 Coins" before "20 Coins".
    static std::vector<std::string> ShownLoot() {
        std::vector<std::string> texts;
        for (const ContainerItem* item :
             GameManager::Instance->CurrentPlace->Owner().FindAllInChildren<ContainerItem>()) {
            if (item->Owner().IsActive()) texts.push_back(item->CollectText);
        }
        std::ranges::sort(texts);
        return texts;
    }
    void BeginTheTutorialsStep() {
        Play("start beginner\n set Tutorial1.Step 6\n restart\n read\n tap Exit\n read");
        Play("tap Port\n at Port\n expect Pile/Pointer\n tap Pile\n read");
    }
};

TEST_F(PortTest, ADropIsSplitOverItsProps) {
    // Money is broken into the largest notes first: 12,345 becomes 10,000, twice 1,000 and a rest
    // of 345. 4,999 just misses the 5,000 note and so needs four of 1,000, and an empty drop shows
    // no props.
    const std::tuple<int, int, std::vector<std::string>> CASES[] = {
        {12'345, 120, {"$1,000", "$1,000", "$10,000", "$345", "100 Coins", "20 Coins"}},
        {4'999, 49, {"$1,000", "$1,000", "$1,000", "$1,000", "$999", "49 Coins"}},
        {5'000, 50, {"$5,000", "50 Coins"}},
        {0, 0, {}}};
    Play("start veteran\n goto Port\n tap Pile");
    for (const auto& [money, coins, props] : CASES) {
        const Drops_Json drops{.Money = money, .Coins = coins};
        Play("reply OpenContainer '" + ToText(drops) + "'\n tap Blue/Open\n until CollectAll\n wait 3");
        EXPECT_EQ(ShownLoot(), props);
        Play("tap CollectAll\n tap CollectAll");
        // Makes the blue container due again at once, so that the next case can open it without
        // waiting.
        Account().NextTimes.BlueContainer = Time::Now();
        Play("tap Back\n tap Pile");
    }
    Play("restart\n at Safehouse");
}

TEST_F(PortTest, WithAFullGarageTheFreeOneTakesAnAdAndItsCarIsSold) {
    Play(
        "start veteran\n dice low\n goto Port\n tap Pile\n tap Green/Buy\n tap Number\n type 30\n tap Confirm\n tap "
        "OK");
    // Green containers are opened until the garage is at the limit of its level, so the thirty
    // bought above must be enough to fill it.
    const int limit = Account().InventoryLimits.GarageLimits.at(Account().SafehouseInventory.Level);
    while (Account().SafehouseInventory.Garage < limit) Play("tap Green/Open\n tap CollectAll\n tap CollectAll");

    Play(
        "tap Blue/Open\n until text \"garage is full\"\n tap No\n tap Blue/Open\n tap Yes\n wait 5\n expect no "
        "CollectAll");
    // The key shows that a car did come out, yet the count below stays at the limit because the
    // car was not stored.
    Play("until CarKey");
    EXPECT_EQ(Account().SafehouseInventory.Garage, limit);
}

TEST_F(PortTest, AnAbsurdDropDoesNotWrapRoundIntoALoss) {
    Play("start veteran\n goto Port\n tap Pile");
    const int64_t before = Account().GetTotalMoney();
    // Added to 150, the largest 64-bit value would overflow into a negative sum and take money
    // away; the total must grow instead.
    const Drops_Json drops{.Money = 150, .MoneySold = std::numeric_limits<int64_t>::max()};
    Play("reply OpenContainer '" + ToText(drops) + "'\n tap Blue/Open\n until CollectAll");
    EXPECT_GT(Account().GetTotalMoney(), before);
    Play("restart\n at Safehouse");
}

TEST_F(PortTest, TheServersRefusalsCorrectTheScreen) {
    Play("start veteran\n set Coins 20000\n restart\n at Safehouse\n goto Port\n tap Pile");
    // The refusal's 90000 is in milliseconds, hence the 01:30 on screen.
    Play("reply OpenContainer '{\"Time\": 90000}'\n tap Blue/Open\n until text 01:30\n tap OK\n expect no Blue/Hint");

    Play("tap Green/Buy\n tap Number\n type 201\n tap Confirm\n until text \"that many\"\n tap OK");
    Play("tap Number\n type 2\n reply BuyContainer 5\n tap Confirm\n tap OK\n until text \"up to\"");
    Play("tap Number\n type 2\n reply BuyContainer '{\"Coins\": 7}'\n tap Confirm\n tap OK\n expect no Confirm");
    EXPECT_EQ(Account().Coins, 7);

    Play("restart\n at Safehouse");
    // Gives the boxes to the game's account alone. The server knows of none, and its refusal has
    // to remove the x3 as well.
    Account().NewLootBox(Catalog::GREEN_CONTAINER_ID, "imagined", 3);
    Play("goto Port\n tap Pile\n tap Green/Open\n until text \"none of those\"\n tap OK\n expect no text x3");
}

TEST_F(PortTest, TheTutorialLeadsToTheFreeContainerAndOnToTheCasino) {
    BeginTheTutorialsStep();
    Play("tap Blue/Open\n tap CollectAll\n tap CollectAll\n until BackHint\n tap Back");
    Play("read\n expect Exit/Pointer\n tap Exit");
}

TEST_F(PortTest, ANewPlayerWhoQuitsOverTheLootIsNotLedBackToACountdown) {
    BeginTheTutorialsStep();
    Play("tap Blue/Open\n until CollectAll\n restart\n at Safehouse");
    EXPECT_EQ(Account().Tutorial1.Step, TutorialSteps::WHEEL);
}

TEST_F(PortTest, BeingTakenAwayFromTheLootBringsTheStatisticsBack) {
    Play("start veteran\n goto Port\n tap Pile\n tap Blue/Open\n wait 1\n goto Safehouse\n expect no ContainerUI");
    Play("tap FinanceTab");
}

}  // namespace
}  // namespace game
