/*
 * Applies the poses of animation clips to a tree of objects. The constructor turns each channel
 * into a setter that already knows its object and the value it rests at, so names and components
 * are looked up once and errors show before anything moves. Show then feeds the pose through the
 * setters and solves the limbs.
 */
#include "engine/animation/AnimatedRig.h"

#include <stdexcept>

#include "engine/animation/Flipbook.h"
#include "engine/core/Log.h"
#include "engine/render/SpriteRenderer.h"

namespace engine {
namespace {

using Setter = std::function<void(float)>;

// The value is an offset from where the object stood when the rig was built: at rest 2, an offset
// of 0.5 gives 2.5 however often it is shown. The position is read afresh so that the other axes
// keep what their own channels set.
Setter Moving(Object& object, float Vec3::*axis) {
    return Bound(&object, [&object, axis, rest = object.LocalPosition().*axis](float offset) {
        Vec3 position = object.LocalPosition();
        position.*axis = rest + offset;
        object.SetLocalPosition(position);
    });
}

// A factor of the rest scale, so a mirrored object stays mirrored: -1 times 1.5 is -1.5.
Setter Scaling(Object& object, float Vec3::*axis) {
    return Bound(&object, [&object, axis, rest = object.LocalScale().*axis](float factor) {
        Vec3 scale = object.LocalScale();
        scale.*axis = rest * factor;
        object.SetLocalScale(scale);
    });
}

Setter Turning(Object& object) {
    return Bound(&object, [&object, rest = object.LocalAngle()](float angle) { object.SetLocalAngle(rest + angle); });
}

Setter Fading(SpriteRenderer& renderer) {
    return Bound(&renderer, [&renderer](float alpha) { renderer.SetOpacity(alpha); });
}

Setter Bending(LimbSolver& limb) {
    return Bound(&limb, [&limb, rest = limb.Bend](float bend) { limb.Bend = rest * bend; });
}

Setter Flipping(Flipbook& book) {
    // The cast drops the fraction, so 2.9 still shows frame 2.
    return Bound(&book, [&book](float frame) { book.Show(static_cast<int>(frame)); });
}

template <class T>
T& Require(Object& object) {
    if (T* component = object.Find<T>()) return *component;
    throw std::runtime_error(fmt::format("a clip needs a {} on '{}'", TypeName(typeid(T)), object.Name));
}

Setter SetterOf(Object& object, EAnimatedProperty property) {
    switch (property) {
        case EAnimatedProperty::X: return Moving(object, &Vec3::x);
        case EAnimatedProperty::Y: return Moving(object, &Vec3::y);
        case EAnimatedProperty::Angle: return Turning(object);
        case EAnimatedProperty::ScaleX: return Scaling(object, &Vec3::x);
        case EAnimatedProperty::ScaleY: return Scaling(object, &Vec3::y);
        case EAnimatedProperty::Alpha: return Fading(Require<SpriteRenderer>(object));
        case EAnimatedProperty::Bend: return Bending(Require<LimbSolver>(object));
        case EAnimatedProperty::Frame: return Flipping(Require<Flipbook>(object));
    }
    throw std::runtime_error("a clip sets an unknown property");
}

}  // namespace

AnimatedRig::AnimatedRig(Object& root, std::span<const AnimationChannel> channels) {
    for (const AnimationChannel& channel : channels) {
        Object* object = channel.ObjectName == "." ? &root : root.FindChild(channel.ObjectName);
        if (!object) throw std::runtime_error(fmt::format("a clip moves '{}', which is not here", channel.ObjectName));
        Setters.push_back(SetterOf(*object, channel.Property));
    }
    // Taken from the whole tree, whether or not a channel names them, since moving any object may
    // shift a limb.
    for (LimbSolver* solver : root.FindAllInChildren<LimbSolver>()) Solvers.emplace_back(solver);
}

// The pose must hold a value for every channel, in the order the constructor got them. Limbs are
// solved after all setters, so that they follow the finished pose, and solvers that are gone are
// skipped.
void AnimatedRig::Show(std::span<const float> pose) const {
    for (size_t i = 0; i < Setters.size(); ++i) Setters[i](pose[i]);
    for (const Ref<LimbSolver>& solver : Solvers) {
        if (solver) solver->Solve();
    }
}

}  // namespace engine
