/*
 * Speaks WebSocket on a connection whose upgrade has been granted. A session accepts the
 * handshake, then keeps one read under way and hands what arrives to the service, while outgoing
 * frames wait in a queue that is written one at a time. Failures and timeouts close the socket,
 * which ends the pending read, and the end of reading is what tells the service of the closing.
 * Nothing is locked, so a socket must be used on the thread that runs its handlers.
 */
#include "server/http/Upgrade.h"

#include <boost/asio/steady_timer.hpp>
#include <boost/beast/core/flat_buffer.hpp>
#include <boost/beast/websocket/ssl.hpp>
#include <boost/beast/websocket/stream.hpp>
#include <deque>

#include "rules/realtime/Messages.h"

namespace server {
namespace {

namespace asio = boost::asio;
namespace beast = boost::beast;
namespace websocket = beast::websocket;
using asio::ip::tcp;
using boost::system::error_code;
using SteadyClock = asio::steady_timer::clock_type;

// More than a roommate can send in a burst, so that only a peer that has stopped reading gets here.
constexpr std::size_t MAX_QUEUED_BYTES = 256 * 1024;
constexpr int KERNEL_SEND_BYTES = 64 * 1024;
constexpr std::chrono::seconds CLOSING_TIME{1};

// One WebSocket. It lives for as long as a read or a write is under way, and closing its socket ends both.
template <class Stream>
class Session final : public WebSocket, public std::enable_shared_from_this<Session<Stream>> {
public:
    Session(Stream&& stream, const Upgrade& upgrade)
        : Owner(upgrade.Owner),
          Service(upgrade.Service),
          SilenceTimeout(upgrade.SilenceTimeout),
          Link(std::forward<Stream>(stream)),
          Watchdog(Link.get_executor()) {}

    void Accept(const Upgrade& upgrade) {
        error_code ignored;
        beast::get_lowest_layer(Link).set_option(tcp::socket::send_buffer_size{KERNEL_SEND_BYTES}, ignored);
        Link.read_message_max(rules::realtime::MAX_REQUEST_BYTES);
        Link.auto_fragment(false);
        // Runs during reads for pings, pongs and closes alike. It holds a bare `this`, since a
        // shared pointer kept inside Link would keep the session alive for good.
        Link.control_callback([this](websocket::frame_type, beast::string_view) {
            Hear();
            Service.OnPing(*this);
        });
        if (upgrade.Request.count(beast::http::field::sec_websocket_protocol) > 0) {
            Link.set_option(websocket::stream_base::decorator([](websocket::response_type& response) {
                response.set(beast::http::field::sec_websocket_protocol, rules::realtime::PROTOCOL);
            }));
        }
        // The deadline has to be set first: it starts out at the clock's epoch, and Watch would
        // end in an abort. It covers the handshake too.
        Hear();
        Watch();
        Link.async_accept(upgrade.Request, [self = Self(), admitted = upgrade.Admitted](error_code error) {
            if (error) return;
            self->Service.OnOpened(*self, admitted);
            self->Read();
        });
    }

    void Send(Frame frame) override {
        if (bIsClosing) return;
        QueuedBytes += frame->size();
        if (QueuedBytes > MAX_QUEUED_BYTES) return Abort();
        Queue.push_back(std::move(frame));
        // With more than one in the queue a write is under way, and its handler goes on to the
        // next. Beast allows only one at a time.
        if (Queue.size() == 1) Write();
    }

    void Close() override {
        // Starts no goodbye itself. That waits until the queue is empty and the pending read has
        // ended, and after CLOSING_TIME the watchdog closes the socket regardless.
        if (std::exchange(bIsClosing, true)) return;
        Deadline = SteadyClock::now() + CLOSING_TIME;
        Watch();
    }

private:
    auto Self() { return this->shared_from_this(); }

    void Read() {
        Link.async_read(Incoming, [self = Self()](error_code error, std::size_t) { self->OnRead(error); });
    }

    void OnRead(error_code error) {
        if (error) {
            Abort();
            return Service.OnClosed(*this);
        }
        Hear();
        if (Incoming.size() == 0) {
            Service.OnPing(*this);
            Send(std::make_shared<const std::string>());
        } else {
            // The view points into Incoming, which is cleared below, so it is good only until
            // OnFrame returns.
            Service.OnFrame(*this, {static_cast<const char*>(Incoming.data().data()), Incoming.size()});
        }
        Incoming.clear();
        if (!bIsClosing) return Read();
        Service.OnClosed(*this);
        bIsReading = false;
        if (Queue.empty()) SayGoodbye();
    }

    void Write() {
        if (!Queue.empty()) {
            Link.async_write(asio::buffer(*Queue.front()), [self = Self()](error_code error, std::size_t) {
                if (error) return self->Abort();
                self->QueuedBytes -= self->Queue.front()->size();
                self->Queue.pop_front();
                self->Write();
            });
        } else if (bIsClosing && !bIsReading) {
            SayGoodbye();
        }
    }

    // It reads on until the peer has answered. A read of ours beside it would find its message torn apart.
    void SayGoodbye() {
        Link.async_close(websocket::close_code::policy_error, [self = Self()](error_code) { self->Abort(); });
    }

    // This only moves the deadline, which is much cheaper than setting a timer for every frame.
    void Hear() {
        if (!bIsClosing) Deadline = SteadyClock::now() + SilenceTimeout;
    }

    void Watch() {
        Watchdog.expires_at(Deadline);
        // The pointer is weak, so that the timer does not keep a finished session. With a timeout
        // of 10 s and a last frame at 4 s, the wait ends at 10 s, finds the deadline at 14 s and
        // begins again.
        Watchdog.async_wait([weak = this->weak_from_this()](error_code error) {
            const auto self = weak.lock();
            if (error || !self) return;
            self->Deadline > SteadyClock::now() ? self->Watch() : self->Abort();
        });
    }

    // Does not call the service, so Send may end here while the service is looping over its
    // guests. The read that fails reports the closing later.
    void Abort() {
        bIsClosing = true;
        error_code ignored;
        beast::get_lowest_layer(Link).close(ignored);
    }

    // Declared before Link so that it is destroyed after it: Link works on a socket that this
    // keeps alive.
    const std::shared_ptr<void> Owner;
    WebSocketService& Service;
    const std::chrono::milliseconds SilenceTimeout;
    websocket::stream<Stream, false> Link;
    asio::steady_timer Watchdog;
    SteadyClock::time_point Deadline;
    beast::flat_buffer Incoming;
    // The first is being written.
    std::deque<Frame> Queue;
    std::size_t QueuedBytes = 0;
    bool bIsReading = true;
    bool bIsClosing = false;
};

}  // namespace

void ServeWebSocket(tcp::socket& stream, Upgrade upgrade) {
    std::make_shared<Session<tcp::socket&>>(stream, upgrade)->Accept(upgrade);
}

void ServeWebSocket(asio::ssl::stream<tcp::socket&>& stream, Upgrade upgrade) {
    std::make_shared<Session<asio::ssl::stream<tcp::socket&>>>(std::move(stream), upgrade)->Accept(upgrade);
}

}  // namespace server
