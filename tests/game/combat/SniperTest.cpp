/*
 * Tests the sniper job in two ways. Skylines are built directly from the job's design and a random
 * source and checked as plain data, while the live job is played with keys, drags and shots and
 * judged by the figures' poses, the aim and the camera. The constructor accepts an easy offer and
 * waits for the sniper screen, since Job() throws if another gameplay is current.
 */
#include "engine/physics/TapShape.h"
#include "game/combat/sniper/HitmanJobSniperGameplay.h"
#include "game/frame/world/Interactable.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

struct SniperTest : GameTest {
    SniperTest() {
        Play("start veteran\n offer easy accepted\n tap Exit\n tap HitmanJobIcon\n until HitmanJobSniperUI\n wait 1.2");
    }
    static HitmanJobSniperGameplay& Job() {
        return dynamic_cast<HitmanJobSniperGameplay&>(*GameManager::Instance->CurrentGameplay);
    }
    static int CountOf(EAnimationState state) {
        const auto isInIt = [state](const auto& figure) { return figure->AnimInstance->GetAnimationState() == state; };
        return static_cast<int>(std::ranges::count_if(Job().Crowd->Characters, isInIt));
    }
};

TEST_F(SniperTest, AThousandSkylinesEachHoldAFullCrowdAndATargetThatCanBeSeenAndAimedAt) {
    // Fixed seeds make a failure repeatable: the number printed with it rebuilds the same skyline.
    for (uint64_t seed = 0; seed < 1000; ++seed) {
        Random random(seed);
        const Skyline skyline(Job().Design, random);
        ASSERT_GE(std::ssize(skyline.Crowd), Skyline::MIN_NUM_OF_CHARACTERS) << seed;
        // Target is an index into Crowd, and each entry names a building with the column and row
        // of a window. The at() calls turn a bad index into a failed test instead of a stray read.
        const auto [index, column, row] = skyline.Crowd.at(skyline.Target);
        const Skyline::Building& home = skyline.Buildings.at(index);
        ASSERT_TRUE(Job().View->MinZoomOutCameraLimits.Contains(home.WindowPoint(column, row))) << seed;
        for (const Skyline::Building& other : skyline.Buildings) {
            // Only buildings of the same or a lower layer can fail this check; one in a higher
            // layer may overlap the target's window.
            ASSERT_FALSE(&other != &home && other.Layer <= home.Layer && other.Obscures(home.Opening(column, row)))
                << seed;
        }
    }
}

TEST_F(SniperTest, TheSkyIsDrawnWhereNoBuildingCoversItAndNowhereElse) {
    const Rect sky = Job().Design.Area;
    for (int sample = 0; sample < 1000; ++sample) {
        const Skyline skyline(Job().Design, Random::Play());
        const Vec2 point{Random::Play().Range(sky.Min.x, sky.Max.x), Random::Play().Range(sky.Min.y, sky.Max.y)};
        const auto holdsPoint = [&](const Rect& strip) { return strip.Contains(point); };
        const auto coversPoint = [&](const Skyline::Building& building) { return building.Cover().Contains(point); };
        // Two booleans that must differ: the point lies either in a strip of sky or behind a
        // building. Both true would mean sky drawn over a building, both false a hole in the
        // picture.
        EXPECT_NE(std::ranges::any_of(skyline.SkyOver(sky), holdsPoint),
                  std::ranges::any_of(skyline.Buildings, coversPoint));
    }
}

TEST_F(SniperTest, TooFewWindowsMakeASmallerCrowdThatStillHoldsTheTarget) {
    SkylineDesign design = Job().Design;
    // Centre and size, so figures may only stand between x -2.5 and 2.5 and between y -3.5 and
    // -0.5.
    design.CharacterLimits = Rect::Around({0, -2}, {5, 3});
    const Skyline skyline(design, Random::Play());
    EXPECT_LT(std::ssize(skyline.Crowd), Skyline::MIN_NUM_OF_CHARACTERS);
    // An index of 0 already fails against an empty crowd, so this also demands at least one
    // figure.
    EXPECT_LT(skyline.Target, std::ssize(skyline.Crowd));
}

TEST_F(SniperTest, EveryHeadAndBodyInTheCrowdIsBehindGlassAndCanBeHit) {
    for (const auto& figure : Job().Crowd->Characters) {
        for (const TapShape* part : figure->Owner().FindAllInChildren<TapShape>()) {
            // Legs are exempt from both checks; for the other parts the hit must return this very
            // shape, not one that overlaps it.
            if (part->Owner().IsInLayers(ELayers::Leg)) continue;
            const Vec2 middle = part->WorldBounds().Center();
            EXPECT_EQ(HitmanJobSniperGameplay::ShapeAt(middle), part);
            EXPECT_TRUE(figure->Owner().FindInParents<HitmanJobSniperBuilding>()->HasGlassAt(middle));
        }
    }
}

TEST_F(SniperTest, TheCityStaysUnderTheFingerAtAnyZoomAndFrameRate) {
    const auto pointUnder = [](Vec2 pixels) { return Camera::Main()->ScreenToWorld(pixels); };
    // The steps add up, since nothing is reset between the rounds: the pinch and the slow frames
    // come on top of the open scope.
    for (const char* before : {"wait 0", "tap OpenScope", "pinch 8\n slow frames 0.05"}) {
        Play(before);
        const Vec2 grabbed = pointUnder({640, 360});
        Play("drag 960 540 810 600 0.3");
        // Script points are 1.5 times as fine as camera pixels and count y the other way. The drag
        // by -150, +60 is thus -100, -40 in pixels, which leads from 640, 360 to 540, 320.
        EXPECT_LT((pointUnder({540, 320}) - grabbed).Length(), 0.02f) << before;
    }
    EXPECT_TRUE(IsTextShown("x6.00"));
}

TEST_F(SniperTest, TheWrongManFallsTheTargetHidesAndNothingMovesAfterwards) {
    Play("key S\n sight bystander body\n fail HitmanJob\n key Space");
    EXPECT_EQ(CountOf(EAnimationState::DeathBody), 1);
    EXPECT_EQ(Job().Crowd->Target->AnimInstance->GetAnimationState(), EAnimationState::Hide);
    // Taken after the shot, so that the key, the pinch and the drag that follow can be shown to
    // move nothing.
    const Vec2 aim = Job().View->Aim();
    Play("tap OK\n until Continue\n key S\n pinch 2\n drag 960 300 500 300 0.2\n skip 1800\n wait 1");
    EXPECT_EQ(Job().View->Aim(), aim);
    EXPECT_FLOAT_EQ(Camera::Main()->Size, 2.5f);
    EXPECT_TRUE(IsTextShown("still breathing"));
    EXPECT_FALSE(UIManager::IsLoading());
}

TEST_F(SniperTest, ARefusalThatComesBeforeTheShotHasDiedAwayLeadsHome) {
    // The reply is laid ready before the trigger is pulled, so it can arrive while the shot still
    // plays. The popup is answered only at the safehouse, after the way home.
    Play("key S\n sight wall\n reply HitmanJob 4\n key Space\n at Safehouse\n tap OK\n wait 3");
    EXPECT_FALSE(UIManager::IsBlockingInput());
    EXPECT_FALSE(IsShown("HitmanJobSniperUI"));
    EXPECT_EQ(Camera::Main()->DrawnWidth, 1);
}

}  // namespace
}  // namespace game
