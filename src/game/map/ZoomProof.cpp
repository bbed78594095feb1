#include <cmath>

#include "engine/templates/Fields.h"
#include "game/frame/world/CameraController.h"
#include "game/map/Map.h"
#include "game/stage/GameManager.h"

namespace game {
namespace {

// Keeps a sign on the map readable, and large enough for a finger, at every zoom.
class ZoomProof : public Component {
    // At 1 it would not change on the screen at all, and the signs would crowd the whole city.
    static constexpr float RESISTANCE = 0.8f;

    void OnLateFrame() override {
        const float zoom = GameManager::Instance->CamController->GetCameraSize() / Map::CAM_START_SIZE;
        Owner().SetLocalScale(std::pow(zoom, RESISTANCE));
    }
};
REGISTER_COMPONENT(ZoomProof);

}  // namespace
}  // namespace game
