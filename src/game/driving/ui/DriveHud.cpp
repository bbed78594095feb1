/*
 * Copies the state of the run into the gauges every frame: speed, gear, armor, time, position,
 * progress, wanted level and speed breaker. Initialize must run first, since it fixes the unit of
 * speed and the armor bar's full length. Most values are simply written anew, but the stopwatch
 * and the throbbing ring build up their own time between frames. The speed breaker's sound and
 * reverb follow changes of its state only.
 */
#include "game/driving/ui/DriveHud.h"

#include "engine/templates/Fields.h"
#include "game/avatar/IngameVehicle.h"
#include "game/driving/run/DriveGameplay.h"
#include "game/driving/ui/PulsingNumber.h"
#include "game/frame/Utility.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/TimeText.h"
#include "strings/Formats.h"
#include "strings/Localization.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr std::string_view REAR_GEAR = "R";
// The ring round the wanted level throbs when the next level is near.
constexpr float THROB_FROM = 0.75f;
constexpr float THROB_SIZE = 0.15f;

}  // namespace

std::string GetStopwatchText(float seconds) {
    // Splits the time into minutes, seconds and hundredths, the last cut off and not rounded:
    // 83.456 seconds gives 1, 23 and 45.
    const std::chrono::hh_mm_ss time(std::chrono::round<TimeSpan>(std::chrono::duration<float>(seconds)));
    return Format(Formats::Time_M_S_MS, time.minutes().count(), time.seconds().count(), time.subseconds() / 10ms);
}

REGISTER_COMPONENT(DriveHud);

void DriveHud::Describe(Fields& fields) {
    FIELDS(SpeedText, GearText, ArmorText, ArmorSlider, Progress, TimeText, PositionText, CompletedText,
           CompletedSlider);
    FIELDS(ConditionLevelText, ConditionLevelProgress, SpeedBreakerAmount, SpeedBreakerSlider, SpeedBreakerOn);
}

void DriveHud::Initialize(const DriveGameplay& run) {
    // Kept for the whole run, so the label chosen here and the numbers worked out in ShowVehicle
    // stay in the same unit.
    bIsImperial = Localization::Singleton->IsImperial();
    SpeedText->UpdateText(bIsImperial ? TextKeys::Speed_MPH : TextKeys::Speed_KPH);
    ArmorSlider->SetMaxValue(static_cast<float>(run.MyVehicle->Item->Armor));
    PositionText->Owner().SetActive(run.IsRace());
}

void DriveHud::Update(const DriveGameplay& run) {
    ShowVehicle(run);
    ShowProgress(run);
    ShowConditionLevel(run);
    ShowSpeedBreaker(run);
}

void DriveHud::ShowVehicle(const DriveGameplay& run) {
    const VehiclePhysics& vehicle = run.Player();
    // The fraction is dropped before the conversion and again after it: 99.9 km/h shows as 99, or
    // as 61 in miles.
    const float speed = std::trunc(vehicle.GetCurrentSpeedKPH());
    SpeedText->UpdateParameters({static_cast<int>(bIsImperial ? speed * Utility::KPHToMPH : speed)});
    const int gear = vehicle.GetCurrentGear();
    GearText->SetText(gear == Gearbox::REVERSE ? std::string(REAR_GEAR) : std::to_string(gear));
    ArmorSlider->SetValue(static_cast<float>(vehicle.GetArmor()));
    // Reading the value back from the slider keeps the number and the bar in agreement.
    ArmorText->SetText(Format(Formats::Number, ArmorSlider->GetValue()));
}

void DriveHud::ShowProgress(const DriveGameplay& run) {
    Progress->SetActive(!run.HasPlayerFinished());
    // The clock adds up live frames only, so the countdown costs the player no time.
    if (run.IsLive()) ElapsedTime += Time::Delta();
    TimeText->SetText(GetStopwatchText(ElapsedTime));
    if (run.IsRace()) {
        // Before the start there is no order to report, so a placeholder stands in.
        PositionText->SetText(run.HasStarted() ? GetPositionText(run.CurrentPosition())
                                               : std::string(Formats::EmptyField));
    }
    CompletedSlider->SetValue(static_cast<float>(run.Completed()));
    CompletedText->UpdateParameters({run.Completed()});
}

void DriveHud::ShowConditionLevel(const DriveGameplay& run) {
    const float progress = run.Chase.CurrentConditionProgress;
    ConditionLevelText->Show(run.Chase.CurrentConditionLevel);
    ConditionLevelProgress->SetFill(progress);
    // Falling back to the threshold clears the time, so the ring returns to its plain size at once
    // and the next throb starts from there.
    ProgressPulseTime = progress > THROB_FROM ? ProgressPulseTime + Time::Delta() : 0;
    // The remainder runs from -0.15 to 0.15 and its absolute value makes an even rise and fall
    // every 0.3 seconds. At 0.2 seconds the remainder is -0.1, so the scale is 1.1.
    ConditionLevelProgress->Owner().SetLocalScale(1 + std::abs(std::remainder(ProgressPulseTime, 2 * THROB_SIZE)));
}

void DriveHud::ShowSpeedBreaker(const DriveGameplay& run) {
    const SpeedBreaker& breaker = run.Player().Breaker;
    SpeedBreakerAmount->SetFill(breaker.GetAmountRatio());
    SpeedBreakerSlider->SetValue(breaker.GetAmountRatio());
    // The active flag of SpeedBreakerOn doubles as the memory of the last state shown. It must be
    // updated below, or the sound and the reverb change would repeat every frame.
    if (breaker.IsOn() == SpeedBreakerOn->IsActiveSelf()) return;

    SpeedBreakerOn->SetActive(breaker.IsOn());
    if (breaker.IsOn()) {
        run.MyVehicle->ActivateReverbZone();
    } else {
        run.MyVehicle->DeactivateReverbZone();
    }
    SoundManager::PlayOneShotSFX(breaker.IsOn() ? Sounds::SpeedBreakerOn : Sounds::SpeedBreakerOff);
}

}  // namespace game
