#pragma once

#include <optional>

#include "game/driving/physics/VehiclePhysics.h"
#include "game/driving/police/Pursuit.h"
#include "game/frame/assets/PendingLoads.h"
#include "game/stage/world/GameplayBase.h"
#include "rules/Driving.h"

namespace game {

class CopCarDetector;
class Drive;
class DriveCamera;
class DriveEffects;
class DriveFinishLine;
class DriveGameplayUI;
class DriveIndicators;
class DriveRoad;
class DriveTraffic;
class IngameVehicle;
class PoliceDispatch;

// How things stood at the moment when a run ended.
struct RunReport {
    EDriveOutcome Outcome = EDriveOutcome::Success;
    // Never below 0.
    int Armor = 0;
    int Damage = 0;
    float PursuitTime = 0;
    int SpeedPoints = 0;
    int SpeedRecordScore = 0;
};

// One run down the road, behind both thefts and street races. It sets the scene, runs traffic and police while the
// player drives, and ends exactly once: finished, totaled, busted or abandoned. Whoever spawned it then settles it.
class DriveGameplay : public GameplayBase {
public:
    // In percent. It climbs with every run that had no police, for as long as the game is open.
    static int ChanceOfCops;

    // `carID` is the stolen vehicle, or in a race the rival's.
    void Initialize(Drive& owner, EDriveType type, const std::string& carID, float roadLength);
    // The countdown is over.
    void Start() { bIsStarted = true; }
    void Abandon();
    void CountTakedown(const Vehicle& wreck, int speedPoints);
    // Puts the banner over the half of the road that the player is not on.
    void KeepBannerClear() const;

    bool IsRace() const { return Type == EDriveType::StreetRace; }
    bool HasStarted() const { return bIsStarted; }
    bool HasEnded() const { return bHasEnded; }
    bool IsLive() const { return bIsStarted && !bHasEnded; }
    bool HasPlayerFinished() const;
    // 1 or 2.
    int CurrentPosition() const;
    // From 0 to 100.
    int Completed() const;

    VehiclePhysics& Player() const;
    bool IsPlayer(const Object& topView) const;
    // The player or the rival.
    bool IsContestant(const Object& topView) const;
    // From there on, nobody sees what is put on the road or taken off it.
    float OffstageDistance() const;
    // The x that far in front of the player, or further if what is put there would be seen to appear.
    float Ahead(float distance) const;
    // Whether it is more than that far up or down the road from the player.
    bool IsBeyond(const Object& object, float distance) const;

    void FreeMemory() override;
    void Describe(Fields& fields) override;

    Pursuit Chase;
    Ref<IngameVehicle> MyVehicle;
    Ref<IngameVehicle> Opponent;
    Ref<DriveGameplayUI> GameplayUI;
    Ref<DriveFinishLine> FinishLine;
    Ref<DriveTraffic> Traffic;
    Ref<CopCarDetector> Detector;
    // Empty in a run without police, and once they have been shaken off.
    Ref<PoliceDispatch> Police;

private:
    void OnFrame() override;
    void OnFixedStep() override;

    void SpawnVehicle(const std::string& itemID, Ref<IngameVehicle>& vehicle);
    void OpenScreen();
    void LineUp();
    void PlayDriveMusic() const;

    void UpdatePursuit(float seconds);
    void OnPursuitPhaseChanged();

    void EndGameCheck();
    // Stops the player and takes the report, so that nothing that happens afterwards counts.
    RunReport End(EDriveOutcome outcome);
    Routine FinishAfterDelay(RunReport report);
    void PlayWayHome(EDriveOutcome outcome) const;
    Routine ShowBustedScene(RunReport report);
    void LeaveRoad();

    Ref<DriveRoad> Roadway;
    Ref<DriveCamera> View;
    Ref<DriveIndicators> Indicators;
    Ref<DriveEffects> Effects;
    // Carries the detector and the arrows along with the player.
    Ref<Object> Escort;
    Ref<Drive> IngameUI;

    Color PlayerColor;
    Color RivalColor;

    PendingLoads Loads;
    EDriveType Type = EDriveType::CarTheft;
    std::string_view PursuitTheme;
    float AverageSpeed = 0;
    bool bIsStarted = false;
    bool bHasEnded = false;
};

}  // namespace game
