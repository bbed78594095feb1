/*
 * Enters each collider in the roster while it is enabled, so that the physics queries can find it.
 */
#include "engine/physics/Collider.h"

#include "engine/scene/Roster.h"
#include "engine/templates/Fields.h"

namespace engine {

void Collider::Describe(Fields& fields) {
    FIELDS(Offset, Size, Chamfer, Radius);
}

void Collider::OnEnabled() {
    Roster<Collider>::Join(*this);
}

void Collider::OnDisabled() {
    Roster<Collider>::Leave(*this);
}

}  // namespace engine
