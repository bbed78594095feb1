#pragma once

#include "engine/scene/Component.h"

namespace engine {

// Turns its own bone and the one below it so that the limb's end reaches a target. Bones run along their local +x.
class LimbSolver : public Component {
public:
    // The joint lies anticlockwise of the line to the target, unless just one of `bFlip` and a negative `Bend` holds.
    // The flip is the game's to set and the bend is the clips'.
    bool bFlip = false;
    float Bend = 1;

    // A target out of reach is pointed at with the limb straight.
    void Solve();

    void Describe(Fields& fields) override;

private:
    Ref<Object> Lower;
    // From the lower bone's joint to the point that is put on the target.
    float LowerLength = 1;
    Ref<Object> Target;
    // Takes the target's angle, as a foot stays flat on the ground. Optional.
    Ref<Object> Tip;
};

}  // namespace engine
