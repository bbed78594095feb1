#include "engine/templates/Fields.h"
#include "game/frame/Game.h"

namespace game {
namespace {

// Turns its object without end, as the loading indicator and the tutorial's pointers do: `spin="200"`.
class Spinner : public Component {
public:
    void Describe(Fields& fields) override { FIELDS(Spin); }

private:
    void OnFrame() override { Owner().SetLocalAngle(WrapAngle(Owner().LocalAngle() + Spin * Time::Delta())); }

    // Degrees a second, counter-clockwise.
    float Spin = 0;
};
REGISTER_COMPONENT(Spinner, .ImpliedBy = "spin");

}  // namespace
}  // namespace game
