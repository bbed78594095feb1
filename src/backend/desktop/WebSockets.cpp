/*
 * Runs WebSockets as coroutines on one background thread, while their owner sends and receives
 * without waiting. A Handle posts frames to that thread, where Queue puts them into the outbox and
 * Write sends them. What Talk reads goes through Deliver into the inbox, from which Receive takes
 * it. The inbox is shared under a lock; the rest of a conversation's changing state belongs to the
 * background thread. However a conversation ends, End leaves the cause as its last arrival.
 */
#include "backend/desktop/WebSockets.h"

#include <boost/asio/co_spawn.hpp>
#include <boost/asio/connect.hpp>
#include <boost/asio/detached.hpp>
#include <boost/asio/redirect_error.hpp>
#include <boost/asio/steady_timer.hpp>
#include <boost/asio/use_awaitable.hpp>
#include <boost/beast/core/buffers_to_string.hpp>
#include <boost/beast/core/flat_buffer.hpp>
#include <boost/beast/websocket/ssl.hpp>
#include <boost/beast/websocket/stream.hpp>
#include <deque>
#include <mutex>
#include <thread>

#include "backend/Socket.h"
#include "backend/desktop/Tls.h"

namespace backend {
namespace {

namespace asio = boost::asio;
namespace beast = boost::beast;
namespace websocket = beast::websocket;
using asio::awaitable;
using asio::use_awaitable;
using asio::ip::tcp;
using boost::system::error_code;
using rules::realtime::SILENCE_LIMIT;

// A quarter of the limit leaves room for several pings before the watchdog gives the server up.
constexpr auto PING_INTERVAL = SILENCE_LIMIT / 4;
constexpr std::size_t MAX_FRAME_BYTES = 1024 * 1024;

// One WebSocket from its name lookup to its end. Only `Take` may be called from another thread than the worker's.
class Conversation : public std::enable_shared_from_this<Conversation> {
public:
    Conversation(asio::io_context& context, Address server, HttpOptions options, Request request)
        : Server(std::move(server)),
          Options(std::move(options)),
          Opening(std::move(request)),
          Wire(context),
          Watchdog(context),
          Wakeup(context) {}

    // Static, with the pointer passed by value, so that the coroutine's own frame keeps the
    // conversation alive. A member coroutine would hold no more than a bare this.
    static awaitable<void> Run(std::shared_ptr<Conversation> self) {
        try {
            co_await self->Connect();
            if (self->Server.bSecure) {
                TlsStream stream = MakeTlsStream(self->Wire, self->Server, self->Options.TrustedCertificate);
                co_await stream.async_handshake(asio::ssl::stream_base::client, use_awaitable);
                // Reader and writer share the link, since Write may still be suspended in an
                // operation on it when the reading is over.
                co_await self->Talk(std::make_shared<websocket::stream<TlsStream, false>>(std::move(stream)));
            } else {
                co_await self->Talk(std::make_shared<websocket::stream<tcp::socket&, false>>(self->Wire));
            }
        } catch (const std::exception&) {
            // Does nothing if End has already run, so a timeout is not reported a second time as
            // the failed read that it causes.
            self->End(self->Failure);
        }
    }

    // Frames may come before the handshake is done; they wait in the outbox until Write starts.
    // The cancel wakes Write if it is waiting. If it is busy sending, it looks at the outbox again
    // by itself.
    void Queue(std::string frame) {
        if (bHasEnded) return;
        Outbox.push_back(std::move(frame));
        Wakeup.cancel();
    }

    // Before the socket is open there is nobody to say goodbye to, so it ends at once. Afterwards
    // Write first empties the outbox and then closes.
    void HangUp() {
        if (!bIsOpen) return End(EDisconnectCause::AskedFor);
        bIsHangingUp = true;
        Wakeup.cancel();
    }

    // Empty means that nothing has arrived yet, not that the conversation is over: the end is an
    // arrival too.
    std::optional<Socket::Arrival> Take() {
        const std::scoped_lock lock{InboxMutex};
        if (Inbox.empty()) return std::nullopt;
        Socket::Arrival arrival = std::move(Inbox.front());
        Inbox.pop_front();
        return arrival;
    }

private:
    awaitable<void> Connect() {
        // One allowance for name lookup, connection and handshake together. With the default of 15
        // seconds, a lookup that takes 10 leaves 5 for the rest.
        Allow(Options.Timeout);
        tcp::resolver resolver{Wire.get_executor()};
        const auto endpoints = co_await resolver.async_resolve(Server.Host, Server.Port, use_awaitable);
        // Closing the socket does not interrupt a name lookup. Without this check, a conversation
        // that ended meanwhile would open its socket again.
        if (bHasEnded) throw std::runtime_error{"Given up."};
        Failure = EDisconnectCause::Unreachable;
        co_await asio::async_connect(Wire, endpoints, use_awaitable);
        Wire.set_option(tcp::no_delay{true});
    }

    template <class Link>
    awaitable<void> Talk(std::shared_ptr<Link> link) {
        co_await Handshake(*link);
        // Beast allows one read and one write to be under way at once. All writing after the
        // handshake is therefore left to this one coroutine, and the loop below only reads.
        asio::co_spawn(Wire.get_executor(), Write(shared_from_this(), link), asio::detached);
        for (beast::flat_buffer frame; !bHasEnded; frame.clear()) {
            Allow(SILENCE_LIMIT);
            co_await link->async_read(frame, use_awaitable);
            // The end may have come while the read was finishing, and no frame may follow its
            // cause into the inbox.
            if (!bHasEnded) Deliver(beast::buffers_to_string(frame.data()));
        }
    }

    template <class Link>
    awaitable<void> Handshake(Link& link) {
        link.read_message_max(MAX_FRAME_BYTES);
        // Pings and pongs do not complete a read. Without this callback, a server that answers
        // pings but has nothing to say would count as silent.
        link.control_callback([this](websocket::frame_type, beast::string_view) { Allow(SILENCE_LIMIT); });
        link.set_option(websocket::stream_base::decorator([this](websocket::request_type& request) {
            request.set(beast::http::field::authorization, "Bearer " + Opening.Ticket);
        }));
        websocket::response_type response;
        error_code error;
        // The error is redirected rather than thrown so that the status of the response, such as
        // 401, can first be turned into a cause.
        co_await link.async_handshake(response, Server.Authority, Opening.Path,
                                      asio::redirect_error(use_awaitable, error));
        Failure = error ? CauseOfRefusal(static_cast<int>(response.result_int())) : EDisconnectCause::ConnectionLost;
        if (error) throw boost::system::system_error{error};
        bIsOpen = true;
    }

    // It pings also while it has things to say, since only the answer shows that the server is still there. When it
    // fails, so does the reading.
    template <class Link>
    static awaitable<void> Write(std::shared_ptr<Conversation> self, std::shared_ptr<Link> link) {
        self->Wakeup.expires_after(PING_INTERVAL);
        while (!self->bHasEnded) {
            if (!self->Outbox.empty()) {
                co_await link->async_write(asio::buffer(self->Outbox.front()), use_awaitable);
                // Removed only now, because the write reads straight from the string. A deque
                // leaves its elements in place when Queue adds more behind them.
                self->Outbox.pop_front();
            } else if (self->bIsHangingUp) {
                co_return co_await link->async_close(websocket::close_code::normal, use_awaitable);
            } else {
                error_code woken;
                co_await self->Wakeup.async_wait(asio::redirect_error(use_awaitable, woken));
                // An error means that the wait was cancelled. The expiry stays as it was, so the
                // next wait lasts only for the rest of the interval.
                if (woken) continue;
                self->Wakeup.expires_after(PING_INTERVAL);
                co_await link->async_ping({}, use_awaitable);
            }
        }
    }

    // Setting a new expiry cancels the wait before it, whose handler then gets an error and does
    // nothing. The weak pointer lets a conversation go while its timer is still running.
    void Allow(std::chrono::milliseconds time) {
        Watchdog.expires_after(time);
        Watchdog.async_wait([weak = weak_from_this()](error_code error) {
            if (const auto self = weak.lock(); self && !error) self->End(EDisconnectCause::TimedOut);
        });
    }

    // The flag is set first, so only one cause is ever delivered. Closing the socket makes pending
    // reads and writes fail, and cancelling Wakeup lets Write see the flag.
    void End(EDisconnectCause cause) {
        if (std::exchange(bHasEnded, true)) return;
        Deliver(cause);
        error_code ignored;
        Wire.close(ignored);
        Watchdog.cancel();
        Wakeup.cancel();
    }

    void Deliver(Socket::Arrival arrival) {
        const std::scoped_lock lock{InboxMutex};
        Inbox.push_back(std::move(arrival));
    }

    const Address Server;
    const HttpOptions Options;
    const Request Opening;
    tcp::socket Wire;
    asio::steady_timer Watchdog;
    // Runs out when a ping is due, and is cancelled when there is something to write.
    asio::steady_timer Wakeup;
    std::deque<std::string> Outbox;
    // What an error would mean at this stage.
    EDisconnectCause Failure = EDisconnectCause::NameNotResolved;
    bool bIsOpen = false;
    bool bIsHangingUp = false;
    bool bHasEnded = false;

    std::mutex InboxMutex;
    std::deque<Socket::Arrival> Inbox;
};

}  // namespace

// The thread. What is under way when it goes is abandoned.
class WebSockets::Worker {
public:
    ~Worker() { Context.stop(); }

    asio::io_context Context{1};

private:
    // Keeps run from returning while no socket is open. The thread comes last, so that it starts
    // when the context is ready and is joined before the context goes.
    asio::executor_work_guard<asio::io_context::executor_type> Work{Context.get_executor()};
    std::jthread Thread{[this] { Context.run(); }};
};

// The caller's end of a conversation.
class WebSockets::Handle final : public Socket {
public:
    Handle(std::shared_ptr<Worker> worker, std::shared_ptr<Conversation> conversation)
        : Background(std::move(worker)), Talk(std::move(conversation)) {
        asio::co_spawn(Background->Context, Conversation::Run(Talk), asio::detached);
    }
    ~Handle() override {
        // Posted because HangUp touches the worker thread's state. The call carries the
        // conversation but not the worker, whose destructor joins the thread and so must not run
        // on it.
        asio::post(Background->Context, [talk = std::move(Talk)] { talk->HangUp(); });
    }

    void Send(std::string frame) override {
        asio::post(Background->Context,
                   [talk = Talk, frame = std::move(frame)]() mutable { talk->Queue(std::move(frame)); });
    }
    std::optional<Arrival> Receive() override { return Talk->Take(); }

private:
    std::shared_ptr<Worker> Background;
    std::shared_ptr<Conversation> Talk;
};

WebSockets::WebSockets(Address server, HttpOptions options) : Server(std::move(server)), Options(std::move(options)) {}

std::unique_ptr<Socket> WebSockets::Open(const Request& request) {
    // The thread starts with the first socket, and later ones share it.
    if (!Background) Background = std::make_shared<Worker>();
    return std::make_unique<Handle>(Background,
                                    std::make_shared<Conversation>(Background->Context, Server, Options, request));
}

}  // namespace backend
