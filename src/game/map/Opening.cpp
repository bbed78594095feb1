#include "engine/render/SpriteRenderer.h"
#include "engine/templates/Fields.h"
#include "game/frame/Utility.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "game/stage/hud/HudHold.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Sounds.h"

namespace game {
namespace {

// A new player's arrival in the city. It plays beside the start place, which stays the current one, and lasts as long
// as its music.
class Opening : public Place {
public:
    void Describe(Fields& fields) override {
        Place::Describe(fields);
        FIELDS(Airplane, GameText, AirplaneMovementSpeed);
    }

private:
    static constexpr Vec3 AIRPLANE_TARGET_LOCATION{12, -0.2f, 0};
    static constexpr float TITLE_START_Y = 4.5f;
    static constexpr float TITLE_END_Y = 5.2f;
    // In seconds from the start.
    static constexpr float AIRPLANE_TIME = 1;
    static constexpr float TITLE_START_TIME = 6;
    static constexpr float TITLE_END_TIME = 8;
    static constexpr float FADE_TIME = 10;

    void Prepare() override { GameText->Owner().SetActive(false); }

    void OnInitialized() override {
        GameManager::Instance->PlaySFXCallback(Sounds::Opening, true, Bound(this, &Opening::HandOver));
        Hud = {EHud::MenuBar, EHud::Statistics};
        StartRoutine(Animate());
        StartRoutine(FadeAway());
    }

    Routine Animate() {
        for (float time = 0;; time += Time::Delta()) {
            const float flight = time < AIRPLANE_TIME ? 0 : AirplaneMovementSpeed * Time::Delta();
            Airplane->SetLocalPosition(Utility::Approach(Airplane->LocalPosition(), AIRPLANE_TARGET_LOCATION, flight));

            const float shown = Utility::LinearGraph(TITLE_START_TIME, 0, TITLE_END_TIME, 1, time, true);
            Object& title = GameText->Owner();
            title.SetActive(shown > 0);
            title.SetLocalPosition({title.LocalPosition().x, std::lerp(TITLE_START_Y, TITLE_END_Y, shown)});
            GameText->SetOpacity(shown);
            co_await NextFrame();
        }
    }

    Routine FadeAway() {
        co_await Seconds(FADE_TIME);
        UIManager::StartFadeInScreen();
    }

    void HandOver() {
        GameManager::Instance->CurrentPlace->ResetCamera();
        GameManager::Instance->DefaultMusic();
        UIManager::BlackScreen();
        UIManager::StartFadeOutScreen();
        UIManager::ShowTutorial(ETutorialType::Welcome);
        Owner().Destroy();
    }

    Ref<Object> Airplane;
    Ref<SpriteRenderer> GameText;
    float AirplaneMovementSpeed = 1;
    HudHold Hud;
};
REGISTER_COMPONENT(Opening);

}  // namespace
}  // namespace game
