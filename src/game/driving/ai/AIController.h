#pragma once

#include <optional>

#include "engine/physics/Physics.h"
#include "game/driving/physics/VehiclePhysics.h"

namespace game {

class DriveGameplay;
class IngameVehicle;

// What all drivers but the player have in common. One sits on its vehicle's top view, so it steps only while the
// vehicle is on the road, and all it does there is work the pedals and the wheel.
class AIController : public Component {
public:
    // Gives the vehicle its catalog entry and a driver of kind T.
    template <class T>
    static T& Seat(DriveGameplay& run, IngameVehicle& vehicle, std::string_view itemID) {
        T& driver = TopViewOf(vehicle).Add<T>();
        driver.Initialize(run, vehicle, itemID);
        return driver;
    }

    bool IsInUse() const { return Owner().IsActiveSelf(); }
    bool HasRoomAt(float x, int lane) const;
    // Takes the vehicle off the road.
    void End();

    Ref<IngameVehicle> Vehicle;
    Ref<VehiclePhysics> Car;

protected:
    void PutOnRoad(Vec2 location, float rotation, float speedKPH);

    const VehiclePhysics& Player() const;
    float Speed() const { return Car->GetCurrentSpeedKPH(); }
    float DistanceToPlayer() const { return (Player().Position() - Car->Position()).Length(); }
    // How far it goes in a second.
    float Reach() const;
    // What it would run into within a second.
    std::optional<Hit> LookAhead(uint32_t layerMask) const;
    bool IsTooCloseToMiss(const Hit& hit) const;

    // Brakes, and centres the wheel once it stands.
    void Park();
    // Backs out for a while after standing for too long. True while it does, when the pedals must be left alone.
    bool StuckCheck();
    // How many degrees it would have to turn to face the point, counter-clockwise.
    float BearingOf(Vec2 point) const;
    void SteerBy(float bearing);
    // These two drive along `heading`: -1 west, +1 east.
    void KeepLane(float heading);
    // Changes to the nearest lane that is clear for the next second, the kerb's side first.
    void CheckLanes(float heading, uint32_t layerMask);

    Ref<DriveGameplay> Controller;
    int CurrentLane = 0;

private:
    static Object& TopViewOf(IngameVehicle& vehicle);
    void Initialize(DriveGameplay& run, IngameVehicle& vehicle, std::string_view itemID);

    float StuckTimer = 0;
    bool bIsStuck = false;
};

}  // namespace game
