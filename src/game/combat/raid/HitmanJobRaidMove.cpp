#include "game/combat/raid/HitmanJobRaidMove.h"

#include "game/combat/raid/HitmanJobRaidGameplay.h"
#include "game/frame/world/CameraController.h"
#include "game/stage/GameManager.h"

namespace game {
namespace {

// As the view from cover measures it.
constexpr Vec2 SCREEN_MARGIN{1, 0.9f};
// It takes no tap while it grows, or the last shots of a quick finger would carry the player out of the room.
constexpr float GROW_TIME = 0.6f;

}  // namespace

void HitmanJobRaidMove::Show(int roomIndex) {
    RoomIndex = roomIndex;
    Owner().SetActive(true);
}

void HitmanJobRaidMove::OnClick(const TapHit&) {
    if (Grown < 1) return;
    Owner().FindInParents<HitmanJobRaidGameplay>()->Move(RoomIndex);
}

void HitmanJobRaidMove::OnLateFrame() {
    const Camera& camera = GameManager::Instance->CamController->GetCamera();
    const float scale = camera.Size / HitmanJobRaidRoom::CAMERA_SIZE;
    const Rect view = camera.WorldBounds();
    const Rect room = Rect::Around(view.Center(), view.Size() - SCREEN_MARGIN * 2 * scale);
    const Vec3 door = Owner().Parent()->LocalToWorld().Point(Door);
    Owner().SetPosition(
        {std::clamp(door.x, room.Min.x, room.Max.x), std::clamp(door.y, room.Min.y, room.Max.y), door.z});
    Grown = MoveToward(Grown, 1, Time::Delta() / GROW_TIME);
    Owner().SetLocalScale(scale * Grown * Grown);
}

REGISTER_COMPONENT(HitmanJobRaidMove);

}  // namespace game
