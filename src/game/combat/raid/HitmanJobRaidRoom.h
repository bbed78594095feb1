#pragma once

#include <vector>

#include "game/combat/raid/HitmanJobRaidMove.h"
#include "game/combat/raid/RaidEnemy.h"
#include "game/frame/assets/PendingLoads.h"
#include "game/frame/world/Take.h"
#include "rules/combat/RaidPlan.h"

namespace game {

class HitmanJobRaidGameplay;

// One room of the raided building: its doors, its one or two enemies, the player's cover, and how the camera frames
// it. Only the room that the player is in is active.
class HitmanJobRaidRoom : public Component {
public:
    static constexpr float CAMERA_SIZE = 5;

    // Draws what the room holds. The room to its left has done so already.
    void Initialize(HitmanJobRaidGameplay& raid, int roomIndex, PendingLoads& loads);
    // Makes it the room that is shown, with the figure in cover. Its pictures are in memory only until it is left.
    void Enter(Character& player, Action onReady);
    void Leave();

    void UpdateCamera(bool bIsInCover) const;
    void StartCoverCameraAnimation(bool bIsInCover) const;
    void ChangeVisibilityofMyCover(bool bIsVisible) const;
    // -1 on the left and 1 on the right.
    float CoverSide() const { return MyCover == MyLeftCover ? -1 : 1; }
    Vec3 CameraLocation(bool bIsInCover) const;
    // Somewhere along its top, where the enemies' bullets strike.
    Vec2 PointOnMyCover() const;

    // One frame.
    void ExecuteAI();
    void CeaseFire();
    bool IsClear() const { return bIsClear; }

    void Describe(Fields& fields) override;

    int RoomIndex = 0;
    // Left, then right.
    std::vector<Ref<RaidEnemy>> Enemies;

private:
    void OnLateFrame() override;
    void PlaceDoorways();
    void PlaceEnemies(PendingLoads& loads);
    void SeatPlayer(Character& player) const;
    void Clear();
    bool HasDoor(EDoor door) const;

    AssetKey<SpriteSet> Backdrop, CloseUp;
    Ref<SpriteRenderer> RoomRenderer, CloseUpRenderer;
    Held<SpriteSet> Doorways;
    Ref<SpriteRenderer> ForwardDoorwayRenderer, LeftDoorwayRenderer, RightDoorwayRenderer;
    // In the order of EDoor.
    std::vector<Ref<HitmanJobRaidMove>> Moves;
    Ref<Object> MyLeftCover, MyRightCover;
    Ref<Object> MoneyCaseStand;
    Ref<Take> MoneyCase;

    Ref<HitmanJobRaidGameplay> Controller;
    Ref<Object> MyCover;
    // A door, and not an open passage.
    bool bIsDoorOnRight = false;
    bool bIsClear = false;
};

}  // namespace game
