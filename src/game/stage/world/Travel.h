#pragma once

#include "game/frame/world/Interactable.h"

namespace game {

// The way out of a place: it opens the map, unless the player is locked up or laid up.
class Travel : public Component, public IInteractable {
public:
    void OnClick(const TapHit& hit) override;
};

// A spot that takes the figure and the camera to another part of the same place.
class Move : public Component, public IInteractable {
public:
    void OnClick(const TapHit& hit) override;

    void Describe(Fields& fields) override;

private:
    // The figure's placement there.
    std::string PlaceName;
    Vec3 CamLocation{0, 0, -10};
    float CamSize = 5;
};

}  // namespace game
