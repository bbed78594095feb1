#pragma once

#include <vector>

#include "game/map/circles/MapCircle.h"

namespace game {

// Keeps the map's circles in step with the account, each on a spot of its own, and makes them pulse.
class MapCircles : public Component {
public:
    void OnMapOpened();
    // Adds and drops circles, and leaves the others where they are.
    void Refresh();
    void Remove(ECircleType type, std::string_view extras);
    // The circle of a job or a target that the player has not been shown yet, or null. All then count as shown.
    const MapCircle* TakeNews();

    // After a trip: the next opening starts afresh, with new spots.
    bool bUpdateCircleLocations = true;

    void Describe(Fields& fields) override;

private:
    void OnFrame() override;
    void Add(const CircleTarget& target);
    Vec2 DrawFreeSpot() const;
    void IconAnimations();

    std::vector<Ref<MapCircle>> CircleIcons;
    // At least as many as there are circles.
    std::vector<Vec2> PredefinedLocations;
    std::vector<CircleTarget> Shown;
    float Circle_MaxScale = 1;
    float Circle_AnimSpeed = 1;

    float CurrentCircleScale = 0;
    // The tracker has yet to find someone.
    bool bIsCheckingTargets = false;
};

}  // namespace game
