#pragma once

#include <string>

#include "game/frame/Singleton.h"

namespace engine {
class CanvasGroup;
class TextComponent;
}  // namespace engine

namespace game {

class CameraController;
class ConceptArt;
class LocalizedText;
class MainMenu;
class MainMenuCouple;
class PrivacyPolicy;
class StartGame;

// Directs the "MainMenu" scene: reveals it, moves its camera along the street, and hands over to the game.
class MainMenuManager : public SceneDirector<MainMenuManager> {
public:
    static constexpr int NUM_OF_TIPS = 21;

    // Reopens character creation for an account whose character is incomplete.
    void ReinitializeCharacter(bool bIsFullInitialization);
    // Glides to one of the locations in Panels.h.
    void MoveCamera(Vec3 location);
    // Covers the wait for the scene with a piece of concept art and a tip.
    void ChangeScene(std::string_view sceneName);

    void Describe(Fields& fields) override;

    Ref<CameraController> CamController;

private:
    void OnSetUp() override;
    void OnDestroyed() override;
    Routine Reveal();

    void OnConceptArtSpawned(const std::string& sceneName, ConceptArt* art);
    void OnConceptArtShown();
    Routine LoadScene(std::string sceneName, Ref<ConceptArt> art);

    Ref<PrivacyPolicy> PolicyPopup;
    Ref<MainMenu> Main;
    Ref<StartGame> StartMenu;
    Ref<MainMenuCouple> Couple;
    Ref<TextComponent> VersionText;
    Ref<CanvasGroup> Tips;
    Ref<LocalizedText> TipsText;
    Ref<TextComponent> TipsNumber;
    // World units a second.
    float CamMovementSpeed = 1;
};

}  // namespace game
