#include "playtest/driver/Glimpse.h"

#include "engine/scene/Roster.h"
#include "game/avatar/IngameVehicle.h"
#include "game/driving/run/DriveGameplay.h"

namespace playtest {
namespace {

using namespace game;

// A driver's feel for any vehicle, in seconds: how long the wheel takes to bite, the tyres to grip, and the vehicle
// to straighten itself.
constexpr float BITE_TIME = 0.15f;
constexpr float GRIP_TIME = 0.1f;
constexpr float STRAIGHTENING_TIME = 0.5f;
// Whatever is ahead may brake at any moment, so it counts as coming nearer by this share of the speed, or by this much.
constexpr float SUDDEN_BRAKING = 0.25f;
constexpr float LEAST_CLOSING = 5;
constexpr float ONCOMING_SPEED = 28;
constexpr float ELBOW_ROOM = 0.12f;
// From here on the arrows that show the way through a roadblock are bright enough to notice.
constexpr float ARROW_RANGE = 300;

bool IsAnnounced(const DriveGameplay& run, const Object& obstacle) {
    using namespace DriveLayers;
    return obstacle.IsInLayers(Mask(Roadblock, SpikeStrip)) && !run.IsBeyond(obstacle, ARROW_RANGE);
}

}  // namespace

void Glimpse::Car::Roll(int wheel, float seconds) {
    const auto way = static_cast<float>(wheel);
    Spin = wheel == 0 ? -Angle / STRAIGHTENING_TIME
                      : way * std::min(std::max(Spin * way, 0.f) + Handling * seconds, Handling * BITE_TIME);
    Angle += Spin * seconds;
    Velocity.y = Lerp(Velocity.y, Velocity.x * std::sin(Radians(Angle)), std::min(seconds / GRIP_TIME, 1.f));
    Position += Velocity * seconds;
}

float Glimpse::Car::SettlesAt() const {
    return Position.y + Velocity.y * GRIP_TIME + Velocity.x * std::sin(Radians(Angle)) * STRAIGHTENING_TIME;
}

Glimpse::Glimpse(const DriveGameplay& run, std::optional<Rect> view) {
    const VehiclePhysics& car = run.Player();
    Mine = {.Position = car.Position(),
            .Velocity = car.CarBody->Velocity(),
            .Size = car.CarBody->Size,
            .Angle = (-car.Forward()).Angle(),
            .Spin = car.CarBody->AngularVelocity(),
            .Handling = run.MyVehicle->Item->Handling,
            .SpeedKPH = car.GetCurrentSpeedKPH(),
            .bIsReversing = car.IsReversing()};
    if (view) Sight = car.CarFront().x - view->Min.x;

    for (const Collider* other : Roster<Collider>::All()) {
        if (!other->Owner().IsInLayers(DriveLayers::OBSTACLES) || other == car.CarBody.Get()) continue;
        const Rect box = other->Owner().LocalToWorld().Bounds(Rect::Around({}, other->Size));
        if (view && !view->Overlaps(box) && !IsAnnounced(run, other->Owner())) continue;
        const auto* body = dynamic_cast<const RigidBody*>(other);
        Obstacles.push_back({box, body ? body->Velocity() : Vec2{}});
    }
}

void Glimpse::Roll(int wheel, float seconds) {
    Mine.Roll(wheel, seconds);
    for (auto& [box, velocity] : Obstacles) box = Rect::Around(box.Center() + velocity * seconds, box.Size());
}

Glimpse::LaneTimes Glimpse::ClearTimes() const {
    const float speed = std::max(-Mine.Velocity.x, 0.f);
    LaneTimes times;
    times.fill(HORIZON);
    // Something may be coming the other way, just out of sight.
    if (Sight) std::fill(times.begin() + Road::LANES_EACH_WAY, times.end(), *Sight / (speed + ONCOMING_SPEED));

    const float reach = Mine.Size.x / 2;
    for (const auto& [box, velocity] : Obstacles) {
        if (box.Min.x > Mine.Position.x + reach) continue;
        const float closing = std::max({speed + velocity.x, speed * SUDDEN_BRAKING, LEAST_CLOSING});
        const float time = std::max(Mine.Position.x - reach - box.Max.x, 0.f) / closing;
        for (int lane = 0; lane < Road::LANE_COUNT; ++lane) {
            const float gap = std::abs(Road::LANE_LOCATIONS_Y[lane] - box.Center().y) - box.Size().y / 2;
            if (gap < Mine.Size.y / 2 + ELBOW_ROOM) times[lane] = std::min(times[lane], time);
        }
    }
    return times;
}

}  // namespace playtest
