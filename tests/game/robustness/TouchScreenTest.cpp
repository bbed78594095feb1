// Fingers as the system reports them. Every other test feeds the game's input itself.

#include <SDL2/SDL.h>

#include "engine/window/desktop/GlWindow.h"
#include "engine/window/desktop/InputFeed.h"
#include "game/frame/world/CameraController.h"
#include "game/map/Map.h"
#include "game/stage/GameManager.h"
#include "playtest/driver/Arguments.h"
#include "playtest/driver/Finger.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

// A system numbers fingers as it likes.
constexpr SDL_FingerID THUMB = 4'000'000'007, INDEX = 12;
// The one touch screen that SDL can be made to believe in.
constexpr SDL_TouchID TOUCH_SCREEN = SDL_MOUSE_TOUCHID;
constexpr SDL_TouchID OTHER_DEVICE = 99;

class TouchScreenTest : public GameTest {
protected:
    TouchScreenTest() {
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "1");
        Play("start veteran");
    }

    // It is never closed: the graphics driver would fail the leak check.
    static const GlWindow& TheWindow() {
        static const GlWindow* const window =
            new GlWindow({.Size = playtest::SessionOptions().ScreenSize, .bIsHeadless = true});
        return *window;
    }

    // From 0 to 1 each way, from the top left.
    static void Report(SDL_EventType type, SDL_FingerID finger, Vec2 at, SDL_TouchID device = TOUCH_SCREEN) {
        SDL_Event event{.tfinger = {.type = type, .touchId = device, .fingerId = finger, .x = at.x, .y = at.y}};
        ASSERT_EQ(SDL_PushEvent(&event), 1);
    }

    void RunFrames(int frames = 1) {
        for (SDL_Event event; SDL_PollEvent(&event);) Feed.Handle(event);
        Session.RunFrames(frames);
    }

    void Tap(std::string_view target, SDL_TouchID device = TOUCH_SCREEN) {
        playtest::Arguments name(target);
        const Vec2 fromBottom = playtest::Aim(Session, name) / Session.Options.ScreenSize;
        for (const auto type : {SDL_FINGERDOWN, SDL_FINGERUP}) {
            Report(type, INDEX, {fromBottom.x, 1 - fromBottom.y}, device);
        }
        RunFrames(playtest::Session::FramesIn(2));
    }

    // Returns by how much the view has grown.
    float Pinch(float from, float to) {
        const auto place = [this](SDL_EventType type, float apart) {
            Report(type, THUMB, {(1 - apart) / 2, 0.5f});
            Report(type, INDEX, {(1 + apart) / 2, 0.5f});
            RunFrames();
        };
        const float before = GameManager::Instance->CamController->GetCameraSize();
        Report(SDL_FINGERDOWN, THUMB, {(1 - from) / 2, 0.5f});
        RunFrames();
        Report(SDL_FINGERDOWN, INDEX, {(1 + from) / 2, 0.5f});
        RunFrames();
        place(SDL_FINGERMOTION, to);
        place(SDL_FINGERUP, to);
        RunFrames();
        return GameManager::Instance->CamController->GetCameraSize() - before;
    }

    static bool IsMapOpen() { return GameManager::Instance->CurrentMap->bIsOpen; }

    InputFeed Feed{TheWindow()};
};

TEST_F(TouchScreenTest, OneFingerTapsAndTwoZoom) {
    Tap("Exit", OTHER_DEVICE);
    EXPECT_FALSE(IsMapOpen());
    Tap("Exit");
    ASSERT_TRUE(IsMapOpen());

    EXPECT_LT(Pinch(0.1f, 0.4f), 0);
    EXPECT_GT(Pinch(0.4f, 0.1f), 0);

    // Neither finger is left down.
    Tap("GasStation");
    Play("at GasStation");
}

}  // namespace
}  // namespace game
