// The steps for the sniper job and the shooting range, whose targets are never in the same place twice.

#include <climits>

#include "engine/physics/TapShape.h"
#include "game/combat/range/ShootingRangeGameplay.h"
#include "game/combat/sniper/HitmanJobSniperGameplay.h"
#include "game/stage/GameManager.h"
#include "playtest/driver/Failure.h"
#include "playtest/driver/Finger.h"
#include "playtest/driver/Step.h"

namespace playtest {
namespace {

using namespace game;

// Shares of the screen's height.
constexpr float LONGEST_SWIPE = 0.3f;
constexpr float AIM_ERROR = 0.03f;
constexpr int MOST_SWIPES = 60;
constexpr double REACTION_SECONDS = 0.25;
constexpr double HAND_SECONDS = 0.2;

// Waits for the mini-game of that type and returns it. The cast gives null while another gameplay,
// or none, is current, so it is made anew on each poll; the flag is read only once the cast has
// succeeded.
template <class Game>
Game& Running(Session& session, bool Game::*bIsRunning) {
    const auto current = [] { return dynamic_cast<Game*>(GameManager::Instance->CurrentGameplay.Get()); };
    session.Until("the mini-game to start", [&] { return current() && current()->*bIsRunning; });
    return *current();
}

// The figure must have a tap shape in the given layer, since the result of the search is used as
// it is. The answer is in world space.
Vec2 MiddleOf(Character& figure, uint32_t part) {
    const auto shapes = figure.Owner().FindAllInChildren<TapShape>();
    const auto isThatPart = [part](const TapShape* shape) { return shape->Owner().IsInLayers(part); };
    return (*std::ranges::find_if(shapes, isThatPart))->WorldBounds().Center();
}

// Brings a world point to the middle of the view by dragging the view. The point is a function
// because figures may walk, so it is asked again before each swipe. The finger moves against the
// offset: a target to the right needs a swipe to the left. A swipe is at most 0.3 of the height,
// so on a view 1000 pixels high it covers 300 at most, and a farther target takes several.
void SwipeTo(Session& session, const std::function<Vec2()>& point) {
    const Camera& camera = *Camera::Main();
    const Vec2 middle = camera.Viewport().Center();
    Finger finger(session, 0);
    for (int swipes = 0; swipes < MOST_SWIPES; ++swipes) {
        const Vec2 offset = camera.WorldToScreen(point()) - middle;
        // Within 3 pixels of the middle counts as on target; asking for an exact hit could swipe
        // back and forth until the limit.
        if (offset.Length() < 3) return;
        finger.Press(middle);
        finger.MoveTo(MoveToward(middle, middle - offset, LONGEST_SWIPE * camera.Viewport().Size().y), 0.1);
        finger.Release();
    }
    throw Failure("the view does not reach that far");
}

// A little under the head, so that a shot that strays low still scores.
Vec2 ThroatOf(const ShootingRangeTarget& target) {
    const Rect head = target.Owner().FindChild("Head")->Find<TapShape>()->WorldBounds();
    return Camera::Main()->WorldToScreen(Vec2{head.Center().x, Lerp(head.Min.y, head.Max.y, 0.3f)});
}

}  // namespace

PLAYTEST_STEP(Sight, "sight target|bystander|wall [body]", "Swipes until the sniper's crosshairs are on that.") {
    const SniperCrowd& crowd = *Running<HitmanJobSniperGameplay>(session, &HitmanJobGameplay::bIsStarted).Crowd;
    const std::string what = args.Word();
    const uint32_t part = args.Take("body") ? ELayers::Body : ELayers::Head;
    // Takes the first character who is not the target: number 0, or number 1 if the target is at
    // the front.
    Character& bystander = *crowd.Characters.at(crowd.Characters.front() == crowd.Target ? 1 : 0);
    // Any word other than `target` and `wall` means the bystander. The wall has no body part, so
    // `body` makes no difference to it.
    if (what != "wall")
        return SwipeTo(session, [&] { return MiddleOf(what == "target" ? *crowd.Target : bystander, part); });
    // Beside the target's window.
    SwipeTo(session, [&] { return crowd.Target->Owner().Parent()->LocalToWorld().Point({0.18f, 0}).XY(); });
}

PLAYTEST_STEP(Practise, "practise [SHOTS]",
              "A stand-in for a person, late and a little off, shoots at the range's targets until the time is up.") {
    ShootingRangeGameplay& range = Running(session, &ShootingRangeGameplay::bIsGameStarted);
    const auto targets = range.Owner().FindAllInChildren<ShootingRangeTarget>();
    // The limit is relative to the shots already counted: after 5 shots, `practise 10` stops at
    // 15. If that limit ends the loop, no result is printed.
    const int lastShot = args.IsEmpty() ? INT_MAX : range.NumofShoots + static_cast<int>(args.Number());
    const auto nextUp = [&] { return std::ranges::find_if(targets, &ShootingRangeTarget::IsUp); };
    // The seeded generator makes the misses repeat from run to run. Adding two draws makes small
    // errors likelier than large ones. With draws from 0 to 1 and a screen 1000 pixels high, the
    // error lies between -60 and 60 pixels.
    auto wobble = [shakes = Random(session.Options.Seed), &session]() mutable {
        return (shakes.Value() + shakes.Value() - 1) * 2 * AIM_ERROR * session.Options.ScreenSize.y;
    };

    while (range.NumofShoots < lastShot) {
        if (nextUp() == targets.end()) {
            // The end of the game must end this wait too, because no further target would rise
            // after it.
            session.Until("a target", [&] { return !range.bIsGameStarted || nextUp() != targets.end(); });
            session.Wait(REACTION_SECONDS);
        }
        session.Wait(HAND_SECONDS);
        // Time passed in the waits above, so the game may have ended since the last shot; this is
        // where a full round ends and prints its result.
        if (!range.bIsGameStarted) {
            return fmt::print("range: {} points, {} hits in {} shots\n", range.CurrentScore, range.NumofHits,
                              range.NumofShoots);
        }
        Finger(session, 0).Tap(ThroatOf(**nextUp()) + Vec2{wobble(), wobble()});
    }
}

}  // namespace playtest
