/*
 * Keeps the list of bodies inside an area and tells handlers when it changes. Each scan compares
 * the area with the bodies after a step, while disabling either side releases them at once.
 */
#include "engine/physics/Trigger.h"

#include "engine/physics/Box2D.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Tell.h"
#include "engine/scene/Roster.h"
#include "engine/templates/Fields.h"

namespace engine {

REGISTER_COMPONENT(Trigger);

void Trigger::OnEnabled() {
    Collider::OnEnabled();
    Roster<Trigger>::Join(*this);
}

void Trigger::OnDisabled() {
    Collider::OnDisabled();
    Roster<Trigger>::Leave(*this);
    while (!Bodies.empty()) Release(*Bodies.back());
}

void Trigger::Scan() {
    const Outline area(*this);
    // A handler may take bodies out of the simulation, or switch this trigger off.
    for (RigidBody* body : std::vector(Roster<RigidBody>::All())) {
        if (!IsRunning()) return;
        if (body->bIsStatic || !body->IsRunning()) continue;
        if (!Physics::Get().DoTouch(Owner().Layer(), body->Owner().Layer())) {
            Release(*body);
            continue;
        }
        const Outline shape(*body);
        const bool bIsInside = shape.Overlaps(area);
        // Sweeps backwards from where the body is now. One that went from x = 0 to 10 past a thin
        // area at 5 does not overlap it, but the sweep meets it, so it is admitted and then
        // released below.
        if (bIsInside || shape.Sweep(-body->LastMove(), area)) Admit(*body);
        if (!bIsInside) Release(*body);
    }
}

void Trigger::Admit(RigidBody& body) {
    if (std::ranges::find(Bodies, Ref(&body)) != Bodies.end()) return;
    Bodies.push_back(&body);
    Tell<ITriggerHandler>(Owner(), "OnTriggerEnter", [&](auto& handler) { handler.OnTriggerEnter(body); });
}

void Trigger::Release(RigidBody& body) {
    // The body is off the list before handlers hear of it, so a nested release does nothing.
    if (std::erase(Bodies, &body) == 0) return;
    Tell<ITriggerHandler>(Owner(), "OnTriggerExit", [&](auto& handler) { handler.OnTriggerExit(body); });
}

}  // namespace engine
