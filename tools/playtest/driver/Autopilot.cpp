/*
 * Steers a run by holding and releasing the arrow keys. The two all-seeing styles act on a fresh
 * glimpse every frame. For the human style, Look queues up glimpses, and at intervals Guess rolls
 * the oldest forward through the wheel positions held since. Act then backs out if the car is
 * stuck, or else picks a lane and sets pedals and wheel to suit. The timers advance by one frame's
 * time per call, so Drive has to be called once a frame.
 */
#include "playtest/driver/Autopilot.h"

#include "engine/core/Time.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "game/driving/run/DriveGameplay.h"
#include "game/stage/GameManager.h"

namespace playtest {
namespace {

using namespace game;

// The share by which a person may be wrong about what the wheel does.
constexpr float MISJUDGEMENT = 0.3f;
// Frames do not add up to any time exactly.
constexpr float ROUNDING = 0.001f;

// In seconds: how much better another lane has to be, and how much it needs to cross one.
constexpr float WORTH_CHANGING = 0.3f;
constexpr float CROSSING_TIME = 0.7f;
constexpr float PANIC_TIME = 0.6f;
constexpr float NEAR_ENOUGH = 0.25f;
constexpr float STEEPEST_ANGLE = 12;
constexpr float CRAWLING_SPEED = 8;
constexpr float NUDGING_SPEED = 45;
constexpr float PATIENCE = 1.5f;
constexpr float BACKING_TIME = 2.4f;

int NearestLane(float y) {
    const auto& lanes = Road::LANE_LOCATIONS_Y;
    return static_cast<int>(std::ranges::min_element(lanes, {}, [y](float lane) { return std::abs(lane - y); }) -
                            lanes.begin());
}

}  // namespace

DriveGameplay* Autopilot::CurrentRun() {
    return GameManager::Instance ? dynamic_cast<DriveGameplay*>(GameManager::Instance->CurrentGameplay.Get()) : nullptr;
}

Autopilot::~Autopilot() {
    for (const std::string& key : HeldKeys) Input::Get().ReleaseKey(key);
}

void Autopilot::Drive(const DriveGameplay& run) {
    if (!IsHuman()) return Act(Glimpse(run, std::nullopt), Time::Delta());

    Look(run);
    // Six frames of a sixtieth of a second may leave a tiny remainder of the 0.1 seconds, and
    // without the tolerance the act would slip to a seventh.
    if ((UntilNextAct -= Time::Delta()) > ROUNDING) return;
    UntilNextAct = KEY_TIME;
    Act(Guess(), KEY_TIME);
}

void Autopilot::Look(const DriveGameplay& run) {
    if (!Memories.empty()) {
        // The newest memory learns its length and wheel only now, because both belong to the frame
        // that has passed since it was seen. The one added below keeps 0 seconds until the next
        // call.
        Memories.back().Seconds = Time::Delta();
        Memories.back().Wheel = Wheel;
    }
    Memories.push_back({Glimpse(run, Camera::Main()->WorldBounds())});

    // Age is the time since the oldest glimpse. The front is dropped only while the one behind it
    // is old enough too: with six frames of 0.05 seconds, age goes from 0.30 to 0.25 and one is
    // dropped, then 0.20 stops the loop. The newest is never dropped, so Guess has a front to
    // read.
    float age = 0;
    for (const Memory& memory : Memories) age += memory.Seconds;
    while ((age -= Memories.front().Seconds) >= REACTION_TIME - ROUNDING) Memories.pop_front();
}

Glimpse Autopilot::Guess() {
    Glimpse guess = Memories.front().Seen;
    // The error is drawn anew for each guess and stays in the result, so ChooseWheel plans with
    // the same wrong handling.
    guess.Mine.Handling *= 1 + Nerves.Range(-MISJUDGEMENT, MISJUDGEMENT);
    for (const Memory& memory : Memories) guess.Roll(memory.Wheel, memory.Seconds);
    return guess;
}

void Autopilot::Act(const Glimpse& now, float seconds) {
    const Glimpse::Car& car = now.Mine;
    if (BackOut(car, seconds)) return;
    const Glimpse::LaneTimes clearFor = now.ClearTimes();
    const int present = NearestLane(car.Position.y);
    ChooseLane(present, clearFor);

    // Braking is for when swerving is no way out either, so this must follow ChooseLane, which
    // sets Lane.
    const bool bPanics = Style != EStyle::Ram && clearFor[present] < PANIC_TIME && clearFor[Lane] < CROSSING_TIME &&
                         car.SpeedKPH > NUDGING_SPEED;
    // With a limit of 50, the throttle is held below 50 and the brake above 58. In between the car
    // coasts, so the keys do not flicker.
    const bool bIsSpeeding = car.SpeedKPH > SpeedLimit + CRAWLING_SPEED && !car.bIsReversing;
    Work(!bPanics && car.SpeedKPH < SpeedLimit, bPanics || bIsSpeeding, ChooseWheel(car, seconds));
}

void Autopilot::ChooseLane(int present, const Glimpse::LaneTimes& clearFor) {
    if (Style == EStyle::Ram) {
        // Lanes from LANES_EACH_WAY on are the oncoming ones. Ram takes the one that is blocked
        // soonest, and keeps its lane if none is blocked within the horizon.
        const auto oncoming = std::min_element(clearFor.begin() + Road::LANES_EACH_WAY, clearFor.end());
        if (*oncoming < Glimpse::HORIZON) Lane = static_cast<int>(oncoming - clearFor.begin());
        return;
    }
    const auto worth = [&](int lane) {
        const bool bIsOncoming = lane >= Road::LANES_EACH_WAY;
        // Leaving a lane that is clear for 2 seconds takes one on the same side with more than
        // 2.3, or an oncoming one with more than 2.9.
        return clearFor[lane] + (lane == Lane ? WORTH_CHANGING : 0) - (bIsOncoming ? 2 * WORTH_CHANGING : 0);
    };
    int best = present;
    for (const int way : {-1, 1}) {
        for (int lane = present + way; lane >= 0 && lane < Road::LANE_COUNT; lane += way) {
            if (worth(lane) > worth(best)) best = lane;
            // This comes after the comparison: a lane too tight to cross may still be chosen
            // itself, but none beyond it.
            if (clearFor[lane] < CROSSING_TIME) break;
        }
    }
    Lane = best;
}

// It turns only if holding the key until its next chance to let go would leave it nearer to its lane.
int Autopilot::ChooseWheel(const Glimpse::Car& car, float seconds) const {
    // A car this far askew is straightened first, whatever its lane.
    if (std::abs(car.Angle) > STEEPEST_ANGLE) return car.Angle > 0 ? -1 : 1;
    const float laneY = Road::LANE_LOCATIONS_Y[Lane];
    const float miss = car.SettlesAt() - laneY;
    if (std::abs(miss) <= NEAR_ENOUGH) return 0;

    const int wheel = miss > 0 ? 1 : -1;
    Glimpse::Car turned = car;
    for (const float half : {seconds / 2, seconds / 2}) turned.Roll(wheel, half);
    return std::abs(turned.SettlesAt() - laneY) <= std::abs(miss) ? wheel : 0;
}

bool Autopilot::BackOut(const Glimpse::Car& car, float seconds) {
    // Under a limit of 8 or less, slow driving is intended and does not count as stuck.
    const bool bIsStuck = SpeedLimit > CRAWLING_SPEED && car.SpeedKPH < CRAWLING_SPEED;
    // The second condition keeps the count running while it backs out, when the car's speed would
    // otherwise reset it to 0. Past 1.5 seconds stuck, it drops to -2.4 and reverses until it is
    // back at 0.
    StuckTime = bIsStuck || StuckTime < 0 ? StuckTime + seconds : 0;
    if (StuckTime > PATIENCE) StuckTime = -BACKING_TIME;
    if (StuckTime >= 0) return false;

    // In reverse the wheel works the other way round.
    Work(false, true, car.Angle > 0 ? 1 : -1);
    return true;
}

void Autopilot::Work(bool bThrottle, bool bBrake, int wheel) {
    Wheel = wheel;
    Hold("Up", bThrottle);
    Hold("Down", bBrake);
    Hold("Left", wheel > 0);
    Hold("Right", wheel < 0);
}

void Autopilot::Hold(const std::string& key, bool bIsDown) {
    // Insert and erase tell whether anything changed, so a key held over many frames is pressed
    // once, and HeldKeys lists what the destructor must release.
    if (bIsDown && HeldKeys.insert(key).second) Input::Get().PressKey(key);
    if (!bIsDown && HeldKeys.erase(key)) Input::Get().ReleaseKey(key);
}

}  // namespace playtest
