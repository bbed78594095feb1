#pragma once

#include "engine/physics/RigidBody.h"
#include "game/avatar/RoadBody.h"
#include "game/driving/physics/Gearbox.h"
#include "game/driving/physics/SpeedBreaker.h"
#include "game/frame/Game.h"
#include "rules/items/ItemDefinitions.h"

namespace game {

class IngameVehicle;
class VehicleEngine;

// A vehicle on the road, on its top view's object. Each step it turns the controls into forces on the body, and it
// takes crashes off the armor. Speeds are km/h, and positive steering turns counter-clockwise.
class VehiclePhysics : public RoadBody, public ICollisionHandler {
public:
    // Below this a vehicle counts as standing.
    static constexpr float AUTO_STOP_MAX_SPEED = 1;

    static VehiclePhysics& Of(const IngameVehicle& vehicle);

    void Initialize(const Vehicle& item, int armor, bool bIsMyVehicle) override;
    void Terminate() override;

    void SetPedals(bool bThrottle, bool bBrake);
    // Uses whichever pedal slows it down, and lets go once it stands.
    void BrakeToStop();
    // From -1 to 1.
    void SetSteering(float steering);
    // Steering by buttons, which have no say while the tyres are bursting.
    void SteerByButtons(bool bLeft, bool bRight);
    void InstantSpeed(float speedKPH);
    // Costs armor and throws the steering to one side.
    void HitSpike(float steering);

    Vec2 Position() const { return Owner().Position().XY(); }
    Vec2 Forward() const { return -Owner().LocalToWorld().AxisX.XY(); }
    Vec2 Side() const { return Owner().LocalToWorld().AxisY.XY(); }
    Vec2 CarFront() const { return Position() + Forward() * (CarBody->Size.x / 2); }
    // -1 while it faces west, +1 while it faces east.
    float Heading() const { return Forward().x > 0 ? 1.f : -1.f; }

    float GetCurrentSpeedKPH() const { return CurrentSpeedKPH; }
    int GetCurrentGear() const { return Gears.GetCurrentGear(); }
    // It has no floor.
    int GetArmor() const { return Armor; }
    float GetArmorShare() const { return static_cast<float>(Armor) / static_cast<float>(Item->Armor); }
    int GetDamage() const { return Damage; }
    bool IsWrecked() const { return Armor <= 0; }
    bool IsStanding() const { return CurrentSpeedKPH < AUTO_STOP_MAX_SPEED; }
    bool IsBraking() const { return bIsBraking; }
    bool IsReversing() const { return bIsReversing; }

    void OnCollisionEnter(const Collision& collision) override;
    void Describe(Fields& fields) override;

    Ref<RigidBody> CarBody;
    // Only the player's ever has a charge.
    SpeedBreaker Breaker;
    bool bIsInvincible = false;

private:
    void OnFixedStep() override;
    void OnFrame() override;
    void OnDisabled() override { Breaker.SwitchOff(); }

    void UpdateLocomotion();
    Vec2 DriveAcceleration() const;
    float Spin() const;
    // How much sharper than usual it turns and grips.
    float Grip() const;
    void TakeCrashDamage(int damage);

    Ref<VehicleEngine> Engine;
    const Vehicle* Item = nullptr;
    Gearbox Gears;
    int Armor = 0;
    int Damage = 0;
    float Steering = 0;
    // The spin that the last step asked for, in degrees a second.
    float Turning = 0;
    // The speed along its length in units a second, below 0 when it rolls backwards.
    float Direction = 0;
    float CurrentSpeedKPH = 0;
    float SpikePenaltyLeft = 0;
    // The share of the gear's revs that is heard.
    float EngineLoad = 1;
    bool bThrottleHeld = false;
    bool bBrakeHeld = false;
    bool bIsLocal = false;
    bool bIsReversing = false;
    bool bIsBraking = false;
};

}  // namespace game
