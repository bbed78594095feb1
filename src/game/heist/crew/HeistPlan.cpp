/*
 * Shows the time of day and the area of the heist as `Crew` holds them, and lets the leader change
 * the time. A click on an arrow stores and draws the new time at once through `UpdateTimeofDay`,
 * while `SendTimeofDayData` tells the driver later. The panel trades places with the room's `Main`
 * menu, each showing the other when it has finished hiding.
 */
#include "game/heist/crew/HeistPlan.h"

#include "engine/templates/Fields.h"
#include "game/frame/sound/SoundManager.h"
#include "game/heist/crew/HeistAreaMap.h"
#include "game/heist/crew/HeistGameplayUI.h"
#include "rules/heist/Heist.h"
#include "strings/Heist.h"

namespace game {
namespace {

// One index serves both arrays and `Pictures`, so a new time needs an entry in all three at the
// same place, and `NUM_OF_TIMES_OF_DAY` has to match.
constexpr std::array TIME_OF_DAY{"morning", "noon", "night"};
constexpr std::array TIME_OF_DAY_DESCRIPTIONS{"heist_morning_desc", "heist_noon_desc", "heist_night_desc"};
constexpr std::string_view AREA_NAME = "heist_area_{0}";
constexpr std::string_view NO_AREA_YET = "heist_area_none";
// The driver is told only once the leader has stopped turning the arrows for so many seconds.
constexpr float RPC_DELAY = 1.5f;

}  // namespace

void HeistPlan::UpdateTimeofDay(int index) {
    // An index out of range is dropped before it reaches `Crew` or the lookups with `at`, which
    // would throw.
    if (!IsTimeOfDay(index)) return;
    HeistGameplayUI::Around(*this).Crew.TimeofDay = index;
    Draw();
}

void HeistPlan::Draw() {
    const HeistCrew& crew = HeistGameplayUI::Around(*this).Crew;
    Plan_TimeofDayText->Show(TIME_OF_DAY.at(crew.TimeofDay));
    Plan_TimeofDayDescriptionText->Show(TIME_OF_DAY_DESCRIPTIONS.at(crew.TimeofDay));
    Plan_TimeofDayPicture->SetSprite((*Pictures)[crew.TimeofDay]);
    Plan_TimeofDayLeftButton->SetInteractable(crew.bIsLeader);
    Plan_TimeofDayRightButton->SetInteractable(crew.bIsLeader);
    DrawArea();
}

// The driver's pick counts. Until there is one, the leader's suggestion shows that it has been heard.
void HeistPlan::DrawArea() {
    const HeistCrew& crew = HeistGameplayUI::Around(*this).Crew;
    const bool bIsPicked = IsArea(crew.SelectedAreaIndex);
    const int area = bIsPicked ? crew.SelectedAreaIndex : crew.SuggestedAreaIndex;
    // Areas count from 0 but their text keys from 1, so area 2 shows `heist_area_3`.
    Plan_AreaText->Show(IsArea(area) ? Format(AREA_NAME, area + 1) : std::string(NO_AREA_YET));
    Plan_AreaText->UpdateColor(bIsPicked ? PickedColor : IsArea(area) ? SuggestedColor : Color());
}

Routine HeistPlan::SendTimeofDayData() {
    co_await Seconds(RPC_DELAY);
    const HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    // The time is read after the wait, so the call carries the latest choice and not the one that
    // started the routine.
    room.Send(HeistKeys::RPC_UpdateTimeofDay, {ToJson(room.Crew.TimeofDay)});
}

void HeistPlan::OnClick_Plan_Back() {
    if (bIsMoving) return;
    HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    OnHideEnd = Bound(room.Main.Get(), &Menu::Show);
    Hide();
    room.SetStatus();
}

void HeistPlan::OnClick_Plan_ChangeTimeofDay(int increment) {
    if (bIsMoving) return;
    UpdateTimeofDay(
        Utility::LoopNumber(HeistGameplayUI::Around(*this).Crew.TimeofDay, increment, 0, NUM_OF_TIMES_OF_DAY - 1));
    // Each click starts the wait anew. Going from morning to night in two quick clicks sends one
    // call, with 2.
    TimeofDayDelay.Stop();
    TimeofDayDelay = StartRoutine(SendTimeofDayData());
    SoundManager::PlayBrowseSFX(increment);
}

void HeistPlan::OnClick_Plan_SelectArea() {
    if (bIsMoving) return;
    ChangeVisibility(false);
    HeistGameplayUI::Around(*this).Area->Open();
}

void HeistPlan::Describe(Fields& fields) {
    // The base menu registers its own fields here; without this call they would be left out.
    Menu::Describe(fields);
    FIELDS(Plan_TimeofDayText, Plan_TimeofDayDescriptionText, Plan_AreaText, Plan_TimeofDayPicture, Pictures,
           SuggestedColor, PickedColor);
    FIELDS(Plan_TimeofDayLeftButton, Plan_TimeofDayRightButton);
    HANDLERS(OnClick_Plan_Back, OnClick_Plan_ChangeTimeofDay, OnClick_Plan_SelectArea);
}
REGISTER_COMPONENT(HeistPlan);

}  // namespace game
