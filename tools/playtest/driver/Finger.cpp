/*
 * Turns what a script names into a point on the screen, and works the touch input there. For a
 * name or a text, Aim builds a Search, which AwaitReach repeats until a target can be touched,
 * scrolling or panning towards it meanwhile. Finger passes presses, moves and releases to the
 * input and runs frames after them, so that the game has reacted before the next step. MoveTo and
 * Release need the finger to be down already, since they start from its present position.
 */
#include "playtest/driver/Finger.h"

#include <algorithm>

#include "engine/core/Parse.h"
#include "engine/input/Input.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/UserInterface.h"
#include "engine/ui/controls/ScrollList.h"
#include "game/frame/world/CameraController.h"
#include "game/map/Map.h"
#include "game/stage/GameManager.h"
#include "game/stage/world/InputHandler.h"
#include "playtest/driver/Phrasebook.h"
#include "playtest/driver/Step.h"
#include "playtest/driver/Survey.h"

namespace playtest {
namespace {

using namespace engine;

constexpr double REACH_LIMIT = 15;
// A panel is let slide to its place first, but a button that never stands still is tapped after so many frames.
constexpr int SETTLE_FRAMES = 90;
// In pixels a frame.
constexpr float STILL_SPEED = 0.5f;
// For what a release sets off to be spawned and shown.
constexpr int AFTER_RELEASE_FRAMES = 3;

using Search = std::function<std::vector<Target>()>;

// Scripts measure y from the top and the canvas from the bottom, hence the flip. ToScriptUnits
// undoes it.
Vec2 FromScriptUnits(Vec2 point) {
    return Canvas::ToScreen({point.x, Canvas::SIZE.y - point.y});
}

Search ByName(std::string name) {
    const size_t mark = name.find('#');
    // Slot#2 becomes the path Slot with index 2. If no number follows the mark, the whole name is
    // kept as the path.
    const auto index = mark == name.npos ? std::nullopt : TryParse<size_t>(name.substr(mark + 1));
    return [path = index ? name.substr(0, mark) : name, index] {
        const std::vector<Target> named = TargetsNamed(path);
        if (!index) return named;
        // An index past the end finds nothing, so the wait goes on until enough targets of that
        // name exist.
        return *index < named.size() ? std::vector{named[*index]} : std::vector<Target>();
    };
}

Search ByText(std::string_view words) {
    // The translations are looked up once, but the screen is surveyed at every search.
    return [wordings = Translations(words)] {
        std::vector<Target> targets = SurveyTargets();
        const std::vector<ShownText> texts = SurveyTexts();
        // A target stays if one of the wordings is shown by a text whose enclosing control is that
        // target, so a button is found by its label.
        std::erase_if(targets, [&](const Target& target) {
            return std::ranges::none_of(texts, [&](const ShownText& text) {
                return std::ranges::count(wordings, text.Words) > 0 &&
                       text.Subject->FindInParents<Control>() == target.Subject;
            });
        });
        return targets;
    };
}

void PanMapTo(const Object& sign) {
    if (!sign.FindInParents<game::Map>()) return;
    game::GameManager& director = *game::GameManager::Instance;
    director.CamController->MoveCamera({sign.Position().x, sign.Position().y, game::Map::SAFEHOUSE_CAM_LOCATION.z});
    director.Inputs->CheckMapCamLimits();
}

// Explains the first match alone, and tests the plainer reasons before it asks what lies on top.
std::string WhyOutOfReach(const std::vector<Target>& found) {
    if (found.empty()) return "there is nothing of that name to tap";
    const Target& target = found.front();
    const auto* control = dynamic_cast<const Control*>(target.Subject);
    if (control && !control->IsUsable()) return "it is disabled";
    if (!target.Bounds.Overlaps(Canvas::ScreenArea())) return "it is off the screen";
    const Object* cover = UserInterface::Get().ObjectAt(target.Bounds.Center());
    return cover ? "it is under " + ShortPath(*cover) : "the world takes no taps, or another shape lies over it";
}

Vec2 AwaitReach(Session& session, const Search& search) {
    std::optional<Vec2> point;
    int framesInReach = 0;
    const bool bIsReached = session.RunUntil(REACH_LIMIT, [&] {
        // Searches afresh at each check, because targets may appear, move or vanish between
        // frames.
        const std::vector<Target> found = search();
        const auto target = std::ranges::find_if(found, [](const Target& one) { return one.Point.has_value(); });
        if (target == found.end()) {
            if (!found.empty()) BringIntoView(found.front());
            return false;
        }
        const auto before = std::exchange(point, target->Point);
        // A target in the world is accepted at once. Any other must have moved less than half a
        // pixel since the last check, or have been in reach for 91 checks. The first check has no
        // earlier point to compare with.
        return target->bIsInWorld || ++framesInReach > SETTLE_FRAMES ||
               (before && (*point - *before).Length() < STILL_SPEED);
    });
    if (!bIsReached) throw Failure("{}", WhyOutOfReach(search()));
    return *point;
}

}  // namespace

void BringIntoView(const Target& target) {
    const Object& object = target.Subject->Owner();
    if (target.bIsInWorld) return PanMapTo(object);
    // The search begins at the parent, so a target that is itself a list is scrolled by the one
    // around it.
    ScrollList* list = object.Parent()->FindInParents<ScrollList>();
    if (list) list->Reveal(*object.Find<RectTransform>());
}

Vec2 Aim(Session& session, Arguments& args) {
    // A quoted number is not taken as a coordinate but read as a name. After a first coordinate, a
    // missing second one throws.
    if (const auto x = args.TakeNumber()) return FromScriptUnits(Vec2(*x, args.Number()));
    return AwaitReach(session, args.Take("text") ? ByText(args.Word()) : ByName(args.Word()));
}

Vec2 ToScriptUnits(Vec2 pixels) {
    const Vec2 units = Canvas::FromScreen(pixels);
    return {units.x, Canvas::SIZE.y - units.y};
}

void Finger::Press(Vec2 point) {
    Input::Get().PressFinger(Number, point);
    Game.RunFrames(1);
}

void Finger::MoveTo(Vec2 point, double seconds) {
    const Vec2 start = Position();
    // At least one frame runs, so a move of 0 seconds jumps straight to the point.
    const int frames = std::max(1, Session::FramesIn(seconds));
    // Counting from 1 makes the last step land on the point itself: four frames go to 1/4, 2/4,
    // 3/4 and 4/4 of the way.
    for (int frame = 1; frame <= frames; ++frame) {
        Input::Get().MoveFinger(Number, Lerp(start, point, static_cast<float>(frame) / frames));
        Game.RunFrames(1);
    }
}

void Finger::Release() {
    Input::Get().ReleaseFinger(Number, Position());
    Game.RunFrames(AFTER_RELEASE_FRAMES);
}

void Finger::Tap(Vec2 point) {
    Press(point);
    Release();
}

Vec2 Finger::Position() const {
    // The position is read back from the input, not remembered, so a touch that is no longer
    // listed there shows up as a failure.
    const auto touch = std::ranges::find(Input::Touches(), Number, &Touch::Finger);
    if (touch == Input::Touches().end()) throw Failure("finger {} is not down, or the game ignores it", Number);
    return touch->Position;
}

}  // namespace playtest
