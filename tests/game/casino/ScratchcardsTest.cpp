/*
 * Plays the scratchcard game by finger moves at fixed screen points, then reads the scratched
 * share, the card counter and the bank balance. The fixture's money checks rest on a purchase of
 * three cards that is made before each test, with the dice set low. Scratching has to come before
 * NextCard, because a covered field keeps the player on the card.
 */
#include <algorithm>

#include "CasinoTest.h"
#include "game/casino/scratchcards/CardPictures.h"
#include "game/casino/scratchcards/ScratchArea.h"
#include "game/frame/Utility.h"
#include "game/stage/ui/UIManager.h"

namespace game {
namespace {

TEST(CardPicturesTest, OnlyTheWinningPictureShowsThreeTimes) {
    for (int i = 0; i < 900; ++i) {
        // The remainder runs from 0 to 8: 0 to 7 name the winning row and 8 means no winner, so
        // 900 deals try each case 100 times.
        const std::optional<int> winner = i % 9 < 8 ? std::optional(i % 9) : std::nullopt;
        const CardPictures pictures = DealPictures(winner);
        for (int row = 0; row < 8; ++row) {
            const auto times = std::ranges::count(pictures, row);
            // A losing deal may show rows 0 to 5 up to twice, but rows 6 and 7 not at all. An
            // empty winner equals no row, so that deal is held to the losing limits throughout.
            ASSERT_TRUE(row == winner ? times == 3 : times <= (row < 6 ? 2 : 0)) << row;
        }
    }
}

// At the first of three cards that each win 50.
struct ScratchcardsTest : CasinoTest {
    void SetUp() override {
        Play("start veteran\n set HasBankAccount 1\n restart\n at Safehouse\n dice low");
        EnterEmptyCasino();
        Play("tap Scratchcards\n tap BuyWatch\n until text \"1 / 3\"\n wait 0.5");
    }

    void ScratchAll() {
        for (const int y : {410, 500, 710, 800}) Play(fmt::format("drag 270 {0} 1160 {0} 0.3", y));
    }

    static float Percent() { return UIManager::GetDynamicUITransform().FindInChildren<ScratchArea>()->GetPercent(); }
};

TEST_F(ScratchcardsTest, OnlyAMovingFingerOnFreshFoilScratches) {
    Play("tap 400 450\n drag 40 450 140 450");
    Play("tap CardPrizeTable\n drag 270 410 540 410\n tap ClosePrizes");
    EXPECT_EQ(Percent(), 0);

    Play("drag 330 410 480 410 0.3");
    const float once = Percent();
    EXPECT_GT(once, 20);
    Play("drag 330 410 480 410 0.3");
    EXPECT_EQ(Percent(), once);

    ScratchAll();
    Play("tap NextCard");
    EXPECT_EQ(Percent(), 0);
    Play("tap CloseCards");
}

TEST_F(ScratchcardsTest, ACardCannotBeLeftWhileAFieldIsCovered) {
    // The fourth stroke stops at x 820, which leaves the right end of the last field covered, so
    // the tap keeps "1 / 3".
    Play("drag 270 410 1160 410\n drag 270 500 1160 500\n drag 270 710 1160 710\n drag 270 800 820 800");
    Play("tap 1500 890\n expect text \"1 / 3\"");
    Play("drag 820 800 1160 800\n wait 0.1\n tap 1500 890\n expect text \"2 / 3\"\n tap CloseCards");
}

TEST_F(ScratchcardsTest, ARefreshInTheMiddleOfASetCountsNoCardTwice) {
    const int64_t before = Account().Bank;
    ScratchAll();
    Play("tap NextCard");
    const int framesToRefresh =
        playtest::Session::FramesIn(std::chrono::duration<double>(Utility::LocalCooldown).count());
    // Steps the refresh through a whole cooldown's worth of frames at once, so that it comes due
    // between the first card and the second.
    for (int i = 0; i < framesToRefresh; ++i) Account().Refresh.StepData();
    Play("wait 1");
    EXPECT_EQ(Account().Bank - before, 50);
    ScratchAll();
    Play("tap NextCard\n tap CloseCards");
    EXPECT_EQ(Account().Bank - before, 150);
}

TEST_F(ScratchcardsTest, TheServersRefusalsPutTheScreenRight) {
    Play("tap CloseCards\n tap Scratchcards\n reply Scratchcards 4\n tap BuyWatch\n wait 11\n tap OK");
    Play("expect text \"are ready\"\n tap BuyWatch\n until text \"Watch an ad\"\n tap OK\n expect AdIcon");
    Play("skip 7200\n until no AdIcon\n reply Scratchcards 2\n tap BuyWatch\n tap OK\n expect NoBankAccount");
}

}  // namespace
}  // namespace game
