// The steps for runs down the road, which no fixed list of taps could get through.

#include "engine/scene/Scene.h"
#include "engine/ui/Label.h"
#include "game/driving/police/PoliceDispatch.h"
#include "game/driving/run/DriveGameplay.h"
#include "game/frame/GameManager.h"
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

bool IsAtRoadblock(const DriveGameplay& run) {
    const Roadblock* block = run.Police ? run.Police->Block.Get() : nullptr;
    return block && block->IsInUse() && !run.IsBeyond(block->Owner(), IN_VIEW);
}

Goal ReadGoal(Arguments& args) {
    if (const auto seconds = args.TakeNumber()) {
        return [end = Time::UnscaledElapsed() + *seconds](const auto&) { return Time::UnscaledElapsed() >= end; };
    }
    if (args.Take("to"))
        return [percent = args.Number()](const DriveGameplay& run) { return run.Completed() >= percent; };
    if (args.Take("pursuit")) return [](const DriveGameplay& run) { return run.Chase.IsOn(); };
    if (args.Take("roadblock")) return IsAtRoadblock;
    return &DriveGameplay::HasEnded;
}

}  // namespace

PLAYTEST_STEP(Drive, "drive [recklessly] [under KMH] [SECONDS|to PERCENT|pursuit|roadblock]",
              "An autopilot works the keys of a run: for so long, up to that point, or else to its end.") {
    Autopilot driver(args.Take("recklessly") ? Autopilot::EStyle::Ram : Autopilot::EStyle::Dodge);
    if (args.Take("under")) driver.SpeedLimit = static_cast<float>(args.Number());
    session.Until("the run to start", [] { return Autopilot::CurrentRun() && Autopilot::CurrentRun()->HasStarted(); });

    const Goal isThere = ReadGoal(args);
    const DriveGameplay& run = *Autopilot::CurrentRun();
    const auto step = [&] {
        if (isThere(run)) return true;
        if (run.HasEnded()) throw Failure("the run ended on the way");
        driver.Drive(run);
        return false;
    };
    session.Until("the drive to get there", step, LONGEST_RUN);
}

PLAYTEST_STEP(Rival, "rival NAME", "Asks for other rivals until one drives that car.") {
    const std::string name = args.Word();
    for (int draws = 0; draws < MOST_DRAWS; ++draws) {
        session.Run("tap NewRival\n wait 0.2");
        if (Scene::Get().Root().FindChild("RivalCarNameText")->Find<Label>()->GetText() == name) return;
    }
    throw Failure("no rival drives a {}", name);
}

PLAYTEST_STEP(Cops, "cops on|off", "Decides whether the next run has police.") {
    DriveGameplay::ChanceOfCops = args.Word() == "on" ? CERTAIN : 0;
    // The traffic of the next run should not hang on how many numbers were drawn on the way here.
    Random::Play() = Random(session.Options.Seed);
}

PLAYTEST_STEP(Vehicle, "vehicle ID [heat SECONDS]", "Gives the player that vehicle to use, and restarts.") {
    const std::string itemID = args.Word();
    const auto heat = static_cast<float>(args.Take("heat") ? args.Number() : 0);
    session.Server().Edit(session.PlayerID(), [&](server::Call& call) {
        VehicleInstance vehicle = server::Grant(call, call.Items.AllVehicles.At(itemID));
        vehicle.Condition = heat;
        server::Put(call.Player, vehicle);
        call.Player.CurrentVehicle = vehicle.InstanceID;
    });
    session.Restart();
    session.Until("the game to start", [] { return GameManager::Instance && GameManager::Instance->bIsGameStarted; });
}

}  // namespace playtest
