#pragma once

#include <set>
#include <string>
#include <vector>

namespace game {
class DriveGameplay;
class VehiclePhysics;
}  // namespace game

namespace playtest {

// Drives a run as a player at a keyboard would: it looks at the road and holds keys down, and changes nothing else.
class Autopilot {
public:
    enum class EStyle { Dodge, Ram };

    // The run that is on the screen, or null.
    static game::DriveGameplay* CurrentRun();

    explicit Autopilot(EStyle style = EStyle::Dodge) : Style(style) {}
    // Lets go of the keys.
    ~Autopilot();

    // Once before each frame.
    void Drive(const game::DriveGameplay& run);

    // It slows down above this, in km/h.
    float SpeedLimit = 1000;

private:
    void ChooseLane(const game::VehiclePhysics& car, const std::vector<float>& clearFor);
    // Backs away from whatever it is wedged against. True while it does.
    bool BackOut(const game::VehiclePhysics& car);
    void Hold(const std::string& key, bool bIsDown);

    EStyle Style;
    int Lane = 1;
    // Counts up while it is stuck, and from below 0 while it backs out.
    float StuckTime = 0;
    std::set<std::string> HeldKeys;
};

}  // namespace playtest
