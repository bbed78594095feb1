#pragma once

#include <optional>

#include "engine/physics/Trigger.h"
#include "game/frame/Game.h"

namespace game {

class DriveGameplay;

// Notes who crosses it first. That does not end the run: with the police behind, they still have to be lost.
class DriveFinishLine : public Component, public ITriggerHandler {
public:
    void Setup(DriveGameplay& run, float roadLength);

    void OnTriggerEnter(RigidBody& body) override;
    void Describe(Fields& fields) override;

    // 1 or 2, once the player has crossed.
    std::optional<int> PlayerPosition;
    bool bIsOpponentFinished = false;

private:
    void OnPlayerCrossed();

    Ref<DriveGameplay> Controller;
    Ref<Object> Smoke;
};

}  // namespace game
