#include "engine/animation/LimbSolver.h"

#include "engine/templates/Fields.h"

namespace engine {
namespace {

// The angle between the sides a and b of a triangle, in degrees: 0 or 180 where no such triangle exists.
float CornerAngle(float a, float b, float opposite) {
    if (a * b == 0) return 0;
    return Degrees(std::acos(std::clamp((a * a + b * b - opposite * opposite) / (2 * a * b), -1.f, 1.f)));
}

}  // namespace

void LimbSolver::Solve() {
    Object& upper = Owner();
    const std::optional<Vec2> goal = upper.Parent()->LocalToWorld().Unproject(Target->Position().XY());
    if (!goal) return;

    const Vec2 reach = *goal - upper.LocalPosition().XY();
    const float upperLength = Lower->LocalPosition().x;
    const float side = bFlip == (Bend < 0) ? 1 : -1;
    upper.SetLocalAngle(reach.Angle() + side * CornerAngle(upperLength, reach.Length(), LowerLength));
    Lower->SetLocalAngle(side * (CornerAngle(upperLength, LowerLength, reach.Length()) - 180));
    if (Tip) Tip->SetRotation(Target->Rotation());
}

void LimbSolver::Describe(Fields& fields) {
    FIELDS(Lower, LowerLength, Target, Tip, Bend);
    fields.Add("Flip", bFlip);
}
REGISTER_COMPONENT(LimbSolver);

}  // namespace engine
