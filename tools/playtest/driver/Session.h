#pragma once

#include <filesystem>
#include <functional>
#include <memory>
#include <set>
#include <string>

#include "engine/core/Math.h"
#include "engine/core/Ref.h"
#include "engine/core/Time.h"

namespace backend {
class Transport;
}

namespace engine {
class Object;
}

namespace server {
class LocalServer;
struct Player;
}  // namespace server

namespace playtest {

class Partner;
class Wire;

// What makes one run differ from another. Two runs with the same options and steps are alike.
struct SessionOptions {
    uint64_t Seed = 1;
    engine::Vec2 ScreenSize{1280, 720};
    // The device's, such as "tr" or "en-US".
    std::string Language = "en-US";
    // As in the real game. Such a run cannot be repeated exactly.
    bool bLoadsInBackground = false;
    // Draws every frame that is run, as a window would, so that pictures take the memory that they take in the game.
    bool bDrawsAlways = false;
    // It is the second game of a play-through, and uses the first one's server and clock.
    bool bIsPartner = false;
    // Where the server keeps its database, for another to go on with. By default, in memory.
    std::filesystem::path DataFolder;
    // Somebody else's server, on which it plays in real time. It cannot look at the books there.
    std::string ServerUrl;
};

// The real game and the real server in one thread, on a virtual clock and with no window. Whatever runs frames throws
// a `Failure` on a logged error, on a report to telemetry, and when the screen stays blocked. One exists at a time.
class Session {
public:
    static constexpr int FRAMES_PER_SECOND = 60;
    // How many seconds of the game a wait lasts unless it is told otherwise.
    static constexpr double WAIT_LIMIT = 60;
    static int FramesIn(double seconds) { return static_cast<int>(seconds * FRAMES_PER_SECOND + 0.5); }

    explicit Session(SessionOptions options = {});
    ~Session();

    const SessionOptions Options;

    // Starts the program afresh, with the data that it stored before and the same server. Once the game's services are
    // up, `begin` loads the first scene; without it the scene stays empty.
    void Launch(engine::Action begin = {});
    // Quits, and launches as it was last launched.
    void Restart();
    // The same, and on until the player is in the game.
    void RestartGame();
    // Quits, and takes up the device of another player, which is new if they have not played yet. Launch comes next.
    void SwitchDevice(const std::string& playerID);
    // Launches if need be, and steps until the template is in the scene. A null parent is the scene's root.
    engine::Object& Spawn(std::string_view key, engine::Object* parent = nullptr);

    // Steps of a script, one a line.
    void Run(std::string_view script);
    void RunFrames(int frames);
    // One frame and none of the checks, for timing it.
    void StepUnwatched();
    void Wait(double seconds) { RunFrames((FramesIn(seconds) + Stride - 1) / Stride); }
    // Makes each frame last as long as so many, as on a slow device.
    void SetStride(int frames) { Stride = frames; }
    // False if the condition has not come true after so many seconds.
    bool RunUntil(double seconds, const std::function<bool()>& condition);
    // Fails with "waited in vain for <what>".
    void Until(std::string_view what, const std::function<bool()>& condition, double seconds = WAIT_LIMIT);
    // Moves the date on for both sides, without the frames in between.
    void Skip(double seconds);
    engine::DateTime Now() const;

    Wire& Calls();
    // A partner has none, and can only read its records. On somebody else's there is nothing to read either.
    server::LocalServer& Server();
    server::Player Stored(const std::string& playerID);
    // Whom a step is about, for `Server().Read` and `Server().Edit`: the player who logged in last, unless `For` says
    // otherwise.
    const std::string& PlayerID() const;
    void For(const std::string& playerID, const std::function<void()>& work);
    // Whether that is the player whose game is running.
    bool IsPlaying() const;
    std::string IDOf(const std::string& playerName);

    // A second game, in place of any earlier one. From now on every frame of either is a frame of both.
    Partner& StartPartner();
    Partner& CurrentPartner();
    // For that second game: carries out the first one's orders, until it has gone.
    void PlayAsPartner();

    // Returns once the frame is wholly drawn.
    void Draw();
    void SaveScreenshot(const std::filesystem::path& file);
    // Notes the texts that overflow their boxes just now, and throws if anything has gone wrong.
    void Inspect();
    const std::set<std::string>& UnfitTexts() const { return Unfit; }
    // Lets the calls under way end, and runs the final checks.
    void Finish();

private:
    struct Parts;

    void StartEngine();
    std::unique_ptr<backend::Transport> Connect();
    void ThrowFaults();
    void WatchForBlockedScreen();

    engine::Action Begin;
    std::string Subject;
    std::set<std::string> Unfit;
    int64_t FrameCount = 0;
    int Stride = 1;
    int BlockedSeconds = 0;
    std::unique_ptr<Parts> All;
};

}  // namespace playtest
