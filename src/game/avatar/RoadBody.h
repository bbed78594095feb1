#pragma once

#include "game/frame/Game.h"
#include "rules/items/ItemDefinitions.h"

namespace game {

// What moves a vehicle's top view along the road, as far as the vehicle itself needs to know.
class RoadBody : public Component {
public:
    // Readies it for one spell on the road, with that much armor left.
    virtual void Initialize(const Vehicle& item, int armor, bool bIsMyVehicle) = 0;
    virtual void Terminate() = 0;
};

}  // namespace game
