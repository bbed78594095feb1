#include "game/map/Place.h"

#include "engine/templates/Fields.h"
#include "game/frame/world/CameraController.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"

namespace game {

void Place::Initialize(Action onInitializationCompleted) {
    ResetCamera();
    for (IPlacePart* part : Owner().FindAllInChildren<IPlacePart>()) part->Initialize(Loads.Expect());
    Prepare();
    RefreshHints();
    StartRoutine(InitializationCheck(std::move(onInitializationCompleted)));
}

Routine Place::InitializationCheck(Action onInitializationCompleted) {
    co_await NextFrame();
    co_await Until([this] { return Loads.IsDone(); });
    bIsInitialized = true;
    OnInitialized();
    Invoke(onInitializationCompleted);
}

void Place::ResetCamera() {
    GameManager::Instance->CamController->CutTo(CamLocation, CamSize);
}

void Place::OnTravelTransitionCompleted() {
    if (ArrivalTutorial) UIManager::ShowTutorial(*ArrivalTutorial);
}

void Place::MusicSelection::Describe(Fields& fields) {
    FIELDS(Key, Default);
}

void Place::Describe(Fields& fields) {
    FIELDS(PlaceName, Music, CamLocation, CamSize, ArrivalTutorial);
}
REGISTER_COMPONENT(Place);

}  // namespace game
