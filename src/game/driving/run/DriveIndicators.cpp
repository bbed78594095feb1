#include "game/driving/run/DriveIndicators.h"

#include "engine/templates/Fields.h"
#include "game/avatar/IngameVehicle.h"
#include "game/driving/ai/AITrafficCarController.h"
#include "game/driving/police/CopCarDetector.h"
#include "game/driving/police/PoliceDispatch.h"
#include "game/driving/run/DriveGameplay.h"
#include "game/frame/Utility.h"

namespace game {
namespace {

constexpr float RADIUS = 2.1f;
// The arrow would lie under a vehicle that is nearer than this.
constexpr float ALONGSIDE = 4;
constexpr float MAX_ALPHA_RADIUS = 16;
// The arrow is drawn pointing up.
constexpr float DRAWN_ANGLE = 90;

std::optional<Vec2> PlaceOf(const Component* target) {
    return target ? std::optional(target->Owner().Position().XY()) : std::nullopt;
}

}  // namespace

REGISTER_COMPONENT(DriveIndicators);

void DriveIndicators::Describe(Fields& fields) {
    FIELDS(FirstCopIndicator, K9Indicator, SpikeStripIndicator, OpponentIndicator, RoadblockSpaceIndicators);
}

void DriveIndicators::UpdateIndicators(const DriveGameplay& run) {
    const RigidBody* firstCop = run.Chase.IsOn() ? nullptr : run.Detector->GetCopCar();
    PointAt(*FirstCopIndicator, PlaceOf(firstCop), CopCarDetector::NO_CHASE_RADIUS);
    PointAt(*K9Indicator, NearestK9(run), AIK9Controller::SPAWN_DISTANCES.back());
    PointAt(*OpponentIndicator, PlaceOf(run.Opponent ? &VehiclePhysics::Of(*run.Opponent) : nullptr),
            AITrafficCarController::DISAPPEAR_DISTANCE);

    const Roadblock* block = run.Police ? run.Police->Block.Get() : nullptr;
    const auto spaces = block ? block->GetRoadblockSpaceLocations() : std::vector<Vec2>();
    const float heading = run.Player().Heading();
    for (size_t i = 0; i < RoadblockSpaceIndicators.size(); ++i) {
        MarkLane(*RoadblockSpaceIndicators[i], i < spaces.size() ? std::optional(spaces[i]) : std::nullopt, heading);
    }
    MarkLane(*SpikeStripIndicator, block ? block->GetSpikeStripLocation() : std::nullopt, heading);
}

std::optional<Vec2> DriveIndicators::NearestK9(const DriveGameplay& run) const {
    if (!run.Police) return std::nullopt;
    auto inPlay = run.Police->K9s | std::views::filter(&AIK9Controller::IsInUse);
    const auto nearest = std::ranges::min_element(
        inPlay, {}, [this](const auto& unit) { return (unit->Car->Position() - Origin()).Length(); });
    return PlaceOf(nearest == inPlay.end() ? nullptr : (*nearest).Get());
}

void DriveIndicators::PointAt(SpriteRenderer& arrow, std::optional<Vec2> target, float fadeDistance) const {
    if (target && (*target - Origin()).Length() < ALONGSIDE) target.reset();
    Fade(arrow, target, fadeDistance);
    if (!target) return;
    const Vec2 direction = (*target - Origin()).Normalized();
    arrow.Owner().SetLocalPosition(direction * RADIUS);
    arrow.Owner().SetLocalAngle(direction.Angle() - DRAWN_ANGLE);
}

void DriveIndicators::MarkLane(SpriteRenderer& arrow, std::optional<Vec2> target, float heading) const {
    // Once the player is past it, an arrow would only point them back.
    if (target && (target->x - Origin().x) * heading < 0) target.reset();
    Fade(arrow, target, Roadblock::SPAWN_DISTANCE);
    if (!target) return;
    arrow.Owner().SetLocalPosition({heading * RADIUS, target->y - Origin().y});
    arrow.Owner().SetLocalAngle(Vec2{heading, 0}.Angle() - DRAWN_ANGLE);
}

void DriveIndicators::Fade(SpriteRenderer& arrow, std::optional<Vec2> target, float fadeDistance) const {
    const float distance = target ? (*target - Origin()).Length() : fadeDistance;
    const float nearness = Utility::LinearGraph(fadeDistance, 0, MAX_ALPHA_RADIUS, 1, distance, true);
    arrow.SetOpacity(nearness * nearness);
}

}  // namespace game
