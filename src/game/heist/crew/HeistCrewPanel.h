#pragma once

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/controls/Slider.h"
#include "game/frame/text/LocalizedText.h"
#include "game/heist/crew/HeistCrew.h"

namespace game {

// The card of the leader or of the driver. It draws itself from the crew for as long as it is open, so it is never
// stale.
class HeistCrewPanel : public Component {
public:
    void Open() { Overlay->SetVisible(true); }
    void Close() { Overlay->SetVisible(false); }

    void Describe(Fields& fields) override;

private:
    void OnFrame() override;
    void Draw(const HeistCrew& crew);
    void DrawLeader(const LeaderRecord& leader);
    void DrawDriver(const DriverRecord& driver);
    void OnClick_Crew_ChangePlayer(int increment);
    void OnClick_Crew_Close();

    Ref<CanvasGroup> Overlay;
    Ref<TextComponent> Crew_PlayerNameRoleText;
    Ref<Object> Crew_Leader, Crew_Driver;

    Ref<Slider> Crew_LeaderShootingSkillSlider, Crew_LeaderHealthPointsSlider, Crew_LeaderArmorPointsSlider;
    Ref<TextComponent> Crew_LeaderLevelText, Crew_LeaderShootingSkillPercentText, Crew_LeaderHealthPointsPercentText,
        Crew_LeaderArmorPointsText, Crew_LeaderWeaponText, Crew_LeaderAmmoText;

    Ref<Slider> Crew_DriverDrivingSkillSlider, Crew_DriverVehicleArmorSlider;
    Ref<TextComponent> Crew_DriverLevelText, Crew_DriverSPText, Crew_DriverDrivingSkillPercentText,
        Crew_DriverVehicleText, Crew_DriverVehicleArmorText, Crew_DriverSeatsText;

    bool bIsShowingLeaderInfo = true;
};

}  // namespace game
