#pragma once

#include <functional>
#include <span>
#include <vector>

#include "engine/animation/AnimationClip.h"
#include "engine/animation/LimbSolver.h"

namespace engine {

// The objects that a controller's channels move, and the limbs among them that are solved afterwards.
class AnimatedRig {
public:
    AnimatedRig() = default;
    // The objects are at rest as they stand now. Throws when a channel's object or component is missing.
    AnimatedRig(Object& root, std::span<const AnimationChannel> channels);

    // Takes a value for each channel.
    void Show(std::span<const float> pose) const;

private:
    std::vector<std::function<void(float)>> Setters;
    std::vector<Ref<LimbSolver>> Solvers;
};

}  // namespace engine
