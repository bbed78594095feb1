/*
 * Plays a raid through the touch input, with one finger. After construction, frames pass only in
 * Wait, which steps the game and appends a Look at the room to a queue. Mark and SeesDanger read
 * the oldest entry, so each decision lags by the reaction time. ClearRoom alternates between
 * tending the gun and attacking until the room is clear. MoveOn then taps the way to an unvisited
 * room, and relies on ClearRoom having marked the current one as visited.
 */
#include "playtest/driver/Gunman.h"

#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/ui/RectTransform.h"
#include "game/combat/raid/HitmanJobRaidGameplay.h"
#include "game/combat/raid/HitmanJobRaidUI.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "playtest/driver/Session.h"

namespace playtest {
namespace {

using namespace game;

constexpr double FRAME = 1. / Session::FRAMES_PER_SECOND;
constexpr double REACTION_TIME = 0.25;
// For the finger to get to a button, and for half a tap.
constexpr double REACH_TIME = 0.25;
constexpr double HALF_A_TAP = 0.125;
constexpr double LOOK_AROUND_TIME = 0.8;
// It waits this long for a quiet moment, and then risks a burst under fire.
constexpr double LONGEST_WAIT = 12;
constexpr double BURST = 1;
// The standard deviation of its aim, in world units: under 4 mm on a phone.
constexpr float WOBBLE = 0.22f;

Vec2 OnScreen(Vec3 point) {
    return Camera::Main()->WorldToScreen(point);
}

// The Box-Muller transform makes one normally distributed number, with mean 0 and deviation 1,
// from two uniform ones. Subtracting from 1 keeps the logarithm away from zero when Value() gives
// 0.
float Normal(Random& random) {
    return std::sqrt(-2 * std::log(1 - random.Value())) * std::cos(2 * PI * random.Value());
}

}  // namespace

HitmanJobRaidGameplay* Gunman::CurrentRaid() {
    return GameManager::Instance ? dynamic_cast<HitmanJobRaidGameplay*>(GameManager::Instance->CurrentGameplay.Get())
                                 : nullptr;
}

Gunman::Gunman(Session& session) : Game(session), Shakes(session.Options.Seed) {
    StepFrame = [&session] { session.RunFrames(1); };
    session.Until("the raid to start",
                  [] { return CurrentRaid() && CurrentRaid()->bIsStarted && !UIManager::IsFading(); });
    Raid = CurrentRaid();
    // Mark and SeesDanger read the front of the queue unchecked, so it must hold a glimpse before
    // either runs. Look needs Raid, which is why that is set first.
    Glimpses.push_back(Look());
}

bool Gunman::IsFighting() const {
    return Raid && Raid->bIsStarted;
}

bool Gunman::IsRoomContested() const {
    return IsFighting() && !Raid->CurrentRoom->IsClear();
}

void Gunman::Wait(double seconds) {
    for (int frame = 0; frame < Session::FramesIn(seconds); ++frame) {
        StepFrame();
        Glimpses.push_back(Look());
        // The one extra entry is the present. If the reaction time were 15 steps, 16 glimpses
        // would stay and the front would be 15 steps old.
        if (std::ssize(Glimpses) > Session::FramesIn(REACTION_TIME) + 1) Glimpses.pop_front();
    }
}

Gunman::Glimpse Gunman::Look() const {
    Glimpse seen;
    for (const auto& enemy : Raid->CurrentRoom->Enemies) {
        if (!enemy->IsAlive()) continue;
        const Object& head = *enemy->Figure().Owner().FindChild("Head");
        const AIProperties& mind = enemy->Properties();
        seen.push_back({head.LocalToWorld().Point({0.5f, 0}).XY(), !mind.IsInCover(), mind.IsAiming()});
    }
    return seen;
}

// The pointer leads into the oldest glimpse, which the next Wait may drop, so use it before any
// frame runs.
const Gunman::Sighting* Gunman::Mark() const {
    const auto exposed = std::ranges::find_if(Glimpses.front(), &Sighting::bIsExposed);
    return exposed == Glimpses.front().end() ? nullptr : &*exposed;
}

bool Gunman::SeesDanger() const {
    return std::ranges::any_of(Glimpses.front(), &Sighting::bIsAiming);
}

void Gunman::ClearRoom() {
    Visited.insert(Raid->CurrentRoom->RoomIndex);
    // The count covers only the frames of this loop, not those that TendGun spends on taps and
    // reloading.
    for (double waited = 0; IsRoomContested(); waited += FRAME) {
        TendGun();
        if (Mark() && (!SeesDanger() || waited > LONGEST_WAIT)) {
            // Without danger in sight the nerve is 0, so the attack breaks off as soon as someone
            // aims.
            Attack(SeesDanger() ? BURST : 0);
            waited = 0;
        }
        Wait(FRAME);
    }
}

void Gunman::TendGun() {
    RaidPlayer& player = *Raid->Player;
    const WeaponProperties& gun = player.CurrentWeapon().Properties;
    // Half a magazine is already low enough: 6 rounds of 12 reload, 7 do not. Switching is left
    // for an empty gun that cannot be reloaded.
    if (player.CanReload() && gun.CurrentAmmo * 2 <= gun.MagazineCapacity) {
        Press("Reload");
    } else if (!gun.IsLoaded() && player.CanSwitchWeapon()) {
        Press("SwitchWeapon");
    }
    while (IsFighting() && player.IsReloading()) Wait(FRAME);
}

// It stands its ground for `nerve` seconds, and after that ducks at the first sign of danger.
void Gunman::Attack(double nerve) {
    RaidPlayer& player = *Raid->Player;
    Press("Attack");
    while (IsFighting() && player.IsMoving()) Wait(FRAME);
    // The view has just cut, and it has to find its mark again.
    Wait(REACTION_TIME);
    const double until = Time::Elapsed() + nerve;
    // With a nerve of 0 the deadline has already passed, so danger alone ends the loop. Each shot
    // lets frames pass, so everything is checked again before the next.
    while (IsRoomContested() && Mark() && player.CurrentWeapon().Properties.IsLoaded() &&
           (!SeesDanger() || Time::Elapsed() < until)) {
        // No frame has run since the condition found a mark, so it is still there. The wobble is
        // drawn afresh for each shot.
        Fire(OnScreen(Mark()->Throat + Vec2{Normal(Shakes), Normal(Shakes)} * WOBBLE));
    }
    // An automatic gun leaves the finger down between shots. It has to come up before Press can
    // tap with that same finger.
    LiftFinger();
    if (IsRoomContested()) Press("TakeCover");
    while (IsFighting() && player.IsMoving()) Wait(FRAME);
}

void Gunman::Fire(Vec2 point) {
    if (Raid->Player->CurrentWeapon().Properties.bIsSemiAutomatic) return Tap(point);
    // An automatic gun fires under a finger that stays down, so only the first call presses and
    // later ones drag it to the new point.
    FingerDown ? Input::Get().MoveFinger(0, point) : Input::Get().PressFinger(0, point);
    FingerDown = point;
    Wait(HALF_A_TAP);
}

void Gunman::Tap(Vec2 point) {
    Input::Get().PressFinger(0, point);
    FingerDown = point;
    // Frames have to run between press and release for the game to see the finger down. The second
    // wait keeps two taps apart.
    Wait(HALF_A_TAP);
    LiftFinger();
    Wait(HALF_A_TAP);
}

void Gunman::LiftFinger() {
    // Emptying FingerDown makes a second call harmless, and the release happens where the finger
    // last was.
    if (const auto point = std::exchange(FingerDown, std::nullopt)) Input::Get().ReleaseFinger(0, *point);
}

void Gunman::Press(std::string_view button) {
    Wait(REACH_TIME);
    // The raid may have ended while the finger was on its way, so this asks again before it looks
    // for the button.
    if (IsFighting()) Tap(Raid->GameplayUI->Owner().FindChild(button)->Find<RectTransform>()->ScreenRect().Center());
}

void Gunman::MoveOn() {
    Wait(LOOK_AROUND_TIME);
    Object& room = Raid->CurrentRoom->Owner();
    if (const Object& money = room.FindInChildren<Take>()->Owner(); money.IsActive()) Tap(OnScreen(money.Position()));

    const int next = NextRoom();
    for (const HitmanJobRaidMove* arrow : room.FindAllInChildren<HitmanJobRaidMove>()) {
        if (arrow->IsRunning() && arrow->RoomIndex == next) Tap(OnScreen(arrow->Owner().Position()));
    }
    while (UIManager::GetCurrentFadeAlpha() > 0) Wait(FRAME);
}

// A breadth-first search over the doors, where each route remembers its first step. If 0 and 1 are
// visited and 2 lies behind 1, the route to 2 starts with 1, so 1 is the answer.
int Gunman::NextRoom() const {
    struct Route {
        int FirstStep;
        int End;
    };
    const int here = Raid->CurrentRoom->RoomIndex;
    std::set<int> reached{here};
    for (std::deque<Route> routes{{here, here}}; !routes.empty(); routes.pop_front()) {
        const Route route = routes.front();
        if (!Visited.contains(route.End)) return route.FirstStep;
        for (const EDoor door : {EDoor::Left, EDoor::Right, EDoor::Forward, EDoor::Backward}) {
            const auto next = Raid->Plan().Through(route.End, door);
            // A room joins the queue only when first reached, which keeps circular plans from
            // searching forever. From the starting room, the neighbour itself becomes the first
            // step.
            if (next && reached.insert(*next).second)
                routes.push_back({route.End == here ? *next : route.FirstStep, *next});
        }
    }
    throw std::logic_error("no room of the raid holds its target");
}

}  // namespace playtest
