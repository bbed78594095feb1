/*
 * Checks moving bodies, collisions, triggers and spatial queries in small scenes spawned from XML.
 * The fixture lets the car layer touch only cars and trigger areas, so a body on another layer
 * passes through. A Witness added to an object notes the collisions and trigger events it is told
 * of; tests set velocities, let the game run, and then compare positions and notes.
 */
#include <gmock/gmock.h>

#include "engine/physics/Physics.h"
#include "engine/physics/Trigger.h"
#include "support/engine/EngineTest.h"

namespace engine {
namespace {

using testing::ElementsAre;

// 550 km/h in metres per second, about 152.8.
constexpr float TOP_SPEED = 550 / 3.6f;
// Beyond the sixteen that Box2D has.
constexpr int CARS = 20;
// The highest bit that a 32-bit mask has.
constexpr int AREAS = 31;
constexpr int GHOSTS = 18;
constexpr uint32_t EVERYTHING = ~0u;

// Trigger events are kept as names, because a body may have been destroyed by the time they are
// read.
struct Witness : Component, ICollisionHandler, ITriggerHandler {
    void OnCollisionEnter(const Collision& collision) override { Collisions.push_back(collision); }
    void OnTriggerEnter(RigidBody& body) override { Events.push_back("enter " + body.Owner().Name); }
    void OnTriggerExit(RigidBody& body) override { Events.push_back("exit " + body.Owner().Name); }

    std::vector<Collision> Collisions;
    std::vector<std::string> Events;
};

class BodyTest : public EngineTest {
protected:
    // Masks hold one bit for each layer, so this one has bits 20 and 31 set.
    BodyTest() { Physics::Get().LetTouch(CARS, 1u << CARS | 1u << AREAS); }

    RigidBody& AddCar(std::string_view name, float x, float speed = 0, int layer = CARS) {
        // With this size a car reaches 1.5 to either side of x and 0.5 above and below, which the
        // distances in the tests build on.
        const auto xml =
            fmt::format(R"(<RigidBody name="{}" position="{} 0" size="3 1" mass="1000" layer="{}"/>)", name, x, layer);
        RigidBody& car = *SpawnXml(xml).FindInChildren<RigidBody>();
        car.SetVelocity({speed, 0});
        return car;
    }

    Witness& AddArea(float x, float width) {
        const auto xml = fmt::format(R"(<Trigger position="{} 0" size="{} 10" layer="{}"/>)", x, width, AREAS);
        return SpawnXml(xml).FindInChildren<Trigger>()->Owner().Add<Witness>();
    }
};

TEST_F(BodyTest, KeepsTopSpeedAndTripsEveryThinTrigger) {
    std::vector<Witness*> lines;
    // Twenty areas a centimetre thick, from x = 20 to about 158.9. At top speed the bullet crosses
    // that thickness in less than a tenth of a millisecond, so checking only where it is after
    // each step would miss them.
    for (int i = 0; i < 20; ++i) lines.push_back(&AddArea(20 + i * 7.31f, 0.01f));
    RigidBody& bullet = *SpawnXml(R"(<RigidBody name="Bullet" radius="0.05" layer="20"/>)").FindInChildren<RigidBody>();
    bullet.SetVelocity({TOP_SPEED, 0});
    Run(2);

    EXPECT_FLOAT_EQ(bullet.Velocity().x, TOP_SPEED);
    // Two seconds cover about 305.6 metres, well past the last area. One step's travel either way
    // is allowed.
    EXPECT_NEAR(bullet.Position().x, 2 * TOP_SPEED, TOP_SPEED * Time::FixedStep() + 0.01f);
    for (const Witness* line : lines) EXPECT_THAT(line->Events, ElementsAre("enter Bullet", "exit Bullet"));
}

TEST_F(BodyTest, ChamferedBodyGlancesOffOneThatItClips) {
    const auto add = [this](Vec2 place) -> RigidBody& {
        const auto xml = R"(<RigidBody position="{} {}" size="3 1" chamfer="0.6 0.3" friction="0" layer="{}"/>)";
        return *SpawnXml(fmt::format(fmt::runtime(xml), place.x, place.y, CARS)).FindInChildren<RigidBody>();
    };
    // Both bodies are 1 high, so an offset of 0.7 makes them overlap by 0.3, no more than the
    // chamfer's height. The slanted corners meet instead of the flat fronts.
    RigidBody& moving = add({0, 0.7f});
    add({5, 0});
    moving.SetVelocity({30, 0});
    Step(30);
    // Square corners would have left it with half its speed, or thrown it the other way.
    EXPECT_GT(moving.Velocity().x, 22);
    EXPECT_GT(moving.Velocity().y, 1);
}

TEST_F(BodyTest, HeadOnCrashAtTopSpeedIsReportedOnceToBoth) {
    RigidBody& left = AddCar("Left", -50);
    RigidBody& right = AddCar("Right", 50);
    const auto& leftFelt = left.Owner().Add<Witness>().Collisions;
    const auto& rightFelt = right.Owner().Add<Witness>().Collisions;
    left.SetVelocity({TOP_SPEED, 0});
    right.SetVelocity({-TOP_SPEED, 0});
    Run(1);

    EXPECT_LT(left.Position().x, right.Position().x);
    ASSERT_EQ(leftFelt.size(), 1u);
    ASSERT_EQ(rightFelt.size(), 1u);
    EXPECT_EQ(&leftFelt[0].Other, &right);
    // The other's velocity minus one's own: -152.8 - 152.8 is about -305.6 for the left car, and
    // the opposite for the right one.
    EXPECT_NEAR(leftFelt[0].RelativeVelocity.x, -2 * TOP_SPEED, 0.1f);
    EXPECT_NEAR(rightFelt[0].RelativeVelocity.x, 2 * TOP_SPEED, 0.1f);
    EXPECT_NEAR(leftFelt[0].Point.x, 0, 0.1f);
    // The two corners share the blow.
    EXPECT_NEAR(leftFelt[0].NormalImpulse, 1000 * TOP_SPEED / 2, 1000);
}

TEST_F(BodyTest, LayersDecideWhatCollidesAlsoWhenTheyChange) {
    RigidBody& parked = AddCar("Parked", 0);
    RigidBody& ghost = AddCar("Ghost", -5, 10, GHOSTS);
    Run(1);
    // The ghost has driven from -5 to about 5, straight through. The exact comparison rules out
    // even a slight push.
    EXPECT_EQ(parked.Position(), Vec2{});

    ghost.Owner().SetLayer(CARS);
    ghost.SetVelocity({-10, 0});
    Run(1);
    EXPECT_LT(parked.Position().x, -1);
}

TEST_F(BodyTest, TriggerIsLeftOnDestroyDisableAndLayerChange) {
    // Reaches from -50 to 50 and the cars stand still inside, so each exit can come only from what
    // is done to the car.
    Witness& area = AddArea(0, 100);
    RigidBody& destroyed = AddCar("A", -10);
    RigidBody& disabled = AddCar("B", 0);
    RigidBody& moved = AddCar("C", 10);
    Step(2);
    destroyed.Owner().Destroy();
    Step(2);
    disabled.SetEnabled(false);
    moved.Owner().SetLayer(GHOSTS);
    Step(2);

    EXPECT_THAT(area.Events, ElementsAre("enter A", "enter B", "enter C", "exit A", "exit B", "exit C"));
    EXPECT_TRUE(area.Owner().Find<Trigger>()->Inside().empty());
}

TEST_F(BodyTest, PlacingABodyTripsNothingOnTheWay) {
    Witness& area = AddArea(50, 1);
    // The straight line to x = 100 crosses the area at 50, but a placed body isn't swept along it
    // as a moving one is.
    AddCar("Car", 0).Place({100, 0}, 180);
    Step(3);
    EXPECT_TRUE(area.Events.empty());
}

TEST_F(BodyTest, ObjectMovesEvenlyThoughFramesAndStepsDiffer) {
    const Object& car = AddCar("Car", 0, 60).Owner();
    Step(3);
    for (int frame = 0; frame < 30; ++frame) {
        const float before = car.Position().x;
        Step();
        // Looks at the object's position rather than the body's: it must advance by the same
        // amount each frame, even if physics takes an uneven number of steps per frame.
        EXPECT_NEAR(car.Position().x - before, 60 * FRAME, 0.001f);
    }
}

TEST_F(BodyTest, QueriesFindTheNearestInTheMask) {
    Object* car = &AddCar("Car", 20).Owner();
    Object* area = &AddArea(10, 2).Owner();
    const Vec2 east{1, 0};

    // The area spans x = 9 to 11 and the car 18.5 to 21.5. The full mask stops at the area and the
    // car mask looks past it, while a ray of length 8 reaches neither.
    EXPECT_EQ(Physics::Raycast({}, east, 100, EVERYTHING)->Target, area);
    EXPECT_NEAR(Physics::Raycast({}, east, 100, 1u << CARS)->Distance, 18.5f, 0.01f);
    EXPECT_FALSE(Physics::Raycast({}, east, 8, EVERYTHING));
    EXPECT_FALSE(Physics::Raycast({}, east, 0, EVERYTHING));
    // A ray of no length still hits what it starts in.
    EXPECT_EQ(Physics::Raycast({20, 0}, east, 0, EVERYTHING)->Target, car);

    // From y = 5, less the radius 1 and the car's upper edge at 0.5, leaves 3.5 to travel.
    EXPECT_NEAR(Physics::CircleCast({20, 5}, 1, {0, -1}, 10, 1u << CARS)->Distance, 3.5f, 0.03f);
    // The circle's lowest point is at 0.2, already inside the car. From 1.6 it is at 0.6 and
    // passes above.
    EXPECT_EQ(Physics::CircleCast({20, 1.2f}, 1, east, 0.01f, 1u << CARS)->Target, car);
    EXPECT_FALSE(Physics::CircleCast({20, 1.6f}, 1, east, 0.01f, 1u << CARS));

    // The box is 2 wide around its centre: from 21 to 23 it overlaps the car's end at 21.5, from
    // 22 to 24 it doesn't.
    EXPECT_EQ(Physics::OverlapBox(Rect::Around({22, 0}, {2, 1}), EVERYTHING), car);
    EXPECT_EQ(Physics::OverlapBox(Rect::Around({23, 0}, {2, 1}), EVERYTHING), nullptr);
}

}  // namespace
}  // namespace engine
