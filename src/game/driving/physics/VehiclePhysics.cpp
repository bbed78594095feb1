/*
 * Pedals and steering are only stored when they are set; each fixed step then measures the speed
 * along the body, settles between driving, braking and reversing, and applies pull, spin, sideways
 * friction and drag in that order. The frame update turns the same state into engine sound and
 * runs the timers. Crashes and spikes take armor, and at 0 or below the engine no longer pulls,
 * while the brakes still work. `Initialize` has to come first, since the driving and crash code
 * reads `Item`.
 */
#include "game/driving/physics/VehiclePhysics.h"

#include "engine/core/Time.h"
#include "engine/templates/Fields.h"
#include "game/avatar/IngameVehicle.h"
#include "game/avatar/VehicleEngine.h"
#include "game/driving/Road.h"
#include "game/frame/Utility.h"
#include "game/frame/sound/SoundManager.h"
#include "game/stage/tutorial/TutorialManager.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr float COEFFICIENT_OF_ACCELERATION = 15.7f;
// From here up, the engine pulls only half as hard as it does from rest.
constexpr float FULL_DRAG_SPEED = 500;
// The share of the velocity lost per second while coasting or wrecked: 40 units a second are
// slowed by 2 a second.
constexpr float AIR_RESISTANCE = 0.05f;
constexpr float BRAKE_MAGNITUDE = 20;

constexpr float HANDLING_MULTIPLIER = 0.15f;
constexpr float SPEED_TO_MAX_TURNING_RATIO = 20;
// Let go within this angle of the road, a vehicle straightens itself.
constexpr float CORRECTION_ANGLE_LIMIT = 25;
constexpr float CORRECTION_MULTIPLIER = 2;
constexpr float FRICTION_MULTIPLIER = 10;
constexpr float SPEED_BREAKER_GRIP = 3;

constexpr float SPIKE_PENALTY = 0.5f;
constexpr int SPIKE_DAMAGE = 200;
constexpr float DAMAGE_THRESHOLD_SPEED = 30;
constexpr float CAR_DAMAGE = 2e-8f;
constexpr float MOTORCYCLE_DAMAGE = 2e-6f;
constexpr float BARRIER_DAMAGE = 1e-6f;

// By what share the engine's revs drop off the throttle and at full lock, and how fast that comes and goes.
constexpr float COASTING_DROP = 0.1f;
constexpr float TURNING_DROP = 0.06f;
constexpr float LOAD_SPEED = 0.5f;

constexpr int SMALL_CRASH = 10;
constexpr int MEDIUM_CRASH = 50;
constexpr float CRASH_VOLUME = 0.8f;

// The two lower bands draw one of two clips at even odds: 10 damage still sounds small, 11 to 50
// medium, and from 51 up there is a single clip.
std::string_view CrashSound(int damage) {
    const bool bIsFirst = Random::Looks().Chance(50);
    if (damage <= SMALL_CRASH) return bIsFirst ? Sounds::CrashSmall1 : Sounds::CrashSmall2;
    if (damage <= MEDIUM_CRASH) return bIsFirst ? Sounds::CrashMedium1 : Sounds::CrashMedium2;
    return Sounds::CrashBig;
}

}  // namespace

REGISTER_COMPONENT(VehiclePhysics);

void VehiclePhysics::Describe(Fields& fields) {
    FIELDS(CarBody, Engine);
}

// The cast is to a reference, so a vehicle whose `Physics` is of another kind throws
// `std::bad_cast`.
VehiclePhysics& VehiclePhysics::Of(const IngameVehicle& vehicle) {
    return dynamic_cast<VehiclePhysics&>(*vehicle.Physics);
}

// This ends invincibility too, so that has to be granted after the call.
void VehiclePhysics::Initialize(const Vehicle& item, int armor, bool bIsMyVehicle) {
    Item = &item;
    Armor = armor;
    bIsLocal = bIsMyVehicle;
    Gears = Gearbox(item.TopSpeed, item.NumofGears);
    Breaker = {};
    CarBody->SetMass(static_cast<float>(item.Weight));
    Damage = 0;
    Direction = CurrentSpeedKPH = Turning = SpikePenaltyLeft = 0;
    bIsInvincible = bThrottleHeld = bBrakeHeld = bIsReversing = bIsBraking = false;
    Owner().SetActive(true);
}

void VehiclePhysics::Terminate() {
    Steering = 0;
    Owner().SetActive(false);
}

void VehiclePhysics::SetPedals(bool bThrottle, bool bBrake) {
    bThrottleHeld = bThrottle;
    bBrakeHeld = bBrake;
}

// The pedal against the roll becomes a brake in `UpdateLocomotion`. With both let go, a step that
// finds it below 1 km/h zeroes the velocity.
void VehiclePhysics::BrakeToStop() {
    SetPedals(!IsStanding() && Direction < 0, !IsStanding() && Direction > 0);
}

void VehiclePhysics::SetSteering(float steering) {
    Steering = std::clamp(steering, -1.f, 1.f);
}

// Left alone gives 1, right alone -1, both 0. The sign flips in reverse, and during a spike
// penalty the value from `HitSpike` is kept.
void VehiclePhysics::SteerByButtons(bool bLeft, bool bRight) {
    if (SpikePenaltyLeft <= 0) Steering = static_cast<float>((bLeft - bRight) * (bIsReversing ? -1 : 1));
}

// Replaces the whole velocity, so any sideways slide goes with it.
void VehiclePhysics::InstantSpeed(float speedKPH) {
    CarBody->SetVelocity(Forward() * (std::min(speedKPH, Item->TopSpeed) * Utility::KPHToVelocity));
}

// The penalty timer doubles as a guard: until it runs out, another spike neither costs armor nor
// changes the steering.
void VehiclePhysics::HitSpike(float steering) {
    if (SpikePenaltyLeft > 0 || bIsInvincible) return;
    Steering = steering;
    SpikePenaltyLeft = SPIKE_PENALTY;
    Armor -= SPIKE_DAMAGE;
    Damage += SPIKE_DAMAGE;
}

void VehiclePhysics::OnFrame() {
    if (IsWrecked()) {
        Engine->Death();
    } else {
        // At full speed it would otherwise hold one note for the whole race.
        const float load = 1 - (bThrottleHeld ? 0 : COASTING_DROP) - TURNING_DROP * std::abs(Steering);
        // Off the throttle at full lock the target is 1 - 0.1 - 0.06 = 0.84, reached from 1 in
        // about a third of a second.
        EngineLoad = MoveToward(EngineLoad, load, LOAD_SPEED * Time::Delta());
        Engine->UpdatePitch(Gears.GetRPMRatio() * EngineLoad);
    }
    if (bIsLocal) Breaker.Update(CurrentSpeedKPH, Time::Delta());
    SpikePenaltyLeft = std::max(SpikePenaltyLeft - Time::Delta(), 0.f);
}

void VehiclePhysics::OnFixedStep() {
    // Read once, so friction and drag below work from the speed at the start of the step.
    // `Direction` and the speed must be fresh before `UpdateLocomotion` and `DriveAcceleration`
    // use them.
    const Vec2 velocity = CarBody->Velocity();
    Direction = Forward().Dot(velocity);
    CurrentSpeedKPH = std::abs(Direction) * Utility::VelocityToKPH;
    UpdateLocomotion();

    const bool bIsCoasting = !bThrottleHeld && !bBrakeHeld;
    // Both pedals together cancel out: no pull, but no coasting either.
    if (bThrottleHeld != bBrakeHeld) CarBody->AddAcceleration(DriveAcceleration());
    // `Turning` still holds the last step's spin while `Spin` runs, which reads it.
    Turning = Spin();
    CarBody->SetAngularVelocity(Turning);
    Gears.Step(CurrentSpeedKPH, bIsReversing, Time::Delta());

    // Drag shrinks with the speed and would never quite stop the vehicle, so the last bit is cut
    // off.
    if (bIsCoasting && IsStanding()) return CarBody->SetVelocity({});
    // Only the sideways part is opposed: a slide of 2 units a second is slowed by 20 a second, or
    // by 60 with the Speed Breaker on.
    CarBody->AddAcceleration(Side() * (Side().Dot(velocity) * -FRICTION_MULTIPLIER * Grip()));
    if (bIsCoasting || IsWrecked()) CarBody->AddAcceleration(velocity * -AIR_RESISTANCE);
}

void VehiclePhysics::UpdateLocomotion() {
    if (bThrottleHeld && bBrakeHeld) {
        bIsReversing = bIsBraking = false;
        return;
    }
    // What a pedal does depends on the roll: the brake slows a vehicle that moves forwards, and
    // drives one that rolls backwards.
    bIsBraking = (bThrottleHeld && Direction < 0) || (bBrakeHeld && Direction > 0);
    if (IsWrecked()) {
        bIsReversing = false;
    } else if (Direction < 0) {
        // Once set, reverse outlasts the brake pedal until the roll backwards ends or both pedals
        // are held.
        bIsReversing |= bBrakeHeld;
    } else if (std::exchange(bIsReversing, false)) {
        Gears.LeaveReverse();
    }
}

Vec2 VehiclePhysics::DriveAcceleration() const {
    // Comes before the wreck check, so a wreck can still brake, and at the same rate as every
    // other vehicle.
    if (bIsBraking) return Forward() * -std::copysign(BRAKE_MAGNITUDE, Direction);
    if (IsWrecked() || !Gears.CanPull(CurrentSpeedKPH, bIsReversing)) return {};

    const float pace = Utility::LinearGraph(SPEED_TO_MAX_TURNING_RATIO, 0, FULL_DRAG_SPEED, 1, CurrentSpeedKPH, true);
    // `Item->Acceleration` divides, so a larger number means a weaker pull. Where the graph has
    // fallen to 0, a value of 5 leaves 15.7 / 5 = 3.14.
    const float pull =
        COEFFICIENT_OF_ACCELERATION * (Utility::ExponentialDecreasingGraph(pace) + 1) / Item->Acceleration;
    return Forward() * (bIsReversing ? -pull : pull);
}

float VehiclePhysics::Spin() const {
    if (Steering != 0) {
        // Worked out as for a left turn. A spin the other way is dropped at once. What a kerb took of the last step's
        // still counts, or a light vehicle that leans on one would never turn away from it.
        const float way = std::copysign(1.f, Steering);
        // Below 20 km/h the turn fades with the speed, and a standing vehicle does not turn. With
        // a `Handling` of 100 at full lock, the target is 15 degrees a second from 20 km/h up and
        // 7.5 at 10.
        const float bite = std::min(CurrentSpeedKPH / SPEED_TO_MAX_TURNING_RATIO, 1.f);
        const float target = bite * std::abs(Steering) * Item->Handling * HANDLING_MULTIPLIER;
        const float spin = std::max({CarBody->AngularVelocity() * way, Turning * way, 0.f});
        // Grip quickens the build-up but leaves the target alone: the same vehicle reaches 15 in
        // 0.15 seconds, or in 0.05 with the Speed Breaker on.
        const float built = spin + Item->Handling * Grip() * Time::Delta();
        return way * std::min(built, target);
    }
    // The heading mirrors a westbound vehicle, so one angle serves both ways. Facing 170 degrees
    // gives -10, and the answer of +20 degrees a second turns it on towards 180.
    const float offRoad = (Forward() * Heading()).Angle();
    const bool bStraightens =
        CurrentSpeedKPH > SPEED_TO_MAX_TURNING_RATIO && std::abs(offRoad) <= CORRECTION_ANGLE_LIMIT;
    return bStraightens ? -offRoad * CORRECTION_MULTIPLIER : 0;
}

float VehiclePhysics::Grip() const {
    return Breaker.IsOn() ? SPEED_BREAKER_GRIP : 1;
}

void VehiclePhysics::OnCollisionEnter(const Collision& collision) {
    const float speed = collision.RelativeVelocity.Length();
    const bool bIsCar = Item->Type == EVehicleType::Car;
    // Only cars shrug off knocks below 30 km/h. An invincible vehicle does not shove the other one
    // either.
    if (bIsInvincible || (bIsCar && speed * Utility::VelocityToKPH < DAMAGE_THRESHOLD_SPEED)) return;

    RigidBody& other = collision.Other;
    const float blow = speed * collision.NormalImpulse;
    if (other.Owner().IsInLayers(DriveLayers::VEHICLES)) {
        // At a speed of 20, an impulse of 50000 and a mass of 1500 on the other side, a car loses
        // about 30 armor and a motorcycle about 3000.
        TakeCrashDamage(static_cast<int>((bIsCar ? CAR_DAMAGE : MOTORCYCLE_DAMAGE) * blow * other.GetMass()));
        other.AddForce((collision.Point - Position()).Normalized() * (speed * CarBody->GetMass()));
    } else if (other.Owner().Layer() == DriveLayers::Road) {
        TakeCrashDamage(static_cast<int>(BARRIER_DAMAGE * blow));
    }
}

// `Damage` counts the whole blow even where the tutorial puts the armor back to 1. Callers cut
// fractions off, so a light touch can cost 0 and still be heard.
void VehiclePhysics::TakeCrashDamage(int damage) {
    Armor -= damage;
    Damage += damage;
    // Nothing is wrecked while the player is still learning.
    if (IsWrecked() && !TutorialManager::IsCompleted()) Armor = 1;
    if (bIsLocal) SoundManager::PlayOneShotSFX(CrashSound(damage), CRASH_VOLUME);
}

}  // namespace game
