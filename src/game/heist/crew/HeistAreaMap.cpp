#include "game/heist/crew/HeistAreaMap.h"

#include "engine/templates/Fields.h"
#include "engine/ui/UserInterface.h"
#include "game/frame/world/CameraController.h"
#include "game/heist/crew/HeistChat.h"
#include "game/heist/crew/HeistGameplayUI.h"
#include "game/heist/crew/HeistPlan.h"
#include "game/heist/crew/HeistStart.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Heist.h"
#include "strings/Sounds.h"

namespace game {
namespace {

int& ChoiceOf(HeistCrew& crew, bool bIsLeader) {
    return bIsLeader ? crew.SuggestedAreaIndex : crew.SelectedAreaIndex;
}

}  // namespace

void HeistAreaMap::Reset() {
    Mark(NO_AREA);
}

void HeistAreaMap::Open() {
    const HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    Overlay->SetVisible(true);
    room.Chat->Fold();
    HeistStage::FadeTo(room.Stage().MapCamera);
    UIManager::ShowTutorial(room.Crew.bIsLeader ? ETutorialType::HeistLeaderArea : ETutorialType::HeistDriverArea);
}

void HeistAreaMap::UpdateAreaSelection(int index) {
    if (!IsArea(index)) return;
    HeistCrew& crew = HeistGameplayUI::Around(*this).Crew;
    ChoiceOf(crew, !crew.bIsLeader) = index;
    if (crew.bIsLeader) crew.bIsDriverReady = false;
    Repaint();
}

void HeistAreaMap::Repaint() {
    const HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    const HeistCrew& crew = room.Crew;
    const int own = IsArea(MarkedAreaIndex) ? MarkedAreaIndex : ConfirmedArea();
    room.Stage().PaintAreas(crew.bIsLeader ? crew.SelectedAreaIndex : own,
                            crew.bIsLeader ? own : crew.SuggestedAreaIndex);
    room.Plan->Draw();
}

int HeistAreaMap::ConfirmedArea() const {
    HeistCrew& crew = HeistGameplayUI::Around(*this).Crew;
    return ChoiceOf(crew, crew.bIsLeader);
}

void HeistAreaMap::OnPointerDown(Vec2 screenPoint) {
    TouchStart = screenPoint;
    bIsMoving_Area = false;
}

void HeistAreaMap::OnPointerHeld(const Touch& touch) {
    bIsMoving_Area |= UserInterface::HasStrayed(TouchStart, touch.Position);
    const Vec3 home = HeistGameplayUI::Around(*this).Stage().MapCamera.Location;
    const Vec3 moved = SceneCamera().GetCameraLocation() + SceneCamera().ShiftFor(touch);
    SceneCamera().MoveCamera({std::clamp(moved.x, home.x - Area_CameraLimit.x, home.x + Area_CameraLimit.x),
                              std::clamp(moved.y, home.y - Area_CameraLimit.y, home.y + Area_CameraLimit.y), home.z});
}

void HeistAreaMap::OnPointerClick() {
    const Vec2 point = SceneCamera().GetCamera().ScreenToWorld(TouchStart);
    const int index = HeistGameplayUI::Around(*this).Stage().GetArea(point);
    const int shown = IsArea(MarkedAreaIndex) ? MarkedAreaIndex : ConfirmedArea();
    if (bIsMoving_Area || !IsArea(index) || index == shown) return;
    Mark(index);
    SoundManager::PlayOneShotSFX(Sounds::Tap);
}

void HeistAreaMap::Mark(int index) {
    MarkedAreaIndex = index;
    Area_SelectButton->SetInteractable(IsArea(index));
    Area_SelectButtonHighlighter->ToggleHighlight(IsArea(index));
    Repaint();
}

void HeistAreaMap::OnClick_Area_Select() {
    HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    ChoiceOf(room.Crew, room.Crew.bIsLeader) = MarkedAreaIndex;
    room.Send(HeistKeys::RPC_SelectArea, {ToJson(MarkedAreaIndex)});
    if (!room.Crew.bIsLeader) room.Start->OnAreaUpdated();
    Mark(NO_AREA);
    SoundManager::PlayOneShotSFX(Sounds::Select);
}

void HeistAreaMap::OnClick_Area_Back() {
    const HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    Mark(NO_AREA);
    Close();
    room.Plan->ChangeVisibility(true);
    HeistStage::FadeTo(room.Stage().GameplayCamera);
}

void HeistAreaMap::Describe(Fields& fields) {
    Control::Describe(fields);
    FIELDS(Overlay, Area_SelectButton, Area_SelectButtonHighlighter, Area_CameraLimit);
    HANDLERS(OnClick_Area_Select, OnClick_Area_Back);
}
REGISTER_COMPONENT(HeistAreaMap, .Needs = "RectTransform");

}  // namespace game
