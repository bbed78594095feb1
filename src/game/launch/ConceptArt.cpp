#include "game/launch/ConceptArt.h"

#include "engine/templates/Fields.h"
#include "game/avatar/Extra.h"
#include "game/frame/world/CameraController.h"
#include "game/stage/ui/UIManager.h"

namespace game {

void ConceptArt::Initialize(CameraController& camera, Action onShown) {
    PendingLoads loads;
    for (Extra* extra : Owner().FindAllInChildren<Extra>()) extra->Initialize(loads.Expect());
    loads.WhenAllDone(Bound(this, &ConceptArt::Show, Ref(&camera), std::move(onShown)));
}

void ConceptArt::Show(Ref<CameraController> camera, const Action& onShown) {
    bIsShown = true;
    UIManager::StartFadeOutScreen();
    camera->MoveCamera(Owner().Position() + StartLocation);
    camera->MoveCamera(Owner().Position() + EndLocation, false, MovementSpeed);
    camera->ChangeSize(StartCamSize);
    camera->ChangeSize(EndCamSize, false, ChangeSizeSpeed);
    Invoke(onShown);
}

void ConceptArt::Describe(Fields& fields) {
    FIELDS(StartLocation, EndLocation, MovementSpeed, StartCamSize, EndCamSize, ChangeSizeSpeed);
}
REGISTER_COMPONENT(ConceptArt);

}  // namespace game
