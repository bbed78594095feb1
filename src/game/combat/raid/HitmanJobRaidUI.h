#pragma once

#include "engine/audio/AudioSource.h"
#include "engine/input/Input.h"
#include "engine/ui/controls/Button.h"
#include "game/combat/jobs/HitmanJobResult.h"
#include "game/combat/raid/RaidMap.h"
#include "game/combat/raid/RaidVitals.h"
#include "game/frame/text/Countdown.h"

namespace game {

class HitmanJobRaidGameplay;
class RaidPlayer;

// The raid's screen. Each frame it turns the finger into shots or taps, gives the enemies their turn, and shows the
// controls that suit where the player is.
class HitmanJobRaidUI : public Component {
public:
    void Initialize(HitmanJobRaidGameplay& raid);

    void Describe(Fields& fields) override;

    Ref<Countdown> TimerText;
    Ref<RaidVitals> Vitals;
    Ref<RaidMap> RoomMap;
    Ref<HitmanJobResult> Result;

private:
    void OnFrame() override;
    void OnLateFrame() override;
    RaidPlayer& Player() const;

    // These take the first finger, or null.
    void PullTrigger(const Touch* touch);
    void TapRoom(const Touch* touch);

    void ShowControls();
    void UpdateAmmoText();

    void OnClick_Cover();
    void OnClick_Reload();
    void OnClick_SwitchWeapon();
    void OnClick_RunAway();
    void OnCross_ShootingArea(int bIsInside) { bCanShoot = bIsInside; }

    Ref<Object> InCoverUI, OutCoverUI;
    Ref<Object> ShootingArea, AttackButton;
    Ref<Button> ReloadButton, SwitchWeaponButton;
    Ref<Object> ReloadHint;
    // An empty gun can only be reloaded, or swapped, behind cover.
    Ref<Object> CoverHint;
    Ref<TextComponent> AmmoText;
    Ref<Image> WeaponIcon;
    Ref<ScreenFlash> CoverFade;
    Ref<AudioSource> DryFireSoundSource;

    Ref<HitmanJobRaidGameplay> Base;
    bool bCanShoot = false;
    // As it was last shown.
    bool bIsExposed = false;
};

}  // namespace game
