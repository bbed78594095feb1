// Bringing the scene up, and changing its place and its vehicle.

#include "game/stage/GameManager.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/Notifications.h"
#include "game/account/Telemetry.h"
#include "game/account/items/Items.h"
#include "game/avatar/Character.h"
#include "game/avatar/CharacterAnimInstance.h"
#include "game/avatar/IngameVehicle.h"
#include "game/frame/world/CameraController.h"
#include "game/map/Map.h"
#include "game/map/Place.h"
#include "game/stage/tutorial/TutorialManager.h"
#include "game/stage/ui/UIManager.h"
#include "game/stage/world/InputHandler.h"
#include "strings/Characters.h"
#include "strings/Countries.h"
#include "strings/Places.h"
#include "strings/Popup.h"
#include "strings/SceneNames.h"
#include "strings/Sounds.h"
#include "strings/TelemetryKeys.h"

namespace game {
namespace {

std::string_view FigureKey() {
    return Account().ForGender(Characters::MaleCharacter_Side, Characters::FemaleCharacter_Side);
}

}  // namespace

// A null result goes to FailToLoad, and `onSpawned` is then never called. The key is copied
// because the callback may run after the caller's string is gone. `failure` stays a view, so pass
// only text that lasts, such as the PopupKeys used here.
template <class T>
void GameManager::SpawnOrFail(std::string_view key, std::string_view failure, std::function<void(T&)> onSpawned) {
    SpawnHelper::Spawn<T>(key, nullptr, Bound(this, [key = std::string(key), failure, onSpawned](T* spawned) {
                              spawned ? onSpawned(*spawned) : FailToLoad(failure, key);
                          }));
}

// The scene is covered first, then the popup gets ReloadGame as its action, so a failed load leads
// to a fresh start of the scene and not back into a half-built one.
void GameManager::FailToLoad(std::string_view failure, std::string_view key) {
    UIManager::ShowLoading();
    UIManager::BlackScreen();
    UIManager::SpawnPopup(BadNews(failure), ReloadGame);
    std::vector<Telemetry::ExtraParam> details;
    // The map is requested under one key only, so its name would add nothing to the report.
    if (failure != PopupKeys::MapNotLoaded) details.push_back({TelemetryKeys::Name, key});
    Telemetry::SendIngameReport(EIngameReportType::NotLoaded, failure, details);
}

void GameManager::ReloadGame() {
    Spawner::Get().LoadScene(SceneNames::Game);
}

std::string_view GameManager::HomePlace() {
    return Account().bHasBoughtMansion ? Places::Mansion : Places::Safehouse;
}

// Jail is asked about first, so it wins if both flags are set.
std::string_view GameManager::StartPlace() {
    if (Account().bIsInJail) return Places::JailCell;
    return Account().bIsInHospital ? Places::HospitalRoom : HomePlace();
}

// The country, the figure and the place are always in the list. A player with a current vehicle
// who is at the robbery step gets five keys, one with neither gets three.
std::vector<std::string> GameManager::StartContent() {
    std::vector<std::string> keys{std::string(Countries::USA), std::string(FigureKey()), std::string(StartPlace())};
    if (const auto& vehicle = Account().CurrentVehicle) keys.push_back(Account().MyVehicles.at(*vehicle).ItemID);
    if (TutorialManager::IsAt(TutorialSteps::ROBBERY)) keys.emplace_back(Places::Opening);
    return keys;
}

void GameManager::OnSetUp() {
    SoundManager::SetDirector(*this, Bound(this, &GameManager::DefaultMusic));
    UIManager::ShowLoading();
    // Expect() is called as the lambda is made, before StartGame runs, so the first wait there
    // already has the map to wait for.
    const auto onMap = [this, onReady = SetUp.Expect()](Map& map) {
        CurrentMap = &map;
        map.Initialize(onReady);
    };
    SpawnOrFail<Map>(Countries::USA, PopupKeys::MapNotLoaded, onMap);
    StartRoutine(StartGame());
    if (StartPlace() == Places::JailCell) Notifications::SetupNotification(Notifications::JAIL);
    if (StartPlace() == Places::HospitalRoom) Notifications::SetupNotification(Notifications::HOSPITAL);
    UIManager::OnHealthUpdated();
    UIManager::CheckHealthStatisticHint();
}

// The account's periodic refresh rests while a mini-game is the current one.
void GameManager::OnFrame() {
    if (!CurrentGameplay) Account().Refresh.StepData();
}

// A place turns to the map and the figure as it sets itself up, so those come first.
Routine GameManager::StartGame() {
    // Asked now, before the HUD's overlay ends a stay in hospital that ran out while the player was away.
    const std::string_view startPlace = StartPlace();
    co_await Until([this] { return SetUp.IsDone(); });
    SpawnCharacter(SetUp.Expect());
    co_await Until([this] { return SetUp.IsDone(); });
    ChangePlace(startPlace, SetUp.Expect());
    // Waits only until the place is spawned, not until it is initialized. The vehicle needs no
    // more than CurrentPlace for its placement, so both can finish side by side, and the next wait
    // covers them together with the HUD.
    co_await Until([this] { return CurrentPlace.Get() != nullptr; });
    ChangeVehicle(Account().CurrentVehicle, SetUp.Expect());
    co_await Until([this] { return SetUp.IsDone() && UIManager::Instance->bIsInitialized; });
    BeginPlay();
}

// `onSpawned` comes last, so StartGame does not go on to the place before the figure is dressed
// and CurrentCharacter is set.
void GameManager::SpawnCharacter(Action onSpawned) {
    SpawnOrFail<Character>(FigureKey(), PopupKeys::CharNotLoaded, [this, onSpawned](Character& figure) {
        CurrentCharacter = &figure;
        figure.InitializeMyCustomizations();
        figure.InitializeMyClothes();
        figure.AnimInstance->ResetControllerOnDeactivate(false);
        onSpawned();
    });
}

void GameManager::BeginPlay() {
    bIsGameStarted = true;
    UIManager::HideMapLegend();
    // Others may have something to tell since the last time.
    Account().Refresh.HurryData();
    const auto reveal = [] {
        UIManager::HideLoading();
        UIManager::StartFadeOutScreen();
    };
    const auto onOpening = Bound(this, [this, reveal](Place* opening) {
        // All that was fetched for the start has been spawned. Elsewhere in the city, the home would only take up
        // memory.
        SpawnHelper::Singleton->Prefetch({});
        // The opening reveals the screen itself once it is initialized, and the home's music is
        // not started. A null `opening` means that the robbery step is not due or that the spawn
        // failed; either way play begins at home.
        if (opening) return opening->Initialize(reveal);
        reveal();
        DefaultMusic();
    });
    if (!TutorialManager::IsAt(TutorialSteps::ROBBERY)) return onOpening(nullptr);
    SpawnHelper::Spawn<Place>(Places::Opening, nullptr, onOpening);
}

// The latest request wins. If request 4 is still loading when request 5 is made, the place of 4
// finds PlaceRequest at 5 and is destroyed on arrival, and its `onPlaceSpawned` is never called.
// The old place stays until the new one has arrived.
void GameManager::ChangePlace(std::string_view key, Action onPlaceSpawned) {
    bIsLoadingPlace = true;
    // The dialog's buttons lead into a screen of the place that is being left.
    UIManager::HidePayment();
    UIManager::CloseStats();
    EndGameplay();
    // SpawnGameplay compares this count too, so raising it also turns away a mini-game that is
    // still loading.
    const int request = ++PlaceRequest;
    SpawnOrFail<Place>(key, PopupKeys::PlaceNotLoaded, [this, request, onPlaceSpawned](Place& place) {
        if (request != PlaceRequest) return place.Owner().Destroy();
        if (CurrentPlace) CurrentPlace->Owner().Destroy();
        CurrentPlace = &place;
        place.Initialize(Bound(this, [this, request, onPlaceSpawned] {
            // A newer change may have begun during Initialize. bIsLoadingPlace then belongs to
            // that one and must stay set.
            if (request != PlaceRequest) return;
            // Cleared before the callback, so that a change of place begun in there keeps the flag
            // that it sets.
            bIsLoadingPlace = false;
            Invoke(onPlaceSpawned);
        }));
        // Needs the figure, which is why StartGame spawns it before the first place. The vehicle
        // may still be missing.
        CurrentCharacter->UpdatePlacement(place.PlaceName);
        if (CurrentVehicle) CurrentVehicle->UpdatePlacement(place.PlaceName);
    });
}

// Unlike in ChangePlace, an overtaken request still calls `onVehicleSpawned`, so nobody who waits
// for it is left hanging. Only a failed load leaves it out, and that ends in the popup that
// reloads the game.
void GameManager::ChangeVehicle(const std::optional<std::string>& instanceID, Action onVehicleSpawned) {
    // Counted even if nothing is spawned below, so a vehicle still on its way is dropped when the
    // player switches to none or back to the one shown.
    const int request = ++VehicleRequest;
    const auto& owned = Account().MyVehicles;
    // No ID and an ID that is not among the owned vehicles both give end(), and both remove the
    // vehicle.
    const auto instance = instanceID ? owned.find(*instanceID) : owned.end();
    if (instance == owned.end()) {
        if (CurrentVehicle) std::exchange(CurrentVehicle, nullptr)->Owner().Destroy();
        return Invoke(onVehicleSpawned);
    }
    if (CurrentVehicle && CurrentVehicle->InstanceID == *instanceID) return Invoke(onVehicleSpawned);

    // The owned entry is captured by value, as the iterator may no longer be valid when the
    // vehicle arrives.
    const auto onArrival = [this, request, onVehicleSpawned, instance = instance->second](IngameVehicle& vehicle) {
        if (request == VehicleRequest) {
            if (CurrentVehicle) CurrentVehicle->Owner().Destroy();
            CurrentVehicle = &vehicle;
            vehicle.Initialize(&AllItems().AllVehicles.At(instance.ItemID), &instance);
            vehicle.UpdatePlacement(CurrentPlace->PlaceName);
        } else {
            vehicle.Owner().Destroy();
        }
        Invoke(onVehicleSpawned);
    };
    SpawnOrFail<IngameVehicle>(instance->second.ItemID, PopupKeys::VehicleNotLoaded, onArrival);
}

void GameManager::SetCharacterVisibility(bool bIsVisible) {
    // Without a real change there is no fade either.
    if (!CurrentCharacter || CurrentCharacter->Owner().IsActiveSelf() == bIsVisible) return;
    // A screen that is already fully black is left to whoever made it so.
    if (UIManager::GetCurrentFadeAlpha() < 1) UIManager::StartFadeOutScreen();
    CurrentCharacter->Owner().SetActive(bIsVisible);
}

void GameManager::FadeToView(Vec3 camLocation, float camSize) {
    UIManager::StartFadeOutScreen();
    CamController->CutTo(camLocation, camSize);
}

void GameManager::OpenMap() {
    UIManager::StartFadeOutScreen();
    UIManager::CloseStats();
    UIManager::ShowMapLegend();
    Inputs->bIsMapOpened = true;
    CurrentMap->Open();
    if (!CurrentVehicle || !CurrentVehicle->Item) return SoundManager::PlayOneShotSFX(Sounds::OpenMap);
    // Every type other than a car gets the kickstand.
    SoundManager::PlayOneShotSFX(CurrentVehicle->Item->Type == EVehicleType::Car ? Sounds::CarDoor : Sounds::Kickstand);
}

// Lowers only the input flag. Transfer follows it with OnPlaceSelected for the map itself.
void GameManager::CloseMap() {
    Inputs->bIsMapOpened = false;
}

void GameManager::Describe(Fields& fields) {
    FIELDS(Inputs, CamController);
}
REGISTER_COMPONENT(GameManager);

}  // namespace game
