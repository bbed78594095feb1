#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/controls/Button.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/Menu.h"

namespace game {

// The panel with the time of day, which the leader chooses, and the way to the map of areas.
class HeistPlan : public Menu {
public:
    void UpdateTimeofDay(int index);
    void Draw();

    void Describe(Fields& fields) override;

private:
    void DrawArea();
    Routine SendTimeofDayData();
    void OnClick_Plan_Back();
    void OnClick_Plan_ChangeTimeofDay(int increment);
    void OnClick_Plan_SelectArea();

    Ref<LocalizedText> Plan_TimeofDayText, Plan_TimeofDayDescriptionText, Plan_AreaText;
    Ref<Button> Plan_TimeofDayLeftButton, Plan_TimeofDayRightButton;
    Ref<Image> Plan_TimeofDayPicture;
    Held<SpriteSet> Pictures;
    // As on the map.
    Color SuggestedColor, PickedColor;

    RoutineHandle TimeofDayDelay;
};

}  // namespace game
