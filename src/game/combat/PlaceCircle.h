#pragma once

#include <string>

#include "game/map/circles/CirclePlace.h"
#include "game/stage/hud/HudHold.h"

namespace game {

class FightOutcome;
class Shootout;

// The motel to which every circle on the map leads. It starts a hitman's job, or settles an attack on another player.
class PlaceCircle : public CirclePlace {
public:
    void SpawnGameplay(const Message_Json& job) override;
    void StartShooting(ECircleType type, const std::string& extras) override;

    void Describe(Fields& fields) override;

private:
    void Prepare() override;
    Routine ShowFight(FightOutcome outcome, double arrival);

    Ref<Shootout> Window;
    // For whoever a refusal leaves standing here.
    Ref<Object> Exit;
    HudHold Hud;
};

}  // namespace game
