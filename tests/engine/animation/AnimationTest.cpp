/*
 * Checks the Animator through the "Metronome" controller, and LimbSolver on a small mirrored
 * skeleton. The animator fixture spawns one object that carries both the animator and a
 * BeatListener; a test picks a state by number, lets frames pass and reads which events were
 * heard. "Strike" sends 10, 11 and 12 while "Beat" sends 0 to 3 in a loop, so the numbers alone
 * tell which clip fired and how far it got.
 */
#include <gmock/gmock.h>

#include "engine/animation/Animator.h"
#include "engine/render/SpriteRenderer.h"
#include "support/engine/EngineTest.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

// Notes the events of the "Metronome" controller.
class BeatListener : public Component {
public:
    // Makes OnBeat known as a handler for animation events. An object without one causes an error,
    // as AnEventThatNobodyHandlesIsAnError shows.
    void Describe(Fields& fields) override { HANDLERS(OnBeat); }

    std::vector<int> Heard;
    // Runs inside the event, after the number has been noted, so a test can change the animator in
    // the middle of a clip.
    std::function<void(int)> Reaction;

private:
    void OnBeat(int beat) {
        Heard.push_back(beat);
        Invoke(Reaction, beat);
    }
};
REGISTER_COMPONENT(BeatListener);

class AnimatorTest : public EngineTest {
protected:
    // These are the values of the controller's "State" parameter, so their order matters.
    enum EState { REST, BEAT, STRIKE, STRIKE_THEN_BEAT };

    std::vector<int> HeardIn(float seconds) {
        Running->Step(seconds);
        // Takes the notes and leaves the list empty, so each call reports its own frame only.
        return std::exchange(Listener.Heard, {});
    }
    float ArmX() const { return Arm.LocalPosition().x; }

    // Must stay the first member, since the references below are initialised from it in order of
    // declaration.
    Object& Root = SpawnXml(R"(<BeatListener controller="Metronome">
                                 <Flipbook name="Arm" position="1 0" frames="muzzle-flash"/>
                               </BeatListener>)");
    Object& Arm = Root.Child(0);
    Animator& Player = *Root.Find<Animator>();
    BeatListener& Listener = *Root.Find<BeatListener>();
};

TEST_F(AnimatorTest, EveryEventFiresOnceAndInOrderHoweverLongTheFrame) {
    Player.SetInt("State", BEAT);
    Player.SetFloat("Tempo", 8);
    EXPECT_THAT(HeardIn(1.f / 32), ElementsAre(0));
    EXPECT_THAT(HeardIn(1.f / 32), ElementsAre(1, 2));
    EXPECT_THAT(HeardIn(0), IsEmpty());
    // The zero-length frame before this repeated nothing. A quarter of a second now brings eight
    // events, two rounds of four that start in mid-clip with 3 and wrap twice.
    EXPECT_THAT(HeardIn(1.f / 4), ElementsAre(3, 0, 1, 2, 3, 0, 1, 2));
}

TEST_F(AnimatorTest, AClipThatDoesNotLoopEndsOnceAndHoldsItsPose) {
    Player.SetInt("State", STRIKE);
    Run(3);
    EXPECT_THAT(Listener.Heard, ElementsAre(10, 11, 12));
    EXPECT_FLOAT_EQ(ArmX(), -3);
    EXPECT_EQ(Arm.Find<SpriteRenderer>()->GetSprite(), Sprite::Named("muzzle-flash#3"));
    // The clip lasts one second, and its time runs on after the end: three seconds give about 3,
    // while the pose and the last sprite stay.
    EXPECT_NEAR(Player.NormalizedTime(), 3, 0.01);
}

TEST_F(AnimatorTest, AClipThatItsOwnEventLeavesFiresNoMore) {
    Listener.Reaction = [&](int) { Player.SetInt("State", REST); };
    // At this speed the one-second clip is over in a hundredth of a second, so its events fall due
    // almost together. Once the reaction to 10 has left the state, 11 and 12 must be dropped.
    Player.Speed = 100;
    Player.SetInt("State", STRIKE);
    Step(3);
    EXPECT_THAT(Listener.Heard, ElementsAre(10));
}

TEST_F(AnimatorTest, AStateThatIsLeftAndEnteredWithinAFrameBeginsAgain) {
    Player.SetInt("State", STRIKE);
    Run(1.1f);
    // Both changes happen before the next frame, so the parameter ends where it began. The second
    // 10 proves that the clip started over all the same.
    Player.SetInt("State", REST);
    Player.SetInt("State", STRIKE);
    Run(0.3f);
    EXPECT_THAT(Listener.Heard, ElementsAre(10, 11, 12, 10));
}

TEST_F(AnimatorTest, ATransitionOnTheClipsEndComesAfterItsLastEvent) {
    Player.SetInt("State", STRIKE_THEN_BEAT);
    Run(1.2f);
    EXPECT_THAT(Listener.Heard, ElementsAre(10, 11, 12, 0));
    EXPECT_EQ(Player.CurrentClip(), "Beat");
}

TEST_F(AnimatorTest, PlayingFromTheMiddleSkipsEarlierEvents) {
    Player.SetInt("State", STRIKE);
    // Begins at 0.3 of the clip. Event 10 lies before that point and must not be made up for.
    Player.Play("Strike", 0.3f);
    Run(1);
    EXPECT_THAT(Listener.Heard, ElementsAre(11, 12));
}

TEST_F(AnimatorTest, ALaterLayerFadesInOverTheFirstAndGivesItBack) {
    Player.SetInt("State", BEAT);
    Run(0.25f);
    EXPECT_NEAR(ArmX(), 6, 0.01);

    Player.SetBool("Lifted", true);
    Run(0.5f);
    // Half a second into the fade both layers weigh the same: 6 from "Beat" and 101 from the
    // lifting layer give 53.5. The next 0.7 seconds take the fade past its end.
    EXPECT_NEAR(ArmX(), (6 + 101) / 2.f, 0.1);
    Run(0.7f);
    EXPECT_FLOAT_EQ(ArmX(), 101);

    Player.SetBool("Lifted", false);
    Player.SetInt("State", REST);
    Step();
    // One frame is enough to hand the arm back to the first layer, which rests at the x of 1 given
    // in the XML.
    EXPECT_FLOAT_EQ(ArmX(), 1);
}

TEST_F(AnimatorTest, DeactivationResetsItUnlessToldNotTo) {
    // No event is heard while the object is inactive, whatever the setting. Only the clip found on
    // return differs.
    for (const bool bResets : {false, true}) {
        Player.bResetsOnDisable = bResets;
        Player.SetInt("State", BEAT);
        Root.SetActive(false);
        EXPECT_THAT(HeardIn(0.1f), IsEmpty());
        Root.SetActive(true);
        EXPECT_EQ(Player.CurrentClip(), bResets ? "Rest" : "Beat");
    }
}

TEST_F(AnimatorTest, AnEventThatNobodyHandlesIsAnError) {
    SpawnXml(R"(<Object controller="Metronome"><Flipbook name="Arm" frames="muzzle-flash"/></Object>)")
        .Find<Animator>()
        ->SetInt("State", BEAT);
    Step();
    EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("OnBeat")));
}

class LimbSolverTest : public EngineTest {};

TEST_F(LimbSolverTest, ReachesForItsTargetOnEitherSideAlsoWhenMirrored) {
    // The bones are 3 and 4 long. The root is moved, mirrored and scaled, so that a solver that
    // mixed up local and world space would miss.
    Object& root = SpawnXml(R"(<Object position="5 5" scale="-2 2">
                                 <Object name="Target"/>
                                 <LimbSolver name="Upper" lower="Lower" lowerLength="4" target="Target">
                                   <Object name="Lower" position="3 0"><Object name="End" position="4 0"/></Object>
                                 </LimbSolver>
                               </Object>)");
    // A target at distance 5 makes a 3-4-5 triangle: the joint lies at x = (9 + 25 - 16) / 10 =
    // 1.8 and y = 2.4, and flip and a negative bend each change the side, so both together cancel
    // out. At 20 the limb is out of reach and stretches to 3 + 4 = 7. At 0.5 the target is nearer
    // than 4 - 3 = 1, so the limb folds back and ends at 1.
    const struct {
        Vec2 Target;
        bool bFlip;
        float Bend;
        Vec2 Joint, End;
    } CASES[] = {
        {{5, 0}, false, 1, {1.8f, 2.4f}, {5, 0}}, {{5, 0}, true, 1, {1.8f, -2.4f}, {5, 0}},
        {{5, 0}, true, -1, {1.8f, 2.4f}, {5, 0}}, {{0, -20}, false, 1, {0, -3}, {0, -7}},
        {{0.5f, 0}, false, 1, {-3, 0}, {1, 0}},
    };
    LimbSolver& solver = *root.FindInChildren<LimbSolver>();
    const auto distance = [&](std::string_view name, Vec2 local) {
        return (root.FindChild(name)->Position() - root.LocalToWorld().Point(local)).Length();
    };
    for (const auto& each : CASES) {
        root.FindChild("Target")->SetLocalPosition(each.Target);
        solver.bFlip = each.bFlip;
        solver.Bend = each.Bend;
        solver.Solve();
        EXPECT_LT(distance("Lower", each.Joint), 0.01) << "case " << &each - CASES;
        EXPECT_LT(distance("End", each.End), 0.01) << "case " << &each - CASES;
    }
}

}  // namespace
}  // namespace engine
