/*
 * Ties a component to a Box2D body that exists from `OnEnabled` to `OnDisabled`. In between, the
 * body's transform is the truth and the object merely shows it; outside that span the object's own
 * pose counts and the velocity is zero. `Previous` holds the pose before the last step, from which
 * both the poses shown between steps and the sweep of the triggers are worked out. Angles are
 * degrees here and radians in Box2D.
 */
#include "engine/physics/RigidBody.h"

#include "engine/physics/Box2D.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Trigger.h"
#include "engine/scene/Roster.h"
#include "engine/templates/Fields.h"

namespace engine {

REGISTER_COMPONENT(RigidBody);

void RigidBody::Describe(Fields& fields) {
    Collider::Describe(fields);
    fields.Add("Static", bIsStatic);
    FIELDS(Mass, Friction, Bounce, Drag);
}

void RigidBody::OnEnabled() {
    Collider::OnEnabled();
    Roster<RigidBody>::Join(*this);
    Previous = {Owner().Position().XY(), Owner().Rotation().z};
    FilteredLayer = Owner().Layer();

    b2BodyDef definition;
    definition.type = bIsStatic ? b2_staticBody : b2_dynamicBody;
    definition.position = ToBox2D(Previous.Position);
    definition.angle = Radians(Previous.Degrees);
    definition.linearDamping = definition.angularDamping = Drag;
    // Otherwise two fast bodies would be deep inside each other before they were seen to touch.
    definition.bullet = true;
    definition.userData.pointer = reinterpret_cast<uintptr_t>(this);
    Simulated = Physics::Get().World().CreateBody(&definition);

    // Box2D clones the shape as it creates the fixture, so the outline need not outlive this
    // method.
    const Outline outline(*this);
    b2FixtureDef fixture;
    fixture.shape = &outline.Shape();
    fixture.friction = Friction;
    fixture.restitution = Bounce;
    Simulated->CreateFixture(&fixture);
    SetMass(Mass);
}

void RigidBody::OnDisabled() {
    Collider::OnDisabled();
    Roster<RigidBody>::Leave(*this);
    // `Simulated` is null before the triggers are told, so exit handlers already meet a body at
    // rest outside the simulation.
    Physics::Get().World().DestroyBody(std::exchange(Simulated, nullptr));
    for (Trigger* trigger : std::vector(Roster<Trigger>::All())) trigger->Release(*this);
}

Vec2 RigidBody::Position() const {
    return Simulated ? FromBox2D(Simulated->GetPosition()) : Collider::Position();
}

Vec2 RigidBody::Right() const {
    return Simulated ? FromBox2D(Simulated->GetTransform().q.GetXAxis()) : Collider::Right();
}

void RigidBody::Place(Vec2 position, float degrees) {
    // With the old pose replaced as well, the jump is neither blended on screen nor swept through
    // triggers as a move.
    Previous = {position, degrees};
    MoveObject(Previous);
    if (!Simulated) return;
    Simulated->SetTransform(ToBox2D(position), Radians(degrees));
    Simulated->SetAwake(true);
}

void RigidBody::SetMass(float mass) {
    Mass = mass;
    if (!Simulated) return;
    b2Fixture& fixture = *Simulated->GetFixtureList();
    b2MassData atUnitDensity;
    // At density 1 the mass equals the area, so a 2 by 3 box that is to weigh 12 gets density 12 /
    // 6 = 2. The density counts only once `ResetMassData` has run.
    fixture.GetShape()->ComputeMass(&atUnitDensity, 1);
    fixture.SetDensity(mass / atUnitDensity.mass);
    Simulated->ResetMassData();
}

Vec2 RigidBody::Velocity() const {
    return Simulated ? FromBox2D(Simulated->GetLinearVelocity()) : Vec2{};
}

void RigidBody::SetVelocity(Vec2 velocity) {
    if (Simulated) Simulated->SetLinearVelocity(ToBox2D(velocity));
}

float RigidBody::AngularVelocity() const {
    return Simulated ? Degrees(Simulated->GetAngularVelocity()) : 0;
}

void RigidBody::SetAngularVelocity(float degrees) {
    if (Simulated) Simulated->SetAngularVelocity(Radians(degrees));
}

void RigidBody::AddForce(Vec2 force) {
    // A force of zero does not wake a sleeping body.
    if (Simulated) Simulated->ApplyForceToCenter(ToBox2D(force), force != Vec2{});
}

RigidBody::Pose RigidBody::TruePose() const {
    return {Position(), Degrees(Simulated->GetAngle())};
}

void RigidBody::BeginStep() {
    Previous = TruePose();
    // The exchange returns the layer of the last filtering, so contacts are filtered anew only
    // after a change.
    if (std::exchange(FilteredLayer, Owner().Layer()) != Owner().Layer()) Simulated->GetFixtureList()->Refilter();
}

void RigidBody::ShowAt(float fraction) {
    if (bIsStatic) return;
    const Pose now = TruePose();
    // Box2D lets angles run past a full turn, so halfway from 350 to 370 degrees is 360, with no
    // spin backwards.
    MoveObject({Lerp(Previous.Position, now.Position, fraction), Lerp(Previous.Degrees, now.Degrees, fraction)});
}

void RigidBody::MoveObject(const Pose& pose) {
    Owner().SetPosition({pose.Position, Owner().Position().z});
    Owner().SetRotation({0, 0, pose.Degrees});
}

}  // namespace engine
