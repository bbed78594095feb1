#include "game/combat/sniper/HitmanJobSniperUI.h"

#include "game/combat/AimedGun.h"
#include "game/combat/sniper/HitmanJobSniperGameplay.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/text/Localization.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr std::string_view CLUE_TARGET = "clue_target";
constexpr float ZOOM_PER_NOTCH = 0.5f;
constexpr Color FLASH_COLOR = Color::FromHex(0xffe3a3);

constexpr float SHOOT_SCOPE_SCALE = 1.3f;
constexpr float SHOOT_SCOPE_SCALE_TIME = 0.2f;
constexpr float SHOOT_SCOPE_ROTATION = 12.5f;
constexpr float SHOOT_SCOPE_ROTATION_START_TIME = 1;
constexpr float SHOOT_SCOPE_ROTATION_TIME = 0.5f;

// The scope jumps at the eye and settles.
float ScopeScale(float sinceShot) {
    return Lerp(SHOOT_SCOPE_SCALE, 1.f, std::min(std::abs(sinceShot / SHOOT_SCOPE_SCALE_TIME - 1), 1.f));
}

// Then the rifle tilts as its bolt is worked.
float ScopeTilt(float sinceShot) {
    const float time = std::clamp((sinceShot - SHOOT_SCOPE_ROTATION_START_TIME) / SHOOT_SCOPE_ROTATION_TIME, 0.f, 2.f);
    return SHOOT_SCOPE_ROTATION * (time <= 1 ? std::sqrt(time) : 1 - std::sqrt(time - 1));
}

std::string ZoomText(float level) {
    return Format(Formats::NumberofItem, Format(Formats::Percent, level));
}

}  // namespace

void HitmanJobSniperUI::Initialize(HitmanJobSniperGameplay& base) {
    Base = &base;
    ShowScope(false);
    WholeZoomLevel = static_cast<int>(ZoomSlider->GetValue());
    ZoomLevelText->SetText(ZoomText(ZoomSlider->GetValue()));
    RifleSleeves->SetColor(MySleeves());
    Portrait->SetSprite(base.RenderCamera->Picture());
    ClueTimer->Start(Time::Now() + Utility::TwoMinutes, Bound(this, &HitmanJobSniperUI::RevealClue));
}

void HitmanJobSniperUI::RevealClue() {
    const std::string action = Localization::Text(Base->Crowd->Clue());
    ClueText->Show(CLUE_TARGET, {Markup(ColorLibrary::Colored(action, ColorLibrary::GreenTextColor))});
    SoundManager::PlayOneShotSFX(Sounds::NewMessage);
}

void HitmanJobSniperUI::Swipe(Vec2 delta) {
    if (Base->bIsStarted) Base->View->UpdateCameraLocation(delta);
}

void HitmanJobSniperUI::Zoom(float change) {
    if (!Base->bIsStarted) return;
    if (bIsScopeOpened) return ZoomSlider->SetValue(ZoomSlider->GetValue() + change);
    if (change > 0) OnClick_OpenCloseScope();
}

void HitmanJobSniperUI::OnFrame() {
    if (Base && Input::Pinch() != 0) Zoom(Input::Pinch() * ZOOM_PER_NOTCH);
}

void HitmanJobSniperUI::OnClick_OpenCloseScope() {
    ShowScope(!bIsScopeOpened);
    SoundManager::PlayOneShotSFX(Sounds::Scope);
}

void HitmanJobSniperUI::ShowScope(bool bIsOpen) {
    bIsScopeOpened = bIsOpen;
    NoScopeUI->SetVisible(!bIsOpen);
    ScopeUI->SetVisible(bIsOpen);
    Base->Crowd->ShowClosely(bIsOpen);
    Base->View->Zoom(bIsOpen ? ZoomSlider->GetValue() : 1);
    Base->View->Narrow(bIsOpen);
}

void HitmanJobSniperUI::OnChange_ZoomLevel(float level) {
    // A finger may still be on the slider when another one fires, or closes the scope.
    if (!Base->bIsStarted) return;
    if (bIsScopeOpened) Base->View->Zoom(level);
    ZoomLevelText->SetText(ZoomText(level));
    const int whole = static_cast<int>(level);
    if (std::exchange(WholeZoomLevel, whole) != whole) SoundManager::PlayOneShotSFX(Sounds::ScopeZoom);
}

void HitmanJobSniperUI::OnClick_Fire() {
    Base->Fire();
}

void HitmanJobSniperUI::Freeze() {
    ClueTimer->Stop();
    for (const auto& group : Controls) group->bInteractable = false;
}

void HitmanJobSniperUI::Recoil() {
    MuzzleFlash->Show(FLASH_COLOR);
    StartRoutine(ShootAnimation());
}

Routine HitmanJobSniperUI::ShootAnimation() {
    for (float time = 0; Base; time += Time::Delta()) {
        ScopeBackground->SetLocalScale(ScopeScale(time));
        ScopeImage->SetLocalScale(ScopeScale(time));
        Base->View->Narrow(time > 2 * SHOOT_SCOPE_SCALE_TIME);
        ScopeImage->SetLocalAngle(ScopeTilt(time));
        if (time >= SHOOT_SCOPE_ROTATION_START_TIME + 2 * SHOOT_SCOPE_ROTATION_TIME) co_return;
        co_await NextFrame();
    }
}

void HitmanJobSniperUI::ShowResult(std::string_view resultText) {
    for (const auto& group : Controls) group->SetVisible(false);
    Result->Show(resultText);
}

void HitmanJobSniperUI::Describe(Fields& fields) {
    FIELDS(NoScopeUI, ScopeUI, Controls, ScopeBackground, ScopeImage, MuzzleFlash, ZoomSlider, ZoomLevelText);
    FIELDS(TimerText, RifleSleeves, Portrait, ClueText, ClueTimer, Result);
    HANDLERS(OnClick_OpenCloseScope, OnChange_ZoomLevel, OnClick_Fire);
}
REGISTER_COMPONENT(HitmanJobSniperUI);

}  // namespace game
