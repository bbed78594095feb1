#pragma once

#include <string>

#include "game/map/Place.h"
#include "rules/combat/Attacks.h"

namespace game {

// What the map asks of the place that its circles lead to, once the trip there has ended.
class CirclePlace : public Place {
public:
    // Called behind a black screen and the loading indicator.
    virtual void SpawnGameplay(const Message_Json& job) = 0;
    virtual void StartShooting(ECircleType type, const std::string& extras) = 0;
};

}  // namespace game
