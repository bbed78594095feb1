#pragma once

#include <optional>
#include <string>

#include "game/charmenu/PortraitCamera.h"
#include "game/charmenu/tabs/CharacterMenuTab.h"

namespace game {

// The base of the two tabs that show another player: the figure, and the lines that every profile has.
class ProfileTab : public CharacterMenuTab {
public:
    void Describe(Fields& fields) override;

protected:
    // Takes a `ProfileInfo_Json` or a `PartnerInfo_Json`.
    void ShowProfile(const auto& profile, EGender gender) {
        Badge->SetActive(profile.Badge.has_value());
        ShowFigure(gender, profile);
        ShowGang(profile.Gang);
        ShowScores(profile.SpeedPoints, profile.ShootingRange, profile.KDScore, profile.SpeedRecord);
    }
    void HideRecords();

private:
    void OnDisabled() override;
    void ShowFigure(EGender gender, const Appearance_Json& look);
    void ShowGang(const std::optional<std::string>& gang);
    void ShowScores(int64_t speedPoints, int shootingRange, int kdScore, int speedRecord);

    Ref<PortraitCamera> RenderCamera;
    // The circle that spins until the figure is dressed.
    Ref<Object> Loading;
    Ref<Object> Badge;
    Ref<TextComponent> GangText;
    Ref<TextComponent> SpeedPointsText;
    Ref<TextComponent> ShootingRangeText;
    Ref<TextComponent> KDScoreText;
    Ref<TextComponent> SpeedRecordText;
};

}  // namespace game
