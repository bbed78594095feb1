#pragma once

#include <optional>
#include <string_view>
#include <vector>

#include "engine/physics/Trigger.h"
#include "game/frame/Game.h"

namespace game {

class AIRoadblockController;
class DriveGameplay;

enum class ERoadblockType : uint8_t { None, ChromeSunset, ChromeSunsetWithSpike, CarbonAV500WithSpike };

// Cones across one lane, which fly when they are hit and stand again when the set is next used.
class RoadblockCones : public Component {
public:
    void Begin(Vec2 location);
    void Describe(Fields& fields) override;

private:
    void OnCreated() override;

    std::vector<Ref<RigidBody>> ConeBodies;
    std::vector<Vec2> InitialLocations;
};

// Bursts the tyres of the player and of the rival. It is armed while its object is active.
class SpikeStrip : public Component, public ITriggerHandler {
public:
    void OnTriggerEnter(RigidBody& body) override;
};

// Three police cars that close four of the six lanes. Cones stand in one gap, and cones or a spike strip in the other.
class Roadblock : public Component {
public:
    static constexpr float SPAWN_DISTANCE = 750;
    static constexpr float DISAPPEAR_DISTANCE = 1000;
    static constexpr std::string_view CHROME_SUNSET = "00_052";
    static constexpr std::string_view CARBON_AV500 = "00_055";

    void Initialize(DriveGameplay& run, ERoadblockType type, int speedPoints);
    // Its cars have arrived.
    bool IsInitialized() const;
    void Setup(float x);
    void Remove();
    bool IsInUse() const { return bIsInUse; }

    // The gaps that are safe to take, while it is in use.
    std::vector<Vec2> GetRoadblockSpaceLocations() const;
    std::optional<Vec2> GetSpikeStripLocation() const;

    void Describe(Fields& fields) override;

private:
    Ref<DriveGameplay> Controller;
    std::vector<Ref<AIRoadblockController>> Cars;
    std::vector<Ref<RoadblockCones>> Cones;
    Ref<SpikeStrip> Spike;
    bool bSpike = false;
    bool bIsInUse = false;
};

}  // namespace game
