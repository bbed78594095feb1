/*
 * Runs the bodies through a Box2D world and answers queries about shapes. A step notes each body's
 * pose, advances the world in slices while the contact callbacks gather touches, moves the objects
 * to their new poses, and only then tells the collision handlers and scans the triggers. The
 * queries go round the Box2D world: they build an outline for each collider in the roster and test
 * it. One table of layer bits decides both which bodies collide and which bodies a trigger
 * notices.
 */
#include "engine/physics/Physics.h"

#include <algorithm>
#include <vector>

#include "engine/physics/Box2D.h"
#include "engine/physics/RigidBody.h"
#include "engine/physics/Tell.h"
#include "engine/physics/Trigger.h"
#include "engine/scene/Roster.h"

namespace engine {
namespace {

constexpr int VELOCITY_ITERATIONS = 8;
constexpr int POSITION_ITERATIONS = 3;
// Box2D slows down whatever would go further than its limit in one step, so a step is cut into slices that stay well
// below it, with room for the speed that a crash can add.
constexpr float LONGEST_SLICE = b2_maxTranslation / 2;
constexpr int MOST_SLICES = 16;

// The pointer is the `this` that `RigidBody::OnEnabled` stores in the body definition, so the cast
// must name that same type.
RigidBody& BodyOf(b2Fixture* fixture) {
    return *reinterpret_cast<RigidBody*>(fixture->GetBody()->GetUserData().pointer);
}

// Counts slices by the fastest body. With Box2D's usual limit of 2 units a slice may cover 1, so a
// speed of 170 over 0.02 seconds, 3.4 units, gives 1 + 3 = 4 slices of 0.85 units each.
int SlicesFor(float seconds) {
    float fastest = 0;
    for (const RigidBody* body : Roster<RigidBody>::All()) fastest = std::max(fastest, body->Velocity().Length());
    return std::min(1 + static_cast<int>(fastest * seconds / LONGEST_SLICE), MOST_SLICES);
}

// `test` gives the fraction of `distance` at which an outline is met, if it is.
std::optional<Hit> Nearest(uint32_t layerMask, float distance, auto test) {
    std::optional<Hit> nearest;
    for (const Collider* collider : Roster<Collider>::All()) {
        if (!collider->Owner().IsInLayers(layerMask)) continue;
        const std::optional<float> fraction = test(Outline(*collider));
        // The comparison is strict, so of two shapes at the same distance the one earlier in the
        // roster wins.
        if (fraction && (!nearest || *fraction * distance < nearest->Distance)) {
            nearest = Hit{&collider->Owner(), *fraction * distance};
        }
    }
    return nearest;
}

}  // namespace

// The Box2D world. It notes the contacts that begin in a step, since game code must not run inside one.
class Physics::Simulation final : b2ContactListener, b2ContactFilter {
public:
    Simulation() {
        // Box2D would otherwise drop the forces after the first slice. They have to last through
        // all of them, and are cleared by hand afterwards.
        World.SetAutoClearForces(false);
        World.SetContactListener(this);
        World.SetContactFilter(this);
    }

    void Step(float seconds) {
        const int slices = SlicesFor(seconds);
        for (int i = 0; i < slices; ++i) World.Step(seconds / slices, VELOCITY_ITERATIONS, POSITION_ITERATIONS);
        World.ClearForces();
    }

    void DeliverCollisions() {
        // The list is emptied before any handler runs, so the next step starts with no touches.
        // The second body hears the velocity negated, because each is told the other's velocity
        // less its own.
        for (const Touch& touch : std::exchange(Touches, {})) {
            Deliver(*touch.First, {*touch.Second, touch.RelativeVelocity, touch.Point, touch.Impulse});
            Deliver(*touch.Second, {*touch.First, -touch.RelativeVelocity, touch.Point, touch.Impulse});
        }
    }

    b2World World{{0, 0}};

private:
    // Objects go only at the end of a frame, so the pointers outlast the step.
    struct Touch {
        RigidBody* First;
        RigidBody* Second;
        Vec2 RelativeVelocity;
        Vec2 Point;
        float Impulse = 0;
    };

    static void Deliver(RigidBody& body, const Collision& collision) {
        Tell<ICollisionHandler>(body.Owner(), "OnCollisionEnter",
                                [&](auto& handler) { handler.OnCollisionEnter(collision); });
    }

    static b2WorldManifold PointsOf(const b2Contact& contact) {
        b2WorldManifold manifold;
        contact.GetWorldManifold(&manifold);
        return manifold;
    }

    Touch* Find(b2Contact& contact) {
        const auto found = std::ranges::find_if(Touches, [&](const Touch& touch) {
            return touch.First == &BodyOf(contact.GetFixtureA()) && touch.Second == &BodyOf(contact.GetFixtureB());
        });
        return found == Touches.end() ? nullptr : &*found;
    }

    // This replaces Box2D's own filter by category and mask. Box2D does not ask again for a pair
    // it already knows, hence the `Refilter` in `RigidBody::BeginStep`.
    bool ShouldCollide(b2Fixture* first, b2Fixture* second) override {
        return Physics::Get().DoTouch(BodyOf(first).Owner().Layer(), BodyOf(second).Owner().Layer());
    }

    void BeginContact(b2Contact* contact) override {
        // A contact can break and begin again between slices. Keeping the first note gives one
        // collision a step, with the velocity from before that first touch.
        if (Find(*contact)) return;
        RigidBody& first = BodyOf(contact->GetFixtureA());
        RigidBody& second = BodyOf(contact->GetFixtureB());
        Touches.push_back(
            {&first, &second, second.Velocity() - first.Velocity(), FromBox2D(PointsOf(*contact).points[0])});
    }

    void PostSolve(b2Contact* contact, const b2ContactImpulse* solved) override {
        Touch* touch = Find(*contact);
        // A contact from an earlier step has no touch here and is passed over. Otherwise the
        // strongest point of all the slices wins: impulses of 2 and 5 leave 5 and its point, and a
        // later 4 changes nothing.
        for (int i = 0; touch && i < solved->count; ++i) {
            if (solved->normalImpulses[i] <= touch->Impulse) continue;
            touch->Impulse = solved->normalImpulses[i];
            touch->Point = FromBox2D(PointsOf(*contact).points[i]);
        }
    }

    std::vector<Touch> Touches;
};

Physics::Physics() : Running(std::make_unique<Simulation>()) {}

// It is defined here because the unique pointer needs the whole of `Simulation` to delete it.
Physics::~Physics() = default;

b2World& Physics::World() {
    return Running->World;
}

void Physics::LetTouch(int layer, uint32_t layerMask) {
    Touching.at(layer) |= layerMask;
    // Mirrors the bits, so that `DoTouch` may be asked in either order: layer 2 with mask 0b1001
    // sets bits 0 and 3 in row 2, and bit 2 in rows 0 and 3.
    for (int other = 0; other < LAYER_COUNT; ++other) Touching[other] |= (layerMask >> other & 1) << layer;
}

std::optional<Hit> Physics::Raycast(Vec2 origin, Vec2 direction, float distance, uint32_t layerMask) {
    return Nearest(layerMask, distance, [&](const Outline& shape) { return shape.Ray(origin, direction * distance); });
}

std::optional<Hit> Physics::CircleCast(Vec2 origin, float radius, Vec2 direction, float distance, uint32_t layerMask) {
    const Outline circle(origin, radius);
    return Nearest(layerMask, distance,
                   [&](const Outline& shape) { return circle.Sweep(direction * distance, shape); });
}

Object* Physics::OverlapBox(const Rect& box, uint32_t layerMask) {
    const Outline area(box);
    for (const Collider* collider : Roster<Collider>::All()) {
        if (collider->Owner().IsInLayers(layerMask) && area.Overlaps(Outline(*collider))) return &collider->Owner();
    }
    return nullptr;
}

void Physics::ShowBodiesAt(float fraction) {
    for (RigidBody* body : Roster<RigidBody>::All()) body->ShowAt(fraction);
}

void Physics::Step(float seconds) {
    // Triggers can be skipped too, since a body that leaves the simulation is released from them
    // at once.
    if (Roster<RigidBody>::All().empty()) return;
    for (RigidBody* body : Roster<RigidBody>::All()) body->BeginStep();
    Running->Step(seconds);
    // Handlers and triggers must see the objects where the bodies ended up, not at a pose between
    // two steps.
    ShowBodiesAt(1);

    Running->DeliverCollisions();
    // Works on a copy, since a handler may switch triggers on or off and so change the roster.
    for (Trigger* trigger : std::vector(Roster<Trigger>::All())) trigger->Scan();
}

}  // namespace engine
