#pragma once

#include "game/frame/Game.h"

namespace game {

class CameraController;

// A picture that the camera drifts across while the game loads. Its locations are relative to its own object.
class ConceptArt : public Component {
public:
    // Once the people in it are dressed, it fades in from black and reports.
    void Initialize(CameraController& camera, Action onShown);
    bool IsShown() const { return bIsShown; }

    void Describe(Fields& fields) override;

private:
    void Show(Ref<CameraController> camera, const Action& onShown);

    Vec3 StartLocation;
    Vec3 EndLocation;
    float MovementSpeed = 1;
    float StartCamSize = 5;
    float EndCamSize = 5;
    float ChangeSizeSpeed = 1;
    bool bIsShown = false;
};

}  // namespace game
