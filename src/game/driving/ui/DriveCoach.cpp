#include "game/driving/ui/DriveCoach.h"

#include "engine/core/Time.h"
#include "engine/templates/Fields.h"
#include "game/driving/Road.h"
#include "game/driving/run/DriveGameplay.h"

namespace game {
namespace {

constexpr std::string_view BRAKE = "drive_brake";
constexpr std::string_view REVERSE = "drive_reverse";

// Any vehicle that is free to move passes this speed well within that time.
constexpr float CRAWLING_SPEED = 5;
constexpr float PATIENCE = 1.2f;
constexpr float UNDER_WAY_SPEED = 30;
// Enough of a run-up to steer round a car.
constexpr float ROOM_TO_STEER = 4;

}  // namespace

REGISTER_COMPONENT(DriveCoach);

void DriveCoach::Describe(Fields& fields) {
    FIELDS(DriveHint, SteerHint, BackUpHint, SteerRoundHint, WrongWayHint, SteeringArrows, BrakeText);
}

void DriveCoach::Update(const DriveGameplay& run, bool bIsThrottleHeld) {
    const VehiclePhysics& car = run.Player();
    const bool bIsLive = run.IsLive();
    if (bIsLive) WatchProgress(car, bIsThrottleHeld);

    const bool bIsStuck = bIsLive && StuckAt;
    const bool bIsIdle = bIsLive && !StuckAt && StandingTime > PATIENCE;
    DriveHint->SetActive(!run.HasStarted() || bIsIdle);
    SteerHint->SetActive(!run.HasStarted());
    BackUpHint->SetActive(bIsStuck && !bHasBackedOff);
    SteerRoundHint->SetActive(bIsStuck && bHasBackedOff);
    WrongWayHint->SetActive(bIsLive && !StuckAt && !run.HasPlayerFinished() && car.Heading() > 0);
    LabelButtons(car);
}

void DriveCoach::WatchProgress(const VehiclePhysics& car, bool bIsThrottleHeld) {
    const float speed = car.GetCurrentSpeedKPH();
    // Idling and straining are timed apart, or the first touch of the throttle after a pause would count as stuck.
    const bool bPedalMoved = std::exchange(bWasThrottleHeld, bIsThrottleHeld) != bIsThrottleHeld;
    StandingTime = speed > CRAWLING_SPEED || bPedalMoved ? 0 : StandingTime + Time::Delta();

    if (bIsThrottleHeld && StandingTime > PATIENCE) {
        StuckAt = car.Position();
        bHasBackedOff = false;
    } else if (speed > UNDER_WAY_SPEED) {
        StuckAt.reset();
    } else if (StuckAt) {
        bHasBackedOff |= (car.Position() - *StuckAt).Length() > ROOM_TO_STEER;
    }
}

void DriveCoach::LabelButtons(const VehiclePhysics& car) const {
    for (const auto& arrow : SteeringArrows) arrow->SetLocalAngle(car.Heading() > 0 ? Road::OPPOSITE_LANE_ROTATION : 0);
    const auto key = car.IsReversing() || (StuckAt && car.GetCurrentSpeedKPH() < CRAWLING_SPEED) ? REVERSE : BRAKE;
    if (BrakeText->GetKey() != key) BrakeText->Show(key);
}

}  // namespace game
