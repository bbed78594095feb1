#pragma once

#include <array>
#include <optional>

#include "engine/render/SpriteRenderer.h"
#include "game/frame/Game.h"

namespace game {

class DriveGameplay;

// Arrows round the player's vehicle that point at what is still off the screen, and fade in as it comes nearer.
class DriveIndicators : public Component {
public:
    void UpdateIndicators(const DriveGameplay& run);

    void Describe(Fields& fields) override;

private:
    // Each hides its arrow when there is no target. The arrow begins to show at `fadeDistance`.
    void PointAt(SpriteRenderer& arrow, std::optional<Vec2> target, float fadeDistance) const;
    void MarkLane(SpriteRenderer& arrow, std::optional<Vec2> target, float heading) const;
    void Fade(SpriteRenderer& arrow, std::optional<Vec2> target, float fadeDistance) const;

    Vec2 Origin() const { return Owner().Position().XY(); }
    std::optional<Vec2> NearestK9(const DriveGameplay& run) const;

    Ref<SpriteRenderer> FirstCopIndicator;
    Ref<SpriteRenderer> K9Indicator;
    Ref<SpriteRenderer> SpikeStripIndicator;
    Ref<SpriteRenderer> OpponentIndicator;
    std::array<Ref<SpriteRenderer>, 2> RoadblockSpaceIndicators;
};

}  // namespace game
