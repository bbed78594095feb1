/*
 * Declares the screen that sits between the player's fingers and the run. Pointer events only set
 * flags in HeldControls, which are read once a frame, so several controls can be held together.
 * Clicks move the screen through its stages, and the longer stages run as routines whose handles
 * are kept here. Initialize has to supply the run before frames have any effect.
 */
#pragma once

#include <array>
#include <vector>

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/controls/Button.h"
#include "game/frame/text/LocalizedText.h"

namespace game {

class DriveBanner;
class DriveCoach;
class DriveGameplay;
class DriveHud;
class InfoStrip;
class PursuitPanel;

// The values index HeldControls, so a new control needs a larger array there as well as its name
// in ENUM_NAMES.
enum class EDriveControls { Throttle, Brake, Left, Right };
ENUM_NAMES(EDriveControls, Throttle, Brake, Left, Right);

// The screen of a run: the stolen vehicle's preview, the choice of steering, the countdown, and then the controls,
// which it passes on to the player's vehicle.
class DriveGameplayUI : public Component {
public:
    void Initialize(DriveGameplay& run);
    void NewInfo(std::string message);
    void StartPursuitEffect();

    void Describe(Fields& fields) override;

    Ref<DriveBanner> Banner;

private:
    void OnFrame() override;
    void OnEnabled() override;
    void OnDisabled() override;

    // The handlers are listed by name in Describe, so a renamed or added one must be changed there
    // too.
    void OnClick_Continue();
    void OnClick_Abandon();
    void OnClick_WayOut() { QuitOffer = StartRoutine(OfferToQuit()); }
    void OnClick_Buttons();
    void OnClick_Accelerometer();
    void OnClick_SpeedBreaker();
    void OnPointerDown(EDriveControls control) { HeldControls[static_cast<size_t>(control)] = true; }
    void OnPointerUp(EDriveControls control) { HeldControls[static_cast<size_t>(control)] = false; }

    // Tells the state at this moment, not whether the control was pressed since the last frame.
    bool IsHeld(EDriveControls control) const { return HeldControls[static_cast<size_t>(control)]; }
    void ShowPreview();
    void OfferTilt();
    Routine TakeTilt();
    Routine CountDown(bool bUsesAccelerometer);
    Routine FlashPursuitEffect();
    Routine OfferToQuit();
    void PassInputsOn() const;

    Ref<DriveHud> Hud;
    Ref<DriveCoach> Coach;
    Ref<PursuitPanel> PursuitStatus;
    Ref<InfoStrip> InfoMessages;
    Ref<CanvasGroup> DriveCanvas;
    Ref<CanvasGroup> VehiclePreviewCanvas;
    Ref<CanvasGroup> ControlsCanvas;
    Ref<Image> PreviewImage;
    Ref<LocalizedText> PreviewText;
    Ref<LocalizedText> MiddleScreenText;
    Ref<Image> PursuitEffect;
    std::vector<Ref<Button>> AbandonButtons;
    Ref<Object> WayOut, Quit;
    Ref<Button> AccelerometerButton;
    Ref<Image> AccelerometerIcon;
    Ref<Object> AccelerometerNotSupported;
    Ref<Object> SteeringButtons;

    // Null until Initialize; OnFrame checks it, while the click handlers use it unchecked.
    Ref<DriveGameplay> Base;
    // Flash is asked whether it still runs, and TiltRequest is stopped whenever the player chooses
    // again.
    RoutineHandle Flash, QuitOffer, TiltRequest;
    std::array<bool, 4> HeldControls{};
    // Set by CountDown; it decides whether PassInputsOn reads the tilt or the left and right
    // flags.
    bool bIsUsingAccelerometer = false;
};

}  // namespace game
