/*
 * Takes the player from the preview through the choice of steering to the countdown, whose end
 * starts the run. A race skips the preview. From then on OnFrame passes the held controls to the
 * vehicle while the run is live, and then refreshes the gauges, hints and pursuit panel. Routines
 * handle whatever takes time: the wait for tilt permission, the countdown, the offer to quit and
 * the police flash.
 */
#include "game/driving/ui/DriveGameplayUI.h"

#include "engine/input/Input.h"
#include "engine/templates/Fields.h"
#include "game/avatar/IngameVehicle.h"
#include "game/driving/run/DriveGameplay.h"
#include "game/driving/ui/DriveBanner.h"
#include "game/driving/ui/DriveCoach.h"
#include "game/driving/ui/DriveHud.h"
#include "game/driving/ui/InfoStrip.h"
#include "game/driving/ui/PursuitPanel.h"
#include "game/frame/ColorLibrary.h"
#include "game/stage/tutorial/TutorialManager.h"
#include "strings/Formats.h"
#include "strings/Localization.h"

namespace game {
namespace {

constexpr int COUNTDOWN_SECONDS = 3;
constexpr float QUIT_OFFER_SECONDS = 3;
// Alpha per second: at 0.2, the way up to 0.1 takes half a second and the way back another half.
constexpr float PURSUIT_EFFECT_SPEED = 0.2f;
constexpr float PURSUIT_EFFECT_ALPHA = 0.1f;
// Within this tilt the steering is gentle; beyond it, it bites.
constexpr float GENTLE_TILT = 0.1f;

bool IsTiltAnswered() {
    return !Input::IsAccelerometerLocked();
}

float TiltSteering(float tilt) {
    // The sign is turned round on both branches. A tilt of 0.05 gives -0.05, but 0.25 gives -0.5,
    // as the square root lifts values below 1.
    return std::abs(tilt) < GENTLE_TILT ? -tilt : -std::copysign(std::sqrt(std::abs(tilt)), tilt);
}

}  // namespace

REGISTER_COMPONENT(DriveGameplayUI);

void DriveGameplayUI::Describe(Fields& fields) {
    FIELDS(Hud, Coach, Banner, PursuitStatus, InfoMessages, DriveCanvas, VehiclePreviewCanvas, ControlsCanvas);
    FIELDS(PreviewImage, PreviewText, MiddleScreenText, PursuitEffect, AbandonButtons, WayOut, Quit);
    FIELDS(AccelerometerButton, AccelerometerIcon, AccelerometerNotSupported, SteeringButtons);
    HANDLERS(OnClick_Continue, OnClick_Abandon, OnClick_Buttons, OnClick_Accelerometer, OnClick_SpeedBreaker);
    HANDLERS(OnPointerDown, OnPointerUp, OnClick_WayOut);
}

void DriveGameplayUI::OnEnabled() {
    // A pedal and a steering button have to be held at the same time.
    Input::SetMultiTouch(true);
}

void DriveGameplayUI::OnDisabled() {
    Input::SetMultiTouch(false);
}

void DriveGameplayUI::Initialize(DriveGameplay& run) {
    Base = &run;
    Hud->Initialize(run);
    DriveCanvas->SetVisible(false);
    VehiclePreviewCanvas->SetVisible(!run.IsRace());
    ControlsCanvas->SetVisible(run.IsRace());
    if (!run.IsRace()) ShowPreview();
    OfferTilt();
}

void DriveGameplayUI::OfferTilt() {
    const bool bCanTilt = Input::HasAccelerometer();
    AccelerometerButton->SetInteractable(bCanTilt);
    AccelerometerIcon->SetColor(bCanTilt ? Color() : ColorLibrary::Locked);
    AccelerometerNotSupported->SetActive(!bCanTilt);
}

void DriveGameplayUI::ShowPreview() {
    const IngameVehicle& stolen = *Base->MyVehicle;
    PreviewImage->SetSprite(stolen.GetPreviewSprite());
    PreviewText->UpdateParameters({stolen.Item->ItemName, Format(Formats::Money, stolen.Item->Price)});
    // Until the tutorial is completed, the stolen vehicle can't be given up from the preview.
    for (const auto& button : AbandonButtons) button->SetInteractable(TutorialManager::IsCompleted());
}

void DriveGameplayUI::OnClick_Continue() {
    VehiclePreviewCanvas->SetVisible(false);
    ControlsCanvas->SetVisible(true);
}

void DriveGameplayUI::OnClick_Buttons() {
    // A tilt request may still be waiting for its answer; left running, it could begin a second
    // countdown after this one.
    TiltRequest.Stop();
    StartRoutine(CountDown(false));
}

void DriveGameplayUI::OnClick_Accelerometer() {
    TiltRequest.Stop();
    TiltRequest = StartRoutine(TakeTilt());
}

// Asks for the sensor and waits until it is no longer locked. If there is still no accelerometer,
// OfferTilt greys the button out and the choice stays on screen, so the player can take the
// buttons instead. Otherwise the countdown runs as part of this routine.
Routine DriveGameplayUI::TakeTilt() {
    Input::AskForAccelerometer();
    co_await Until(IsTiltAnswered);
    if (!Input::HasAccelerometer()) co_return OfferTilt();
    co_await CountDown(true);
}

Routine DriveGameplayUI::CountDown(bool bUsesAccelerometer) {
    // The choice is settled before the run starts, since PassInputsOn reads it from the first live
    // frame.
    bIsUsingAccelerometer = bUsesAccelerometer;
    SteeringButtons->SetActive(!bUsesAccelerometer);
    ControlsCanvas->SetVisible(false);
    DriveCanvas->SetVisible(true);
    for (int left = COUNTDOWN_SECONDS; left > 0; --left) {
        MiddleScreenText->Show(TextKeys::FreeText, {left});
        co_await Seconds(1);
    }
    // The last number has to go before the run starts, or it would stay in the middle of the
    // screen.
    MiddleScreenText->ClearKey();
    Base->Start();
}

void DriveGameplayUI::OnClick_Abandon() {
    Base->Abandon();
}

// It takes a second tap, since a finger that strays would cost the vehicle or the bet.
Routine DriveGameplayUI::OfferToQuit() {
    Quit->SetActive(true);
    co_await Seconds(QUIT_OFFER_SECONDS);
    Quit->SetActive(false);
}

void DriveGameplayUI::OnClick_SpeedBreaker() {
    // Taps during the countdown or after the run would otherwise switch the speed breaker.
    if (Base->IsLive()) Base->Player().Breaker.Toggle();
}

void DriveGameplayUI::OnFrame() {
    // Frames may come before Initialize has set the run, or before the run has its vehicle.
    if (!Base || !Base->MyVehicle) return;
    if (Base->IsLive()) PassInputsOn();
    // What would do nothing any more would crowd the verdict.
    if (Base->HasEnded()) Coach->Owner().SetActive(false);
    // Nobody gets out of an arrest by giving up.
    WayOut->SetActive(!Base->HasEnded() && Base->Chase.PursuitState >= 0);
    Hud->Update(*Base);
    // The coach gets the throttle even when the run isn't live and the vehicle gets no input.
    Coach->Update(*Base, IsHeld(EDriveControls::Throttle));
    PursuitStatus->Update(*Base);
}

void DriveGameplayUI::PassInputsOn() const {
    VehiclePhysics& vehicle = Base->Player();
    vehicle.SetPedals(IsHeld(EDriveControls::Throttle), IsHeld(EDriveControls::Brake));
    if (bIsUsingAccelerometer) {
        vehicle.SetSteering(TiltSteering(Input::Acceleration().x));
    } else {
        vehicle.SteerByButtons(IsHeld(EDriveControls::Left), IsHeld(EDriveControls::Right));
    }
}

void DriveGameplayUI::NewInfo(std::string message) {
    InfoMessages->Add(std::move(message));
}

void DriveGameplayUI::StartPursuitEffect() {
    // A call during a flash is dropped, so repeated calls don't set the alpha back to 0.
    if (!Flash.IsRunning()) Flash = StartRoutine(FlashPursuitEffect());
}

Routine DriveGameplayUI::FlashPursuitEffect() {
    float alpha = 0;
    for (const float target : {PURSUIT_EFFECT_ALPHA, 0.f}) {
        // The exact comparison works because MoveToward stops on the target itself instead of
        // stepping past it.
        while (alpha != target) {
            alpha = MoveToward(alpha, target, PURSUIT_EFFECT_SPEED * Time::Delta());
            PursuitEffect->SetColor(ColorLibrary::PoliceBlue.WithAlpha(alpha));
            co_await NextFrame();
        }
    }
}

}  // namespace game
