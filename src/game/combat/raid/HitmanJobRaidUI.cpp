/*
 * Runs the raid's input and enemy turns from one per-frame hook, and redraws the controls from a
 * second one. While the room holds enemies, the first touch can fire the gun, provided the player
 * is exposed, and then the room's AI runs; once the room is clear, the same touch only taps things
 * in it. The late hook reads the player and gun afresh, so nothing has to announce a change to it.
 * Initialize must come first, since both hooks return while Base is empty.
 */
#include "game/combat/raid/HitmanJobRaidUI.h"

#include "engine/ui/UserInterface.h"
#include "game/combat/raid/HitmanJobRaidGameplay.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/world/CameraController.h"
#include "game/stage/GameManager.h"
#include "game/stage/world/InputHandler.h"
#include "strings/Formats.h"

namespace game {
namespace {

// An automatic gun skips the touch's first frame and fires while the finger stays down; a
// semi-automatic one fires on that first frame alone, so each shot needs a new touch.
bool PullsTrigger(const Touch& touch, const WeaponProperties& gun) {
    if (gun.bIsSemiAutomatic) return touch.Phase == ETouchPhase::Began;
    return touch.Phase == ETouchPhase::Moved || touch.Phase == ETouchPhase::Stationary;
}

Color AmmoColor(const WeaponProperties& gun) {
    if (gun.SpareAmmo == WeaponProperties::UNLIMITED) return {};
    if (!gun.IsLoaded() && gun.SpareAmmo == 0) return ColorLibrary::UIBlackNoAlpha;
    return gun.IsLow() ? ColorLibrary::YellowTextColor : Color();
}

}  // namespace

void HitmanJobRaidUI::Initialize(HitmanJobRaidGameplay& raid) {
    Base = &raid;
    RoomMap->Initialize(raid.Plan());
}

RaidPlayer& HitmanJobRaidUI::Player() const {
    return *Base->Player;
}

void HitmanJobRaidUI::OnFrame() {
    if (!Base || !Base->bIsStarted) return;
    const Touch* touch = Input::Touches().empty() ? nullptr : &Input::Touches().front();
    if (Base->CurrentRoom->IsClear()) return TapRoom(touch);
    if (Player().CanTakeDamage()) PullTrigger(touch);
    Base->CurrentRoom->ExecuteAI();
}

void HitmanJobRaidUI::PullTrigger(const Touch* touch) {
    WeaponProperties& gun = Player().CurrentWeapon().Properties;
    // bCanShoot starts false and changes only through OnCross_ShootingArea, so no touch counts
    // until the area has reported one inside.
    const bool bIsShooting = touch && bCanShoot && PullsTrigger(*touch, gun);
    if (bIsShooting && !gun.IsLoaded()) {
        // A held finger comes here every frame, so an automatic gun lets the click finish before
        // it sounds again.
        if (gun.bIsSemiAutomatic || !DryFireSoundSource->IsPlaying()) DryFireSoundSource->Play();
    } else if (bIsShooting && gun.CurrentDelay <= 0) {
        Player().Shoot(GameManager::Instance->CamController->GetCamera().ScreenToWorld(touch->Position));
    } else {
        // The wait runs down only here: 0.1 at 0.04 a frame goes 0.06, 0.02, 0, and the next frame
        // can fire. A semi-automatic tap that lands during the wait is lost, not saved up.
        gun.CurrentDelay = std::max(gun.CurrentDelay - Time::Delta(), 0.f);
    }
}

// The finger that fired the last shot came down on the shooting area, so its lifting is no tap.
void HitmanJobRaidUI::TapRoom(const Touch* touch) {
    if (!touch || touch->Phase != ETouchPhase::Ended || UserInterface::Get().OwnsFinger(touch->Finger)) return;
    if (const auto hit = InputHandler::HitAt(touch->Position))
        hit->Target.FindInParents<IInteractable>()->OnClick(*hit);
}

// After the animation, whose events end a change of cover and a reload.
void HitmanJobRaidUI::OnLateFrame() {
    if (!Base) return;
    // The blink hides the cut between the player's figure and their own eyes.
    if (std::exchange(bIsExposed, Player().CanTakeDamage()) != Player().CanTakeDamage()) {
        // The exchange stores the new state and returns the old, so this runs once for each
        // change, going out or coming in.
        CoverFade->Show(ColorLibrary::UIBlackNoAlpha);
    }
    ShowControls();
    UpdateAmmoText();
}

void HitmanJobRaidUI::ShowControls() {
    RaidPlayer& player = Player();
    // During a change of cover the panel already up stays up. OutCoverUI itself remembers which,
    // so it must be read before the calls below set it.
    const bool bIsOut = player.IsMoving() ? OutCoverUI->IsActiveSelf() : player.CanTakeDamage();
    // In a clear room only the ways out beckon.
    for (const auto& weaponry : {ShootingArea, AttackButton}) weaponry->SetActive(!Base->CurrentRoom->IsClear());
    InCoverUI->SetActive(Base->bIsStarted && !bIsOut);
    OutCoverUI->SetActive(Base->bIsStarted && bIsOut);
    ReloadButton->SetInteractable(player.CanReload());
    ReloadHint->SetActive(player.CanReload() && player.CurrentWeapon().Properties.IsLow());
    CoverHint->SetActive(!player.CurrentWeapon().Properties.IsLoaded());
    SwitchWeaponButton->SetInteractable(player.CanSwitchWeapon());
}

void HitmanJobRaidUI::UpdateAmmoText() {
    const WeaponProperties& gun = Player().CurrentWeapon().Properties;
    const bool bIsUnlimited = gun.SpareAmmo == WeaponProperties::UNLIMITED;
    AmmoText->SetText(Format(bIsUnlimited ? Formats::Number : Formats::Ratio, gun.CurrentAmmo, gun.SpareAmmo));
    AmmoText->SetColor(AmmoColor(gun));
    WeaponIcon->SetSprite(Player().CurrentWeapon().Model->GetStoreSprite());
}

void HitmanJobRaidUI::OnClick_Cover() {
    if (Base->bIsStarted) Player().ChangeCover();
}

void HitmanJobRaidUI::OnClick_Reload() {
    if (Base->bIsStarted) Player().Reload();
}

void HitmanJobRaidUI::OnClick_SwitchWeapon() {
    if (Base->bIsStarted) Player().SwitchWeapon();
}

void HitmanJobRaidUI::OnClick_RunAway() {
    if (Player().IsSafe()) Base->EndGame(HitmanJobRaidGameplay::EEnding::RanAway);
}

void HitmanJobRaidUI::Describe(Fields& fields) {
    FIELDS(TimerText, Vitals, RoomMap, Result, InCoverUI, OutCoverUI, ShootingArea, AttackButton);
    FIELDS(ReloadButton, SwitchWeaponButton, ReloadHint, CoverHint, AmmoText, WeaponIcon, CoverFade,
           DryFireSoundSource);
    HANDLERS(OnClick_Cover, OnClick_Reload, OnClick_SwitchWeapon, OnClick_RunAway, OnCross_ShootingArea);
}
REGISTER_COMPONENT(HitmanJobRaidUI);

}  // namespace game
