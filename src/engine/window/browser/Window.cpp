#include "engine/window/browser/Window.h"

#include <emscripten.h>
#include <emscripten/html5_webgl.h>

#include <algorithm>
#include <stdexcept>
#include <utility>

#include "engine/Engine.h"
#include "engine/core/Display.h"
#include "engine/input/Input.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/UserInterface.h"
#include "engine/ui/controls/InputField.h"

extern "C" {
// In Screen.js
void ScreenListen();
int ScreenWidth();
int ScreenHeight();
void ScreenShow();
void ScreenClose();
// In Keys.js
bool KeysAreHere();
// In Motion.js
bool MotionIsHere();
bool MotionIsLocked();
void MotionAsk();
void MotionRead(float* pull);
// In TextElement.js
void TextElementShow(const void* field, engine::EInputKind kind, const char* text, int caret, bool bIsAllSelected,
                     float top, float bottom);
void TextElementHide();
}

namespace engine {
namespace {

constexpr double MILLISECONDS = 1000;
// A page that was frozen does not catch up.
constexpr float LONGEST_STEP = 0.25f;
// In milliseconds. The browser's frames are not exactly on time.
constexpr double PACE_MARGIN = 3;
constexpr int UNSEEN_FRAME_PAUSE = 100;
constexpr std::string_view SHAKE_KEY = "S";
constexpr Vec3 SHAKEN{3, -1, 0};

Window* Running = nullptr;
bool bIsUnseen = false;
bool bIsShaken = false;

void SampleDevices() {
    Input& input = Input::Get();
    input.SetHasKeyboard(KeysAreHere());
    input.SetHasAccelerometer(MotionIsHere());
    input.SetAccelerometerLocked(MotionIsLocked());
    float pull[3];
    MotionRead(pull);
    input.SetAcceleration(std::exchange(bIsShaken, false) ? SHAKEN : Vec3(pull[0], pull[1], pull[2]));
}

// The browser's own text element does the typing, and so has to hold the same as the field.
void ShowField() {
    const InputField* field = UserInterface::Get().TypedInto();
    if (!field) return TextElementHide();
    const EditedText whole = field->Typed().Whole();
    const Rect box = field->Frame().ScreenRect();
    const float height = Display::Get().Size.y;
    TextElementShow(field, field->Typed().Content, whole.Text.c_str(), static_cast<int>(whole.Caret),
                    whole.bIsAllSelected, 1 - box.Max.y / height, 1 - box.Min.y / height);
}

}  // namespace

Window::Canvas::Canvas() {
    EmscriptenWebGLContextAttributes wanted;
    emscripten_webgl_init_context_attributes(&wanted);
    wanted.majorVersion = 2;
    wanted.alpha = false;
    wanted.depth = false;
    wanted.stencil = true;
    wanted.antialias = false;
    const EMSCRIPTEN_WEBGL_CONTEXT_HANDLE context = emscripten_webgl_create_context("#canvas", &wanted);
    if (context <= 0) throw std::runtime_error("this browser does not offer WebGL 2");
    emscripten_webgl_make_context_current(context);
}

Window::Window() {
    Device.emplace();
}

Vec2 Window::Size() const {
    return Vec2(ScreenWidth(), ScreenHeight());
}

void Window::Run(Engine& engine) {
    Game = &engine;
    Running = this;
    LastFrame = emscripten_get_now();
    ScreenListen();
    emscripten_set_main_loop_arg([](void* window) { static_cast<Window*>(window)->StepFrame(); }, this, 0, false);
}

void Window::StepFrame() {
    Display& display = Display::Get();
    const double now = emscripten_get_now();
    if (now < NextFrame - PACE_MARGIN) return;
    // It aims at fixed moments, so that a screen of another rate still shows as many frames as it may.
    const double period = MILLISECONDS / display.FrameCap;
    NextFrame = std::max(NextFrame + period, now - period / 2);
    Step();
    if (!bIsUnseen && Device) Device->Draw(Renderer::Get().Compose());
    if (!display.bIsBlank && !std::exchange(bIsShown, true)) ScreenShow();
    if (!display.bWantsToQuit) return;
    Running = nullptr;
    Scene::Get().Announce(Scene::EApplicationEvent::Quit);
    emscripten_cancel_main_loop();
    ScreenClose();
}

void Window::Step() {
    const double now = emscripten_get_now();
    const double seconds = (now - std::exchange(LastFrame, now)) / MILLISECONDS;
    SampleDevices();
    Display::Get().Size = Size();
    Game->Step(bIsUnseen ? 0 : std::min(static_cast<float>(seconds), LONGEST_STEP));
    ShowField();
}

// What the scripts report.
extern "C" {

// In fractions of the canvas, from its top left corner. Thumbs rest beside a picture that is narrower than the phone,
// and mean what lies at its edge.
EMSCRIPTEN_KEEPALIVE void OnFinger(int finger, ETouchPhase phase, float x, float y) {
    const Rect picture = Canvas::ScreenArea();
    const Vec2 point = Vec2{x, 1 - y} * Display::Get().Size;
    const Vec2 position{std::clamp(point.x, picture.Min.x, picture.Max.x),
                        std::clamp(point.y, picture.Min.y, picture.Max.y)};
    if (phase == ETouchPhase::Began) Input::Get().PressFinger(finger, position);
    if (phase == ETouchPhase::Moved) Input::Get().MoveFinger(finger, position);
    if (phase == ETouchPhase::Ended) Input::Get().ReleaseFinger(finger, position);
}

// At the end of a touch, while the browser still handles it.
EMSCRIPTEN_KEEPALIVE void OnTouched() {
    if (!Running) return;
    do Running->Step();
    while (Input::Get().IsBehind());
    if (Input::Get().WantsAccelerometer()) MotionAsk();
}

EMSCRIPTEN_KEEPALIVE void OnKey(const char* key, bool bIsDown) {
    if (!bIsDown) return Input::Get().ReleaseKey(key);
    bIsShaken |= key == SHAKE_KEY && !UserInterface::Get().IsTyping();
    Input::Get().PressKey(key);
}

EMSCRIPTEN_KEEPALIVE void OnEdit(const char* text, int caret, bool bIsAllSelected) {
    Input::Get().Edit({text, static_cast<size_t>(caret), bIsAllSelected});
}

EMSCRIPTEN_KEEPALIVE void OnGraphics(bool bIsHere) {
    if (Running) bIsHere ? Running->RestoreGraphics() : Running->LoseGraphics();
}

EMSCRIPTEN_KEEPALIVE void OnWheel(float notches) {
    Input::Get().AddPinch(notches);
}

// Out of sight the game's time stands still, as when a call comes in. The date moves on, or its notifications would
// never come due.
EMSCRIPTEN_KEEPALIVE void OnSeen(bool bIsSeen) {
    if (std::exchange(bIsUnseen, !bIsSeen) == !bIsSeen) return;
    emscripten_set_main_loop_timing(bIsSeen ? EM_TIMING_RAF : EM_TIMING_SETTIMEOUT, bIsSeen ? 1 : UNSEEN_FRAME_PAUSE);
    Scene::Get().Announce(bIsSeen ? Scene::EApplicationEvent::Resume : Scene::EApplicationEvent::Pause);
}
}

}  // namespace engine
