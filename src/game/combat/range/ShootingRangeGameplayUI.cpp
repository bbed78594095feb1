/*
 * Drives the four panels of a practice, of which ShowOnly leaves one visible. The player browses
 * the pistols, a start raises the chosen one and counts down, and only then is the gameplay told
 * to begin. It feeds time and score back in until it hands over the final figures, and the
 * result's button leads out through its GoBack.
 */
#include "game/combat/range/ShootingRangeGameplayUI.h"

#include "game/account/AccountManager.h"
#include "game/combat/range/ShootingRangeGameplay.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/Phrases.h"
#include "game/frame/ui/SceneUI.h"
#include "rules/combat/ShootingRange.h"
#include "strings/Formats.h"
#include "strings/Gameplay.h"
#include "strings/Localization.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr int COUNTDOWN_SECONDS = 3;

std::string Percentage(float share) {
    // Accuracy is a share, so 0.8 becomes 80.
    return Format(Formats::Percent, share * 100);
}

}  // namespace

void ShootingRangeGameplayUI::Initialize(ShootingRangeGameplay& base) {
    Base = &base;
    ShowOnly(*WeaponSelection);
    ShowWeapon();
    PersonalBestText->SetText(Format(Formats::Number, Account().ShootingRangeScore));
}

void ShootingRangeGameplayUI::ShowOnly(const CanvasGroup& panel) {
    // Compares addresses, so the panel must be one of these four, or all of them are hidden.
    for (const auto& each : {WeaponSelection, Countdown, HUD, Result}) each->SetVisible(each.Get() == &panel);
}

void ShootingRangeGameplayUI::ShowWeapon() {
    WeaponName->SetText(std::string(GameplayKeys::ShootingRangeWeaponNames.at(CurrentSelection)));
    WeaponImage->SetSprite(WeaponSprites.at(CurrentSelection));
    // These two limits keep CurrentSelection within the lists, as OnClick_ChangeWeapon checks
    // nothing itself.
    BrowseLeft->SetInteractable(CurrentSelection > 0);
    BrowseRight->SetInteractable(CurrentSelection + 1 < std::ssize(WeaponSprites));
}

void ShootingRangeGameplayUI::OnClick_ChangeWeapon(int increment) {
    CurrentSelection += increment;
    ShowWeapon();
    SoundManager::PlayBrowseSFX(increment);
}

void ShootingRangeGameplayUI::OnClick_Start() {
    Base->Effects->RaiseGun(CurrentSelection);
    SoundManager::PlayOneShotSFX(Sounds::ShootingRangeStart);
    StartRoutine(CountdownTimer());
}

Routine ShootingRangeGameplayUI::CountdownTimer() {
    ShowOnly(*Countdown);
    // Shows 3, 2 and 1 for a second each.
    for (int count = COUNTDOWN_SECONDS; count > 0; --count) {
        CountdownText->SetText(std::to_string(count));
        co_await Seconds(1);
    }
    ShowOnly(*HUD);
    // The clock does not run until this call, so the countdown costs no playing time.
    Base->StartGame();
}

void ShootingRangeGameplayUI::SetTime(float seconds) {
    // Cut, not rounded. 75.5 seconds are 7550 hundredths: 1 minute, 15 seconds and 50 hundredths.
    const auto hundredths = static_cast<int>(seconds * 100);
    TimeText->SetText(Format(Formats::Time_M_S_MS, hundredths / 6000, hundredths / 100 % 60, hundredths % 100));
}

void ShootingRangeGameplayUI::SetScore(int score, float accuracy) {
    ScoreText->SetText(Format(Formats::Number, score));
    AccuracyText->UpdateParameters({Percentage(accuracy)});
}

void ShootingRangeGameplayUI::EndGameResult(int score, float accuracy) {
    const int finalScore = FinalScore(score, accuracy);
    // Worked out here for display; the account takes its skill from the server's reply.
    const float skill = Account().ShootingRange.SkillMultiplier * static_cast<float>(finalScore);
    ResultScoreText->SetText(Format(Formats::Number, score));
    ResultAccuracyText->UpdateParameters({Percentage(accuracy)});
    ResultFinalScoreText->SetText(Format(Formats::Number, finalScore));
    // Compared while the account still has the old best, as the result is sent after this. An
    // equal score is no record.
    ResultNewPersonalBest->SetActive(Account().ShootingRangeScore < finalScore);
    ResultShootingSkillText->SetText(Format(Formats::Added, AsPercent(skill)));
    StartRoutine(RevealResult());
}

Routine ShootingRangeGameplayUI::RevealResult() {
    ShowOnly(*Result);
    Result->bInteractable = false;
    // Whoever is still tapping at targets must not dismiss the result unread.
    co_await SceneUI::AwaitCalm();
    Result->bInteractable = true;
}

void ShootingRangeGameplayUI::OnClick_OK() {
    Base->GoBack();
}

void ShootingRangeGameplayUI::Describe(Fields& fields) {
    FIELDS(WeaponSelection, Countdown, HUD, Result, WeaponSprites, WeaponImage, WeaponName, BrowseLeft, BrowseRight);
    FIELDS(PersonalBestText, CountdownText, TimeText, ScoreText, AccuracyText);
    FIELDS(ResultScoreText, ResultAccuracyText, ResultFinalScoreText, ResultShootingSkillText, ResultNewPersonalBest);
    HANDLERS(OnClick_ChangeWeapon, OnClick_Start, OnClick_OK);
}
REGISTER_COMPONENT(ShootingRangeGameplayUI);

}  // namespace game
