#include "game/driving/run/DriveEffects.h"

#include "engine/core/Time.h"
#include "engine/templates/Fields.h"
#include "game/avatar/IngameVehicle.h"
#include "game/driving/police/CopCarDetector.h"
#include "game/driving/run/DriveGameplay.h"
#include "game/frame/Utility.h"

namespace game {
namespace {

constexpr float BREEZE_SPEED = 90;
constexpr float GALE_SPEED = 260;
constexpr float MOST_GUSTS = 34;
constexpr float LOUDEST_WIND = 0.5f;

constexpr float FULL_GLARE_DISTANCE = 8;
constexpr float GLARE_SPEED = 3;
// Slow enough to be safe for those whom flashing harms.
constexpr double FLASHES_PER_SECOND = 1.5;

constexpr float TAGGED_SPEED = 45;
constexpr float TAG_SPEED = 5;

void Glow(SpriteRenderer& light, float strength) {
    light.SetEnabled(strength > 0);
    light.SetOpacity(strength);
}

void Pin(Object& tag, const IngameVehicle* vehicle, float size) {
    tag.SetActive(vehicle && size > 0);
    tag.SetLocalScale(size);
    if (vehicle) tag.SetPosition(VehiclePhysics::Of(*vehicle).Position());
}

}  // namespace

REGISTER_COMPONENT(DriveEffects);

void DriveEffects::Describe(Fields& fields) {
    FIELDS(Wind, Gusts, WindSound, CrashGlow, Sirens, RedGlare, BlueGlare, PlayerTag, RivalTag);
}

void DriveEffects::Update(const DriveGameplay& run, float jolt) {
    ShowWind(run.Player());
    Glow(*CrashGlow, jolt * jolt);
    ShowSirens(run);
    ShowTags(run);
}

void DriveEffects::ShowWind(const VehiclePhysics& player) const {
    const float strength = Utility::LinearGraph(BREEZE_SPEED, 0, GALE_SPEED, 1, player.GetCurrentSpeedKPH(), true);
    Wind->SetLocalScale({-player.Heading(), 1, 1});
    for (const auto& gusts : Gusts) gusts->Rate = MOST_GUSTS * strength;
    WindSound->Volume = LOUDEST_WIND * strength * Time::Scale();
}

void DriveEffects::ShowSirens(const DriveGameplay& run) {
    float wanted = 0;
    if (const auto cop = run.Chase.IsOn() ? run.Detector->FindNearest() : std::nullopt) {
        const float nearness =
            Utility::LinearGraph(CopCarDetector::CHASE_RADIUS, 0, FULL_GLARE_DISTANCE, 1, cop->Length(), true);
        // One that is alongside should not throw the glare from edge to edge.
        wanted = std::copysign(nearness, cop->x - run.Player().Heading() * FULL_GLARE_DISTANCE);
    }
    Glare = MoveToward(Glare, wanted, GLARE_SPEED * Time::Delta());

    const auto swing = static_cast<float>(1 + std::sin(2 * PI * FLASHES_PER_SECOND * Time::Elapsed())) / 2;
    Sirens->SetLocalScale({std::copysign(1.f, Glare), 1, 1});
    Glow(*RedGlare, std::abs(Glare) * swing);
    Glow(*BlueGlare, std::abs(Glare) * (1 - swing));
}

void DriveEffects::ShowTags(const DriveGameplay& run) {
    const bool bAreWanted = !run.HasEnded() && run.Player().GetCurrentSpeedKPH() < TAGGED_SPEED;
    TagSize = MoveToward(TagSize, bAreWanted ? 1.f : 0.f, TAG_SPEED * Time::Delta());
    Pin(*PlayerTag, run.MyVehicle.Get(), TagSize);
    Pin(*RivalTag, run.Opponent.Get(), TagSize);
}

}  // namespace game
