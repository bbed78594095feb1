#include "server/http/HttpServer.h"

#include <fmt/format.h>
#include <sys/resource.h>

#include <boost/asio/co_spawn.hpp>
#include <boost/asio/detached.hpp>
#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/redirect_error.hpp>
#include <boost/asio/ssl.hpp>
#include <boost/asio/steady_timer.hpp>
#include <boost/asio/thread_pool.hpp>
#include <boost/asio/use_awaitable.hpp>
#include <boost/asio/write.hpp>
#include <boost/beast/core/flat_buffer.hpp>
#include <boost/beast/http/parser.hpp>
#include <boost/beast/http/read.hpp>
#include <boost/beast/http/rfc7230.hpp>
#include <boost/beast/http/string_body.hpp>
#include <boost/beast/websocket/rfc6455.hpp>
#include <optional>
#include <set>
#include <thread>

#include "rules/realtime/Messages.h"
#include "server/core/Log.h"
#include "server/http/ApiError.h"
#include "server/http/Download.h"
#include "server/http/Upgrade.h"

namespace server {
namespace {

namespace asio = boost::asio;
namespace http = boost::beast::http;
using asio::awaitable;
using asio::use_awaitable;
using asio::ip::tcp;
using boost::system::error_code;
using namespace std::chrono_literals;

constexpr std::size_t MAX_BODY_BYTES = 64 * 1024;
constexpr std::size_t READ_BYTES = 4096;
// What has arrived and is not understood yet. A header fits, and an endless one between the parts of a body does not.
constexpr std::size_t MAX_UNREAD_BYTES = 16 * 1024;
constexpr auto IDLE_TIMEOUT = 60s;
constexpr auto LINGER_TIMEOUT = 1s;
// What the kernel keeps for a browser that has stopped reading. It would take megabytes.
constexpr int PAGE_SEND_BYTES = 256 * 1024;
constexpr auto ACCEPT_RETRY_DELAY = 100ms;
// Connections that are only being told that there is no room. Any beyond these are closed without a word.
constexpr Capacity REFUSALS{.PerAddress = 16, .InAll = 128};
// For the database, the mail and the like.
constexpr rlim_t SPARE_DESCRIPTORS = 64;
// With forward secrecy, as all of TLS 1.3's are.
constexpr const char* TLS_1_2_CIPHERS = "ECDHE+AESGCM:ECDHE+CHACHA20";

class Connection;

// What all connections share. Touched only on the server's thread.
struct Shared {
    HttpServer::Handler Handler;
    WebSocketService* Sockets = nullptr;
    std::optional<asio::ssl::context> Tls;
    std::filesystem::path PageFolder;
    // Where the page's files are read, so that nothing else waits for the disk.
    asio::thread_pool Disk{1};
    std::chrono::milliseconds StallTimeout;
    std::chrono::milliseconds SilenceTimeout;
    std::set<Connection*> Open;
    bool bStopping = false;
};

asio::ssl::context LoadCertificate(const ListenOptions& options) {
    asio::ssl::context context{asio::ssl::context::tls_server};
    SSL_CTX_set_min_proto_version(context.native_handle(), TLS1_2_VERSION);
    SSL_CTX_set_cipher_list(context.native_handle(), TLS_1_2_CIPHERS);
    context.use_certificate_chain_file(options.Certificate);
    context.use_private_key_file(options.Key, asio::ssl::context::pem);
    return context;
}

Capacity WithinDescriptorLimit(Capacity connections) {
    rlimit descriptors{};
    if (getrlimit(RLIMIT_NOFILE, &descriptors) != 0) return connections;
    const rlim_t reserved = std::min(SPARE_DESCRIPTORS + REFUSALS.InAll, descriptors.rlim_cur / 2);
    connections.InAll = static_cast<int>(std::min<rlim_t>(connections.InAll, descriptors.rlim_cur - reserved));
    return connections;
}

std::string Serialize(const HttpResponse& response, bool bKeepAlive) {
    const auto status = static_cast<unsigned>(response.Status);
    return fmt::format(
        "HTTP/1.1 {} {}\r\nContent-Type: {}\r\nContent-Length: {}\r\nConnection: {}\r\nCache-Control: no-store\r\n"
        "{}\r\n{}",
        status, std::string_view{http::obsolete_reason(http::int_to_status(status))}, response.ContentType,
        response.Body.size(), bKeepAlive ? "keep-alive" : "close", USUAL_HEADERS, response.Body);
}

std::string AuthorizationOf(const http::request<http::string_body>& message) {
    const http::token_list protocols{message[http::field::sec_websocket_protocol]};
    const std::vector<std::string_view> names(protocols.begin(), protocols.end());
    if (names.size() == 2 && names.front() == rules::realtime::PROTOCOL) return fmt::format("Bearer {}", names.back());
    return std::string{message[http::field::authorization]};
}

// A browser lets any page open a WebSocket to anywhere, and says only whose page it is.
bool IsFromAnotherSite(const http::request<http::string_body>& message) {
    const std::string_view origin = message[http::field::origin];
    const std::string_view host = message[http::field::host];
    return boost::beast::websocket::is_upgrade(message) && !origin.empty() &&
           origin != fmt::format("https://{}", host) && origin != fmt::format("http://{}", host);
}

// The answer to a request that could not be read.
HttpResponse RefusalFor(error_code error) {
    if (error == http::error::body_limit || error == http::error::header_limit ||
        error == http::error::buffer_overflow) {
        return ApiError{EErrorCode::RequestTooLarge, "The request is too large."}.ToResponse();
    }
    if (error == asio::error::operation_aborted) {
        HttpResponse response = ApiError{EErrorCode::InvalidParams, "The request took too long."}.ToResponse();
        response.Status = EHttpStatus::RequestTimeout;
        return response;
    }
    return ApiError{EErrorCode::InvalidParams, "This is not a well-formed HTTP request."}.ToResponse();
}

// On what terms a connection has been let in.
struct Admission {
    server::Peer Peer;
    Seats::Seat Seat;
    bool bIsRefused = false;
};

// One client's connection: reads a request, waits for the handler, answers, and starts over.
class Connection : public std::enable_shared_from_this<Connection> {
public:
    Connection(tcp::socket socket, Admission admission, Shared& shared)
        : Socket(std::move(socket)), Deadline(Socket.get_executor()), Server(shared), Client(std::move(admission)) {
        Server.Open.insert(this);
    }
    ~Connection() { Server.Open.erase(this); }

    // A network failure ends the connection by an exception, and concerns nobody else.
    static awaitable<void> Run(std::shared_ptr<Connection> self) {
        self->Socket.set_option(tcp::no_delay{true});
        if (self->Server.Tls) {
            asio::ssl::stream<tcp::socket&> stream{self->Socket, *self->Server.Tls};
            self->Allow(self->Client.bIsRefused ? LINGER_TIMEOUT : self->Server.StallTimeout);
            if (!co_await self->SpeaksTls()) co_return co_await self->PointToTls();
            co_await stream.async_handshake(asio::ssl::stream_base::server, use_awaitable);
            co_await self->Serve(stream);
        } else {
            co_await self->Serve(self->Socket);
        }
    }

    void CloseUnlessAnswering() {
        error_code ignored;
        if (!bAnswering) Socket.close(ignored);
    }

private:
    awaitable<bool> SpeaksTls() {
        std::uint8_t first = 0;
        co_await Socket.async_wait(tcp::socket::wait_read, use_awaitable);
        Socket.receive(asio::buffer(&first, sizeof first), tcp::socket::message_peek);
        co_return first == SSL3_RT_HANDSHAKE;
    }

    // A browser tries plain HTTP first when somebody types an address without its https.
    awaitable<void> PointToTls() {
        http::request_parser<http::string_body> parser;
        co_await http::async_read_header(Socket, Buffer, parser, use_awaitable);
        const auto& request = parser.get();
        if (request.method() != http::verb::get) co_return;
        const std::string text = fmt::format(
            "HTTP/1.1 307 Temporary Redirect\r\nLocation: https://{}{}\r\nContent-Length: 0\r\nConnection: "
            "close\r\n\r\n",
            std::string_view{request[http::field::host]}, std::string_view{request.target()});
        co_await asio::async_write(Socket, asio::buffer(text), use_awaitable);
        co_await Linger();
    }

    template <class Stream>
    awaitable<void> Serve(Stream& stream) {
        if (Client.bIsRefused) co_return co_await TurnAway(stream);
        bool bKeepAlive = true;
        while (bKeepAlive) {
            if (Buffer.size() == 0) {
                Allow(IDLE_TIMEOUT);
                Buffer.commit(co_await stream.async_read_some(Buffer.prepare(READ_BYTES), use_awaitable));
            }
            http::request_parser<http::string_body> parser;
            parser.body_limit(MAX_BODY_BYTES);
            error_code error;
            Allow(Server.StallTimeout);
            co_await http::async_read_header(stream, Buffer, parser, asio::redirect_error(use_awaitable, error));
            if (!error) co_await http::async_read(stream, Buffer, parser, asio::redirect_error(use_awaitable, error));

            // The request may have come in just as the socket was closed. It could be run, but never answered.
            if (Server.bStopping) co_return;
            if (!error && co_await SendFromPage(stream, parser.get())) {
                bKeepAlive = parser.keep_alive();
                continue;
            }
            bAnswering = true;
            HttpResponse response;
            if (error) {
                response = RefusalFor(error);
            } else {
                response = co_await Answer(parser.get());
            }
            if (response.Upgrade) co_return HandOver(stream, parser.release(), *response.Upgrade);
            bKeepAlive = !error && parser.keep_alive() && !Server.bStopping;
            const std::string text = Serialize(response, bKeepAlive);
            Allow(Server.StallTimeout);
            co_await asio::async_write(stream, asio::buffer(text), use_awaitable);
            bAnswering = false;
            bKeepAlive = bKeepAlive && !Server.bStopping;
        }
        co_await Linger();
    }

    // False if the page has nothing to do with this request. A slow line may take as long over each part as another
    // connection may be idle.
    template <class Stream>
    awaitable<bool> SendFromPage(Stream& stream, const http::request<http::string_body>& message) {
        const bool bGets = message.method() == http::verb::get;
        if (Server.PageFolder.empty() || !(bGets || message.method() == http::verb::head)) co_return false;
        Download download{
            Server.PageFolder,
            {message.target(), message[http::field::accept_encoding], message[http::field::if_none_match], bGets}};
        std::string part = co_await NextOf(download);
        if (part.empty()) co_return false;
        Socket.set_option(tcp::socket::send_buffer_size{PAGE_SEND_BYTES});
        for (; !part.empty(); part = co_await NextOf(download)) {
            Allow(IDLE_TIMEOUT);
            co_await asio::async_write(stream, asio::buffer(part), use_awaitable);
        }
        co_return true;
    }

    awaitable<std::string> NextOf(Download& download) {
        const auto next = [&download]() -> awaitable<std::string> { co_return download.Next(); };
        co_return co_await asio::co_spawn(Server.Disk, next, use_awaitable);
    }

    template <class Stream>
    awaitable<void> TurnAway(Stream& stream) {
        const std::string text =
            Serialize(ApiError{EErrorCode::TooManyRequests, "There are too many connections."}.ToResponse(), false);
        Allow(LINGER_TIMEOUT);
        co_await asio::async_write(stream, asio::buffer(text), use_awaitable);
        co_await Linger();
    }

    // From here on this only keeps the socket, for the WebSocket to use and for the server to close when it stops.
    template <class Stream>
    void HandOver(Stream& stream, http::request<http::string_body> request, const Visitor& visitor) {
        if (Server.bStopping) return;
        bAnswering = false;
        Deadline.expires_at(asio::steady_timer::time_point::max());
        Buffer = {};
        ServeWebSocket(stream,
                       {std::move(request), visitor, *Server.Sockets, Server.SilenceTimeout, shared_from_this()});
    }

    awaitable<HttpResponse> Answer(http::request<http::string_body>& message) {
        if (IsFromAnotherSite(message)) {
            co_return ApiError{EErrorCode::NotAuthenticated, "This is not for the pages of other sites."}.ToResponse();
        }
        HttpRequest request{std::string{message.method_string()},
                            std::string{message.target()},
                            AuthorizationOf(message),
                            Client.Peer,
                            std::move(message.body()),
                            std::string{message["Idempotency-Key"]}};
        HttpResponse response;
        // The timer serves as an event, which the responder sets from whichever thread it runs on.
        asio::steady_timer answered{Socket.get_executor(), asio::steady_timer::time_point::max()};
        Server.Handler(std::move(request), [&, executor = Socket.get_executor()](HttpResponse answer) {
            asio::post(executor, [&, answer = std::move(answer)]() mutable {
                response = std::move(answer);
                answered.cancel();
            });
        });
        error_code cancelled;
        co_await answered.async_wait(asio::redirect_error(use_awaitable, cancelled));
        co_return response;
    }

    // Closing over unread input resets the connection, which could cost the client the answer just sent.
    awaitable<void> Linger() {
        Socket.shutdown(tcp::socket::shutdown_send);
        Buffer.clear();
        Allow(LINGER_TIMEOUT);
        while (!bExpired) co_await Socket.async_read_some(Buffer.prepare(READ_BYTES), use_awaitable);
    }

    // Aborts whatever the socket is still waiting for when the time is up.
    void Allow(std::chrono::milliseconds time) {
        bExpired = false;
        Deadline.expires_after(time);
        Deadline.async_wait([weak = weak_from_this()](error_code error) {
            const auto self = weak.lock();
            if (!error && self) self->OnDeadline();
        });
    }

    void OnDeadline() {
        if (Deadline.expiry() > asio::steady_timer::clock_type::now()) return;
        // A read that was between two steps has missed the cancellation, so it is repeated.
        Allow(LINGER_TIMEOUT);
        bExpired = true;
        error_code ignored;
        Socket.cancel(ignored);
    }

    tcp::socket Socket;
    asio::steady_timer Deadline;
    Shared& Server;
    Admission Client;
    boost::beast::flat_buffer Buffer{MAX_UNREAD_BYTES};
    bool bAnswering = false;
    bool bExpired = false;
};

}  // namespace

// The listening socket and the thread that serves it.
class HttpServer::Listener {
public:
    explicit Listener(const ListenOptions& options)
        : State{.PageFolder = options.PageFolder,
                .StallTimeout = options.StallTimeout,
                .SilenceTimeout = options.SilenceTimeout.value_or(rules::realtime::SILENCE_LIMIT)},
          Known(options.Trusted),
          Connections(WithinDescriptorLimit(options.Connections)),
          Acceptor(Context, *tcp::resolver{Context}.resolve(options.Host, std::to_string(options.Port)).begin()),
          Endpoint(Acceptor.local_endpoint()) {
        if (!options.Certificate.empty()) State.Tls = LoadCertificate(options);
    }

    void Start(Handler handler, WebSocketService& sockets) {
        State.Handler = std::move(handler);
        State.Sockets = &sockets;
        asio::co_spawn(Context, Tick(), asio::detached);
        asio::co_spawn(Context, Accept(), asio::detached);
        Thread = std::thread{[this] { Context.run(); }};
    }

    void Stop() {
        if (!Thread.joinable()) return;
        asio::post(Context, [this] {
            State.bStopping = true;
            Acceptor.close();
            Ticker.cancel();
            for (Connection* connection : State.Open) connection->CloseUnlessAnswering();
        });
        Thread.join();
    }

    std::string Url() const {
        const std::string address = Endpoint.address().to_string();
        return fmt::format("{}://{}:{}", State.Tls ? "https" : "http",
                           Endpoint.address().is_v6() ? "[" + address + "]" : address, Endpoint.port());
    }

private:
    awaitable<void> Tick() {
        while (!State.bStopping) {
            State.Sockets->OnTick();
            Ticker.expires_after(WebSocketService::TICK);
            co_await Ticker.async_wait(use_awaitable);
        }
    }

    awaitable<void> Accept() {
        while (!State.bStopping) {
            error_code error;
            tcp::socket socket = co_await Acceptor.async_accept(asio::redirect_error(use_awaitable, error));
            if (State.bStopping) break;
            if (!error) {
                Admit(std::move(socket));
                continue;
            }
            // Out of descriptors, most likely. Trying again at once would only spin.
            Log("cannot accept a connection: {}", error.message());
            asio::steady_timer pause{Context, ACCEPT_RETRY_DELAY};
            co_await pause.async_wait(use_awaitable);
        }
    }

    void Admit(tcp::socket socket) {
        error_code gone;
        const tcp::endpoint remote = socket.remote_endpoint(gone);
        if (gone) return;
        const Peer peer = Known.Identify(remote.address().to_string());
        Admission admission{peer, Connections.Take(peer)};
        if (!admission.Seat) admission = {peer, Refusals.Take(peer), true};
        if (!admission.Seat) return;
        auto connection = std::make_shared<Connection>(std::move(socket), std::move(admission), State);
        asio::co_spawn(Context, Connection::Run(std::move(connection)), asio::detached);
    }

    Shared State;
    Peers Known;
    Seats Connections;
    Seats Refusals{REFUSALS};
    asio::io_context Context{1};
    asio::steady_timer Ticker{Context};
    tcp::acceptor Acceptor;
    tcp::endpoint Endpoint;
    std::thread Thread;
};

HttpServer::HttpServer(const ListenOptions& options) try : Socket(std::make_unique<Listener>(options)) {
} catch (const boost::system::system_error& error) {
    throw std::runtime_error{
        fmt::format("cannot listen on {}:{}: {}", options.Host, options.Port, error.code().message())};
}

HttpServer::~HttpServer() {
    Stop();
}

void HttpServer::Start(Handler handler, WebSocketService& sockets) {
    Socket->Start(std::move(handler), sockets);
}

void HttpServer::Stop() {
    Socket->Stop();
}

std::string HttpServer::Url() const {
    return Socket->Url();
}

}  // namespace server
