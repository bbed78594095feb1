/*
 * Drives the game one step at a time and turns its faults into failures of the script.
 * StepUnwatched advances the frame count and the engine; RunFrames adds the checks, and every wait
 * is built on it. Time comes from the frame count on the local server, from the first game in a
 * partner session, and from the system clock on a foreign server. Logged errors and telemetry
 * reports pile up until ThrowFaults takes them. Launch boots the game and remembers how it began,
 * for Restart.
 */
#include "playtest/driver/Session.h"

#include <fmt/ranges.h>

#include <sstream>
#include <thread>

#include "backend/desktop/HttpTransport.h"
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/os/desktop/Folders.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Spawner.h"
#include "engine/templates/TemplateLibrary.h"
#include "engine/window/desktop/FramePacer.h"
#include "engine/window/desktop/Offscreen.h"
#include "game/launch/Boot.h"
#include "game/stage/GameManager.h"
#include "local/LocalServer.h"
#include "playtest/driver/Device.h"
#include "playtest/driver/Script.h"
#include "playtest/driver/Step.h"
#include "playtest/driver/Survey.h"
#include "playtest/driver/Wire.h"
#include "playtest/driver/partner/FirstGame.h"
#include "playtest/driver/partner/Partner.h"
#include "server/Server.h"

namespace playtest {
namespace {

using namespace engine;
using namespace std::chrono;

// Longer than any cut scene.
constexpr int BLOCKED_LIMIT_SECONDS = 90;

// Gathers the logged errors while it lives, and prints the other lines.
struct ErrorTrap {
    // The callback holds this object's address, so a trap must stay where it was built until its
    // destructor removes the redirection.
    ErrorTrap() {
        Log::Redirect([this](Log::ELevel level, std::string_view line) {
            if (level == Log::ELevel::Error) {
                Errors.emplace_back(line);
            } else {
                fmt::print(stderr, "{}\n", line);
            }
        });
    }
    ~ErrorTrap() { Log::Redirect({}); }

    std::vector<std::string> Errors;
};

std::filesystem::path DatabaseIn(const std::filesystem::path& folder) {
    return folder.empty() ? server::Database::IN_MEMORY : folder / server::ServerOptions::DATABASE_FILE;
}

}  // namespace

// They end in reverse order: the game goes while all that it talks to is still there.
struct Session::Parts {
    // The server's clock follows the frames, not real time: after FRAMES_PER_SECOND of them it
    // stands one second past START. It multiplies before it divides, so rounding does not build up
    // from frame to frame.
    explicit Parts(const Session& session)
        : Machine(std::make_shared<Device>(session.Options.Language)),
          Backend(
              session.Options.Seed,
              [&session] { return server::LocalServer::START + TimeSpan(1s) * session.FrameCount / FRAMES_PER_SECOND; },
              DatabaseIn(session.Options.DataFolder)) {
        // From here on, the presence of RealTime is what marks a session on a foreign server.
        if (!session.Options.ServerUrl.empty()) RealTime.emplace();
    }

    // Being the first member, it catches errors logged while the later ones are built and while
    // they are destroyed.
    ErrorTrap Logged;
    std::shared_ptr<Device> Machine;
    // By the id of the player who has used each.
    std::map<std::string, std::shared_ptr<Device>> Devices;
    server::LocalServer Backend;
    // At most one of these two.
    std::optional<Partner> Second;
    std::optional<FirstGame> First;
    // Only on somebody else's server.
    std::optional<FramePacer> RealTime;
    Wire Line;
    std::optional<Engine> Game;
    std::optional<Offscreen> Screen;
    bool bIsLaunched = false;
};

Session::Session(SessionOptions options) : Options(std::move(options)), All(std::make_unique<Parts>(*this)) {
    // This comes before the engine starts, because Now and Connect choose their source by whether
    // First is set.
    if (Options.bIsPartner) All->First.emplace();
    StartEngine();
}

Session::~Session() {
    // The game may ask the time, or make a call, as it goes.
    All->Screen.reset();
    // All still points to the parts during this call, so the engine's clock callback can reach
    // them.
    All->Game.reset();
}

void Session::StartEngine() {
    if (All->Game) Scene::Get().Announce(Scene::EApplicationEvent::Quit);
    All->Screen.reset();
    // The frame count shifts the seed, so a restarted game draws other random numbers than the
    // first launch, yet the same ones when the run is repeated.
    All->Game.emplace(EngineOptions{.AssetFolder = ShareFolder() / "assets",
                                    .ScreenSize = Options.ScreenSize,
                                    .Seed = Options.Seed + FrameCount,
                                    .Clock = [this] { return Now(); },
                                    .bLoadsInBackground = Options.bLoadsInBackground,
                                    .Machine = All->Machine->AsHost()});
}

void Session::Launch(Action begin) {
    // The first launch uses the engine that is already there; every later one replaces it.
    if (std::exchange(All->bIsLaunched, true)) StartEngine();
    Begin = std::move(begin);
    BlockedSeconds = 0;

    // The callback shares the flag, so it can still write to it if the wait below gives up first.
    const auto bIsUp = std::make_shared<bool>(false);
    game::Boot(All->Line.Connect(Connect()), [bIsUp] { *bIsUp = true; });
    Until("the game's services", [&] { return *bIsUp; });
    Invoke(Begin);
}

std::unique_ptr<backend::Transport> Session::Connect() {
    if (All->RealTime) return std::make_unique<backend::HttpTransport>(Options.ServerUrl);
    return All->First ? All->First->Connect() : All->Backend.Connect();
}

void Session::Restart() {
    Launch(Begin);
}

void Session::RestartGame() {
    Restart();
    Until("the game to start",
          [] { return game::GameManager::Instance && game::GameManager::Instance->bIsGameStarted; });
}

void Session::SwitchDevice(const std::string& playerID) {
    // The current device is filed under its player before the switch, so that a later switch back
    // finds it again.
    All->Devices[All->Line.PlayerID()] = All->Machine;
    std::shared_ptr<Device>& device = All->Devices[playerID];
    if (!device) device = std::make_shared<Device>(Options.Language);
    All->Machine = device;
    // StartEngine below supplies a fresh engine, so the next Launch must not replace it once more.
    All->bIsLaunched = false;
    StartEngine();
}

Object& Session::Spawn(std::string_view key, Object* parent) {
    if (!All->bIsLaunched) Launch();
    if (!TemplateLibrary::Get().Has(key)) throw Failure("there is no template '{}'", key);
    // The spawn may finish in a later frame, or after the wait has failed, so the callback shares
    // ownership of the reference it fills.
    const auto spawned = std::make_shared<Ref<Object>>();
    Spawner::Get().Spawn(key, parent, [spawned](Object* object) { *spawned = object; });
    Until(key, [&] { return bool(*spawned); });
    return **spawned;
}

void Session::Run(std::string_view script) {
    std::istringstream lines{std::string(script)};
    RunScript(*this, lines, "steps");
}

void Session::StepUnwatched() {
    if (All->First) All->First->KeepPace();
    if (All->RealTime) All->RealTime->Wait(FRAMES_PER_SECOND);
    // The count moves before the engine steps, so during the step the local clock already shows
    // the time at its end. One step covers Stride frames: with a Stride of 2, the engine gets 2 /
    // FRAMES_PER_SECOND seconds.
    FrameCount += Stride;
    All->Game->Step(static_cast<float>(Stride) / FRAMES_PER_SECOND);
    if (All->Second) All->Second->KeepPace();
}

void Session::RunFrames(int frames) {
    for (int i = 0; i < frames; ++i) {
        StepUnwatched();
        if (Options.bDrawsAlways) Draw();
        // Threads need real time, which the virtual clock would outrun.
        if (Options.bLoadsInBackground && Assets::Get().IsLoading())
            std::this_thread::sleep_for(milliseconds(1s) / FRAMES_PER_SECOND);
        ThrowFaults();
        // The rest runs once per second of game time, even if a stride jumps over the exact
        // second. At 30 frames a second and a Stride of 4, the count goes from 28 to 32, and the
        // remainder of 2 is below 4.
        if (FrameCount % FRAMES_PER_SECOND >= Stride) continue;
        Inspect();
        WatchForBlockedScreen();
    }
}

bool Session::RunUntil(double seconds, const std::function<bool()>& condition) {
    // The condition is tested before any frame runs and again after the last one, so a limit of 0
    // seconds still tests it once.
    for (int framesLeft = FramesIn(seconds); !condition(); framesLeft -= Stride) {
        if (framesLeft <= 0) return false;
        RunFrames(1);
    }
    return true;
}

void Session::Until(std::string_view what, const std::function<bool()>& condition, double seconds) {
    if (!RunUntil(seconds, condition)) throw Failure("waited in vain for {}; {}", what, DescribeScreen());
}

void Session::Skip(double seconds) {
    Server().Skip(round<TimeSpan>(duration<double>(seconds)));
    // The skip moves the server's time without running frames; this one lets the game meet the new
    // time.
    RunFrames(1);
}

DateTime Session::Now() const {
    if (All->RealTime) return time_point_cast<TimeSpan>(system_clock::now());
    return All->First ? All->First->Now() : All->Backend.Now();
}

Wire& Session::Calls() {
    return All->Line;
}

server::LocalServer& Session::Server() {
    if (All->RealTime) throw Failure("the server is somebody else's");
    if (All->First) throw Failure("the server is the first game's: run the step there, with `for NAME` if need be");
    return All->Backend;
}

server::Player Session::Stored(const std::string& playerID) {
    if (!All->First) return All->Backend.Read(playerID);
    // The first game holds the server, so a partner session asks it for the record. A reply that
    // yields no player throws here.
    return rules::FromJson<server::Player>(All->First->Ask(Memo::EKind::Read, rules::ToJson(playerID))).value();
}

Partner& Session::StartPartner() {
    // A second call replaces the earlier partner.
    return All->Second.emplace(*this);
}

Partner& Session::CurrentPartner() {
    if (!All->Second) throw Failure("there is no partner yet");
    return *All->Second;
}

void Session::PlayAsPartner() {
    // Outside a partner session, value() throws.
    All->First.value().Obey(*this);
}

const std::string& Session::PlayerID() const {
    // Inside For, the named player takes precedence over the one who is logged in.
    if (!Subject.empty()) return Subject;
    if (All->Line.PlayerID().empty()) throw Failure("nobody has logged in yet");
    return All->Line.PlayerID();
}

void Session::For(const std::string& playerID, const std::function<void()>& work) {
    Subject = playerID;
    try {
        work();
    } catch (...) {
        // The subject must not outlive a failed step, or later steps would change the wrong
        // player's records.
        Subject.clear();
        throw;
    }
    Subject.clear();
}

bool Session::IsPlaying() const {
    // False while For works on behalf of somebody other than the player who is logged in.
    return PlayerID() == All->Line.PlayerID();
}

std::string Session::IDOf(const std::string& playerName) {
    const auto account = Server().Stored().Accounts.FindByDisplayName(playerName);
    if (!account) throw Failure("there is no player '{}'", playerName);
    return account->ID;
}

void Session::Draw() {
    // StartEngine drops the screen, so the first drawing after each start makes a new one.
    if (!All->Screen) All->Screen.emplace();
    All->Screen->Draw();
}

void Session::SaveScreenshot(const std::filesystem::path& file) {
    if (!All->Screen) All->Screen.emplace();
    // A bare file name has no parent folder to create.
    if (file.has_parent_path()) std::filesystem::create_directories(file.parent_path());
    All->Screen->Capture().SavePng(file);
}

void Session::Inspect() {
    // Texts that do not fit are only collected in Unfit; they do not fail the step.
    for (const ShownText& text : SurveyTexts()) {
        // A garbled answer can bring sums that no player will ever have.
        if (!text.bFits && !All->Line.IsSabotaged())
            Unfit.insert(fmt::format("{} \"{}\"", ShortPath(*text.Subject), text.Words));
    }
    ThrowFaults();
}

void Session::ThrowFaults() {
    // For as long as it runs, the game rightly complains of the items, names and pictures that such a catalog lacks.
    if (All->Line.HasSpoiledCatalog()) All->Logged.Errors.clear();
    // The list is emptied before the throw, so a caller that carries on does not meet the same
    // errors again. Telemetry reports are left for the next call in that case.
    if (const auto errors = std::exchange(All->Logged.Errors, {}); !errors.empty()) {
        throw Failure("logged: {}", fmt::join(errors, "\n  logged: "));
    }
    if (const auto reports = All->Line.TakeReports(); !reports.empty()) {
        throw Failure("reported to telemetry: {}", fmt::join(reports, "\n  "));
    }
}

void Session::WatchForBlockedScreen() {
    // RunFrames calls this once per game second, so adding 1 counts seconds. A single moment with
    // something to tap, or a session without a Begin, sets it back to 0.
    BlockedSeconds = Begin && !IsAnythingReachable() ? BlockedSeconds + 1 : 0;
    if (BlockedSeconds < BLOCKED_LIMIT_SECONDS) return;
    // Resetting the count gives a caller that catches the failure another full 90 seconds.
    throw Failure("there has been nothing to tap for {} s; {}", std::exchange(BlockedSeconds, 0), DescribeScreen());
}

void Session::Finish() {
    // Without a Begin there may be nothing to tap, and the wait below could fail for no fault of
    // the game.
    if (!Begin || All->RealTime) return ThrowFaults();
    Until("the server's answers, and something to tap",
          [this] { return All->Line.IsQuiet() && !ReachableTargets().empty(); });
    // The final checks run only after the calls have gone quiet, so none of them meets an answer
    // still on its way.
    for (const FinalCheck& check : FinalCheck::All()) check.Run(*this);
    if (All->Second) All->Second->Finish();
}

}  // namespace playtest
