/*
 * Prepares one room of the raid, runs the fight in it and opens the ways out. `Initialize` settles
 * the doorways, the cover and the enemies once, and `Enter` and `Leave` then switch the room on
 * and off around the player. `ExecuteAI` gives the living enemies their turns until none is left,
 * and `Clear` then tells the raid, and shows the arrows and the money case if play goes on. The
 * camera methods all work from the chosen cover, so they need `Initialize` first.
 */
#include "game/combat/raid/HitmanJobRaidRoom.h"

#include "game/combat/raid/HitmanJobRaidGameplay.h"
#include "game/frame/world/CameraController.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"

namespace game {
namespace {

constexpr Vec3 CAMERA_OFFSET{0, -2, -10};
// For the right cover.
constexpr Vec3 CAMERA_OUT_COVER_OFFSET{1, 1, -10};
constexpr float CAMERA_OUT_COVER_SIZE = 2;
constexpr float CAMERA_SPEED = 0.5f;
// Behind the camera. The figure has to stay active, since its clips report when a reload has ended.
constexpr float HIDDEN_COVER_DEPTH = -20;
constexpr Vec3 FEMALE_OFFSET{0, -0.24f};
// Mirrors the passage picture, which is drawn for the left side.
constexpr Vec3 RIGHT_DOORWAY_SCALE{-1, 1, 1};
// The enemies wait for the player to see them.
constexpr float TOO_DARK_TO_FIGHT = 0.9f;

// The frames of `Doorways`.
enum EDoorway { CORRIDOR, ENTRANCE_LEFT, ENTRANCE_RIGHT, LEFT_DOOR, RIGHT_DOOR, PASSAGE };

float CameraSize(bool bIsInCover) {
    return bIsInCover ? HitmanJobRaidRoom::CAMERA_SIZE : CAMERA_OUT_COVER_SIZE;
}

void LoadInto(SpriteRenderer& renderer, std::string_view key, Action onLoaded) {
    SpawnHelper::LoadAsset<SpriteSet>(key, Bound(&renderer, [&renderer, onLoaded](Held<SpriteSet> picture) {
                                          // A picture that failed to load leaves the renderer as
                                          // it was, but still counts as done. Otherwise the screen
                                          // would wait for it forever.
                                          if (picture) renderer.SetSprite(picture->First());
                                          Invoke(onLoaded);
                                      }));
}

}  // namespace

void HitmanJobRaidRoom::Initialize(HitmanJobRaidGameplay& raid, int roomIndex, PendingLoads& loads) {
    // Set first, since the doorways and the enemies are placed by asking the raid for its plan,
    // rooms and weapons.
    Controller = &raid;
    RoomIndex = roomIndex;
    MoneyCaseStand->SetActive(roomIndex == raid.MoneyCaseRoom);
    PlaceDoorways();
    // The side is drawn once and kept, so the player finds the same cover on coming back.
    MyCover = Utility::GetRandomBoolean() ? MyLeftCover : MyRightCover;
    MyCover->SetActive(true);
    PlaceEnemies(loads);
}

bool HitmanJobRaidRoom::HasDoor(EDoor door) const {
    return Controller->Plan().Through(RoomIndex, door).has_value();
}

void HitmanJobRaidRoom::PlaceDoorways() {
    const SpriteSet& doorways = *Doorways;
    if (HasDoor(EDoor::Forward)) ForwardDoorwayRenderer->SetSprite(doorways[CORRIDOR]);
    // The entrance has its own frames for both sides, whether or not a door is there.
    if (RoomIndex == RaidPlan::ENTRANCE) {
        LeftDoorwayRenderer->SetSprite(doorways[ENTRANCE_LEFT]);
        RightDoorwayRenderer->SetSprite(doorways[ENTRANCE_RIGHT]);
        return;
    }
    if (HasDoor(EDoor::Left)) {
        // Both sides of a wall must agree. If the room before this one drew a door on its right,
        // this one shows the left door, and otherwise both show a passage. That room has to be
        // initialized already.
        LeftDoorwayRenderer->SetSprite(
            doorways[Controller->Rooms[RoomIndex - 1]->bIsDoorOnRight ? LEFT_DOOR : PASSAGE]);
    }
    if (HasDoor(EDoor::Right)) {
        bIsDoorOnRight = Utility::GetRandomBoolean();
        RightDoorwayRenderer->SetSprite(doorways[bIsDoorOnRight ? RIGHT_DOOR : PASSAGE]);
        if (!bIsDoorOnRight) RightDoorwayRenderer->Owner().SetLocalScale(RIGHT_DOORWAY_SCALE);
    }
}

void HitmanJobRaidRoom::PlaceEnemies(PendingLoads& loads) {
    const int level = RaidPlan::LevelOf(RoomIndex);
    const RaidEnemy::Orders orders{Controller->EnemyWeapon(level), level, RoomIndex == Controller->TargetRoom};
    // The target is always alone. Any other room has, with equal chance, one enemy picked at
    // random or all of them.
    if (orders.bIsTarget || Utility::GetRandomBoolean()) {
        return Random::Play().Pick(Enemies)->Initialize(orders, loads.Expect());
    }
    for (const auto& enemy : Enemies) enemy->Initialize(orders, loads.Expect());
    std::ranges::max(Enemies, {}, [](const auto& enemy) { return enemy->Owner().LocalPosition().y; })->BringToFront();
}

void HitmanJobRaidRoom::Enter(Character& player, Action onReady) {
    Owner().SetActive(true);
    SeatPlayer(player);
    // A cut and not a glide, since the player arrives behind a black screen.
    UpdateCamera(true);
    ChangeVisibilityofMyCover(true);

    PendingLoads loads;
    LoadInto(*RoomRenderer, Backdrop, loads.Expect());
    LoadInto(*CloseUpRenderer, CloseUp, loads.Expect());
    // Told only when both pictures are done, so that the screen does not open on an empty room.
    loads.WhenAllDone(std::move(onReady));
}

void HitmanJobRaidRoom::SeatPlayer(Character& player) const {
    // The figure becomes part of the cover, and so is hidden and shown along with it.
    player.Owner().SetParent(MyCover->FindChild("Seat"));
    player.Owner().SetLocalPlacement(player.Gender == EGender::Female ? FEMALE_OFFSET : Vec3{});
    const auto side = MyCover == MyLeftCover ? Utility::EDirection::Left : Utility::EDirection::Right;
    if (player.EyesLips) player.EyesLips->UpdateCoverDirection(side);
    if (player.BulletproofFaceWear) player.BulletproofFaceWear->UpdateCoverDirection();
}

void HitmanJobRaidRoom::Leave() {
    // The pictures are let go here, and `Enter` loads them again on each visit.
    RoomRenderer->SetSprite({});
    CloseUpRenderer->SetSprite({});
    Owner().SetActive(false);
}

Vec3 HitmanJobRaidRoom::CameraLocation(bool bIsInCover) const {
    Vec3 lean = CAMERA_OUT_COVER_OFFSET;
    // The lean is given for the right cover, and the side turns it around for the left. With the
    // room at the origin, the camera is at x 0 and y -2 in cover, and at x 1 and y -1 when leaning
    // out to the right.
    lean.x *= CoverSide();
    return Owner().Position() + CAMERA_OFFSET + (bIsInCover ? Vec3{} : lean);
}

void HitmanJobRaidRoom::UpdateCamera(bool bIsInCover) const {
    SceneCamera().CutTo(CameraLocation(bIsInCover), CameraSize(bIsInCover));
}

void HitmanJobRaidRoom::StartCoverCameraAnimation(bool bIsInCover) const {
    SceneCamera().MoveCameraLerp(CameraLocation(bIsInCover), CAMERA_SPEED);
    SceneCamera().ChangeSize(CameraSize(bIsInCover), false, CAMERA_SPEED);
}

void HitmanJobRaidRoom::ChangeVisibilityofMyCover(bool bIsVisible) const {
    // Only the depth changes, so the cover comes back to exactly where it stood.
    MyCover->SetLocalPosition({MyCover->LocalPosition().XY(), bIsVisible ? 0 : HIDDEN_COVER_DEPTH});
}

Vec2 HitmanJobRaidRoom::PointOnMyCover() const {
    const Object& edges = *MyCover->FindChild("Edges");
    // A random one of the marked edges, of which there must be at least one.
    return edges.Child(Random::Looks().Range(0, static_cast<int>(edges.ChildCount()))).Position().XY();
}

// Each view draws only the picture that was made for it, and both are drawn on the way between them. Both are also
// drawn behind the black screen, so that the close-up reaches the graphics card then and not in the middle of a fight.
void HitmanJobRaidRoom::OnLateFrame() {
    const Rect view = SceneCamera().GetCamera().WorldBounds();
    // When the overlap equals the view, the close-up fills the screen and nothing of the room
    // behind it could be seen.
    RoomRenderer->SetEnabled(CloseUpRenderer->WorldBounds().Intersection(view) != view);
    CloseUpRenderer->SetEnabled(SceneCamera().GetCameraSize() < CAMERA_SIZE || UIManager::GetCurrentFadeAlpha() == 1);
}

void HitmanJobRaidRoom::ExecuteAI() {
    // A cleared room has nothing left to do, and the darkness also puts off clearing it until the
    // player can see.
    if (bIsClear || UIManager::GetCurrentFadeAlpha() >= TOO_DARK_TO_FIGHT) return;
    if (std::ranges::none_of(Enemies, [](const auto& enemy) { return enemy->IsAlive(); })) return Clear();
    // One enemy's shot may end the raid before the other's turn.
    for (const auto& enemy : Enemies) {
        if (Controller->bIsStarted && enemy->IsAlive() && enemy->ExecuteAI()) Controller->OnEnemyShot(*enemy);
    }
}

void HitmanJobRaidRoom::CeaseFire() {
    for (const auto& enemy : Enemies) enemy->CeaseFire();
}

void HitmanJobRaidRoom::Clear() {
    // Set first, so that the room is reported only once.
    bIsClear = true;
    Controller->OnRoomCleared(RoomIndex);
    // If this was the target's room, the report has just ended the raid, and there is nowhere left
    // to go.
    if (!Controller->bIsStarted) return;

    for (size_t door = 0; door < Moves.size(); ++door) {
        // `Moves` is in the order of `EDoor`. A door that leads nowhere in this plan gets no
        // arrow.
        if (const auto next = Controller->Plan().Through(RoomIndex, static_cast<EDoor>(door))) Moves[door]->Show(*next);
    }
    if (!MoneyCaseStand->IsActiveSelf()) return;
    // The case is set up only now, after the fight. Its position is read before it is collected,
    // since the floating text starts from there.
    MoneyCase->Initialize(Bound(this, [this] {
        Controller->OnPickupMoney(MoneyCase->Owner().Position());
        MoneyCase->Collect();
    }));
}

void HitmanJobRaidRoom::Describe(Fields& fields) {
    FIELDS(Backdrop, CloseUp, RoomRenderer, CloseUpRenderer, Doorways);
    FIELDS(ForwardDoorwayRenderer, LeftDoorwayRenderer, RightDoorwayRenderer, Moves);
    FIELDS(Enemies, MyLeftCover, MyRightCover, MoneyCaseStand, MoneyCase);
}
REGISTER_COMPONENT(HitmanJobRaidRoom);

}  // namespace game
