/*
 * Spins the casino's games with results dictated by the test and compares what comes to rest on
 * the screen with the rules. Most results are fixed through a canned reply, a weighted draw or low
 * dice before the spin starts. AwaitRest then waits for the spin to begin and to end, because
 * positions, texts and money are settled only afterwards. Further tests cover late, failed and
 * interrupted spins, the wheel's cooldown and the tutorial that a first spin completes.
 */
#include <algorithm>

#include "CasinoTest.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/render/WritableTexture.h"
#include "engine/text/TextComponent.h"
#include "game/casino/slots/Reels.h"
#include "game/frame/text/Localization.h"
#include "game/stage/tutorial/TutorialManager.h"
#include "game/stage/ui/UIManager.h"
#include "game/stage/world/InputHandler.h"
#include "rules/casino/Roulette.h"
#include "rules/casino/Slots.h"
#include "rules/casino/Wheel.h"
#include "server/functions/casino/Odds.h"

namespace game {
namespace {

// The colour that is painted on a sprite, under a point of the world.
Color PaintUnder(const SpriteRenderer& picture, const WritableTexture& pixels, Vec2 point) {
    // The point goes from world to sprite space and then to a fraction of the bounds, which scales
    // to a pixel. It must lie inside the picture: a fraction of exactly 1 would already index one
    // past the last column or row.
    const Rect bounds = picture.LocalBounds();
    const Vec2 local = picture.Owner().LocalToWorld().Inverse()->Point({point.x, point.y, 0}).XY();
    const Vec2 fraction = (local - bounds.Min) / bounds.Size();
    return pixels.Get(int(fraction.x * pixels.Width()), int(fraction.y * pixels.Height()));
}

TEST_F(CasinoTest, TheBallLandsInThePocketOfEveryNumber) {
    // The position in this list is the pocket's index, counted clockwise from 0, and -1 is the
    // number shown as "00". There are 38 entries, so pockets lie about 9.47 degrees apart.
    constexpr std::array CLOCKWISE{0,  28, 9,  26, 30, 11, 7, 20, 32, 17, 5, 22, 34, 15, 3, 24, 36, 13, 1,
                                   -1, 27, 10, 25, 29, 12, 8, 19, 31, 18, 6, 21, 33, 16, 4, 23, 35, 14, 2};
    Play("start veteran");
    EnterEmptyCasino();
    Play("tap RouletteMarker");
    const SpriteRenderer& wheel = *Part("Circle").Find<SpriteRenderer>();
    const WritableTexture paint(wheel.GetSprite());
    for (int pocket = 0; const int number : CLOCKWISE) {
        Play(fmt::format("reply PlayRoulette '{{\"Result\": {}, \"Win\": 0}}'\n tap Red\n tap Play", number));
        EXPECT_GT(AwaitRest("Roulette"), 11);
        EXPECT_EQ(Part("ResultText").Find<TextComponent>()->GetText(), number < 0 ? "00" : std::to_string(number));

        const Vec2 ball = (Part("Ball").Position() - wheel.Owner().Position()).XY();
        // Pocket 0 is at the top of an unturned wheel, at 90 degrees, and clockwise means a
        // falling angle. Pocket 19, the "00", is expected at 90 - 180 = -90 degrees plus the
        // wheel's own turn. The index advances here, so this must run once for each number.
        const float expected = 90 + wheel.Owner().LocalAngle() - 360.f * pocket++ / CLOCKWISE.size();
        // The difference is taken as an angle because the two values may be whole turns apart. The
        // tolerance of 0.6 is far below half a pocket, about 4.7 degrees, so a neighbour cannot
        // pass.
        EXPECT_NEAR(AngleBetween(ball.Angle(), expected), 0, 0.6f) << number;
        // Reading the paint under the ball checks the number list against the picture itself,
        // which the angle alone would not do.
        const Color under = PaintUnder(wheel, paint, Part("Ball").Position().XY());
        EXPECT_EQ(under.r > 0.4f, Roulette::IsRed(number)) << number;
        EXPECT_EQ(under.g > 0.3f, number <= 0) << number;
    }
}

// The picture that is centred on the pay line of each reel; none where it lies between two.
std::vector<Sprite> OnThePayLine(Object& view) {
    std::vector<Sprite> line;
    for (Object& reel : view.Children()) {
        if (reel.Name != "SlotReel") continue;
        // An empty sprite is added before the search, so a reel that stops between two pictures
        // still keeps its place and later reels don't shift.
        line.emplace_back();
        for (Object& symbol : reel.FindChild("Drum")->Child(0).Children()) {
            if (std::abs(symbol.Position().y - reel.Position().y) < 0.01f)
                line.back() = symbol.Find<SpriteRenderer>()->GetSprite();
        }
    }
    return line;
}

TEST_F(CasinoTest, TheReelsShowTheRowOfThePayTableThatLightsUp) {
    Play("start veteran");
    EnterEmptyCasino();
    Play("tap SlotsMarker");
    for (int row = 0; row < std::ssize(Slots::PAYOUTS); ++row) {
        Play(fmt::format("reply PlaySlots '{{\"Result\": {}, \"Win\": 0}}'\n tap Spin", row));
        EXPECT_GT(AwaitRest("SlotMachine"), 4.5);

        std::vector<Sprite> lit;
        for (Object* payRow : Part("SlotsView").Tree()) {
            if (payRow->Name != "PayRow" || !payRow->FindChild("PayoutLights")->IsActive()) continue;
            for (Object& symbol : payRow->Children()) {
                if (symbol.Name == "Sprite") lit.push_back(symbol.Find<SpriteRenderer>()->GetSprite());
            }
        }
        const std::vector<Sprite> shown = OnThePayLine(Part("SlotsView"));
        // An empty list would equal anything, so the comparison below would pass without a lit
        // row.
        ASSERT_FALSE(lit.empty());
        // Only as many reels as the lit row has symbols are compared, from the left. A row with
        // fewer symbols than reels leaves the remaining reels free.
        EXPECT_TRUE(std::equal(lit.begin(), lit.end(), shown.begin())) << row;
        // The reply said a win of 0, so this amount has to come from the pay table and the lowest
        // bet, not from the reply.
        EXPECT_TRUE(IsTextShown(Format("${0:n0}", Slots::PAYOUTS[row] * Slots::BETS[0])));
    }
}

TEST(ReelsTest, ALossNeverLooksLikeAWinAndAFreeReelNeverAddsACherry) {
    using namespace Reels;
    const float cherry = *LocationFor(11)[0];
    // The remainder measures the distance to the nearest multiple of the pitch, from either side.
    // A reel a hair short of a symbol gives a tiny negative number and still counts as on it.
    const auto isSymbol = [](std::optional<float> at) { return std::abs(std::remainder(*at, SYMBOL_PITCH)) < 0.01f; };
    for (int i = 0; i < 2000; ++i) {
        const ReelLocation loss = LocationFor(Slots::NO_WIN);
        ASSERT_NE(loss[0], cherry);
        // A loss may show symbols on some reels, but at least one reel must rest between two.
        ASSERT_FALSE(std::ranges::all_of(loss, isSymbol));
    }
    // With the same 0.4, no resting place is found right before the cherry, while two units
    // further back there is one.
    EXPECT_FALSE(RestWithin(cherry - 0.4f, 0.4f, std::nullopt));
    EXPECT_TRUE(RestWithin(cherry - 2.4f, 0.4f, std::nullopt));
}

TEST_F(CasinoTest, ThePointerRestsOnEverySectionThatTheServerDraws) {
    Play("start veteran");
    EnterEmptyCasino();
    Play("tap ToLounge");
    for (int section = 0; section < WHEEL_SECTIONS; ++section) {
        server::CasinoOdds odds = Session.Server().Tuning().Get<server::CasinoOdds>();
        // With a single weight above zero the server's draw can fall on this section alone. The
        // odds are a copy, so they take effect through Override.
        odds.WheelWeights.assign(WHEEL_SECTIONS, 0);
        odds.WheelWeights[section] = 1;
        Session.Server().Tuning().Override(odds);
        // Four hours are skipped before each spin, so that the wait after the previous spin is
        // over.
        Play("skip 14400\n tap PrizeWheel");
        AwaitRest("PrizeWheel");

        const Object& resting = Part("PrizeWheel/Wheel").Child(section);
        // The winning section must stand nearly upright, as its own rotation shows how far it is
        // from the top.
        EXPECT_LT(std::abs(AngleBetween(resting.Rotation().z, 0)), 4.5f) << section;
        const Prize_Json& prize = Account().CasinoWheel.Prizes[section];
        const bool bIsItem = prize.Type >= int(EWheelSection::Container);
        EXPECT_EQ(resting.FindInChildren<TextComponent>()->GetText(),
                  bIsItem ? Localization::Text(prize.Data) : Format("{0:n0}", std::stoi(prize.Data)));
        // An item opens a popup, which has to be closed before the next round can tap the wheel.
        if (bIsItem) Play("until text \"You won\"\n tap OK");
    }
}

TEST_F(CasinoTest, APrizeThatTheGameDoesNotKnowIsShownAsTheOneItWouldBecome) {
    Play("start veteran");
    const auto section = std::ranges::find(Account().CasinoWheel.Prizes, MOTORCYCLE_PRIZE_KEY, &Prize_Json::Data);
    // The data is spoilt before the casino is entered, so the label is first built from the
    // unknown prize. Its index in the list is also its child index on the wheel.
    section->Data = "{}";
    EnterEmptyCasino();
    const Object& label = Part("PrizeWheel/Wheel").Child(section - Account().CasinoWheel.Prizes.begin());
    EXPECT_EQ(label.FindInChildren<TextComponent>()->GetText(), Localization::Text(MOTORCYCLE_PRIZE_KEY));
}

TEST_F(CasinoTest, MoneyMovesOnlyWhenASlowSpinHasComeToRest) {
    Play("start veteran\n dice low\n goto Casino\n tap SlotsMarker\n slow server 10.5");
    const int64_t before = Account().GetTotalMoney();
    // The answer takes 10.5 seconds, so at 11.5 it is there but the reels still turn. Changing the
    // bet and leaving are both refused at that moment.
    Play("tap Spin\n wait 11.5\n tap Bet2\n tap LeaveSlots\n expect SlotsView");
    EXPECT_EQ(Account().GetTotalMoney(), before);
    AwaitRest("SlotMachine");
    // The win is counted with the lowest bet, which also shows that the tap on Bet2 had no effect.
    EXPECT_EQ(Account().GetTotalMoney() - before, Slots::BETS[0] * Slots::PAYOUTS[0]);
}

TEST_F(CasinoTest, AFailedSpinRunsOnUntilItsPopupIsClosedAndLeavesTheBets) {
    Play("start veteran");
    EnterEmptyCasino();
    Play("tap RouletteMarker\n tap Chip1\n tap Zero");
    // The four cases are a failed call, a bare code in place of an object, a number above 36, and
    // a result without its win.
    for (const std::string failure :
         {"fail PlayRoulette", "reply PlayRoulette 1", "reply PlayRoulette '{\"Result\": 37, \"Win\": 5}'",
          "reply PlayRoulette '{\"Result\": 3}'"}) {
        Play(failure + "\n tap Play\n wait 15");
        EXPECT_TRUE(IsSpinning("Roulette")) << failure;
        Play("tap OK\n expect no Ball\n expect text $500");
        EXPECT_FALSE(IsSpinning("Roulette")) << failure;
    }
}

TEST_F(CasinoTest, TheWheelTakesOverTheServersCooldown) {
    Play("start veteran");
    EnterEmptyCasino();
    // The time is in milliseconds: 90000 are 90 seconds, shown as 00:01:30, and skipping 90
    // seconds brings the invitation back.
    Play("tap ToLounge\n reply SpinWheel '{\"Time\": 90000}'\n tap PrizeWheel");
    Play("until PrizeWheel/CountdownText\n expect text 00:01:30\n tap OK\n tap PrizeWheel");
    EXPECT_FALSE(IsSpinning("PrizeWheel"));
    Play("skip 90\n until Invitation/Hint");
}

TEST_F(CasinoTest, APenaltyInPlaceOfAPrizeGivesTheWorldBack) {
    Play("start veteran");
    EnterEmptyCasino();
    Play("tap ToLounge");
    // The sentence is set on the server alone, so the game learns of it from the answer to the
    // spin. Input that the spin had held must be given back on the way to the cell.
    Session.Server().Edit(Session.PlayerID(),
                          [](server::Call& call) { call.Player.Penalties.JailEnd = call.Now + 5min; });
    Play("tap PrizeWheel\n at JailCell");
    EXPECT_TRUE(GameManager::Instance->Inputs->bIsActive);
}

// A new player who has only the wheel left to do.
struct FirstSpinTest : CasinoTest {
    void SetUp() override {
        // The tutorial is stored at its last open step, and the restart makes the game load it.
        Play("start rookie\n set Tutorial1 '{\"Step\": 7, \"IsCompleted\": 0}'\n restart\n at Safehouse\n goto Casino");
        Play("expect ToLounge/Pointer\n tap ToLounge\n tap PrizeWheel");
    }
};

TEST_F(FirstSpinTest, EndsTheTutorial) {
    EXPECT_FALSE(TutorialManager::IsCompleted());
    AwaitRest("PrizeWheel");
    Play("wait 1\n expect no Invitation/Pointer");
    EXPECT_TRUE(Session.Server().Read(Session.PlayerID()).Tutorial1.bIsCompleted);
}

TEST_F(FirstSpinTest, CutShortDoesNotTrapThePlayer) {
    // The restart comes two seconds into the spin, before its end could complete the tutorial on
    // the screen.
    Play("wait 2\n restart\n at Safehouse\n goto Casino\n tap ToLounge\n tap PrizeWheel");
    EXPECT_TRUE(TutorialManager::IsCompleted());
}

}  // namespace
}  // namespace game
