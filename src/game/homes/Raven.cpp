#include "engine/templates/Fields.h"
#include "game/frame/Game.h"

namespace game {
namespace {

// Crosses the sky over a home now and then, at Halloween. Both ends of its flight are out of sight.
class Raven : public Component {
public:
    void Describe(Fields& fields) override { FIELDS(RavenStartLocation, RavenEndLocation); }

private:
    // Of the whole flight, in a second.
    static constexpr float RAVEN_SPEED = 0.3f;
    static constexpr float RAVEN_MIN_MOVEMENT_DELAY = 5;
    static constexpr float RAVEN_MAX_MOVEMENT_DELAY = 20;

    void OnSetUp() override {
        Owner().SetLocalPosition(RavenStartLocation);
        StartRoutine(Fly());
    }

    Routine Fly() {
        while (true) {
            co_await Seconds(Random::Looks().Range(RAVEN_MIN_MOVEMENT_DELAY, RAVEN_MAX_MOVEMENT_DELAY));
            for (float flown = 0; flown < 1; co_await NextFrame()) {
                flown = std::min(1.f, flown + RAVEN_SPEED * Time::Delta());
                Owner().SetLocalPosition(RavenStartLocation + (RavenEndLocation - RavenStartLocation) * flown);
            }
        }
    }

    Vec3 RavenStartLocation;
    Vec3 RavenEndLocation;
};
REGISTER_COMPONENT(Raven);

}  // namespace
}  // namespace game
