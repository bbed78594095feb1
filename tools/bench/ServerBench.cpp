/*
 * Times a server under two kinds of load. One measurement signs up many players, lets each send
 * calls from a thread of their own until a shared end, and sets their joint rate against that of
 * bare database commits on a file in the same folder. The other times a single player's calls
 * twice, first alone and then while slow readers download a large file. Both use the same call
 * loop, which returns times in milliseconds, and report percentiles of them.
 */
#include <fmt/format.h>

#include <boost/asio/ip/tcp.hpp>
#include <fstream>
#include <future>
#include <thread>

#include "backend/desktop/Address.h"
#include "bench/Benchmarks.h"
#include "local/ScratchFolder.h"
#include "local/ServerProcess.h"
#include "local/SignUp.h"
#include "server/Server.h"
#include "server/store/Database.h"
#include "strings/API.h"

namespace bench {
namespace {

using namespace server;
using Clock = std::chrono::steady_clock;

constexpr int CONNECTIONS = 64;
// The `Result` that a call must bring, whether it sent step 2 or step 3. That it equals one of the
// steps means nothing.
constexpr int STEP_STORED = 2;
// Each with six connections, as browsers have, at a quarter of a megabyte a second.
constexpr int PHONES = 20;
// 20 phones with 6 connections each make 120 downloads at once.
constexpr int CONNECTIONS_OF_PHONE = 6;
// At the pace below, one connection needs 1024 parts of 375 ms, or 384 seconds, for the whole
// file. Keep that longer than the measurement, or the load ends before the calls do.
constexpr std::size_t PAGE_BYTES = 16 * 1024 * 1024;
constexpr std::size_t PART_BYTES = 16 * 1024;
// Six connections that each read 16 KiB every 375 ms take 262,144 bytes a second together, which
// is the quarter of a megabyte.
constexpr std::chrono::milliseconds PART_TIME{375};

double SecondsSince(Clock::time_point start) {
    return std::chrono::duration<double>{Clock::now() - start}.count();
}

// What the disk allows one writer that waits for every commit, with the server's own settings.
double RawCommitsPerSecond(const std::filesystem::path& file, std::chrono::seconds duration) {
    Database database{file};
    database.EnableWriting();
    database.RunScript("CREATE TABLE counter (value INTEGER); INSERT INTO counter VALUES (0)");
    const Clock::time_point start = Clock::now();
    int commits = 0;
    for (; Clock::now() - start < duration; ++commits) database.Execute("UPDATE counter SET value = value + 1");
    // The last commit may end after the duration is over, so the count is divided by the time that
    // really passed.
    return commits / SecondsSince(start);
}

// Each call differs from the one before, so each loads, changes and stores the player's whole record.
// Returns every call's time in milliseconds.
std::vector<double> CallUntil(const Poster& post, const Session& player, Clock::time_point end) {
    std::vector<double> times;
    while (Clock::now() < end) {
        // The count of finished calls picks the step: 2 after none, 3 after one, then 2 again.
        const auto arguments = rules::JsonObject({{"Step", 2 + std::ssize(times) % 2}, {"IsCompleted", false}});
        const backend::Request request = FunctionCall(player, API::UpdateTutorialStep, arguments);
        const Clock::time_point start = Clock::now();
        const backend::Response response = post(request);
        times.push_back(std::chrono::duration<double, std::milli>{Clock::now() - start}.count());
        // The time is already taken here, so the check costs the figures nothing. What it throws
        // in a thread of `MeasureServer` comes out of that run's future.
        if (rules::Member<int>(BodyOf(response), "Result") != STEP_STORED) throw std::runtime_error{response.Body};
    }
    return times;
}

void LoadSlowly(std::stop_token stop, const std::string& url) {
    const backend::Address server = backend::Address::Parse(url);
    boost::asio::ip::tcp::iostream line{server.Host, server.Port};
    line << "GET /files/large.bin HTTP/1.1\r\nHost: here\r\n\r\n" << std::flush;
    // A read waits for a full part, and the response's headers count towards the first. A stop is
    // noticed only between parts, so it can take one read and one pause. A failed read ends the
    // loop as well.
    std::string part(PART_BYTES, '\0');
    while (!stop.stop_requested() && line.read(part.data(), PART_BYTES)) std::this_thread::sleep_for(PART_TIME);
}

}  // namespace

Figures MeasureServer(const Settings& settings) {
    const ScratchFolder folder{settings.Folder};
    // Measured before the server process exists, so that the two do not compete for the disk.
    const double rawRate = RawCommitsPerSecond(folder.Path() / "raw.db", settings.Duration);

    const ServerProcess process{folder.Path()};
    std::vector<std::pair<Poster, Session>> players;
    for (int i = 0; i < CONNECTIONS; ++i) {
        const Poster post = ConnectTo(process.Url());
        players.emplace_back(post, SignUp(post, fmt::format("Player{}", i)));
    }

    // One start for all runs gives them the same end, however long it takes to launch the threads.
    const Clock::time_point start = Clock::now();
    std::vector<std::future<std::vector<double>>> runs;
    for (const auto& [post, player] : players) {
        // Without the explicit policy, a run could be put off until its `get`, and the players
        // would call one after another.
        runs.push_back(std::async(std::launch::async, CallUntil, post, player, start + settings.Duration));
    }
    std::vector<double> times;
    // `get` waits for the run and rethrows its error. The rate below is taken after the last run,
    // so calls that finish late have their time counted too.
    for (auto& run : runs) std::ranges::copy(run.get(), std::back_inserter(times));
    const double callRate = static_cast<double>(times.size()) / SecondsSince(start);

    // As an example of the ratio, 3000 calls a second against 2000 raw commits a second gives 1.5.
    return {{"calls_per_s", callRate},
            {"call_p50_ms", Percentile(times, 0.5)},
            {"call_p99_ms", Percentile(times, 0.99)},
            {"raw_commits_per_s", rawRate},
            {"calls_per_raw_commit", callRate / rawRate},
            {"server_peak_mb", process.PeakMegabytes()}};
}

Figures MeasurePage(const Settings& settings) {
    const ScratchFolder folder{settings.Folder};
    std::filesystem::create_directories(folder.Path() / "page/files");
    // The stream is a temporary, so the file is written out and closed before the server starts.
    // Its path below the page folder must match the one that `LoadSlowly` asks for.
    std::ofstream{folder.Path() / "page/files/large.bin"} << std::string(PAGE_BYTES, 'x');
    const Server running{
        {.DataFolder = folder.Path(), .Listen = {.PageFolder = folder.Path() / "page", .Trusted = {"127.0.0.1"}}}};
    const Poster post = ConnectTo(running.Url());
    const Session player = SignUp(post, "Alice");

    const std::vector<double> alone = CallUntil(post, player, Clock::now() + settings.Duration);
    // Declared after the server, so these threads are stopped and joined while it still runs, also
    // when a call throws.
    std::vector<std::jthread> phones;
    for (int i = 0; i < PHONES * CONNECTIONS_OF_PHONE; ++i) phones.emplace_back(LoadSlowly, running.Url());
    const std::vector<double> beside = CallUntil(post, player, Clock::now() + settings.Duration);
    return {{"call_alone_p50_ms", Percentile(alone, 0.5)},
            {"call_alone_p99_ms", Percentile(alone, 0.99)},
            {"call_beside_phones_p50_ms", Percentile(beside, 0.5)},
            {"call_beside_phones_p99_ms", Percentile(beside, 0.99)}};
}

}  // namespace bench
