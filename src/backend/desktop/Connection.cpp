/*
 * Carries one request and its answer at a time over TCP, with TLS on top when the address asks for
 * it. Exchange notes the deadline and the stop token, connects if the socket is not open yet, then
 * writes the request and reads the answer. Each of these steps goes through Await, which runs the
 * io_context on the calling thread until the step is done or given up. Before a further exchange
 * the caller has to ask IsReusable.
 */
#include "backend/desktop/Connection.h"

#include <fmt/format.h>
#include <poll.h>

#include <boost/asio/connect.hpp>
#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/write.hpp>
#include <boost/beast/core/flat_buffer.hpp>
#include <boost/beast/http/parser.hpp>
#include <boost/beast/http/read.hpp>
#include <boost/beast/http/string_body.hpp>
#include <optional>

#include "backend/desktop/Tls.h"

namespace backend {
namespace {

namespace asio = boost::asio;
namespace http = boost::beast::http;
using asio::ip::tcp;
using boost::system::error_code;

// Well inside the time after which the server closes an idle connection.
constexpr std::chrono::seconds MAX_IDLE_TIME{30};
constexpr std::size_t MAX_ANSWER_BYTES = 16 * 1024 * 1024;

// Host gets the authority as the URL wrote it, so a port given there is passed on. Content-Length
// counts the body's bytes, not its characters.
std::string Serialize(const Request& request, const Address& address) {
    const std::string authorization =
        request.Ticket.empty() ? "" : fmt::format("Authorization: Bearer {}\r\n", request.Ticket);
    return fmt::format(
        "POST {} HTTP/1.1\r\nHost: {}\r\n{}Content-Type: application/json\r\nContent-Length: {}\r\n\r\n{}",
        request.Path, address.Authority, authorization, request.Body.size(), request.Body);
}

}  // namespace

// The socket and its TLS layer. Each operation is asynchronous underneath only so that it can be given up.
class Connection::Channel {
public:
    Channel(const Address& address, const std::filesystem::path& trustedCertificate)
        : Server(address), TrustedCertificate(trustedCertificate) {}

    Response Exchange(const Request& request, Clock::time_point deadline, std::stop_token stop) {
        Deadline = deadline;
        Stop = stop;
        // Runs on the thread that asks for the stop, or right here if that has already happened.
        // It makes run_until in Await return early.
        const std::stop_callback wake{stop, [this] { Context.stop(); }};
        // Set again only after a whole answer, so an exchange that throws halfway leaves the
        // connection unfit for reuse.
        bKeepAlive = false;
        if (!Socket.is_open()) Connect();
        return Secure ? Converse(*Secure, request) : Converse(Socket, request);
    }

    // The poll does not wait. A result of 0 means nothing to read and no hang-up; a close by the
    // server makes it 1.
    bool IsReusable() {
        // Between answers the server sends nothing but its goodbye.
        pollfd readable{.fd = Socket.native_handle(), .events = POLLIN};
        return bKeepAlive && Clock::now() - LastAnswer < MAX_IDLE_TIME && poll(&readable, 1, 0) == 0;
    }

private:
    // An operation that was given up still refers to the local outcome. The context must therefore
    // not run again after such a throw, and the connection has to be dropped.
    template <class Start>
    void Await(Start start) {
        std::optional<error_code> outcome;
        // The restart clears an earlier stop, so the token is checked after it. In the other
        // order, a stop that came between the two would be lost.
        Context.restart();
        if (!Stop.stop_requested() && Clock::now() < Deadline) {
            start([&outcome](error_code error, const auto&...) { outcome = error; });
            Context.run_until(Deadline);
        }
        if (!outcome) throw std::runtime_error{"The server did not answer in time."};
        if (*outcome) throw std::runtime_error{outcome->message()};
    }

    void Connect() {
        tcp::resolver resolver{Context};
        tcp::resolver::results_type endpoints;
        // The resolver hands over its results beside the error, so they are stored before the
        // outcome is reported.
        Await([&](auto done) {
            resolver.async_resolve(Server.Host, Server.Port, [&, done](error_code error, auto found) {
                endpoints = std::move(found);
                done(error);
            });
        });
        Await([&](auto done) { asio::async_connect(Socket, endpoints, done); });
        Socket.set_option(tcp::no_delay{true});
        if (Server.bSecure) Handshake();
    }

    void Handshake() {
        Secure.emplace(MakeTlsStream(Socket, Server, TrustedCertificate));
        try {
            Await([&](auto done) { Secure->async_handshake(asio::ssl::stream_base::client, done); });
        } catch (const std::runtime_error&) {
            // Tells a refused certificate from a broken network. The caller gets the exception in
            // both cases.
            if (SSL_get_verify_result(Secure->native_handle()) != X509_V_OK) ExplainDistrust();
            throw;
        }
    }

    // To the game this is one more server that cannot be reached, but only whoever started it can mend it.
    void ExplainDistrust() const {
        fmt::print(stderr,
                   "The certificate of https://{} is not trusted. Give --server the whole address that the host has "
                   "sent you, with the # and what follows it.\n",
                   Server.Authority);
    }

    // A template, because the plain socket and the TLS stream share no base class.
    template <class Stream>
    Response Converse(Stream& stream, const Request& request) {
        const std::string text = Serialize(request, Server);
        Await([&](auto done) { asio::async_write(stream, asio::buffer(text), done); });
        http::response_parser<http::string_body> parser;
        parser.body_limit(MAX_ANSWER_BYTES);
        // The buffer is a member because a read may take in more than one answer needs, and the
        // rest must be there for the next read.
        Await([&](auto done) { http::async_read(stream, Buffer, parser, done); });
        bKeepAlive = parser.keep_alive();
        LastAnswer = Clock::now();
        return {static_cast<int>(parser.get().result_int()), std::move(parser.get().body())};
    }

    const Address Server;
    const std::filesystem::path TrustedCertificate;
    // The order matters: the socket is built on the context, and the TLS stream refers to the
    // socket. They are destroyed the other way round.
    asio::io_context Context{1};
    tcp::socket Socket{Context};
    std::optional<TlsStream> Secure;
    boost::beast::flat_buffer Buffer;
    Clock::time_point Deadline;
    Clock::time_point LastAnswer;
    std::stop_token Stop;
    bool bKeepAlive = false;
};

Connection::Connection(const Address& address, const std::filesystem::path& trustedCertificate)
    : Wire(std::make_unique<Channel>(address, trustedCertificate)) {}

// Defined here, where Channel is complete, as unique_ptr needs that to delete it.
Connection::~Connection() = default;

Response Connection::Exchange(const Request& request, Clock::time_point deadline, std::stop_token stop) {
    return Wire->Exchange(request, deadline, std::move(stop));
}

bool Connection::IsReusable() const {
    return Wire->IsReusable();
}

}  // namespace backend
