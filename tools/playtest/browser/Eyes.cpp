// What tests, and developers at the browser's console, may ask of the screen. It tells no more than a player sees.

#include <emscripten.h>

#include "engine/core/Display.h"
#include "game/driving/run/DriveGameplay.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "playtest/driver/Survey.h"

namespace {

// Stands until the next answer.
const char* Say(std::string words) {
    static std::string answer;
    answer = std::move(words);
    return answer.c_str();
}

}  // namespace

extern "C" {

// "X Y 1", in fractions of the screen from its top left corner, is where a finger would reach it. It ends in 0 while
// none can, and may then lie outside.
EMSCRIPTEN_KEEPALIVE const char* SeeTarget(const char* path) {
    const std::vector<playtest::Target> targets = playtest::TargetsNamed(path);
    if (targets.empty()) return "";
    const auto reached = std::ranges::find_if(targets, [](const auto& target) { return target.Point.has_value(); });
    const bool bIsReached = reached != targets.end();
    const engine::Vec2 point = bIsReached ? *reached->Point : targets.front().Bounds.Center();
    const engine::Vec2 share = point / engine::Display::Get().Size;
    return Say(fmt::format("{} {} {:d}", share.x, 1 - share.y, bIsReached));
}

EMSCRIPTEN_KEEPALIVE bool SeeObject(const char* path) {
    return playtest::IsShown(path);
}

EMSCRIPTEN_KEEPALIVE const char* SeeTexts() {
    return Say(playtest::DescribeScreen());
}

EMSCRIPTEN_KEEPALIVE bool SeeBlack() {
    return game::UIManager::GetCurrentFadeAlpha() == 1;
}

// How far to the left of the road the player drives, and how fast. Empty when nobody does.
EMSCRIPTEN_KEEPALIVE const char* SeeDrive() {
    const auto& director = game::GameManager::Instance;
    const auto* run = director ? dynamic_cast<game::DriveGameplay*>(director->CurrentGameplay.Get()) : nullptr;
    if (!run || !run->IsLive()) return "";
    return Say(fmt::format("{} {}", -run->Player().Position().y, run->Player().GetCurrentSpeedKPH()));
}
}
