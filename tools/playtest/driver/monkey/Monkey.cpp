#include "playtest/driver/monkey/Monkey.h"

#include <fmt/ranges.h>

#include <algorithm>
#include <cmath>

#include "engine/assets/Assets.h"
#include "engine/core/Display.h"
#include "engine/input/Input.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/UserInterface.h"
#include "engine/ui/controls/InputField.h"
#include "game/account/BankHold.h"
#include "game/driving/run/DriveGameplay.h"
#include "game/frame/Utility.h"
#include "game/map/Map.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "local/LocalServer.h"
#include "playtest/driver/Autopilot.h"
#include "playtest/driver/Finger.h"
#include "playtest/driver/Step.h"
#include "playtest/driver/Wire.h"

namespace playtest {
namespace {

using namespace game;

// The chances of each move.
constexpr float AIMS = 0.9f;
constexpr float DRAGS = 0.08f;
constexpr float USES_TWO_FINGERS = 0.05f;
constexpr float HURRIES = 0.3f;
constexpr float PRESSES_KEY = 0.03f;
constexpr float TYPES_SENSE = 0.7f;
constexpr float SUBMITS = 0.4f;
constexpr float DRIVES = 0.5f;
constexpr float IS_PATIENT = 0.7f;
constexpr float SKIPS_TIME = 0.01f;
constexpr float CHANGES_CONDITIONS = 0.02f;
constexpr float RESTARTS = 0.003f;
constexpr float OTHERS_MEDDLE = 0.04f;
// After they have: it sits still until the game has next asked for news.
constexpr float DAWDLES = 0.02f;

// The longest of each, in seconds.
constexpr float PAUSE = 0.4f;
constexpr float DRAG = 0.4f;
constexpr float DRIVE = 4;
constexpr float LATENCY = 1.5f;
constexpr double CURTAIN = 90;
constexpr double LONGEST_SPIN = 20;

constexpr float SPOILED_CALLS = 0.2f;
constexpr int TAPS_BETWEEN_AUDITS = 125;
constexpr size_t REMEMBERED_MOVES = 12;
constexpr double SKIPS[] = {60, 600, 3600, 24 * 3600, 8 * 24 * 3600};
constexpr std::string_view KEYS[] = {"Escape", "Return", "Tab", "Backspace", "Space", "Left", "Right", "Up", "Down"};
constexpr std::string_view TEXTS[] = {"0",      "1",       "7",      "250",  "-3", "999999999999",
                                      "Monkey", "a@b.org", "<b>{0}", "çğİß", " ",  "Secret123"};
// By a word in the field's name. The first that is found counts.
const std::pair<std::string_view, std::vector<std::string_view>> SENSIBLE_TEXTS[] = {
    {"Password", {Neighbour::PIN, Neighbour::PIN, Neighbour::PIN, "Secret123"}},
    {"GangName", {Neighbourhood::GANG, "Apes"}},
    {"Name", {"Boris", "Vera", "Ida", "Monkey", "Gibbon"}},
    {"Username", {Neighbourhood::NAMES.begin(), Neighbourhood::NAMES.end()}},
    {"FreeText", {Neighbourhood::NAMES.begin(), Neighbourhood::NAMES.end()}},
    {"Amount", {"5", "100", "2500", "40000"}},
    {"Bounty", {"500", "2500"}}};

// The menus have far more buttons than the world has shapes, and would otherwise get nearly all the taps.
constexpr float WORLD_APPEAL = 10;
// After so many taps in one place it begins to long for the ways out.
constexpr float TAPS_TO_BOREDOM = 40;
constexpr int TAPS_PER_DISCOVERY = 4;
constexpr std::string_view WAYS_OUT[] = {"Exit", "Leave", "Close", "Back", "Go", "OK", "Continue", "Start", "Create"};

bool IsWayOut(std::string_view path) {
    return std::ranges::any_of(WAYS_OUT, [&](std::string_view word) { return path.find(word) != path.npos; });
}

// A fade or a loading indicator with no popup over it.
bool IsCurtainDown() {
    return UIManager::IsFading() ||
           ((UIManager::GetCurrentFadeAlpha() == 1 || UIManager::IsLoading()) && !IsAnythingReachable());
}

bool IsInGame() {
    return GameManager::Instance && GameManager::Instance->bIsGameStarted;
}

std::string NameOfFocusedField() {
    for (const Target& target : SurveyTargets()) {
        const auto* field = dynamic_cast<const InputField*>(target.Subject);
        if (field && field->IsFocused()) return field->Owner().Name;
    }
    return {};
}

}  // namespace

Monkey::Monkey(Session& session, bool bIsRough)
    : Game(session), Dice(session.Options.Seed + Time::Frame()), bIsRough(bIsRough) {
    if (Neighbourhood::HasMovedIn(session)) Others.emplace(session, Dice.Next());
}

void Monkey::Play(int taps) try {
    Game.RunFrames(1);
    if (bIsRough) Roughen();
    for (; taps > 0; --taps) {
        Move();
        if (taps == 1 || (!bIsRough && taps % TAPS_BETWEEN_AUDITS == 1)) Audit();
    }
} catch (const std::exception& error) {
    throw Failure("{}\n  {} taps before the end, after: {}", error.what(), taps, fmt::join(LastMoves, ", "));
}

std::string Monkey::DescribeCoverage() const {
    return fmt::format("targets: {}\nlongest stay: {} taps at {}\nplaces: {}\nscreens: {}\ncalls: {}\n",
                       TimesTapped.size(), LongestStay.first, LongestStay.second, fmt::join(Places, " "),
                       fmt::join(Screens, " "), fmt::join(Game.Calls().CallsMade(), " "));
}

void Monkey::Move() {
    Touch();
    if (UserInterface::Get().IsTyping()) Type();
    if (Others && IsInGame()) LetOthersAct();
    if (Dice.Chance(PRESSES_KEY)) PressKey();
    if (Dice.Chance(DRIVES)) Drive();
    if (!Dice.Chance(HURRIES)) Game.Wait(Dice.Range(0.f, PAUSE));
    if (Dice.Chance(IS_PATIENT)) AwaitCurtain();
    NoteCoverage();

    if (Dice.Chance(SKIPS_TIME)) {
        const double seconds = Dice.Pick(SKIPS);
        Remember(fmt::format("(skip {})", seconds));
        Game.Skip(seconds);
    }
    const bool bRestarts = Display::Get().bWantsToQuit || (bIsRough && Dice.Chance(RESTARTS));
    if (bRestarts) Restart();
    if (bIsRough && (bRestarts || Dice.Chance(CHANGES_CONDITIONS))) Roughen();
}

// Straight on the input, as a `Finger` would complain of a touch that the game ignores.
void Monkey::Touch() {
    Input& input = Input::Get();
    std::vector<Vec2> fingers{ChoosePoint()};
    if (Dice.Chance(USES_TWO_FINGERS)) fingers.push_back(ChoosePoint());
    for (int i = 0; i < std::ssize(fingers); ++i) input.PressFinger(i, fingers[i]);
    Game.RunFrames(1);

    if (Dice.Chance(DRAGS)) {
        const int frames = 1 + static_cast<int>(Dice.Range(0.f, DRAG) / Time::UnscaledDelta());
        const Vec2 stride = (AnyPoint() - fingers.front()) / static_cast<float>(frames);
        for (int frame = 0; frame < frames; ++frame) {
            input.MoveFinger(0, fingers.front() += stride);
            Game.RunFrames(1);
        }
    }
    for (int i = 0; i < std::ssize(fingers); ++i) input.ReleaseFinger(i, fingers[i]);
    Game.RunFrames(1);
}

Vec2 Monkey::ChoosePoint() {
    const std::vector<Target> targets = Dice.Chance(AIMS) ? LookAround() : std::vector<Target>();
    if (targets.empty()) return AnyPoint();

    // Things of one name, such as the rows of a list, share their appeal.
    std::map<std::string, std::vector<Target>> byName;
    for (const Target& target : targets) byName[ShortPath(target.Subject->Owner())].push_back(target);
    auto chosen = byName.begin();
    float totalAppeal = 0;
    for (auto candidate = byName.begin(); candidate != byName.end(); ++candidate) {
        const float appeal = AppealOf(candidate->first, candidate->second.front());
        totalAppeal += appeal;
        if (Dice.Chance(appeal / totalAppeal)) chosen = candidate;
    }
    if (TimesTapped[chosen->first]++ == 0) DullTaps = std::max(0, DullTaps - TAPS_PER_DISCOVERY);
    Remember(chosen->first);
    return *Dice.Pick(chosen->second).Point;
}

float Monkey::AppealOf(const std::string& name, const Target& target) {
    const float novelty = (target.bIsInWorld ? WORLD_APPEAL : 1) / (1 + TimesTapped[name]);
    return novelty + (IsWayOut(name) ? std::pow(DullTaps / TAPS_TO_BOREDOM, 2.f) : 0);
}

Vec2 Monkey::AnyPoint() {
    return Canvas::ToScreen(Canvas::SIZE * Vec2{Dice.Value(), Dice.Value()});
}

// Most of the map is off the screen, so there it first pans to one of the icons.
std::vector<Target> Monkey::LookAround() {
    const auto& director = GameManager::Instance;
    if (director && director->CurrentMap && director->CurrentMap->bIsOpen) {
        std::vector<Target> icons = SurveyTargets();
        std::erase_if(icons, [](const Target& target) { return !target.bIsInWorld; });
        if (!icons.empty()) BringIntoView(Dice.Pick(icons));
    }
    return ReachableTargets();
}

// Nonsense alone would never get it past a PIN, or to another player's name.
void Monkey::Type() {
    const std::string field = NameOfFocusedField();
    const auto* sensible =
        std::ranges::find_if(SENSIBLE_TEXTS, [&](const auto& entry) { return field.find(entry.first) != field.npos; });
    const bool bMakesSense = sensible != std::end(SENSIBLE_TEXTS) && Dice.Chance(TYPES_SENSE);
    const std::string text(bMakesSense ? Dice.Pick(sensible->second) : Dice.Pick(TEXTS));
    Remember(fmt::format("(type {})", text));
    Input::Get().Type(text);
    if (!Dice.Chance(SUBMITS)) return;
    Input::Get().PressKey("Return");
    Input::Get().ReleaseKey("Return");
}

void Monkey::PressKey() {
    const std::string key(Dice.Pick(KEYS));
    Remember(fmt::format("(key {})", key));
    Input::Get().PressKey(key);
    Input::Get().ReleaseKey(key);
}

// Taps alone would never get a car to the end of the road.
void Monkey::Drive() {
    if (!Autopilot::CurrentRun()) return;
    Remember("(drive)");
    Autopilot driver(Dice.Chance(1.f / 4) ? Autopilot::EStyle::Ram : Autopilot::EStyle::Dodge);
    Game.RunUntil(Dice.Range(0.f, DRIVE), [&] {
        const DriveGameplay* run = Autopilot::CurrentRun();
        if (!run || !run->HasStarted() || run->HasEnded()) return true;
        driver.Drive(*run);
        return false;
    });
}

void Monkey::AwaitCurtain() {
    const auto isClear = [this] {
        if (Others) Others->TendHeist();
        return !IsCurtainDown() || Display::Get().bWantsToQuit;
    };
    Game.Until("the screen to clear", isClear, CURTAIN);
}

void Monkey::LetOthersAct() {
    Others->TendHeist();
    if (!Dice.Chance(OTHERS_MEDDLE) || !Game.Server().Stored().Accounts.Find(Game.PlayerID())) return;
    Remember(fmt::format("(others {})", Others->Meddle()));
    if (!Dice.Chance(DAWDLES)) return;
    Remember("(dawdle)");
    Game.Wait(std::chrono::duration<double>(Utility::LocalCooldown).count());
}

// However oddly it plays, it plays through the game, and so it is honest.
void Monkey::ExpectNoCheatMark() const {
    if (!IsInGame() || !Game.Server().Stored().Accounts.Find(Game.PlayerID())) return;
    const BanMeter_Json meter = Game.Stored(Game.PlayerID()).BanMeter;
    if (meter.Meter + meter.Total > 0) throw Failure("the server has taken it for a cheat");
}

// After a lost answer, or another player's doing, the game rightly differs from the server until it next logs in.
void Monkey::Audit() {
    ExpectNoCheatMark();
    if (bIsRough || (Others && Others->bHaveTouchedBooks)) return Restart();
    // The game books the outcome of a spin only when the wheel has stopped.
    Game.Wait(LONGEST_SPIN);
    // And that of a scratchcard only when it has been scratched.
    BankHold::IsHeld() ? Restart() : Game.Finish();
}

void Monkey::Roughen() {
    const auto latency = [this] { return Dice.Chance(1.f / 2) ? Dice.Range(0.f, LATENCY) : 0; };
    Assets::Get().SetLatency(static_cast<int>(latency() / Time::UnscaledDelta()));
    Game.Calls().SetLatency(latency());
    Game.Calls().Sabotage(Saboteur(Dice.Next(), Dice.Range(0.f, 2 * SPOILED_CALLS)));
}

void Monkey::Calm() {
    Game.Calls().SetLatency(0);
    Game.Calls().Sabotage(std::nullopt);
}

// A start that leads straight into the game has no menu in which to try a failed login again.
void Monkey::Restart() {
    Remember("(restart)");
    if (bIsRough) Calm();
    Game.Restart();
    if (Others) Others->bHaveTouchedBooks = false;
    Game.Until("the login", [this] { return Game.Calls().IsQuiet(); });
}

void Monkey::NoteCoverage() {
    const auto& director = GameManager::Instance;
    const bool bIsInPlace = director && director->CurrentPlace;
    const std::string& place = bIsInPlace ? director->CurrentPlace->PlaceName : Scene::Get().Root().Name;
    if (std::exchange(Here, place) != place) TapsHere = DullTaps = 0;
    ++TapsHere;
    ++DullTaps;
    LongestStay = std::max(LongestStay, {TapsHere, place});
    if (!bIsInPlace) return;
    Places.insert(place);
    for (const Object& screen : UIManager::GetDynamicUITransform().Children()) Screens.insert(screen.Name);
}

void Monkey::Remember(std::string move) {
    if (LastMoves.size() == REMEMBERED_MOVES) LastMoves.erase(LastMoves.begin());
    LastMoves.push_back(std::move(move));
}

PLAYTEST_STEP(Monkey, "monkey TAPS [rough]", "Plays at random, and prints where it got to.") {
    const int taps = static_cast<int>(args.Number());
    Monkey monkey(session, args.Take("rough"));
    monkey.Play(taps);
    fmt::print("{}", monkey.DescribeCoverage());
}

}  // namespace playtest
