#include "game/driving/ai/AIController.h"

#include "engine/core/Time.h"
#include "game/account/items/Items.h"
#include "game/avatar/IngameVehicle.h"
#include "game/driving/Road.h"
#include "game/driving/run/DriveGameplay.h"
#include "game/frame/Utility.h"

namespace game {
namespace {

constexpr float STUCK_THRESHOLD = 3;
constexpr float REVERSE_TIME = 2;
constexpr float ANGLE_FOR_MAX_TURN = 10;
// How steeply it heads back to its lane, in degrees for each lane that it is away from it.
constexpr float LANE_APPROACH_ANGLE = 5;
// Any faster, and that angle would carry it further past the lane with every swing, so it takes a shallower one.
constexpr float STEADY_SPEED = 170;
constexpr float EMERGENCY_SECONDS = 0.5f;

}  // namespace

Object& AIController::TopViewOf(IngameVehicle& vehicle) {
    return vehicle.Physics->Owner();
}

void AIController::Initialize(DriveGameplay& run, IngameVehicle& vehicle, std::string_view itemID) {
    Controller = &run;
    Vehicle = &vehicle;
    vehicle.KeepOnlyTopView();
    Car = &VehiclePhysics::Of(vehicle);
    vehicle.Initialize(&AllItems().AllVehicles.At(itemID), nullptr);
}

bool AIController::HasRoomAt(float x, int lane) const {
    const Rect spot = Rect::Around({x, Road::LANE_LOCATIONS_Y[lane]}, Car->CarBody->Size);
    return !Physics::OverlapBox(spot, DriveLayers::OBSTACLES);
}

void AIController::PutOnRoad(Vec2 location, float rotation, float speedKPH) {
    Car->CarBody->Place(location, rotation);
    Vehicle->SetupTopView(false);
    Car->InstantSpeed(speedKPH);
    StuckTimer = 0;
    bIsStuck = false;
}

void AIController::End() {
    Vehicle->DisableTopView();
}

const VehiclePhysics& AIController::Player() const {
    return Controller->Player();
}

float AIController::Reach() const {
    return std::max(Speed(), VehiclePhysics::AUTO_STOP_MAX_SPEED) * Utility::KPHToVelocity;
}

std::optional<Hit> AIController::LookAhead(uint32_t layerMask) const {
    // From just clear of its own bumper.
    const Vec2 origin = Car->CarFront() + Car->Forward() * Utility::MovementTolerance;
    return Physics::Raycast(origin, Car->Forward(), Reach(), layerMask);
}

bool AIController::IsTooCloseToMiss(const Hit& hit) const {
    return !Controller->IsContestant(*hit.Target) && !Car->IsStanding() && hit.Distance < Reach() * EMERGENCY_SECONDS;
}

void AIController::Park() {
    Car->BrakeToStop();
    if (Car->IsStanding()) Car->SetSteering(0);
}

bool AIController::StuckCheck() {
    if (bIsStuck || Car->IsStanding()) StuckTimer += Time::Delta();
    if (StuckTimer > (bIsStuck ? REVERSE_TIME : STUCK_THRESHOLD)) {
        StuckTimer = 0;
        bIsStuck = !bIsStuck;
    }
    if (bIsStuck) Car->SetPedals(false, true);
    return bIsStuck;
}

float AIController::BearingOf(Vec2 point) const {
    return AngleBetween(Car->Forward().Angle(), (point - Car->Position()).Angle());
}

void AIController::SteerBy(float bearing) {
    Car->SetSteering(std::abs(bearing) <= Utility::MovementTolerance ? 0 : bearing / ANGLE_FOR_MAX_TURN);
}

// Once it has turned in far enough it lets go, and the vehicle straightens itself.
void AIController::KeepLane(float heading) {
    const float toTheLeft = (Road::LANE_LOCATIONS_Y[CurrentLane] - Car->Position().y) * heading;
    const float wanted =
        toTheLeft / Road::LANE_WIDTH * LANE_APPROACH_ANGLE * STEADY_SPEED / std::max(Speed(), STEADY_SPEED);
    const float present = (Car->Forward() * heading).Angle();
    const bool bMustTurn = std::abs(toTheLeft) > Utility::MovementTolerance && (wanted - present) * toTheLeft > 0;
    Car->SetSteering(bMustTurn ? std::copysign(1.f, toTheLeft) : 0);
}

void AIController::CheckLanes(float heading, uint32_t layerMask) {
    const int towardsKerb = static_cast<int>(heading);
    for (int away = 1; away < Road::LANE_COUNT; ++away) {
        for (const int lane : {CurrentLane + away * towardsKerb, CurrentLane - away * towardsKerb}) {
            if (lane < 0 || lane >= Road::LANE_COUNT) continue;
            if (Physics::Raycast({Car->Position().x, Road::LANE_LOCATIONS_Y[lane]}, {heading, 0}, Reach(), layerMask))
                continue;
            CurrentLane = lane;
            return;
        }
    }
}

}  // namespace game
