// The steps for runs down the road, which no fixed list of taps could get through.

#include "engine/render/Camera.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Label.h"
#include "game/avatar/IngameVehicle.h"
#include "game/driving/police/PoliceDispatch.h"
#include "game/driving/run/DriveFinishLine.h"
#include "game/driving/run/DriveGameplay.h"
#include "local/LocalServer.h"
#include "playtest/driver/Autopilot.h"
#include "playtest/driver/Step.h"
#include "server/steps/Inventory.h"

namespace playtest {
namespace {

using namespace game;

constexpr double LONGEST_RUN = 600;
constexpr float IN_VIEW = 24;
constexpr int CERTAIN = 100;
constexpr int MOST_DRAWS = 100;

using Goal = std::function<bool(const DriveGameplay&)>;

// A run without police, or whose block is not in use, is not at one. A block that is in use counts
// from the moment it is no more than IN_VIEW ahead, so the drive stops before reaching it.
bool IsAtRoadblock(const DriveGameplay& run) {
    const Roadblock* block = run.Police ? run.Police->Block.Get() : nullptr;
    return block && block->IsInUse() && !run.IsBeyond(block->Owner(), IN_VIEW);
}

// Turns the rest of the step's words into a test that is asked again on each poll of the drive.
// The forms are tried in turn and the first that fits wins; with no words left, the goal is the
// end of the run.
Goal ReadGoal(Arguments& args) {
    if (const auto seconds = args.TakeNumber()) {
        // The end time is fixed when the words are read, not at the first poll, so this must be
        // called once the run has started. Unscaled time keeps the length true if the game slows
        // its own clock.
        return [end = Time::UnscaledElapsed() + *seconds](const auto&) { return Time::UnscaledElapsed() >= end; };
    }
    if (args.Take("to"))
        return [percent = args.Number()](const DriveGameplay& run) { return run.Completed() >= percent; };
    if (args.Take("pursuit")) return [](const DriveGameplay& run) { return run.Chase.IsOn(); };
    if (args.Take("roadblock")) return IsAtRoadblock;
    return &DriveGameplay::HasEnded;
}

Autopilot::EStyle ReadStyle(Arguments& args) {
    using enum Autopilot::EStyle;
    return args.Take("recklessly") ? Ram : args.Take("humanly") ? Human : Dodge;
}

// How a drive went, for those who tune the vehicles.
struct Logbook {
    // Adds one frame's time per call, so it must be called once a frame. Counting stops when the
    // player finishes, even if the run itself goes on.
    void Note(const DriveGameplay& run) {
        if (run.HasPlayerFinished()) return;
        Seconds += Time::Delta();
        // A run may have no opponent, in which case the rival's time stays 0. Otherwise a frame
        // counts if the rival's position lies within the camera's bounds.
        if (run.Opponent && Camera::Main()->WorldBounds().Contains(VehiclePhysics::Of(*run.Opponent).Position()))
            RivalSeconds += Time::Delta();
    }

    // A place of 0 means that the player never got one, as after a wreck or an arrest.
    void Print(const DriveGameplay& run) const {
        fmt::print("drove: place={} wrecked={:d} caught={:d} seconds={:.0f} rival_in_sight={:.0f} damage={}\n",
                   run.FinishLine->PlayerPosition.value_or(0), run.Player().IsWrecked(), run.Chase.IsOn(), Seconds,
                   RivalSeconds, run.Player().GetDamage());
    }

    float Seconds = 0;
    float RivalSeconds = 0;
};

}  // namespace

PLAYTEST_STEP(
    Drive, "drive [recklessly|humanly] [under KMH] [SECONDS|to PERCENT|pursuit|roadblock]",
    "An autopilot works the keys of a run: for so long, up to that point, or else to its end. `humanly` gives "
    "it a person's eyes and reflexes, and prints how the run ended.") {
    const Autopilot::EStyle style = ReadStyle(args);
    Autopilot driver(style, session.Options.Seed);
    if (args.Take("under")) driver.SpeedLimit = static_cast<float>(args.Number());
    // There may be no run at all while the scene loads, so both are asked on each poll. Only after
    // this may CurrentRun be dereferenced below.
    session.Until("the run to start", [] { return Autopilot::CurrentRun() && Autopilot::CurrentRun()->HasStarted(); });

    const Goal isThere = ReadGoal(args);
    const DriveGameplay& run = *Autopilot::CurrentRun();
    Logbook log;
    const auto step = [&] {
        // The goal is tested before the end of the run. If the goal is the end itself, the step
        // succeeds here; with another goal, a run that ends first falls through to the failure.
        if (isThere(run)) return true;
        if (run.HasEnded()) throw Failure("the run ended on the way");
        driver.Drive(run);
        log.Note(run);
        return false;
    };
    session.Until("the drive to get there", step, LONGEST_RUN);
    // A humanly driven run that stopped at an earlier goal prints nothing, since its place and
    // damage are not final yet.
    if (style == Autopilot::EStyle::Human && run.HasEnded()) log.Print(run);
}

PLAYTEST_STEP(Rival, "rival NAME", "Asks for other rivals until one drives that car.") {
    const std::string name = args.Word();
    // The name is read only after a tap, so at least one new rival is drawn even if the present
    // one already drives that car. The short wait gives the label time to change. After MOST_DRAWS
    // taps the step gives up rather than loop for ever on a misspelt name.
    for (int draws = 0; draws < MOST_DRAWS; ++draws) {
        session.Run("tap NewRival\n wait 0.2");
        if (Scene::Get().Root().FindChild("RivalCarNameText")->Find<Label>()->GetText() == name) return;
    }
    throw Failure("no rival drives a {}", name);
}

PLAYTEST_STEP(Cops, "cops on|off", "Decides whether the next run has police.") {
    // Any word but "on" turns the police off.
    DriveGameplay::ChanceOfCops = args.Word() == "on" ? CERTAIN : 0;
    // The traffic of the next run should not hang on how many numbers were drawn on the way here.
    Random::Play() = Random(session.Options.Seed);
}

// The vehicle is changed as a local value, so Put has to come after the heat is set, or the record
// would keep the one that Grant made. Without `heat` the condition is 0.
PLAYTEST_STEP(Vehicle, "vehicle ID [heat SECONDS]", "Gives the player that vehicle to use, and restarts.") {
    const std::string itemID = args.Word();
    const auto heat = static_cast<float>(args.Take("heat") ? args.Number() : 0);
    session.Server().Edit(session.PlayerID(), [&](server::Call& call) {
        VehicleInstance vehicle = server::Grant(call, call.Items.AllVehicles.At(itemID));
        vehicle.Condition = heat;
        server::Put(call.Player, vehicle);
        call.Player.CurrentVehicle = vehicle.InstanceID;
    });
    session.RestartGame();
}

}  // namespace playtest
