#pragma once

#include "engine/templates/FieldValues.h"
#include "game/frame/text/TimeText.h"

namespace game {

ENUM_NAMES(ECountdownStyle, HoursMinutesSeconds, MinutesSeconds);

// Counts down to a moment on its object's text. If that text has a key, the time is its parameter. It goes by the
// clock, so it is right again after a pause, and it keeps counting while its object is hidden.
class Countdown : public Component {
public:
    // Replaces a count under way. A moment that has passed ends inside the call.
    void Start(DateTime end, Action onFinished = {});
    // For a cooldown: its object shows only if there is something to count. `refresh` runs at the end, and is expected
    // to call this again.
    void ShowUntil(DateTime end, Action refresh);
    void Stop() { Ticking.Stop(); }
    bool IsCounting() const { return Ticking.IsRunning(); }

    ECountdownStyle Style = ECountdownStyle::MinutesSeconds;

    void Describe(Fields& fields) override;

private:
    Routine Count(DateTime end, Action onFinished);
    void Draw(TimeSpan remaining);

    RoutineHandle Ticking;
};

}  // namespace game
