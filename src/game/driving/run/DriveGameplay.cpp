#include "game/driving/run/DriveGameplay.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/avatar/IngameVehicle.h"
#include "game/crime/BustedScene.h"
#include "game/crime/Interludes.h"
#include "game/driving/Drive.h"
#include "game/driving/Road.h"
#include "game/driving/ai/AIRacerController.h"
#include "game/driving/physics/VehicleLooks.h"
#include "game/driving/police/CopCarDetector.h"
#include "game/driving/police/PoliceDispatch.h"
#include "game/driving/run/DriveCamera.h"
#include "game/driving/run/DriveEffects.h"
#include "game/driving/run/DriveFinishLine.h"
#include "game/driving/run/DriveIndicators.h"
#include "game/driving/run/DriveRoad.h"
#include "game/driving/run/DriveTraffic.h"
#include "game/driving/ui/DriveBanner.h"
#include "game/driving/ui/DriveGameplayUI.h"
#include "game/frame/Utility.h"
#include "game/frame/text/Localization.h"
#include "game/stage/GameManager.h"
#include "game/stage/tutorial/TutorialManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Formats.h"
#include "strings/Places.h"
#include "strings/Sounds.h"
#include "strings/UI.h"

namespace game {
namespace {

constexpr int CHANCE_OF_COPS = 50;
constexpr int CHANCE_OF_COPS_STEP = 20;
constexpr int PERCENT = 100;
constexpr int PLAYER_LANE = 1;
constexpr int RIVAL_LANE = 2;
// How long the end of a run stays on the screen.
constexpr float END_DELAY = 3;
// Room for half a vehicle and the glow of its lights.
constexpr float OFFSTAGE = 3;

constexpr std::string_view TAKEDOWN_INFO = "takedown_info";
constexpr std::string_view TOTALED = "totaled";
constexpr std::string_view BUSTED = "busted";
constexpr std::string_view END_OF_THE_ROAD = "drive_wrecked";
constexpr std::string_view GOT_AWAY = "drive_got_away";

bool DrawCops() {
    int& chance = DriveGameplay::ChanceOfCops;
    const bool bAreCopsOn =
        Utility::GetRandomBooleanPercent(static_cast<float>(chance)) && TutorialManager::IsCompleted();
    chance = bAreCopsOn ? CHANCE_OF_COPS : std::min(chance + CHANCE_OF_COPS_STEP, PERCENT);
    return bAreCopsOn;
}

}  // namespace

int DriveGameplay::ChanceOfCops = CHANCE_OF_COPS;

REGISTER_COMPONENT(DriveGameplay);

void DriveGameplay::Describe(Fields& fields) {
    FIELDS(Roadway, FinishLine, Traffic, Police, View, Escort, Detector, Indicators, Effects);
    FIELDS(PlayerColor, RivalColor);
}

void DriveGameplay::Initialize(Drive& owner, EDriveType type, const std::string& carID, float roadLength) {
    IngameUI = &owner;
    Type = type;
    PursuitTheme = Random::Looks().Pick(Sounds::PursuitThemes);

    // A stolen vehicle is still unknown to the police. The player's own brings its heat along.
    WantedLevel heat;
    if (IsRace()) {
        MyVehicle = GameManager::Instance->CurrentVehicle;
        heat = Account().MyVehicles.at(MyVehicle->InstanceID).GetConditionLevel(Account());
    }
    Chase = Pursuit(Account().ConditionLevels, heat);

    SpawnVehicle(carID, IsRace() ? Opponent : MyVehicle);
    FinishLine->Setup(*this, roadLength);
    Traffic->Initialize(*this, Loads);
    if (DrawCops()) {
        Police->Initialize(*this);
    } else {
        Police->Owner().Destroy();
    }
    Loads.WhenAllDone(Bound(this, &DriveGameplay::OpenScreen));
}

void DriveGameplay::SpawnVehicle(const std::string& itemID, Ref<IngameVehicle>& vehicle) {
    const auto onSpawned = [&vehicle, itemID, onLoaded = Loads.Expect()](IngameVehicle* spawned) {
        const Vehicle* model = AllItems().AllVehicles.Find(itemID);
        if (!spawned || !model) return GameManager::Instance->AbandonUnloadedGameplay(itemID);
        vehicle = spawned;
        vehicle->Initialize(model, nullptr, onLoaded);
    };
    SpawnHelper::Spawn<IngameVehicle>(itemID, &Owner(), Bound(this, onSpawned));
}

void DriveGameplay::OpenScreen() {
    UIManager::OpenScreen<DriveGameplayUI>(UIKeys::Drive, this, [this](DriveGameplayUI& screen) {
        GameplayUI = &screen;
        LineUp();
        screen.Initialize(*this);
        // All that was fetched for the run has been spawned.
        SpawnHelper::Singleton->Prefetch({});

        UIManager::StartFadeOutScreen();
        PlayDriveMusic();
    });
}

void DriveGameplay::LineUp() {
    // A place may have scaled the player's own vehicle, and its top view with it.
    MyVehicle->UpdatePlacement(Places::Default);
    MyVehicle->ChangeVisibility(false);
    Player().CarBody->Place({0, Road::LANE_LOCATIONS_Y[PLAYER_LANE]}, 0);
    MyVehicle->SetupTopView(true);
    View->Follow(Player());
    Player().Owner().Find<VehicleLooks>()->Mark(PlayerColor);
    if (!Opponent) return;
    AIController::Seat<AIRacerController>(*this, *Opponent, Opponent->Item->ID).Begin(RIVAL_LANE);
    Opponent->Physics->Owner().Find<VehicleLooks>()->Mark(RivalColor);
}

void DriveGameplay::PlayDriveMusic() const {
    GameManager::Instance->ChangeMusic(IsRace() ? SoundManager::STREET_RACE : SoundManager::VEHICLE_THEFT,
                                       Sounds::DriveRandomMusics);
}

void DriveGameplay::OnFrame() {
    if (!GameplayUI || !MyVehicle) return;
    Escort->SetPosition(Player().Position());
    Indicators->UpdateIndicators(*this);
    Effects->Update(*this, View->GetJolt());
    Roadway->SetPace(Player().GetCurrentSpeedKPH() * Time::Scale());
    if (!IsLive()) return;

    Traffic->Update(Time::Delta());
    if (Police && !HasPlayerFinished()) Police->Update(Time::Delta());
    UpdatePursuit(Time::Delta());
    EndGameCheck();
}

void DriveGameplay::OnFixedStep() {
    if (!bIsStarted || !MyVehicle) return;
    Roadway->MoveBarriersTo(Player().Position().x);
    if (bHasEnded) return Player().BrakeToStop();
    if (!HasPlayerFinished()) AverageSpeed = (AverageSpeed + Player().GetCurrentSpeedKPH()) / 2;
}

void DriveGameplay::UpdatePursuit(float seconds) {
    const EPursuitPhase phase = Chase.Phase;
    const int level = Chase.CurrentConditionLevel;
    if (Chase.IsOn()) {
        Chase.Update(Detector->CheckDistances(), Player().GetCurrentSpeedKPH(), seconds);
    } else if (phase == EPursuitPhase::Unnoticed && Detector->IsCopAlongside()) {
        Chase.StartPursuit();
        Detector->BeginChase();
        GameplayUI->StartPursuitEffect();
    }

    if (Chase.CurrentConditionLevel != level) {
        Police->NextConditionLevel();
        GameplayUI->StartPursuitEffect();
    }
    if (Chase.Phase != phase) OnPursuitPhaseChanged();
}

void DriveGameplay::OnPursuitPhaseChanged() {
    if (Chase.Phase == EPursuitPhase::Hunted) {
        SoundManager::PlayMusic(PursuitTheme);
    } else if (Chase.Phase == EPursuitPhase::Cooldown) {
        SoundManager::PlayMusic(Sounds::CooldownTheme);
    } else if (Chase.Phase == EPursuitPhase::Escaped) {
        Police->Owner().Destroy();
        PlayDriveMusic();
        GameplayUI->StartPursuitEffect();
    }
}

void DriveGameplay::CountTakedown(const Vehicle& wreck, int speedPoints) {
    if (bHasEnded) return;
    ++Chase.ImmobilizedCopCars;
    Chase.PursuitSpeedPoints += speedPoints;
    GameplayUI->NewInfo(Localization::Text(TAKEDOWN_INFO, wreck.ItemName, Format(Formats::Number, speedPoints)));
}

void DriveGameplay::KeepBannerClear() const {
    GameplayUI->Banner->SetRaised(Player().Position().y < Road::CENTER_Y);
}

void DriveGameplay::EndGameCheck() {
    if (Chase.Phase == EPursuitPhase::Busted) {
        StartRoutine(ShowBustedScene(End(EDriveOutcome::Busted)));
    } else if (Player().IsWrecked()) {
        GameplayUI->NewInfo(Localization::Text(TOTALED));
        GameplayUI->Banner->Mourn(Chase.IsOn() ? BUSTED : END_OF_THE_ROAD);
        StartRoutine(FinishAfterDelay(End(Chase.IsOn() ? EDriveOutcome::Busted : EDriveOutcome::Wrecked)));
    } else if (HasPlayerFinished() && !Chase.IsOn()) {
        if (!IsRace()) GameplayUI->Banner->Celebrate(GOT_AWAY);
        StartRoutine(
            FinishAfterDelay(End(FinishLine->PlayerPosition == 1 ? EDriveOutcome::Success : EDriveOutcome::GaveUp)));
    }
}

void DriveGameplay::Abandon() {
    if (bHasEnded) return;
    // A race is decided at the line, while a stolen vehicle has yet to be got away with.
    const bool bHasWon = IsRace() && FinishLine->PlayerPosition == 1;
    const RunReport report = End(bHasWon ? EDriveOutcome::Success : EDriveOutcome::GaveUp);
    LeaveRoad();
    PlayWayHome(report.Outcome);
    IngameUI->SendResult(report);
}

RunReport DriveGameplay::End(EDriveOutcome outcome) {
    bHasEnded = true;
    VehiclePhysics& player = Player();
    player.bIsInvincible = true;
    player.Breaker.SwitchOff();
    player.SetSteering(0);
    KeepBannerClear();
    return {.Outcome = outcome,
            .Armor = std::max(player.GetArmor(), 0),
            .Damage = player.GetDamage(),
            .PursuitTime = Chase.TotalPursuitTime,
            .SpeedPoints = Chase.PursuitSpeedPoints,
            .SpeedRecordScore = static_cast<int>(AverageSpeed * SPEED_RECORD_SCALE)};
}

Routine DriveGameplay::FinishAfterDelay(RunReport report) {
    SoundManager::StopMusic(false);
    co_await Seconds(END_DELAY);
    LeaveRoad();
    PlayWayHome(report.Outcome);
    IngameUI->SendResult(report);
}

// A motorcycle's picture has no rider, so its thief is seen on foot.
void DriveGameplay::PlayWayHome(EDriveOutcome outcome) const {
    if (outcome == EDriveOutcome::Busted) return;
    const bool bHasCar = IsRace() ? outcome != EDriveOutcome::Wrecked : outcome == EDriveOutcome::Success;
    if (!bHasCar || MyVehicle->Item->Type == EVehicleType::Motorcycle) return PlayFlight();
    PlayDriveHome(MyVehicle->Picture(EVehicleRotation::Degrees200));
}

Routine DriveGameplay::ShowBustedScene(RunReport report) {
    Player().InstantSpeed(0);
    GameplayUI->Banner->Mourn(BUSTED);
    co_await Seconds(END_DELAY);
    LeaveRoad();
    SoundManager::StopMusic(false);

    BustedScene::Play(Chase.CurrentConditionLevel > 1 ? BustedScene::AFTER_CHASE : BustedScene::ON_FOOT,
                      Bound(IngameUI.Get(), &Drive::SendResult, report));
}

// The whole road stops here, so that no engine or siren is heard under what follows.
void DriveGameplay::LeaveRoad() {
    UIManager::ShowLoading();
    UIManager::BlackScreen();
    GameplayUI->Owner().SetActive(false);
    MyVehicle->DisableTopView();
    Owner().SetActive(false);
}

void DriveGameplay::FreeMemory() {
    if (MyVehicle) MyVehicle->DisableTopView();
    if (GameplayUI) GameplayUI->Owner().Destroy();
}

bool DriveGameplay::HasPlayerFinished() const {
    return FinishLine->PlayerPosition.has_value();
}

int DriveGameplay::CurrentPosition() const {
    return FinishLine->PlayerPosition.value_or(Player().CarFront().x < VehiclePhysics::Of(*Opponent).CarFront().x ? 1
                                                                                                                  : 2);
}

int DriveGameplay::Completed() const {
    const float share = Player().Position().x / FinishLine->Owner().Position().x;
    return static_cast<int>(std::clamp(share, 0.f, 1.f) * PERCENT);
}

VehiclePhysics& DriveGameplay::Player() const {
    return VehiclePhysics::Of(*MyVehicle);
}

bool DriveGameplay::IsPlayer(const Object& topView) const {
    return &topView == &Player().Owner();
}

bool DriveGameplay::IsContestant(const Object& topView) const {
    return IsPlayer(topView) || (Opponent && &topView == &Opponent->Physics->Owner());
}

float DriveGameplay::OffstageDistance() const {
    return View->SightAhead() + OFFSTAGE;
}

float DriveGameplay::Ahead(float distance) const {
    return Player().Position().x + Player().Heading() * std::max(distance, OffstageDistance());
}

bool DriveGameplay::IsBeyond(const Object& object, float distance) const {
    return std::abs(object.Position().x - Player().Position().x) > distance;
}

}  // namespace game
