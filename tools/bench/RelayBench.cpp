// Rooms of two, each player making a call a second, through the relay and then through a forwarder that only copies.

#include <fmt/format.h>
#include <signal.h>
#include <sys/prctl.h>
#include <sys/resource.h>
#include <sys/wait.h>

#include <boost/asio/co_spawn.hpp>
#include <boost/asio/detached.hpp>
#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/steady_timer.hpp>
#include <boost/asio/use_awaitable.hpp>
#include <boost/beast/core/buffers_to_string.hpp>
#include <boost/beast/core/flat_buffer.hpp>
#include <boost/beast/websocket/stream.hpp>
#include <deque>

#include "backend/desktop/Address.h"
#include "bench/Benchmarks.h"
#include "local/ScratchFolder.h"
#include "local/ServerProcess.h"
#include "rules/realtime/Messages.h"
#include "server/Server.h"
#include "server/store/Store.h"
#include "strings/Heist.h"
#include "strings/Realtime.h"

namespace bench {
namespace {

namespace asio = boost::asio;
namespace beast = boost::beast;
namespace realtime = rules::realtime;
using asio::awaitable;
using asio::use_awaitable;
using asio::ip::tcp;
using namespace std::chrono_literals;
using Clock = std::chrono::steady_clock;
using Link = beast::websocket::stream<tcp::socket, false>;

constexpr int ROOMS = 5000;
// Two to a room, so 10,000 connections are open at once.
constexpr int PLAYERS = 2 * ROOMS;
// Of a level at which the relay lets them in.
constexpr std::string_view VETERAN = R"({"Experience": 1000000})";
// For the queues that setting up has left to drain.
constexpr auto SETTLING_TIME = 2s;

// What one player needs to connect: the identity supplies the name of the room and the id in the
// handshake's target, and the token goes into the authorization header.
struct Login {
    realtime::Identity Player;
    std::string Token;
};

std::vector<Login> CreatePlayers(const std::filesystem::path& folder) {
    // This is the database in the folder that the server process is given later. The store closes
    // when the function returns, before that process starts.
    server::Store store{folder / server::ServerOptions::DATABASE_FILE};
    // One transaction spans all the players, which spares a commit for each of them.
    server::Transaction transaction = store.Begin();
    const rules::DateTime now = server::SystemNow();
    std::vector<Login> logins;
    for (int i = 0; i < PLAYERS; ++i) {
        server::Account account = store.Accounts.Create(fmt::format("device{}", i), now);
        account.DisplayName = fmt::format("Player{}", i);
        store.Accounts.Save(account);
        store.Records.SavePlayer(account.ID, VETERAN);
        // The tokens expire after an hour, so setting up and both measurements have to fit into
        // that.
        logins.push_back({{account.ID, account.DisplayName},
                          store.Tokens.Issue(server::ETokenKind::Realtime, account.ID, now + 1h)});
    }
    transaction.Commit();
    return logins;
}

// Completion handler for the crowd's coroutines. The exception leaves through Context.run(), so a
// broken connection ends the measurement instead of quietly thinning out the samples.
void Rethrow(std::exception_ptr failure) {
    if (failure) std::rethrow_exception(failure);
}

// Pairs its connections off in the order in which they come, in a process of its own as the relay has.
class BareForwarder {
public:
    // Port 0 lets the system pick a free port. The socket is listening before the fork, so the
    // parent may connect as soon as the constructor returns, even if the child has not yet begun
    // to accept.
    BareForwarder() {
        asio::io_context context{1};
        tcp::acceptor acceptor{context, {asio::ip::address_v4::loopback(), 0}};
        Port = acceptor.local_endpoint().port();
        if ((Child = fork()) != 0) return;
        // The kernel kills the child if its parent dies without running the destructor.
        prctl(PR_SET_PDEATHSIG, SIGKILL);
        // The child serves from a context of its own and a duplicate of the listening socket,
        // rather than from the context it inherited across the fork.
        asio::io_context own{1};
        asio::co_spawn(own, Accept({own, tcp::v4(), dup(acceptor.native_handle())}), asio::detached);
        own.run();
        // The child must never return from the constructor into the benchmark. This exit also
        // skips the destructors and exit handlers that belong to the parent.
        _exit(0);
    }
    ~BareForwarder() {
        // A failed fork leaves -1 here, and kill with -1 would signal every process it may reach,
        // hence the test for a positive id. The wait reaps the child.
        if (Child > 0 && kill(Child, SIGKILL) == 0) waitpid(Child, nullptr, 0);
    }

    std::uint16_t Port = 0;

private:
    static awaitable<void> Accept(tcp::acceptor acceptor) {
        // A deque keeps its elements in place as it grows at the end, so the references held by
        // the running copies stay valid.
        for (std::deque<Link> links;;) {
            Link& link = links.emplace_back(co_await acceptor.async_accept(use_awaitable));
            link.next_layer().set_option(tcp::no_delay{true});
            co_await link.async_accept(use_awaitable);
            // An odd count means that the newcomer has no partner yet. The second connection is
            // joined to the first, the fourth to the third, with one copy running each way.
            if (links.size() % 2 != 0) continue;
            asio::co_spawn(acceptor.get_executor(), Copy(link, links.end()[-2]), asio::detached);
            asio::co_spawn(acceptor.get_executor(), Copy(links.end()[-2], link), asio::detached);
        }
    }

    static awaitable<void> Copy(Link& from, Link& to) {
        for (beast::flat_buffer frame;; frame.clear()) {
            co_await from.async_read(frame, use_awaitable);
            // The write is awaited before the next read, so a link never has two writes under way
            // and the buffer is not reused too early.
            co_await to.async_write(frame.data(), use_awaitable);
        }
    }

    pid_t Child = 0;
};

// All the players, on one thread. Each call carries the moment at which it left.
class Crowd {
public:
    // The logins are held by reference and must outlive the crowd.
    Crowd(const std::vector<Login>& logins, std::uint16_t port, bool bIsRelay)
        : Logins(logins), Port(port), bIsRelay(bIsRelay) {}

    // The milliseconds that each call took from its sender to its receiver.
    std::vector<double> Measure(std::chrono::seconds duration) {
        asio::co_spawn(Context, Gather(duration), Rethrow);
        Context.run();
        // The samples are moved out and the context has been stopped, so a crowd is good for one
        // measurement.
        return std::move(Delays);
    }

private:
    awaitable<void> Gather(std::chrono::seconds duration) {
        // Players enter strictly one after another. The bare forwarder pairs by order of arrival,
        // and in the relay a room must exist before its second player asks to join it by name.
        for (int room = 0; room < ROOMS; ++room) {
            const std::string& name = Logins[2 * room].Player.Name;
            co_await Enter(2 * room, realtime::CreateRoom{name});
            co_await Enter(2 * room + 1, realtime::JoinRoom{name});
        }
        asio::steady_timer timer{Context, SETTLING_TIME};
        co_await timer.async_wait(use_awaitable);
        // Players start talking as soon as they are in, so the delays gathered during setting up
        // and settling are thrown away here.
        Delays.clear();
        timer.expires_after(duration);
        co_await timer.async_wait(use_awaitable);
        Context.stop();
    }

    awaitable<void> Enter(int player, realtime::Request wayIn) {
        const Login& login = Logins[player];
        Link& link = Links.emplace_back(Context);
        co_await link.next_layer().async_connect({asio::ip::address_v4::loopback(), Port}, use_awaitable);
        // Sends small frames at once instead of holding them back to be merged.
        link.next_layer().set_option(tcp::no_delay{true});
        link.set_option(beast::websocket::stream_base::decorator([&login](beast::websocket::request_type& request) {
            request.set(beast::http::field::authorization, "Bearer " + login.Token);
        }));
        co_await link.async_handshake("localhost", realtime::Target(RealtimeKeys::Regions[0], login.Player.ID),
                                      use_awaitable);
        // The forwarder knows nothing of rooms, so without the relay the way in goes unused and
        // the player starts talking straight away.
        if (bIsRelay) {
            co_await Send(link, std::move(wayIn));
            co_await Send(link, realtime::SpawnObject{std::string(RealtimeKeys::HeistPlayer)});
            // Connected, and then in the room.
            beast::flat_buffer notices;
            for (int i = 0; i < 2; ++i) co_await link.async_read(notices, use_awaitable);
        }
        asio::co_spawn(Context, Listen(link), Rethrow);
        asio::co_spawn(Context, Talk(link, player), Rethrow);
    }

    static awaitable<void> Send(Link& link, realtime::Request request) {
        // The encoded text lives in the coroutine until the write has finished, as the buffer
        // merely points to it.
        const std::string frame = Encode(request);
        co_await link.async_write(asio::buffer(frame), use_awaitable);
    }

    // The players' turns are spread evenly over the second.
    awaitable<void> Talk(Link& link, int player) {
        asio::steady_timer timer{Context};
        // Turns are counted from a whole second of the clock, not from the moment of joining:
        // player 2500 of 10,000 speaks 250 ms after it. Adding a second to the planned time, not
        // the actual one, keeps late wake-ups from piling up.
        for (Clock::time_point next =
                 std::chrono::ceil<std::chrono::seconds>(Clock::now()) + Clock::duration(1s) * player / PLAYERS;
             ; next += 1s) {
            timer.expires_at(next);
            co_await timer.async_wait(use_awaitable);
            // Stamped after the wait, so a timer that fires late does not add to the delay.
            const rules::Json now(Clock::now().time_since_epoch().count());
            co_await Send(link, realtime::SendCall{std::string(HeistKeys::RPC_UpdateStatus), std::vector(1, now)});
        }
    }

    awaitable<void> Listen(Link& link) {
        constexpr std::string_view ARGUMENTS = R"("Arguments":[)";
        for (beast::flat_buffer buffer;; buffer.clear()) {
            co_await link.async_read(buffer, use_awaitable);
            const std::string frame = beast::buffers_to_string(buffer.data());
            // The frame is searched as text, which is cheaper than parsing it but needs exactly
            // this spelling, without spaces. Frames that lack it, such as notices, are passed
            // over.
            const size_t at = frame.find(ARGUMENTS);
            if (at == std::string::npos) continue;
            // The number ends at the first character that is not a digit. Sender and receiver
            // share one process and one steady clock, so the difference is a true delay.
            const Clock::time_point sent{Clock::duration{std::stoll(frame.substr(at + ARGUMENTS.size()))}};
            Delays.push_back(std::chrono::duration<double, std::milli>{Clock::now() - sent}.count());
        }
    }

    const std::vector<Login>& Logins;
    const std::uint16_t Port;
    const bool bIsRelay;
    // Declared before the links so that it is destroyed after them, as their sockets need it to
    // close.
    asio::io_context Context{1};
    std::deque<Link> Links;
    std::vector<double> Delays;
};

// Raises the soft limit on open files to the hard one, since every player takes a socket. Child
// processes inherit the limit, so this has to come before the forwarder and the server are
// started.
void RaiseDescriptorLimit() {
    rlimit descriptors{};
    getrlimit(RLIMIT_NOFILE, &descriptors);
    descriptors.rlim_cur = descriptors.rlim_max;
    setrlimit(RLIMIT_NOFILE, &descriptors);
}

}  // namespace

Figures MeasureRelay(const Settings& settings) {
    RaiseDescriptorLimit();
    const server::ScratchFolder folder{settings.Folder};
    const std::vector<Login> logins = CreatePlayers(folder.Path());

    std::vector<double> bare;
    {
        // The block ends the forwarder before the server starts, so the two do not compete for the
        // processor.
        const BareForwarder forwarder;
        bare = Crowd{logins, forwarder.Port, false}.Measure(settings.Duration);
    }
    const server::ServerProcess process{folder.Path()};
    const auto port = static_cast<std::uint16_t>(std::stoi(backend::Address::Parse(process.Url()).Port));
    const std::vector<double> relayed = Crowd{logins, port, true}.Measure(settings.Duration);

    // The rate counts calls received: 50,000 delays in 5 seconds make 10,000 a second, which is
    // what this many players send when nothing falls behind.
    return {{"relay_rooms", ROOMS},
            {"relay_calls_per_s", static_cast<double>(relayed.size()) / static_cast<double>(settings.Duration.count())},
            {"relay_p50_ms", Percentile(relayed, 0.5)},
            {"relay_p99_ms", Percentile(relayed, 0.99)},
            {"bare_p50_ms", Percentile(bare, 0.5)},
            {"bare_p99_ms", Percentile(bare, 0.99)},
            {"relay_peak_mb", process.PeakMegabytes()}};
}

}  // namespace bench
