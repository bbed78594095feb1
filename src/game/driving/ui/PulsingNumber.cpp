/*
 * Writes a changed number to the label on its own object and runs a routine that scales the object
 * up, holds it there and scales it back.
 */
#include "game/driving/ui/PulsingNumber.h"

#include "engine/core/Time.h"
#include "engine/templates/Fields.h"
#include "engine/ui/Label.h"

namespace game {
namespace {

constexpr float TEXT_STATIONARY_TIME = 3;

}  // namespace

REGISTER_COMPONENT(PulsingNumber, .ImpliedBy = "swell");

void PulsingNumber::Describe(Fields& fields) {
    FIELDS(Swell);
}

void PulsingNumber::Show(int number) {
    if (std::exchange(Shown, number) == number) return;
    Owner().Find<Label>()->SetText(std::to_string(number));
    // A change during a pulse updates the text at once but neither restarts nor prolongs the
    // swelling.
    if (!Pulsing.IsRunning()) Pulsing = StartRoutine(Pulse());
}

Routine PulsingNumber::Pulse() {
    float scale = 1;
    // The scale moves by 1 per second: a Swell of 1.5 takes half a second each way, with the hold
    // in between. A Swell of 1 ends the routine at once.
    for (const float target : {Swell, 1.f}) {
        while (scale != target) {
            scale = MoveToward(scale, target, Time::Delta());
            Owner().SetLocalScale(scale);
            co_await NextFrame();
        }
        if (target != 1) co_await Seconds(TEXT_STATIONARY_TIME);
    }
}

}  // namespace game
