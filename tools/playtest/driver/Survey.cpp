/*
 * Works out what can be tapped and what can be read just now, by walking the UI's elements, the
 * roster of tap shapes and the world's texts afresh on each call. The results hold plain pointers
 * to live objects, so use them before the scene changes. Queries by name hand a filter to
 * `TargetsWhere`, which applies it before it looks for a reachable point. Texts come from a walk
 * of their own, which the text queries and the description of the screen share.
 */
#include "playtest/driver/Survey.h"

#include <fmt/ranges.h>

#include <algorithm>
#include <functional>

#include "engine/physics/TapShape.h"
#include "engine/render/Camera.h"
#include "engine/scene/Roster.h"
#include "engine/scene/Scene.h"
#include "engine/text/WorldText.h"
#include "engine/ui/Label.h"
#include "engine/ui/UserInterface.h"
#include "engine/ui/controls/InputField.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"

namespace playtest {
namespace {

using namespace engine;

// A shape is probed on a grid of so many points each way, besides its middle.
constexpr int PROBE_STEPS = 7;
constexpr float LEGIBLE_SIZE = 22;
// The object's own name counts as one of these.
constexpr size_t SHORT_PATH_NAMES = 3;
constexpr std::string_view UNNAMED[] = {"", "Object", "Box", "Row", "Column", "Grid", "Image"};

// A mini-game reads the world's touches itself, whatever is open on the screen.
bool WorldTakesTaps() {
    using namespace game;
    return !UIManager::Instance || !UIManager::IsBlockingInput() ||
           (GameManager::Instance && GameManager::Instance->CurrentGameplay);
}

std::optional<Vec2> ReachablePoint(const TapShape& shape, const Camera& camera, const Rect& bounds) {
    // Only the shape's own layer is asked, so a shape on another layer does not count as covering
    // it. UI over the point does.
    const auto reaches = [&](Vec2 point) {
        return TapShape::At(camera.ScreenToWorld(point), 1u << shape.Owner().Layer()) == &shape &&
               !UserInterface::Get().IsOverUI(point);
    };
    const Rect showing = bounds.Intersection(camera.Viewport());
    if (showing.IsEmpty() || !WorldTakesTaps()) return std::nullopt;
    if (reaches(showing.Center())) return showing.Center();
    for (int i = 0; i < PROBE_STEPS * PROBE_STEPS; ++i) {
        // The half puts each probe in the middle of its cell, off the edges. For i = 10 the cell
        // is (3.5, 1.5), which is 3.5/7 of the width and 1.5/7 of the height.
        const Vec2 cell(i % PROBE_STEPS + 0.5f, i / PROBE_STEPS + 0.5f);
        const Vec2 point = showing.Min + showing.Size() * cell / PROBE_STEPS;
        if (reaches(point)) return point;
    }
    return std::nullopt;
}

Rect ScreenBounds(const Element& element) {
    return element.Transform->Owner().LocalToWorld().Bounds(element.Transform->Box());
}

bool IsVisible(const Element& element) {
    return element.Transform && element.Transform->IsRunning() && element.Tint.a > 0 &&
           ScreenBounds(element).Overlaps(element.Clip);
}

// The last name must be the object's own, and the rest may match ancestors with others in between:
// "A/B" finds a B under an X under an A. Without a slash, `slash + 1` wraps round to 0, so the
// whole path is compared.
bool HasPath(const Object& object, std::string_view path) {
    const size_t slash = path.rfind('/');
    if (object.Name != path.substr(slash + 1)) return false;
    if (slash == path.npos) return true;
    for (const Object* outer = object.Parent(); outer; outer = outer->Parent()) {
        // A nearer ancestor of the right name may lack the rest of the path, so a failed match
        // goes on to the ones further out.
        if (HasPath(*outer, path.substr(0, slash))) return true;
    }
    return false;
}

bool IsOnOrUnder(const Object& object, std::string_view path) {
    return HasPath(object, path) || (object.Parent() && IsOnOrUnder(*object.Parent(), path));
}

// Shrinking is no way to fit once the letters are too small to read. Sizes in the world depend on the camera.
bool IsLegible(const TextComponent& text) {
    // A label styled at 40 may shrink to 22, but one styled at 18 may not shrink at all.
    return !dynamic_cast<const Label*>(&text) || text.Layout().FontSize() >= std::min(text.Style.Size, LEGIBLE_SIZE);
}

void AddText(std::vector<ShownText>& texts, const TextComponent& text, const Rect& bounds) {
    if (text.GetText().empty() || text.GetColor().a <= 0 || !text.IsRunning()) return;
    // What is typed into a field scrolls, so it need not fit.
    const InputField* field = text.Owner().FindInParents<InputField>();
    // The placeholder of a field is not typed, so it still has to fit.
    const bool bIsTyped = field && &field->Placeholder() != &text;
    texts.push_back({&text.Owner(), text.PlainText(), bounds, bIsTyped || (text.Layout().Fits() && IsLegible(text))});
}

// Finding where a target can be reached is what costs, so each of these does that only for those that are wanted.
using ObjectFilter = std::function<bool(const Object&)>;

bool AnyObject(const Object&) {
    return true;
}

void AddControls(std::vector<Target>& targets, const ObjectFilter& isWanted) {
    const UserInterface& ui = UserInterface::Get();
    for (const Element& element : ui.Elements()) {
        Control* control = element.Transform ? element.Transform->Parts().Target : nullptr;
        if (!control || !control->TakesTouches() || !isWanted(control->Owner())) continue;
        // A control that is not usable is listed too, without a point, so a caller can tell "there
        // but out of reach" from "not there".
        targets.push_back(
            {control, ScreenBounds(element), control->IsUsable() ? ui.ReachablePoint(*control) : std::nullopt});
    }
}

void AddShapes(std::vector<Target>& targets, const ObjectFilter& isWanted) {
    const Camera* camera = Camera::Main();
    if (!camera) return;
    for (TapShape* shape : Roster<TapShape>::All()) {
        if (!isWanted(shape->Owner())) continue;
        const Rect bounds = camera->WorldToPixels().Bounds(shape->WorldBounds());
        targets.push_back({shape, bounds, ReachablePoint(*shape, *camera, bounds), true});
    }
}

std::vector<Target> TargetsWhere(const ObjectFilter& isWanted) {
    std::vector<Target> targets;
    AddControls(targets, isWanted);
    AddShapes(targets, isWanted);
    return targets;
}

}  // namespace

std::vector<Target> SurveyTargets() {
    return TargetsWhere(AnyObject);
}

// Surveys the world's shapes only if no control can be reached, which spares the probing in the
// usual case of an open screen.
bool IsAnythingReachable() {
    std::vector<Target> targets;
    for (const auto add : {AddControls, AddShapes}) {
        add(targets, AnyObject);
        if (std::ranges::any_of(targets, [](const Target& target) { return target.Point.has_value(); })) return true;
    }
    return false;
}

std::vector<Target> ReachableTargets() {
    std::vector<Target> targets = SurveyTargets();
    std::erase_if(targets, [](const Target& target) { return !target.Point; });
    return targets;
}

std::vector<ShownText> SurveyTexts() {
    std::vector<ShownText> texts;
    for (const Element& element : UserInterface::Get().Elements()) {
        const Label* label = IsVisible(element) ? dynamic_cast<Label*>(element.Transform->Parts().Picture) : nullptr;
        if (label) AddText(texts, *label, ScreenBounds(element));
    }

    const Camera* camera = Camera::Main();
    if (!camera) return texts;
    for (const WorldText* text : Scene::Get().Top().FindAllInChildren<WorldText>()) {
        if (!text->IsRunning() || !camera->Sees(text->Owner())) continue;
        const Rect local = text->Layout().Bounds();
        const Vec2 corner = text->TextBox().Min;
        const Affine toScreen = camera->WorldToPixels() * text->Owner().LocalToWorld();
        // The layout's bounds count from the corner of the text box, so the corner is added before
        // the change to pixels. Bounds from (0, 0) to (4, 1) in a box that starts at (-2, -0.5)
        // become (-2, -0.5) to (2, 0.5) in the object's own space.
        const Rect bounds = toScreen.Bounds({local.Min + corner, local.Max + corner});
        if (bounds.Overlaps(camera->Viewport())) AddText(texts, *text, bounds);
    }
    return texts;
}

std::vector<Target> TargetsNamed(std::string_view path) {
    const std::vector<Target> named = TargetsWhere([&](const Object& object) { return HasPath(object, path); });
    // A single target of that very name rules out the wider search, even if it cannot be reached.
    // Otherwise the name of a panel stands for the targets inside it.
    return named.empty() ? TargetsWhere([&](const Object& object) { return IsOnOrUnder(object, path); }) : named;
}

bool IsShown(std::string_view path) {
    const auto showsPart = [&](const Element& part) {
        return IsVisible(part) && IsOnOrUnder(part.Transform->Owner(), path);
    };
    // Objects with a `RectTransform` are left to `showsPart`, or an active but transparent piece
    // of UI would count as shown. An object in the world needs only to be active, whether the
    // camera sees it or not.
    const auto isInWorld = [&](const Object* object) {
        return object->IsActive() && HasPath(*object, path) && !object->Find<RectTransform>();
    };
    return std::ranges::any_of(UserInterface::Get().Elements(), showsPart) ||
           std::ranges::any_of(Scene::Get().Top().Tree(), isInWorld);
}

bool IsReachable(std::string_view path) {
    return std::ranges::any_of(TargetsNamed(path), [](const Target& target) { return target.Point.has_value(); });
}

bool IsTextShown(std::string_view words) {
    // The words must lie within one text and match in case; a phrase spread over two labels is not
    // found.
    return std::ranges::any_of(SurveyTexts(),
                               [&](const ShownText& text) { return text.Words.find(words) != words.npos; });
}

std::string DescribeScreen() {
    std::vector<std::string> words;
    for (const ShownText& text : SurveyTexts()) words.push_back(text.Words);
    return fmt::format("the screen reads: {}", fmt::join(words, " | "));
}

std::string ShortPath(const Object& object) {
    std::string path = object.Name;
    const Object* outer = object.Parent();
    // Skipped names do not count towards the limit: Buy in a Row in Shop in a Box in City gives
    // "City/Shop/Buy". `HasPath` allows such gaps, so the result still matches the object.
    for (size_t names = 1; outer && names < SHORT_PATH_NAMES; outer = outer->Parent()) {
        // What a template left unnamed says nothing about where this is.
        if (std::ranges::count(UNNAMED, outer->Name) > 0) continue;
        path = outer->Name + '/' + path;
        ++names;
    }
    return path;
}

}  // namespace playtest
