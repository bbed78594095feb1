#include "game/driving/ai/AICopCarController.h"

#include "game/driving/Road.h"
#include "game/driving/ai/AITrafficCarController.h"
#include "game/driving/run/DriveGameplay.h"
#include "game/frame/Utility.h"

namespace game {
namespace {

constexpr float ATTACK_DISTANCE = 20;
constexpr float HIT_DISTANCE = 10;
constexpr float BRAKE_CHECK_DISTANCE = 10;
constexpr float STOP_DISTANCE = 5;
constexpr float SURROUND_SPEED_LIMIT = 15;
constexpr float COP_FRONT_SPEED_DIFFERENTIAL = 15;
constexpr float ROOM_BESIDE = 1;
// What it takes to aim for the player again after having gone past.
constexpr float RUN_UP = 10;

constexpr uint32_t IN_THE_COPS_WAY = DriveLayers::Mask(DriveLayers::Car, DriveLayers::Roadblock);
constexpr uint32_t SOLID = DriveLayers::VEHICLES | DriveLayers::Mask(DriveLayers::Road);

}  // namespace

void AICopCarController::Begin(float x, int lane, float speedKPH) {
    CurrentLane = lane;
    bHit = false;
    Deploy({x, Road::LANE_LOCATIONS_Y[lane]}, Road::LaneRotation(lane), speedKPH, DriveLayers::CopCar);
}

void AICopCarController::OnFixedStep() {
    if (Car->IsWrecked()) {
        Car->BrakeToStop();
    } else if (!Controller->Chase.IsOn()) {
        Cruise();
    } else if (AttackCheck()) {
        Attack();
    } else {
        Chase();
    }
}

bool AICopCarController::IsPlayerSlow() const {
    return Player().IsReversing() || Player().GetCurrentSpeedKPH() <= SURROUND_SPEED_LIMIT;
}

bool AICopCarController::IsAheadOfPlayer() const {
    return (Car->Position().x - Player().Position().x) * Player().Heading() > 0;
}

bool AICopCarController::AttackCheck() const {
    if (Player().IsReversing() || DistanceToPlayer() < ATTACK_DISTANCE) return true;
    return IsAheadOfPlayer() && (Car->Heading() != Player().Heading() || IsPlayerSlow());
}

void AICopCarController::Cruise() {
    if (LookAhead(DriveLayers::OBSTACLES)) return Car->BrakeToStop();
    Car->SetPedals(Speed() < AITrafficCarController::LANE_SPEEDS[0], false);
}

void AICopCarController::Chase() {
    bHit = false;
    if (!StuckCheck()) {
        const float lead = Speed() - Player().GetCurrentSpeedKPH();
        const auto hit = LookAhead(IN_THE_COPS_WAY);
        if (hit && IsTooCloseToMiss(*hit)) {
            Car->SetPedals(false, true);
        } else if (IsAheadOfPlayer()) {
            const bool bFallsBehind = lead < -COP_FRONT_SPEED_DIFFERENTIAL;
            Car->SetPedals(bFallsBehind, lead > 2 * COP_FRONT_SPEED_DIFFERENTIAL);
        } else {
            Car->SetPedals(true, false);
        }
        if (hit) CheckLanes(Car->Heading(), IN_THE_COPS_WAY);
    }
    KeepLane(Car->Heading());
}

void AICopCarController::Attack() {
    Vec2 target = Rams() && !bHit ? Player().Position() : SpotBesidePlayer();
    if (IsPlayerSlow()) return Surround(target);

    // In front of the player it does not turn round, but aims as far ahead as the player is behind.
    const bool bIsInFront =
        Car->Forward().Dot(target - Car->Position()) < 0 && Car->Forward().Dot(Player().Forward()) > 0;
    if (bIsInFront) target.x = 2 * Car->Position().x - Player().Position().x;

    if (StuckCheck()) return SteerBy(BearingOf(target));
    if (bHit) {
        Car->SetPedals(false, false);
        bHit = DistanceToPlayer() <= HIT_DISTANCE;
    } else if (!bIsInFront) {
        Car->SetPedals(true, false);
    } else if (Rams() && DistanceToPlayer() < BRAKE_CHECK_DISTANCE && Speed() > SURROUND_SPEED_LIMIT) {
        // A brake check, with the wheel held as it is.
        return Car->SetPedals(false, true);
    } else {
        const bool bIsTooSlow = Speed() < Player().GetCurrentSpeedKPH() - COP_FRONT_SPEED_DIFFERENTIAL;
        Car->SetPedals(bIsTooSlow, !bIsTooSlow);
    }
    SteerBy(BearingOf(target));
}

// The road is too narrow to turn round on, so a car that has gone past backs up to the player.
void AICopCarController::Surround(Vec2 target) {
    bHit = false;
    const float ahead = (target - Car->Position()).Dot(Car->Forward());
    if (std::abs(ahead) > RUN_UP) bBacksUp = ahead < 0;
    if (bBacksUp) {
        // Side by side they box the player in, where one behind the other they would only queue.
        const float middle = Player().Position().y;
        target.y = std::clamp(Car->Position().y, middle - Road::LANE_WIDTH, middle + Road::LANE_WIDTH);
        // The front points away from where it is going.
        target = Car->Position() * 2 - target;
    }
    SteerBy(BearingOf(target));
    if (DistanceToPlayer() < STOP_DISTANCE) return Park();
    CloseIn();
}

void AICopCarController::CloseIn() {
    const bool bIsStuck = StuckCheck();
    if (bIsStuck) SwingOut();
    const float approach = Car->CarBody->Velocity().Dot(Car->Forward()) * (bBacksUp ? -1.f : 1.f);
    const float lead = approach * Utility::VelocityToKPH - Player().GetCurrentSpeedKPH();
    const bool bCloses = !bIsStuck && lead < COP_FRONT_SPEED_DIFFERENTIAL;
    const bool bRetreats = bIsStuck || lead > 2 * COP_FRONT_SPEED_DIFFERENTIAL;
    Car->SetPedals(bBacksUp ? bRetreats : bCloses, bBacksUp ? bCloses : bRetreats);
}

// Leaves what is in the way towards the middle of the road, to get round it at the next go.
void AICopCarController::SwingOut() {
    const float retreat = bBacksUp ? Car->Heading() : -Car->Heading();
    Car->SetSteering(std::copysign(1.f, retreat * (Road::CENTER_Y - Car->Position().y)));
}

Vec2 AICopCarController::SpotBesidePlayer() const {
    for (const float side : {1.f, -1.f}) {
        const Vec2 spot = Player().Position() + Vec2{0, side * Road::LANE_WIDTH};
        const auto hit = Physics::CircleCast(spot, ROOM_BESIDE, Car->Side(), Utility::MovementTolerance, SOLID);
        if (!hit || hit->Target == &Owner() || Controller->IsContestant(*hit->Target)) return spot;
    }
    return Player().Position();
}

}  // namespace game
