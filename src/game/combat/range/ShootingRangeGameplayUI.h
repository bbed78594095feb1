/*
 * Declares the practice screen, which shows one of four panels at a time and talks with the
 * gameplay in both directions: buttons call into it, and it calls back with the time, score and
 * result.
 */
#pragma once

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/controls/Button.h"
#include "game/frame/text/LocalizedText.h"

namespace game {

class ShootingRangeGameplay;

// The screen of a practice: the choice of a pistol, the count to the start, the score so far and the result.
class ShootingRangeGameplayUI : public Component {
public:
    // Must come before any button is used, as they reach the gameplay through Base.
    void Initialize(ShootingRangeGameplay& base);
    void SetTime(float seconds);
    void SetScore(int score, float accuracy);
    void EndGameResult(int score, float accuracy);

    void Describe(Fields& fields) override;

private:
    void ShowOnly(const CanvasGroup& panel);
    void ShowWeapon();
    void OnClick_ChangeWeapon(int increment);
    void OnClick_Start();
    Routine CountdownTimer();
    Routine RevealResult();
    void OnClick_OK();

    Ref<ShootingRangeGameplay> Base;
    Ref<CanvasGroup> WeaponSelection, Countdown, HUD, Result;

    // In the same order as the list of weapon names, since one index reads both.
    std::vector<Sprite> WeaponSprites;
    Ref<Image> WeaponImage;
    Ref<Button> BrowseLeft, BrowseRight;
    Ref<TextComponent> WeaponName, PersonalBestText, CountdownText, TimeText, ScoreText;
    Ref<LocalizedText> AccuracyText, ResultAccuracyText;
    Ref<TextComponent> ResultScoreText, ResultFinalScoreText, ResultShootingSkillText;
    Ref<Object> ResultNewPersonalBest;

    // Also the index that RaiseGun receives.
    int CurrentSelection = 0;
};

}  // namespace game
