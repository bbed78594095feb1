#pragma once

#include <deque>
#include <set>
#include <string>

#include "engine/core/Random.h"
#include "playtest/driver/Glimpse.h"

namespace playtest {

// Drives a run as a player at a keyboard would: it looks at the road and holds keys down, and changes nothing else.
class Autopilot {
public:
    enum class EStyle {
        // These two see the whole road, and act in the same frame.
        Dodge,
        Ram,
        // Stands in for a person: it sees only the screen, and that a quarter of a second late, changes keys ten times
        // a second, and misjudges the wheel.
        Human
    };

    // The run that is on the screen, or null.
    static game::DriveGameplay* CurrentRun();

    explicit Autopilot(EStyle style = EStyle::Dodge, uint64_t seed = 0) : Style(style), Nerves(seed) {}
    // Lets go of the keys.
    ~Autopilot();

    // Once before each frame.
    void Drive(const game::DriveGameplay& run);

    // It slows down above this, in km/h.
    float SpeedLimit = 1000;

private:
    // A person's limits, in seconds.
    static constexpr float REACTION_TIME = 0.25f;
    static constexpr float KEY_TIME = 0.1f;

    // A frame that has been seen and not yet taken in, and what the hands did during it.
    struct Memory {
        Glimpse Seen;
        float Seconds = 0;
        int Wheel = 0;
    };

    bool IsHuman() const { return Style == EStyle::Human; }
    void Look(const game::DriveGameplay& run);
    // The oldest memory, carried forward to the present.
    Glimpse Guess();
    void Act(const Glimpse& now, float seconds);
    void ChooseLane(int present, const Glimpse::LaneTimes& clearFor);
    int ChooseWheel(const Glimpse::Car& car, float seconds) const;
    // Backs away from whatever it is wedged against. True while it does.
    bool BackOut(const Glimpse::Car& car, float seconds);
    void Work(bool bThrottle, bool bBrake, int wheel);
    void Hold(const std::string& key, bool bIsDown);

    EStyle Style;
    engine::Random Nerves;
    std::deque<Memory> Memories;
    float UntilNextAct = REACTION_TIME;
    int Lane = 1;
    int Wheel = 0;
    // Counts up while it is stuck, and from below 0 while it backs out.
    float StuckTime = 0;
    std::set<std::string> HeldKeys;
};

}  // namespace playtest
