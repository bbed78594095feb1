/*
 * Runs the server as a process of its own, so that it can be killed, terminated or kept from
 * writing, and afterwards opens its database here to see what was stored. For the signals, threads
 * send numbered changes and the stored number is compared with the last one answered. The tests
 * with a bad file need no process: they spoil the file, try to start a server on it and expect an
 * error and unchanged bytes.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>
#include <signal.h>
#include <sys/resource.h>

#include <atomic>
#include <fstream>
#include <thread>

#include "local/ScratchFolder.h"
#include "local/ServerProcess.h"
#include "local/SignUp.h"
#include "server/Server.h"
#include "server/runner/Workspace.h"
#include "strings/API.h"

namespace server {
namespace {

using namespace std::chrono_literals;
using testing::HasSubstr;
using testing::ThrowsMessage;

constexpr int PLAYERS = 16;

// What becomes of the database when the server is killed, stopped, out of space or given a bad file.
class Process : public testing::Test {
protected:
    // Players put an ever higher number in their contact address until the signal ends the server. Returns, for each,
    // how far the stored number lies beyond the last that was acknowledged.
    std::vector<int> UnacknowledgedAfter(int signal) {
        ServerProcess process{Folder.Path()};
        std::vector<Session> players;
        for (int i = 0; i < PLAYERS; ++i) players.push_back(SignUp(ConnectTo(process.Url()), NameOf(i, 0)));
        // Made at its full size at once, because atomics cannot be moved.
        std::vector<std::atomic<int>> acknowledged(PLAYERS);
        std::vector<std::jthread> load;
        for (int i = 0; i < PLAYERS; ++i) {
            // The index is copied since the loop goes on changing it. The rest is captured by
            // reference and outlives the threads, which are declared after it and join when
            // destroyed.
            load.emplace_back([&, i, post = ConnectTo(process.Url())] { Count(post, players[i], i, acknowledged[i]); });
        }
        const auto deadline = std::chrono::steady_clock::now() + 60s;
        // Watches the last player only. The others may have got more or fewer answers by then.
        while (acknowledged.back() < 50 && std::chrono::steady_clock::now() < deadline)
            std::this_thread::sleep_for(1ms);
        EXPECT_GE(acknowledged.back(), 50);
        EXPECT_EQ(process.End(signal), signal == SIGTERM);
        // Joins the threads, so the counters no longer change when they are read below.
        load.clear();

        Store store{File};
        EXPECT_EQ(Database{File}.QueryText("PRAGMA integrity_check"), "ok");
        std::vector<int> beyond;
        for (int i = 0; i < PLAYERS; ++i) {
            const std::string email = store.Accounts.Find(players[i].PlayerID).value().ContactEmail;
            beyond.push_back(std::stoi(email.substr(email.find('n') + 1)) - acknowledged[i]);
        }
        return beyond;
    }

    static std::string NameOf(int player, int number) { return fmt::format("P{}n{}", player, number); }

    // Sends one change at a time and counts it only once it is answered, so at most one is ever
    // open. The loop has no other way out than an exception.
    static void Count(const Poster& post, const Session& session, int player, std::atomic<int>& acknowledged) try {
        while (true) {
            const auto body = JsonObject({{"Email", NameOf(player, acknowledged + 1) + "@example.org"}});
            BodyOf(post({std::string{Paths::CONTACT_EMAIL}, session.Ticket, TextOf(body)}));
            ++acknowledged;
        }
    } catch (const std::exception&) {
        // The server is gone.
    }

    void ExpectRefusedAndUntouched(std::string_view message) {
        const auto bytes = [&] {
            std::ifstream stream{File, std::ios::binary};
            return std::string{std::istreambuf_iterator{stream}, {}};
        };
        const std::string before = bytes();
        EXPECT_THAT([&] { Server{{.DataFolder = Folder.Path()}}; },
                    ThrowsMessage<StoreError>(HasSubstr(std::string{message})));
        // EXPECT_EQ would print both files in full on a failure.
        EXPECT_TRUE(bytes() == before);
    }

    ScratchFolder Folder;
    std::filesystem::path File = Folder.Path() / ServerOptions::DATABASE_FILE;
};

TEST_F(Process, EveryAcknowledgedChangeSurvivesAKill) {
    // A kill can fall between storing a change and answering it, so one beyond the last answer is
    // allowed.
    EXPECT_THAT(UnacknowledgedAfter(SIGKILL), testing::Each(testing::AnyOf(0, 1)));
}

TEST_F(Process, TerminationAnswersEveryCallItBegan) {
    // After a termination nothing may be stored that its sender was not told of, so even 1 is too
    // many.
    EXPECT_THAT(UnacknowledgedAfter(SIGTERM), testing::Each(0));
}

TEST_F(Process, AFullDiskFailsTheCallAndNothingMore) {
    ServerProcess process{Folder.Path()};
    const Poster post = ConnectTo(process.Url());
    const Session alice = SignUp(post, "Alice");
    const auto see = [&](int type) { return post(FunctionCall(alice, API::UpdateTutorial, {{"Type", type}})).Status; };
    rlimit roomy{};
    ASSERT_EQ(prlimit(process.ID(), RLIMIT_FSIZE, nullptr, &roomy), 0);

    // Only the soft limit drops to one byte. The hard one stays, so that the old limit can be set
    // again below. A write past the limit also raises SIGXFSZ, which the server has to outlive.
    const rlimit full{.rlim_cur = 1, .rlim_max = roomy.rlim_max};
    ASSERT_EQ(prlimit(process.ID(), RLIMIT_FSIZE, &full, nullptr), 0);
    EXPECT_EQ(see(0), 503);
    ASSERT_EQ(prlimit(process.ID(), RLIMIT_FSIZE, &roomy, nullptr), 0);
    EXPECT_EQ(see(1), 200);

    EXPECT_TRUE(process.End(SIGTERM));
    Store store{File};
    // Bit 1 stands for the call that succeeded, and bit 0 is clear because the refused call left
    // nothing behind.
    EXPECT_EQ(Workspace{store}.FindPlayer(alice.PlayerID)->Tutorial2, 0b10);
}

TEST_F(Process, ANewerDatabaseIsRefused) {
    Database{File}.RunScript("PRAGMA user_version = 999");
    ExpectRefusedAndUntouched("newer than this program");
}

TEST_F(Process, ADamagedDatabaseIsRefused) {
    constexpr int PAGE_BYTES = 4096;
    // Gives the file real content, so that there are pages to damage.
    Store{File}.Accounts.Create("device", SystemNow());
    // Overwrites bytes 8192 to 16383, the third and fourth pages, and leaves the file's header
    // intact. Opening for both reading and writing keeps the rest of the file.
    std::fstream{File, std::ios::in | std::ios::out}.seekp(2 * PAGE_BYTES) << std::string(2 * PAGE_BYTES, 'x');
    ExpectRefusedAndUntouched("cannot use the database");
}

}  // namespace
}  // namespace server
