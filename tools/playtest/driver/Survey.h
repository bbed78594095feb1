#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Component.h"

// What a player would see on the screen just now. All positions are pixels.
namespace playtest {

// A control, or a tap shape in the world.
struct Target {
    engine::Component* Subject = nullptr;
    engine::Rect Bounds;
    // Where a finger would reach it. Empty while it is covered, disabled or off the screen.
    std::optional<engine::Vec2> Point;
    bool bIsInWorld = false;
};

struct ShownText {
    engine::Object* Subject = nullptr;
    std::string Words;
    engine::Rect Bounds;
    bool bFits = true;
};

// Controls from back to front, and then the world's shapes.
std::vector<Target> SurveyTargets();
std::vector<Target> ReachableTargets();
bool IsAnythingReachable();
std::vector<ShownText> SurveyTexts();

// Those whose object has that name or, if there are none, those under such an object. "A/B" is a B somewhere under an
// A.
std::vector<Target> TargetsNamed(std::string_view path);
// Whether an object of that name is active and, if it is part of a screen, shows anything.
bool IsShown(std::string_view path);
// Whether a finger could tap it just now.
bool IsReachable(std::string_view path);
bool IsTextShown(std::string_view words);

// Its texts in one line, for messages.
std::string DescribeScreen();
// The last few names of the object's path, which is how a script would name it.
std::string ShortPath(const engine::Object& object);

}  // namespace playtest
