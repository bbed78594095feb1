/*
 * Plays a practice round at the shooting range and checks the score, the accuracy, the clock and
 * what the account keeps afterwards. The constructor brings each test to a started round and
 * collects the targets once, and the tests read the live state through Range(). Most shots are
 * handed straight to a target's part, so they need no aim; script steps do the rest, from a miss
 * to leaving the round.
 */
#include "engine/physics/TapShape.h"
#include "game/account/AccountManager.h"
#include "game/combat/range/ShootingRangeGameplay.h"
#include "game/combat/range/ShootingRangeGameplayUI.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

struct RangeTest : GameTest {
    RangeTest() {
        Play("start veteran\n goto ShootingRange\n tap Practice\n tap Start");
        Session.Until("the start", [] { return Range().bIsGameStarted; });
        Targets = Range().Owner().FindAllInChildren<ShootingRangeTarget>();
    }
    static ShootingRangeGameplay& Range() {
        return dynamic_cast<ShootingRangeGameplay&>(*GameManager::Instance->CurrentGameplay);
    }
    static void Shoot(const ShootingRangeTarget& target, std::string_view zone) {
        Object& part = *target.Owner().FindChild(zone);
        part.Find<ShootingRangeTargetPart>()->OnClick({part, part.Find<TapShape>()->WorldBounds().Center()});
    }

    std::vector<ShootingRangeTarget*> Targets;
};

TEST_F(RangeTest, AZoneScoresOnceAndAMissOnlyCostsAccuracy) {
    for (const auto& [zone, points] : {std::pair{"Head", 5}, {"Body", 3}, {"LowerBody", 1}}) {
        // A lambda and not a stored iterator, because the set of raised targets changes while the
        // session runs. The wait below has to succeed before its result may be dereferenced.
        const auto up = [&] { return std::ranges::find_if(Targets, &ShootingRangeTarget::IsUp); };
        Session.Until("a target", [&] { return up() != Targets.end(); });
        const ShootingRangeTarget& target = **up();
        const int before = Range().CurrentScore;
        Shoot(target, zone);
        // The second shot must add neither points nor a shot: three hits and the single miss below
        // make 3 / 4, which is the 75.00% expected.
        Shoot(target, zone);
        EXPECT_EQ(Range().CurrentScore - before,
                  points * target.Owner().FindInChildren<ShootingRangeTargetPart>()->Multiplier);
    }
    Play("tap 960 1000");
    EXPECT_TRUE(IsTextShown("75.00%"));

    UIManager::GetDynamicUITransform().FindInChildren<ShootingRangeGameplayUI>()->SetTime(5.051f);
    EXPECT_TRUE(IsTextShown("00:05.05"));
}

// This also keeps the server's description of the targets true to the template.
TEST_F(RangeTest, InstantHeadShotsAreNotTakenForCheating) {
    Session.Until("the end", [&] {
        for (const ShootingRangeTarget* target : Targets) Shoot(*target, "Head");
        return !Range().bIsGameStarted;
    });
    const int score = Range().CurrentScore;
    EXPECT_GT(score, 900);
    Play("tap Done\n clear\n restart\n at Safehouse");
    // Read after the restart, so it is the booked score that counts: a round of 950 has to appear
    // as 1900.
    EXPECT_EQ(Account().ShootingRangeScore, 2 * score);
}

TEST_F(RangeTest, AFailedSettlementGivesTheScreenBackAndStillCostsTheCooldown) {
    Play("practise 2\n slow frames 0.1\n fail ShootingRangeResult\n wait 45\n tap OK\n tap Done\n wait 1.5");
    EXPECT_FALSE(UIManager::IsShowingResult());
    EXPECT_FALSE(UIManager::IsBlockingInput());
    EXPECT_FALSE(HudHold::IsHeld(EHud::Messages));
    EXPECT_EQ(Account().ShootingRangeScore, 0);
    Play("tap Practice\n wait 1\n expect no ShootingRangeUI\n expect text 09:");
}

}  // namespace
}  // namespace game
