#include "playtest/driver/Autopilot.h"

#include "engine/core/Time.h"
#include "engine/input/Input.h"
#include "engine/scene/Roster.h"
#include "game/driving/Road.h"
#include "game/driving/run/DriveGameplay.h"
#include "game/frame/GameManager.h"

namespace playtest {
namespace {

using namespace game;

// In seconds: how far it plans, how much better another lane has to be, and how much it needs to cross one.
constexpr float HORIZON = 3;
constexpr float WORTH_CHANGING = 0.3f;
constexpr float CROSSING_TIME = 0.7f;
constexpr float PANIC_TIME = 0.6f;
// A vehicle goes on drifting sideways for about this long after the wheel is let go.
constexpr float DRIFT_TIME = 0.55f;
// Whatever is ahead may brake at any moment, so it counts as coming nearer by this share of the speed, or by this much.
constexpr float SUDDEN_BRAKING = 0.25f;
constexpr float LEAST_CLOSING = 5;
constexpr float NEAR_ENOUGH = 0.25f;
constexpr float ELBOW_ROOM = 0.12f;
constexpr float STEEPEST_ANGLE = 12;
constexpr float CRAWLING_SPEED = 8;
constexpr float NUDGING_SPEED = 45;
constexpr float PATIENCE = 1.5f;
constexpr float BACKING_TIME = 1.8f;

// For each lane, the seconds until the car would hit something in it.
std::vector<float> ClearTimes(const VehiclePhysics& car) {
    std::vector<float> times(Road::LANE_COUNT, HORIZON);
    for (const Collider* other : Roster<Collider>::All()) {
        if (!other->Owner().IsInLayers(DriveLayers::OBSTACLES) || other == car.CarBody.Get()) continue;
        const Rect box = other->Owner().LocalToWorld().Bounds(Rect::Around({}, other->Size));
        const float reach = car.CarBody->Size.x / 2;
        if (box.Min.x > car.Position().x + reach) continue;

        const auto* body = dynamic_cast<const RigidBody*>(other);
        const float speed = -car.CarBody->Velocity().x;
        const float closing =
            std::max({speed + (body ? body->Velocity().x : 0), speed * SUDDEN_BRAKING, LEAST_CLOSING});
        const float time = std::max(car.Position().x - reach - box.Max.x, 0.f) / closing;
        for (int lane = 0; lane < Road::LANE_COUNT; ++lane) {
            const float gap = std::abs(Road::LANE_LOCATIONS_Y[lane] - box.Center().y) - box.Size().y / 2;
            if (gap < car.CarBody->Size.y / 2 + ELBOW_ROOM) times[lane] = std::min(times[lane], time);
        }
    }
    return times;
}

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
    const VehiclePhysics& car = run.Player();
    if (BackOut(car)) return;
    const std::vector<float> clearFor = ClearTimes(car);
    ChooseLane(car, clearFor);

    const bool bPanics = Style == EStyle::Dodge && clearFor[NearestLane(car.Position().y)] < PANIC_TIME &&
                         clearFor[Lane] < CROSSING_TIME && car.GetCurrentSpeedKPH() > NUDGING_SPEED;
    Hold("Up", !bPanics && car.GetCurrentSpeedKPH() < SpeedLimit);
    Hold("Down", bPanics || (car.GetCurrentSpeedKPH() > SpeedLimit + CRAWLING_SPEED && !car.IsReversing()));

    // It heads west, so its left is down the screen.
    const float miss = car.Position().y + car.CarBody->Velocity().y * DRIFT_TIME - Road::LANE_LOCATIONS_Y[Lane];
    const float angle = (-car.Forward()).Angle();
    Hold("Left", angle < -STEEPEST_ANGLE || (miss > NEAR_ENOUGH && angle < STEEPEST_ANGLE));
    Hold("Right", angle > STEEPEST_ANGLE || (miss < -NEAR_ENOUGH && angle > -STEEPEST_ANGLE));
}

void Autopilot::ChooseLane(const VehiclePhysics& car, const std::vector<float>& clearFor) {
    if (Style == EStyle::Ram) {
        const auto oncoming = std::min_element(clearFor.begin() + Road::LANES_EACH_WAY, clearFor.end());
        if (*oncoming < HORIZON) Lane = static_cast<int>(oncoming - clearFor.begin());
        return;
    }
    const int present = NearestLane(car.Position().y);
    const auto worth = [&](int lane) {
        const bool bIsOncoming = lane >= Road::LANES_EACH_WAY;
        return clearFor[lane] + (lane == Lane ? WORTH_CHANGING : 0) - (bIsOncoming ? 2 * WORTH_CHANGING : 0);
    };
    int best = present;
    for (const int way : {-1, 1}) {
        for (int lane = present + way; lane >= 0 && lane < Road::LANE_COUNT; lane += way) {
            if (worth(lane) > worth(best)) best = lane;
            if (clearFor[lane] < CROSSING_TIME) break;
        }
    }
    Lane = best;
}

bool Autopilot::BackOut(const VehiclePhysics& car) {
    const bool bIsStuck = SpeedLimit > CRAWLING_SPEED && car.GetCurrentSpeedKPH() < CRAWLING_SPEED;
    StuckTime = bIsStuck || StuckTime < 0 ? StuckTime + Time::Delta() : 0;
    if (StuckTime > PATIENCE) StuckTime = -BACKING_TIME;
    if (StuckTime >= 0) return false;

    // In reverse the wheel works the other way round.
    const bool bNoseIsLow = (-car.Forward()).Angle() > 0;
    Hold("Up", false);
    Hold("Down", true);
    Hold("Left", bNoseIsLow);
    Hold("Right", !bNoseIsLow);
    return true;
}

void Autopilot::Hold(const std::string& key, bool bIsDown) {
    if (bIsDown && HeldKeys.insert(key).second) Input::Get().PressKey(key);
    if (!bIsDown && HeldKeys.erase(key)) Input::Get().ReleaseKey(key);
}

}  // namespace playtest
