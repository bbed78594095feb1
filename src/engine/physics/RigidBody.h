#pragma once

#include "engine/physics/Collider.h"

class b2Body;

namespace engine {

class RigidBody;

// The first touch of two bodies, as one of them felt it.
struct Collision {
    RigidBody& Other;
    // The other's velocity less one's own, just before they met.
    Vec2 RelativeVelocity;
    // The contact point that took the most, and the impulse that parted the bodies there.
    Vec2 Point;
    float NormalImpulse = 0;
};

// A component on a body's object that is told, after the step, what the body ran into.
class ICollisionHandler {
public:
    virtual void OnCollisionEnter(const Collision& collision) = 0;

protected:
    ~ICollisionHandler() = default;
};

// A solid shape that is in the simulation while the component runs. It enters at rest, wherever its object stands, and
// from then on moves the object: to its true pose for the fixed steps, and to a pose between two steps for the frames.
class RigidBody : public Collider {
public:
    // Nothing moves a static body but `Place`.
    bool bIsStatic = false;
    // These are read as the body enters the simulation.
    float Friction = 0.2f;
    float Bounce = 0;
    float Drag = 0;

    Vec2 Position() const override;
    Vec2 Right() const override;
    // Moves it at once, touching nothing on the way. It need not be simulated.
    void Place(Vec2 position, float degrees);

    float GetMass() const { return Mass; }
    void SetMass(float mass);

    // Outside the simulation a body is at rest and stays so.
    Vec2 Velocity() const;
    void SetVelocity(Vec2 velocity);
    // In degrees a second, counter-clockwise.
    float AngularVelocity() const;
    void SetAngularVelocity(float degrees);
    // Both act on the middle of the body, throughout the next step.
    void AddForce(Vec2 force);
    void AddAcceleration(Vec2 acceleration) { AddForce(acceleration * Mass); }

    // How far the last step took it.
    Vec2 LastMove() const { return Position() - Previous.Position; }

    void Describe(Fields& fields) override;

private:
    friend class Physics;

    struct Pose {
        Vec2 Position;
        float Degrees = 0;
    };

    void OnEnabled() override;
    void OnDisabled() override;

    Pose TruePose() const;
    void BeginStep();
    // Puts the object that far along the last step.
    void ShowAt(float fraction);
    void MoveObject(const Pose& pose);

    b2Body* Simulated = nullptr;
    Pose Previous;
    float Mass = 1;
    int FilteredLayer = 0;
};

}  // namespace engine
