#include "game/driving/Drive.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/Notifications.h"
#include "game/account/calls/Booking.h"
#include "game/frame/text/Countdown.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "game/stage/tutorial/TutorialManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Formats.h"
#include "strings/Gameplay.h"
#include "strings/UI.h"

namespace game {
namespace {

// The least time between the end of a run and its reward card.
constexpr int RESULT_DELAY = 3;

void RefreshPlaceHints() {
    if (GameManager::Instance && GameManager::Instance->CurrentPlace)
        GameManager::Instance->CurrentPlace->RefreshHints();
}

}  // namespace

void Drive::Describe(Fields& fields) {
    FIELDS(CountdownText, CountdownPlate);
}

// A new player whose first theft was cut short may try again at once: the tutorial allows nothing else.
bool Drive::IsOpen() const {
    return GetKind().NextTime <= Time::Now() || TutorialManager::IsAt(TutorialSteps::THEFT);
}

void Drive::OnClick(const TapHit&) {
    if (IsOpen()) OnTapped();
}

void Drive::ShowCountdown() {
    CountdownPlate->SetActive(!IsOpen());
    CountdownText->Start(GetKind().NextTime, Bound(this, [this] {
                             CountdownPlate->SetActive(false);
                             RefreshPlaceHints();
                         }));
}

void Drive::StartCooldown(TimeSpan length) {
    BookCooldown(GetKind().NextTime, length, GetKind().Notification);
    ShowCountdown();
    RefreshPlaceHints();
}

void Drive::Accept(std::string_view vehicleID, std::vector<std::string> film) {
    StartCooldown(GetKind().Cooldown);
    UIManager::BlackScreen();
    // The run waits for a sound, and should not have to wait for its pictures after that. Those of the film come first,
    // or they would come as it ends.
    for (const std::string_view key : {GameplayKeys::DriveGameplay, UIKeys::Drive, vehicleID}) film.emplace_back(key);
    SpawnHelper::Singleton->Prefetch(std::move(film));
    SoundManager::StopMusic(false);
}

bool Drive::ResumeCooldown(const Reply& reply) {
    const auto left = reply.Duration(JsonKeys::Time);
    if (!left) return false;
    StartCooldown(*left);
    UIManager::HideLoading();
    return true;
}

float Drive::DrawDistance(const std::vector<VehicleDistanceRange_Json>& ranges, int unlockLevel) {
    const auto& range = DistanceRangeOf(ranges, unlockLevel);
    return Random::Play().Range(range.MinDistance, range.MaxDistance);
}

void Drive::SpawnGameplay(const std::string& vehicleID, float roadLength) {
    const auto begin = [=, this](DriveGameplay& run) { run.Initialize(*this, DriveType, vehicleID, roadLength); };
    GameManager::Instance->StartGameplay<DriveGameplay>(GameplayKeys::DriveGameplay, Bound(this, begin));
}

void Drive::SendResult(const RunReport& report) {
    Arguments arguments;
    if (DriveType != EDriveType::StreetRace) arguments.Set("Type", DriveType);
    arguments.Set("Result", report.Outcome);
    arguments.Set("Damage", report.Damage);
    arguments.Set("PursuitTime", FormatData(Formats::TimeToString, report.PursuitTime));
    arguments.Set("SP", report.SpeedPoints);
    arguments.Set("AvgSpeed",
                  FormatData(Formats::Speed, static_cast<double>(report.SpeedRecordScore) / SPEED_RECORD_SCALE));
    const auto settle = [this, report](const Reply& reply) { return Settle(reply, report); };
    StartRoutine(
        GetKind().ResultLadder.Await(arguments, RESULT_DELAY, settle, std::bind_front(&Drive::OnResultFail, this)));
}

void Drive::BookSpeedRecord(const RunReport& report) {
    Account().SpeedRecordScore = std::max(Account().SpeedRecordScore, report.SpeedRecordScore);
}

void Drive::BookDailyJobs(const RunReport& report) {
    Account().DailyJobProgresses.Update(EDailyJobType::SpeedRecord, 0, report.SpeedRecordScore / SPEED_RECORD_SCALE);
    Account().DailyJobProgresses.Update(EDailyJobType::SpeedPoints, report.SpeedPoints);
}

void Drive::BookWear(VehicleInstance& vehicle, const Reply& reply, const RunReport& report) {
    vehicle.SpeedPoints = reply.Require<int64_t>(JsonKeys::VehicleSP);
    vehicle.CurrentArmor = report.Armor;
    vehicle.IncreaseCondition(report.PursuitTime, Account());
}

}  // namespace game
