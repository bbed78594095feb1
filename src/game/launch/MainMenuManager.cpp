#include "game/launch/MainMenuManager.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountListener.h"
#include "game/account/AccountManager.h"
#include "game/account/ads/AdManager.h"
#include "game/frame/Configurations.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/world/CameraController.h"
#include "game/launch/ConceptArt.h"
#include "game/launch/MainMenu.h"
#include "game/launch/MainMenuCouple.h"
#include "game/launch/Panels.h"
#include "game/launch/PrivacyPolicy.h"
#include "game/launch/StartGame.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Localization.h"

namespace game {
namespace {

constexpr float SET_UP_DELAY = 0.5f;
constexpr std::string_view CONCEPT_ART_FORMAT = "CA{0}";
constexpr int NUM_OF_CONCEPT_ARTS = 5;
constexpr float CONCEPT_ART_WAIT_TIME = 4;
constexpr float MUSIC_LEAD = 0.5f;
constexpr Vec3 NO_CONCEP_ART_CAM_LOCATION{0, -21, 0};
// The one that tells a new player where to begin.
constexpr int FIRST_TIP = 14;

const AccountListeners MAIN_MENU{{.OnIncompleteCharacter = [](bool bIsFullInitialization) {
    if (MainMenuManager::Instance) MainMenuManager::Instance->ReinitializeCharacter(bIsFullInitialization);
}}};

}  // namespace

void MainMenuManager::OnSetUp() {
    VersionText->SetText(Format(Formats::Version, Configurations::Version));
    UIManager::ShowLoading();
    StartRoutine(Reveal());
}

void MainMenuManager::OnDestroyed() {
    SoundManager::StopMusic(true);
}

Routine MainMenuManager::Reveal() {
    co_await Seconds(SET_UP_DELAY);
    PolicyPopup->Initialize();
    co_await Until([this] { return Couple->IsDressed() && UIManager::Instance->bIsInitialized; });

    SoundManager::PlayMusicFor(SoundManager::MAIN_MENU);
    UIManager::StartFadeOutScreen();
    if (PolicyPopup->bHasAcceptedPrivacyPolicy) {
        UIManager::HideLoading();
    } else {
        PolicyPopup->ShowDelay();
    }
}

void MainMenuManager::ReinitializeCharacter(bool bIsFullInitialization) {
    Main->ReinitializeCharacter(bIsFullInitialization);
}

void MainMenuManager::MoveCamera(Vec3 location) {
    CamController->MoveCamera(location, false, CamMovementSpeed);
}

void MainMenuManager::ChangeScene(std::string_view sceneName) {
    UIManager::ShowLoading();
    const std::string key = Format(CONCEPT_ART_FORMAT, Random::Looks().Range(1, NUM_OF_CONCEPT_ARTS + 1));
    const auto onSpawned = Bound(this, &MainMenuManager::OnConceptArtSpawned, std::string(sceneName));
    SpawnHelper::Spawn<ConceptArt>(key, nullptr, onSpawned);
}

void MainMenuManager::OnConceptArtSpawned(const std::string& sceneName, ConceptArt* art) {
    if (art) {
        art->Initialize(*CamController, Bound(this, &MainMenuManager::OnConceptArtShown));
    } else {
        CamController->MoveCamera(NO_CONCEP_ART_CAM_LOCATION);
    }
    SpawnHelper::Singleton->Prefetch(GameManager::StartContent());
    StartRoutine(LoadScene(sceneName, art));
}

void MainMenuManager::OnConceptArtShown() {
    StartMenu->OnConceptArtShown();
    const int tip = Account().Experience == 0 ? FIRST_TIP : Random::Looks().Range(1, NUM_OF_TIPS + 1);
    TipsText->UpdateText(Format(TextKeys::Tips, tip));
    TipsNumber->SetText(Format(Formats::Current_Max, tip, NUM_OF_TIPS));
    Tips->SetVisible(true);
}

Routine MainMenuManager::LoadScene(std::string sceneName, Ref<ConceptArt> art) {
    if (art) co_await Seconds(CONCEPT_ART_WAIT_TIME);
    co_await Until([] { return SpawnHelper::Singleton->IsPrefetched(); });
    Spawner::Get().LoadScene(sceneName, true);
    co_await Until([] { return IsNextSceneLoaded() && AdManager::Singleton->bIsInitialized; });

    // The cover ignores a darkening while it is still revealing art that came late.
    co_await Until([&art] { return (!art || art->IsShown()) && !UIManager::IsFading(); });
    SoundManager::StopMusic(false);
    // The music takes longer to fade than the picture, and nobody should have to wait for it in the dark.
    co_await Seconds(MUSIC_LEAD);
    UIManager::StartFadeInScreen();
    co_await Until([] { return UIManager::GetCurrentFadeAlpha() >= 1 && !SoundManager::IsPlayingMusic(); });
    Spawner::Get().ActivateScene();
}

void MainMenuManager::Describe(Fields& fields) {
    FIELDS(CamController, PolicyPopup, Main, StartMenu, Couple, VersionText, Tips, TipsText, TipsNumber);
    FIELDS(CamMovementSpeed);
}
REGISTER_COMPONENT(MainMenuManager);

}  // namespace game
