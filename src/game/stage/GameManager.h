#pragma once

#include <optional>
#include <span>
#include <string>

#include "game/frame/Singleton.h"
#include "game/frame/assets/PendingLoads.h"
#include "game/frame/assets/SpawnHelper.h"
#include "game/frame/sound/SoundManager.h"
#include "game/stage/ui/ActivityResult.h"
#include "game/stage/world/GameplayBase.h"

namespace game {

class CameraController;
class Character;
class IngameVehicle;
class InputHandler;
class Map;
class Place;
struct HospitalStay;
struct JailTerm;

// Directs the "Game" scene: brings it up, moves the player between places, and holds what all features share.
class GameManager : public SceneDirector<GameManager> {
public:
    Ref<InputHandler> Inputs;
    Ref<CameraController> CamController;
    Ref<Map> CurrentMap;
    Ref<Character> CurrentCharacter;
    Ref<IngameVehicle> CurrentVehicle;
    Ref<Place> CurrentPlace;
    Ref<GameplayBase> CurrentGameplay;

    bool bIsGameStarted = false;
    bool bIsLoadingPlace = false;

    static void ReloadGame();
    // The mansion once it is bought, and until then the safehouse.
    static std::string_view HomePlace();
    // Where the scene begins: at home, unless a sentence or a hospital stay is running.
    static std::string_view StartPlace();
    // The templates of all that it begins with.
    static std::vector<std::string> StartContent();

    void SetCharacterVisibility(bool bIsVisible);
    // Another view of the same place, revealed from black.
    void FadeToView(Vec3 camLocation, float camSize);

    void OpenMap();
    void CloseMap();

    // Hiding the change, and revealing the new place once it is in, is up to the caller.
    void ChangePlace(std::string_view key, Action onPlaceSpawned = {});
    // Swaps only the vehicle that is shown.
    void ChangeVehicle(const std::optional<std::string>& instanceID, Action onVehicleSpawned = {});

    // Spawns a mini-game, makes it the current one and hides the HUD for it. `onStarted` is skipped if the player has
    // been taken elsewhere meanwhile. One that cannot be had ends at home, with a popup.
    template <std::derived_from<GameplayBase> T>
    void StartGameplay(std::string_view key, std::type_identity_t<std::function<void(T&)>> onStarted) {
        SpawnGameplay(key,
                      [onStarted = std::move(onStarted)](GameplayBase& game) { onStarted(dynamic_cast<T&>(game)); });
    }
    // For what a mini-game cannot do without. If it cannot be had, the game ends at home, with a popup.
    template <class T>
    void SpawnForGameplay(std::string_view key, Object& parent,
                          std::type_identity_t<std::function<void(T&)>> onSpawned) {
        const auto onArrival = [this, key = std::string(key), onSpawned = std::move(onSpawned)](T* part) {
            part ? onSpawned(*part) : AbandonUnloadedGameplay(key);
        };
        SpawnHelper::Spawn<T>(key, &parent, Bound(this, onArrival));
    }
    // Frees and destroys the mini-game, if there is one. Every change of place does this.
    void EndGameplay();
    // Goes home without a result, and explains why with that popup.
    void AbandonGameplay(std::string_view popup);
    // The same for a mini-game that lacks something that it needs.
    void AbandonUnloadedGameplay(std::string_view missingKey);

    // The ends of an activity. Each ends the mini-game at once, and reveals the new place.
    void GotoSafehouse(const ActivityResult& result);
    void GotoJail(const JailTerm& term, const ActivityResult& result);
    void GoToHospital(const HospitalStay& stay, const ActivityResult& result);
    void SendResultFail(Action onSafehouseSpawned = {});

    // True when the reply is a penalty, which is then carried out: the caller has nothing more to do with it.
    bool CheckHospitalJailTimeFromJson(const boost::json::value& functionResult);
    // For what cannot be done from hospital or jail. True when the player is in either, and has been told so.
    static bool WarnIfConfined();

    void DefaultMusic();
    void ChangeMusic(SoundManager::EMusicContext id, std::span<const std::string_view> randomMusics = {});
    // Plays a sound and reports when it has ended.
    void PlaySFXCallback(std::string_view sound, bool bIsOneShot, Action onSoundEnd);
    // A few steps to cover a change behind a black screen. With `bFadeOut` the screen is revealed after them.
    void FootstepsSFX(bool bFadeOut, Action onSoundEnd = {});
    void RunSFX(bool bFadeOut, Action onSoundEnd = {});
    void TravelFX();
    // For the player's gender.
    static std::string_view RunAwaySound();

    void Describe(Fields& fields) override;

private:
    void OnSetUp() override;
    void OnFrame() override;
    void SpawnCharacter(Action onSpawned);
    Routine StartGame();
    void BeginPlay();

    // What cannot be had gets a popup that reloads the game.
    template <class T>
    void SpawnOrFail(std::string_view key, std::string_view failure, std::function<void(T&)> onSpawned);
    static void FailToLoad(std::string_view failure, std::string_view key);

    void SpawnGameplay(std::string_view key, std::function<void(GameplayBase&)> onStarted);
    void Transfer(std::string_view place, Action onArrival);
    void Admit(const HospitalStay& stay, Action onArrival);
    void Imprison(const JailTerm& term, bool bHasTriedEscape, Action onArrival);
    void ApplyHospitalPenalty(const boost::json::value& penalty);
    void ApplyJailPenalty(const boost::json::value& penalty);

    Routine PlaySFX(std::string sound, bool bIsOneShot, Action onSoundEnd);
    Routine PlaySteps(int count, float pace, bool bFadeOut, Action onSoundEnd);
    Routine PlayTravelFX();

    PendingLoads SetUp;
    // Only the latest of several changes under way counts.
    int PlaceRequest = 0;
    int VehicleRequest = 0;
};

inline CameraController& SceneCamera() {
    return *GameManager::Instance->CamController;
}

}  // namespace game
