#pragma once

#include "game/frame/text/Countdown.h"
#include "game/stage/world/Opener.h"

namespace game {

class HeistStage;

// The door that leads to the lobby, with the countdown to the next heist.
class HeistOnline : public Opener {
public:
    static bool IsUnlocked();
    static bool IsCoolingDown();
    // Closes heists for that long: in the account, in the reminders, and on the door if the player is there.
    static void StartCooldown(TimeSpan length);

    void OnClick(const TapHit& hit) override;
    void StartTimer();

    void Describe(Fields& fields) override;

    // What the crew room shows in the world.
    Ref<HeistStage> Stage;

private:
    void OnCreated() override { StartTimer(); }
    void OnClosed() override;

    Ref<Countdown> CountdownText;
};

}  // namespace game
