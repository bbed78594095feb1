#pragma once

#include <vector>

#include "engine/physics/RigidBody.h"

namespace engine {

// A component on a trigger's object that is told which bodies come and go.
class ITriggerHandler {
public:
    virtual void OnTriggerEnter(RigidBody&) {}
    virtual void OnTriggerExit(RigidBody&) {}

protected:
    ~ITriggerHandler() = default;
};

// An area that notices the moving bodies which its layer touches, and stops none. It follows its object. However thin
// it is, a body cannot skip it: one that crosses it within a step enters and leaves in that step. A body also leaves
// when either of the two stops running, or moves to a layer that the other does not touch.
class Trigger : public Collider {
public:
    // In the order in which they entered.
    const std::vector<Ref<RigidBody>>& Inside() const { return Bodies; }

private:
    friend class RigidBody;
    friend class Physics;

    void OnEnabled() override;
    void OnDisabled() override;

    void Scan();
    void Admit(RigidBody& body);
    void Release(RigidBody& body);

    std::vector<Ref<RigidBody>> Bodies;
};

}  // namespace engine
