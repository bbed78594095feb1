/*
 * Robs stores from the first tap to the safehouse or the cell. SetUp fixes the dice low so that
 * chance does not decide the outcome, and failures or replies are laid ready before the step that
 * triggers them. The tests then compare the money, the cooldowns and the screen with what the
 * robbery should leave behind.
 */
#include "game/account/AccountManager.h"
#include "game/avatar/Character.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

struct RobberyTest : GameTest {
    void SetUp() override { Play("start veteran\n dice low"); }
};

// The quickest hands there are must not look like cheating to the server.
TEST_F(RobberyTest, EmptyingAStoreAtFullSpeedEndsTheRobberyAndPaysAllOfIt) {
    const std::tuple<std::string, std::string, int64_t> STORES[] = {
        {"ConvenienceStore", "tap Punch\n wait 1.2\n tap Register", Account().Crimes.ConvenienceStore.Money[0]},
        {"JewelryStore", "tap Case", Account().Crimes.JewelryStore.Money[0]}};
    for (const auto& [store, opening, potentialTake] : STORES) {
        // Cash and safe are added up, so it does not matter which of them the take goes to. With a
        // potential take of 500 the sum must rise by 1000 after the card.
        const int64_t before = Account().Money.Cash + Account().Money.Safe;
        Play("goto " + store + "\n tap Rob\n" + opening);
        while (!UIManager::IsLoading()) Play("tap 1050 620");
        Play("at Safehouse\n wait 2.3\n tap Card0\n tap Continue");
        EXPECT_EQ(Account().Money.Cash + Account().Money.Safe - before, 2 * potentialTake) << store;
    }
}

TEST_F(RobberyTest, AResultThatFailsAtOnceStillLeavesThePlayerAtHomeAndInView) {
    // The failure is set just before the escape, so it hits the settlement and not the robbery
    // itself. The cooldown must hold all the same.
    Play("goto JewelryStore\n tap Rob\n tap Case\n wait 1.2\n tap Case\n wait 2\n fail StealResult\n tap RunAway");
    Play("at Safehouse\n tap OK\n wait 0.5");
    EXPECT_FALSE(UIManager::IsBlockingInput());
    EXPECT_EQ(GameManager::Instance->CurrentCharacter->AnimInstance->GetAnimationState(), EAnimationState::Idle);
    EXPECT_GT(Account().NextTimes.JewelryStore, Time::Now());
}

TEST_F(RobberyTest, AnArrestWithAGarbledOfferCardAndTermStillEndsInJail) {
    // The term is the largest signed 64-bit number, so adding the present time to it would
    // overflow, and the reward does not fit into 32 bits. The jail time must still end up in the
    // future.
    Play(R"(reply StealResult '{"Result": 3, "Experience": 9, "CardDrop": {"Type": 2, "Reward": 9000000000}, )"
         R"("JailTime": 9223372036854775807, "BailMoney": 1, "BailCoins": 1}')");
    Play("goto JewelryStore\n tap Rob\n tap Case\n wait 1.2\n tap Case\n tap RunAway\n at JailCell");
    EXPECT_GT(Account().NextTimes.Jail, Time::Now());
    // The arrest existed only in the made-up reply, so a new login finds the player free.
    Play("restart\n at Safehouse");
}

TEST_F(RobberyTest, TheServersCooldownIsTakenOverWithoutAPopup) {
    // 90000 ms are 90 s, shown as 01:30.
    Play("goto GasStation\n reply Steal '{\"Time\": 90000}'\n tap Rob\n until text 01:30\n wait 0.5");
    EXPECT_FALSE(UIManager::IsBlockingInput());
}

}  // namespace
}  // namespace game
