/*
 * Tests the arrest scene by itself and as the outcome of a museum theft. Replies are laid ready
 * before the tap that asks for them, so a test decides the verdict and can then check the jail
 * flag, the loot or the cooldown at a chosen moment.
 */
#include "game/account/AccountManager.h"
#include "game/crime/BustedScene.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

using ArrestTest = GameTest;

TEST_F(ArrestTest, EachSceneCallsBackOnceAfterItsLengthBehindABlackScreen) {
    Play("start veteran female");
    for (const auto& [scene, seconds] : {std::pair{BustedScene::ON_FOOT, 8}, {BustedScene::AFTER_CHASE, 11}}) {
        int calls = 0;
        BustedScene::Play(scene, [&] { ++calls; });
        // Checked on both sides of the end: for the 8 s scene at 7.8 s with no call and at 8.8 s
        // with exactly one.
        Play(fmt::format("wait {}", seconds - 0.2));
        EXPECT_EQ(calls, 0);
        Play("wait 1");
        EXPECT_EQ(calls, 1);
        EXPECT_EQ(UIManager::GetCurrentFadeAlpha(), 1);
        EXPECT_FALSE(IsTextShown("Busted"));
    }
    // The scenes end in black and the callback here only counts, so the test has to lead the game
    // home itself.
    GameManager::Instance->SendResultFail(UIManager::HideLoading);
    Play("at Safehouse");
}

TEST_F(ArrestTest, RefreshDuringAnArrestLeavesTheWayToJailToIt) {
    Play("start veteran\n goto Museum\n tap Enter");
    Play(R"(reply AutoSteal '{"Result": 2, "Experience": -1, "CardDrop": {"Type": 0, "Reward": 1}, "JailTime": 60000, )"
         R"("BailMoney": 1, "BailCoins": 1}')");
    Play(
        R"(reply RefreshData '{"HP": 100, "Penalty": 0, "Time": 60000, "BailMoney": 1, "BailCoins": 1, "Escape": 0}')");
    Play("tap Exhibit3\n wait 1");
    // Hurried once before the scene and once during it. Neither refresh may set the jail flag,
    // because the arrest still has to lead to the cell and its card.
    Account().Refresh.HurryData();
    Play("until text \"Busted\" 20\n wait 1");
    EXPECT_FALSE(Account().bIsInJail);
    Account().Refresh.HurryData();
    Play("wait 1");
    EXPECT_FALSE(Account().bIsInJail);
    Play("at JailCell\n until text \"Pick a card\" 5");
    EXPECT_FALSE(UIManager::IsShowingTutorial());
}

TEST_F(ArrestTest, AMuseumReplyThatIsNoVerdictTakesNothingAndArrestsNobody) {
    Play("start veteran\n goto Museum\n tap Enter");
    // The last reply has the arrest's result of 2 but neither a term nor bail, so it must not
    // count as one.
    for (const std::string reply : {"4", "'{\"Result\": 4}'", "'{\"Result\": 0}'", "'{\"Result\": 2, \"Time\": 5}'"}) {
        Play("reply AutoSteal " + reply + "\n tap Exhibit3\n tap OK");
        EXPECT_EQ(Account().MuseumLoot, 0) << reply;
        // A cooldown left by one reply would block the theft that the next round needs.
        EXPECT_LE(Account().NextTimes.Museum, Time::Now()) << reply;
    }
    // 303000 ms are 303 s, or 5 minutes and 3 seconds.
    Play("reply AutoSteal '{\"Time\": 303000}'\n tap Exhibit3\n until text \"again in 05:03\"\n tap OK");
    EXPECT_TRUE(IsTextShown("Guards on alert"));
}

}  // namespace
}  // namespace game
