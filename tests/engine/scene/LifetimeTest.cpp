/*
 * Pins down when components, routines, callbacks and touches begin and end relative to the frame.
 * A Witness writes each hook into the shared Diary, and a test steps the engine and compares the
 * order of the entries. Fresh spawns a Witness and then empties the Diary, so what follows comes
 * from the test's own actions. Destroying, spawning and changing scenes take effect during a step,
 * not at the call, and most expectations rest on that.
 */
#include <gmock/gmock.h>

#include "engine/input/Input.h"
#include "engine/physics/TapShape.h"
#include "engine/scene/Spawner.h"
#include "engine/templates/Fields.h"
#include "support/engine/EngineTest.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// It lies outside the component so that entries written during destruction can still be read. It
// also carries over from one test to the next, so a test has to clear it, by Fresh or by hand.
std::vector<std::string> Diary;

// Writes down every hook that it gets.
struct Witness : Component {
    // Run once per frame; it may be empty.
    Action FrameAction;
    // The handle of the routine that Count runs in. It must be set before Count reaches its Stop.
    RoutineHandle Own;

    void Note(std::string what) { Diary.push_back(std::move(what)); }
    void OnCreated() override { Note("created"); }
    void OnEnabled() override { Note("enabled"); }
    void OnSetUp() override { Note("set up"); }
    void OnDisabled() override { Note("disabled"); }
    void OnDestroyed() override { Note("destroyed"); }
    void OnFrame() override { Invoke(FrameAction); }

    // The word is noted as soon as the routine is awaited, and the second passes afterwards.
    Routine Tick(std::string word) {
        Note(word);
        co_await Seconds(1);
    }
    // Stopping does not unwind the code at once: the lines up to the next wait still run, and the
    // routine is not resumed from there.
    Routine Count() {
        co_await Tick("one");
        co_await Tick("two");
        Own.Stop();
        Note("still running");
        co_await NextFrame();
        Note("never");
    }
    // The wait comes first, so the exception is thrown on resuming in a later frame and not inside
    // the call that started it.
    Routine Fail() {
        co_await NextFrame();
        throw std::runtime_error("it broke");
    }
    Routine Survive() {
        try {
            co_await Fail();
        } catch (const std::runtime_error& error) {
            Note(error.what());
        }
        // Outside the try block, so this second failure leaves the routine and ends it.
        co_await Fail();
    }
};
REGISTER_COMPONENT(Witness);

struct LifetimeTest : EngineTest {
    // The reference is good only until the owner is destroyed; tests that go beyond that hold a
    // Ref.
    Witness& Fresh() {
        Witness& witness = *SpawnXml("<Witness/>").Find<Witness>();
        Diary.clear();
        return witness;
    }
};

TEST_F(LifetimeTest, ASpawnAnswersLaterBetweenCreationAndSetUp) {
    Diary.clear();
    Define(R"(<Template key="W" component="Witness"/>)");
    Spawner::Get().Spawn("W", nullptr, [](Object*) { Diary.push_back("spawned"); });
    Spawner::Get().Spawn("Unknown", nullptr, [](Object* object) { Diary.push_back(object ? "built" : "none"); });
    EXPECT_TRUE(Diary.empty());
    Step();
    // Both answers come after creation and before set-up, so a caller can still configure the
    // object. An unknown template is answered too, with null.
    EXPECT_THAT(Diary, ElementsAre("created", "enabled", "spawned", "none", "set up"));
}

TEST_F(LifetimeTest, AnObjectMayDestroyItselfInItsOwnHandler) {
    // The Ref is captured by value, and it turns empty once the object is gone. The handler itself
    // runs to its end first, hence "after" before "disabled".
    const Ref<Witness> witness = &Fresh();
    witness->FrameAction = [witness] {
        witness->Owner().Destroy();
        witness->Note("after");
    };
    Step();
    EXPECT_THAT(Diary, ElementsAre("after", "disabled", "destroyed"));
    EXPECT_FALSE(witness);
}

TEST_F(LifetimeTest, ACallbackIsSkippedOnceItsOwnerHasDiedEvenIfTheSlotIsReused) {
    Witness& witness = Fresh();
    const Action callback = Bound(&witness, &Witness::Note, "called");
    witness.Owner().Destroy();
    Step();
    // The new Witness may take the place in memory of the dead one. The callback must not mistake
    // it for its owner, or "called" would appear here.
    Fresh();
    callback();
    EXPECT_TRUE(Diary.empty());
}

TEST_F(LifetimeTest, UsingAnEmptyRefIsALoggedErrorThatEndsOnlyThatCall) {
    Witness& witness = Fresh();
    witness.FrameAction = [] { Ref<Witness>()->Note("never"); };
    Step();
    EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("used an empty Ref<Witness>")));
}

TEST_F(LifetimeTest, ARoutineThatStopsItselfRunsOnToItsNextWait) {
    Witness& witness = Fresh();
    // Starting runs the routine up to its first wait, so "one" is there before any step, and Own
    // is assigned well before Count uses it.
    witness.Own = witness.StartRoutine(witness.Count());
    EXPECT_THAT(Diary, ElementsAre("one"));
    // 59 frames fall just short of the second that Tick waits for.
    Step(59);
    EXPECT_EQ(Diary.size(), 1u);
    Run(3);
    EXPECT_THAT(Diary, ElementsAre("one", "two", "still running"));
    EXPECT_FALSE(witness.Own.IsRunning());
    witness.Own.Stop();
}

TEST_F(LifetimeTest, ARoutinesFailureReachesTheOneThatAwaitsIt) {
    Witness& witness = Fresh();
    const RoutineHandle handle = witness.StartRoutine(witness.Survive());
    // The first failure is caught in this step and the second Fail starts at once, but it waits
    // for another frame, so the routine is still running.
    Step();
    EXPECT_THAT(Diary, ElementsAre("it broke"));
    EXPECT_TRUE(handle.IsRunning());
    Step();
    EXPECT_FALSE(handle.IsRunning());
    EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("it broke")));
}

TEST_F(LifetimeTest, ARoutineEndsWithItsOwner) {
    Witness& witness = Fresh();
    const RoutineHandle handle = witness.StartRoutine(witness.Count());
    witness.Owner().Destroy();
    Run(3);
    EXPECT_THAT(Diary, ElementsAre("one", "disabled", "destroyed"));
    EXPECT_FALSE(handle.IsRunning());
}

TEST_F(LifetimeTest, AHeldSceneWaitsAndThenSparesOnlyWhatIsKept) {
    const Ref<Witness> kept = &Fresh();
    const Ref<Witness> lost = &Fresh();
    Scene::Get().KeepAcrossScenes(kept->Owner());
    Define(R"(<Template key="Next"/>)");
    // The second argument holds the loaded scene back until ActivateScene, so the old objects
    // outlive any number of steps.
    Spawner::Get().LoadScene("Next", true);
    Step(3);
    EXPECT_TRUE(lost);
    EXPECT_EQ(Spawner::Get().SceneProgress(), Spawner::LOADED_PROGRESS);

    Spawner::Get().ActivateScene();
    // This asks for a spawn during the very frame in which the scenes change. The answer belongs
    // to the old scene and must not arrive, although the one who asked is kept.
    kept->FrameAction = [] { Spawner::Get().Spawn("Next", nullptr, [](Object*) { Diary.push_back("stale spawn"); }); };
    Step();
    kept->FrameAction = nullptr;
    Step();
    EXPECT_EQ(Scene::Get().Root().Name, "Next");
    EXPECT_FALSE(lost);
    EXPECT_THAT(Diary, ElementsAre("disabled", "destroyed"));
}

TEST_F(LifetimeTest, ATapShapeFollowsAMirroredTinyParentAndTheSmallerIsInFront) {
    Object& parent = SpawnXml(R"(<Object position="3 0" scale="-0.04 0.04">
        <TapShape name="Body" layer="8" size="10"/> <TapShape name="Head" layer="8" position="4 0" radius="1"/></Object>)");
    // The parent mirrors x, so the head at local 4 lands at 3 - 4 * 0.04 = 2.84, and the body
    // covers 2.8 to 3.2. Both lie under the first point, where the smaller wins. The mask 256 is
    // bit 8, the layer of both shapes.
    EXPECT_EQ(TapShape::At({2.84f, 0}, 256)->Owner().Name, "Head");
    EXPECT_EQ(TapShape::At({3.16f, 0}, 256)->Owner().Name, "Body");
    EXPECT_FALSE(TapShape::At({3, 0}, 1));
    parent.SetActive(false);
    EXPECT_FALSE(TapShape::At({3, 0}, 256));
}

TEST_F(LifetimeTest, ATapShorterThanAFrameIsSeenToBeginAndToEnd) {
    // Both events arrive before a single step. They are spread over two frames so that code that
    // looks once per frame misses neither.
    Input::Get().PressFinger(0, {5, 5});
    Input::Get().ReleaseFinger(0, {5, 5});
    for (const ETouchPhase phase : {ETouchPhase::Began, ETouchPhase::Ended}) {
        Step();
        ASSERT_EQ(Input::Touches().size(), 1u);
        EXPECT_EQ(Input::Touches()[0].Phase, phase);
    }
    Step();
    EXPECT_TRUE(Input::Touches().empty());
}

}  // namespace
}  // namespace engine
