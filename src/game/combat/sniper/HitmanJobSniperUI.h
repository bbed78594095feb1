#pragma once

#include "engine/ui/controls/Slider.h"
#include "game/combat/ScreenFlash.h"
#include "game/combat/jobs/HitmanJobResult.h"
#include "game/frame/text/Countdown.h"

namespace game {

class HitmanJobSniperGameplay;

// The sniper's screen: the wide view and the scope, the target's photo, and the clue that comes in later.
class HitmanJobSniperUI : public Component {
public:
    void Initialize(HitmanJobSniperGameplay& base);
    // In layout units.
    void Swipe(Vec2 delta);
    // Raises the scope, and then changes how many times it magnifies.
    void Zoom(float change);
    // Once the job is over, no control does anything.
    void Freeze();
    void Recoil();
    void ShowResult(std::string_view resultText);

    void Describe(Fields& fields) override;

    Ref<Countdown> TimerText;
    Ref<HitmanJobResult> Result;

private:
    void OnFrame() override;
    void OnClick_OpenCloseScope();
    void OnChange_ZoomLevel(float level);
    void OnClick_Fire();
    void ShowScope(bool bIsOpen);
    void RevealClue();
    Routine ShootAnimation();

    Ref<HitmanJobSniperGameplay> Base;
    Ref<CanvasGroup> NoScopeUI, ScopeUI;
    // The controls that give way to the result.
    std::vector<Ref<CanvasGroup>> Controls;
    Ref<Object> ScopeBackground, ScopeImage;
    Ref<ScreenFlash> MuzzleFlash;
    Ref<Slider> ZoomSlider;
    Ref<TextComponent> ZoomLevelText;
    Ref<Image> RifleSleeves, Portrait;
    Ref<LocalizedText> ClueText;
    Ref<Countdown> ClueTimer;

    int WholeZoomLevel = 0;
    bool bIsScopeOpened = false;
};

}  // namespace game
