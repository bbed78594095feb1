#pragma once

#include <deque>
#include <optional>
#include <set>
#include <string_view>
#include <vector>

#include "engine/core/Math.h"
#include "engine/core/Random.h"
#include "engine/core/Ref.h"

namespace game {
class HitmanJobRaidGameplay;
}

namespace playtest {

class Session;

// Fights a raid as a person would, with one finger. It sees the enemies a quarter of a second late, its aim wanders,
// and it does not know where the target is. Each call runs the frames that it takes.
class Gunman {
public:
    // The raid that is on the screen, or null.
    static game::HitmanJobRaidGameplay* CurrentRaid();

    // Waits for the raid to start.
    explicit Gunman(Session& session);

    bool IsFighting() const;
    void ClearRoom();
    // Picks up the money, if there is any, and takes a door towards the nearest room that it has not seen.
    void MoveOn();

    // Runs each frame in place of the session, for a benchmark.
    engine::Action StepFrame;

private:
    // One living enemy, as he looked.
    struct Sighting {
        engine::Vec2 Throat;
        bool bIsExposed = false;
        bool bIsAiming = false;
    };
    using Glimpse = std::vector<Sighting>;

    void Wait(double seconds);
    Glimpse Look() const;
    const Sighting* Mark() const;
    bool SeesDanger() const;
    bool IsRoomContested() const;

    void TendGun();
    void Attack(double nerve);
    void Fire(engine::Vec2 point);
    void Tap(engine::Vec2 point);
    void Press(std::string_view button);
    void LiftFinger();
    int NextRoom() const;

    Session& Game;
    engine::Ref<game::HitmanJobRaidGameplay> Raid;
    engine::Random Shakes;
    // The oldest is what it is reacting to.
    std::deque<Glimpse> Glimpses;
    std::set<int> Visited;
    std::optional<engine::Vec2> FingerDown;
};

}  // namespace playtest
