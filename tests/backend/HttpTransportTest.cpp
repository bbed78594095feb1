/*
 * Runs a real client over HttpTransport against servers started inside the test process, and
 * checks which addresses are accepted, how answers are delivered, and how timeouts, restarts and
 * TLS behave. Handlers run only while the client is polled, so a test learns nothing until
 * AwaitAnswers has pumped it. Most tests come down to TryLogin, where an empty result means that
 * the connection and the login both worked. The TLS tests call the openssl tool through a shell to
 * make certificates and to probe the server.
 */
#include "backend/desktop/HttpTransport.h"

#include <fmt/format.h>
#include <gtest/gtest.h>

#include <thread>

#include "backend/Client.h"
#include "local/ScratchFolder.h"
#include "server/Server.h"
#include "server/sockets/RawSocket.h"

namespace backend {
namespace {

using namespace std::chrono_literals;

// Has no time limit of its own: it ends when the client counts no more pending calls. What a
// handler throws leaves through Poll, and a second call then goes on with the remaining answers.
void AwaitAnswers(Client& client) {
    for (; client.PendingCalls() > 0; client.Poll()) std::this_thread::sleep_for(1ms);
}

// Empty on success.
std::optional<EErrorCode> TryLogin(Client& client) {
    std::optional<EErrorCode> failure;
    // The handler writes to a local by reference, which holds because the wait below doesn't
    // return while the call is pending.
    client.LoginWithDevice("device", true, {}, [&](const Error& error) { failure = error.Code; });
    AwaitAnswers(client);
    return failure;
}

// Each call gets a fresh client and transport, so neither a connection nor trust carries over from
// an earlier attempt.
std::optional<EErrorCode> TryLogin(const std::string& url, const HttpOptions& options) {
    Client client{std::make_unique<HttpTransport>(url, options)};
    return TryLogin(client);
}

TEST(HttpTransport, PlainHttpStaysOnThisMachine) {
    for (const char* url : {"http://127.0.0.1:80", "http://localhost:8420/", "http://[::1]:1", "https://example.org"}) {
        EXPECT_NO_THROW(HttpTransport{url}) << url;
    }
    // Refused for plain HTTP are a name that merely begins like the local address, a host hidden
    // behind the user part "localhost@", and a machine elsewhere on the network. The others fail
    // on the scheme, an empty host, a port above 65535, a path, and a fragment that is no 64-digit
    // fingerprint.
    for (const char* url :
         {"http://example.org", "http://127.0.0.1.example.org", "http://localhost@example.org", "http://10.0.0.1:80",
          "ftp://localhost", "https://", "https://a:99999", "https://a/b", "https://a#b"}) {
        EXPECT_THROW(HttpTransport{url}, std::invalid_argument) << url;
    }
}

TEST(HttpTransport, AnswersComeInOrderAndOnlyFromPoll) {
    const server::ScratchFolder folder;
    const server::Server running{{.DataFolder = folder.Path()}};
    Client client{std::make_unique<HttpTransport>(running.Url())};
    ASSERT_EQ(TryLogin(client), std::nullopt);

    std::string order;
    client.SetDisplayName("Alice", [&] { order += 'a'; }, {});
    // Found only if the server has already handled the rename to "Alice", so this also checks the
    // order on the server, and that case doesn't matter in a lookup.
    client.FindPlayer("alice", [&](const std::string&) { order += 'b'; }, {});
    client.FindPlayer("nobody", {}, [&](const Error&) { order += 'c'; });
    // Gives the answers time to arrive. The order must still be empty afterwards, since nobody has
    // polled.
    std::this_thread::sleep_for(50ms);
    EXPECT_EQ(order, "");
    AwaitAnswers(client);
    EXPECT_EQ(order, "abc");
}

TEST(HttpTransport, AHandlerThatThrowsTakesNobodyElsesAnswer) {
    const server::ScratchFolder folder;
    const server::Server running{{.DataFolder = folder.Path()}};
    Client client{std::make_unique<HttpTransport>(running.Url())};
    ASSERT_EQ(TryLogin(client), std::nullopt);

    std::string order;
    client.SetDisplayName("Alice", [] { throw std::runtime_error{"made to fail"}; }, {});
    client.FindPlayer("nobody", {}, [&](const Error&) { order += 'a'; });
    client.FindPlayer("alice", [&](const std::string&) { order += 'b'; }, {});
    std::this_thread::sleep_for(50ms);
    // The rename's handler throws out of the first wait. The second wait must still bring the
    // failure for "nobody" and the success for "alice", each to its own handler.
    EXPECT_THROW(AwaitAnswers(client), std::runtime_error);
    AwaitAnswers(client);
    EXPECT_EQ(order, "ab");
}

TEST(HttpTransport, ASilentServerTimesOut) {
    // Construction alone gives the server an address, but no request is served. The 100 ms limit
    // is what ends the wait in TryLogin.
    const server::HttpServer boundButNeverStarted{{}};
    EXPECT_EQ(TryLogin(boundButNeverStarted.Url(), {.Timeout = 100ms}), EErrorCode::ServiceUnavailable);
}

TEST(HttpTransport, FindsAServerThatHasComeBack) {
    const server::ScratchFolder folder;
    server::ServerOptions options{.DataFolder = folder.Path()};
    std::optional<server::Server> running{options};
    const std::string url = running->Url();
    // Pins the port that the first server got, read from behind the last colon of its URL, so that
    // later servers come back where the client already looks.
    options.Listen.Port = static_cast<std::uint16_t>(std::stoi(url.substr(url.rfind(':') + 1)));
    Client client{std::make_unique<HttpTransport>(url)};

    EXPECT_EQ(TryLogin(client), std::nullopt);
    // emplace destroys the old server before it builds the new one, which frees the port. The
    // client is kept, so it has to cope with a connection whose other end has gone.
    running.emplace(options);
    EXPECT_EQ(TryLogin(client), std::nullopt);
    running.reset();
    EXPECT_EQ(TryLogin(client), EErrorCode::ServiceUnavailable);
    running.emplace(options);
    EXPECT_EQ(TryLogin(client), std::nullopt);
}

server::ListenOptions MakeCertificate(const server::ScratchFolder& folder, std::string_view keyType) {
    const server::ListenOptions listen{.Certificate = folder.Path() / "cert.pem", .Key = folder.Path() / "key.pem"};
    const std::string command = fmt::format(
        "openssl req -x509 -newkey {} -nodes -subj /CN=test -addext subjectAltName=IP:127.0.0.1 "
        "-out '{}' -keyout '{}' 2>/dev/null",
        keyType, listen.Certificate.string(), listen.Key.string());
    EXPECT_EQ(std::system(command.c_str()), 0);
    return listen;
}

TEST(HttpTransport, TlsNeedsATrustedCertificateOfTheRightName) {
    const server::ScratchFolder folder;
    const server::ListenOptions listen = MakeCertificate(folder, "ed25519");
    const server::Server running{{.DataFolder = folder.Path(), .Listen = listen}};
    const std::string port = running.Url().substr(running.Url().rfind(':'));
    const HttpOptions trusting{.TrustedCertificate = listen.Certificate};

    testing::internal::CaptureStderr();
    EXPECT_EQ(TryLogin("https://127.0.0.1" + port, trusting), std::nullopt);
    // Plain HTTP sent to a TLS port must fail without a word on stderr, just as the good login
    // before it prints nothing.
    EXPECT_EQ(TryLogin("http://127.0.0.1" + port, {}), EErrorCode::ServiceUnavailable);
    EXPECT_EQ(testing::internal::GetCapturedStderr(), "");
    // Each pair lacks one half: first the right address without trust, then a trusted certificate
    // under a name it doesn't carry. The caller sees the same error for both, and the reason goes
    // to stderr.
    for (const auto& [host, options] : {std::pair{"127.0.0.1", HttpOptions{}}, std::pair{"localhost", trusting}}) {
        testing::internal::CaptureStderr();
        EXPECT_EQ(TryLogin("https://" + (host + port), options), EErrorCode::ServiceUnavailable);
        EXPECT_NE(testing::internal::GetCapturedStderr().find("is not trusted"), std::string::npos) << host;
    }
}

TEST(HttpTransport, ABrowserThatTriesPlainHttpIsSentToTls) {
    const server::ScratchFolder folder;
    const server::Server running{{.DataFolder = folder.Path(), .Listen = MakeCertificate(folder, "ed25519")}};
    const server::RawSocket browser{running.Url(), "GET /?a HTTP/1.1\r\nHost: here:8420\r\n\r\n"};
    // The new address is built from the request's own Host header and target, "here:8420" and
    // "/?a", not from the address the server listens on.
    EXPECT_NE(browser.ReadToEnd().find("\r\nLocation: https://here:8420/?a\r\n"), std::string::npos);
}

std::string FingerprintOf(const std::filesystem::path& certificate) {
    const std::string command = fmt::format("openssl x509 -in '{}' -outform DER | sha256sum", certificate.string());
    // sha256sum prints 64 hex digits and then a file name. Reading exactly 64 characters keeps the
    // digest alone, and the deleter closes the pipe.
    const std::unique_ptr<FILE, int (*)(FILE*)> output{popen(command.c_str(), "r"), pclose};
    std::string text(64, '\0');
    EXPECT_EQ(fread(text.data(), 1, text.size(), output.get()), text.size());
    return text;
}

TEST(HttpTransport, AFingerprintIsTrustedAloneAndByAnyName) {
    const server::ScratchFolder folder;
    const server::ListenOptions listen = MakeCertificate(folder, "ec -pkeyopt ec_paramgen_curve:P-256");
    const server::Server running{{.DataFolder = folder.Path(), .Listen = listen}};
    const std::string url = "https://localhost" + running.Url().substr(running.Url().rfind(':')) + '#';
    const std::string fingerprint = FingerprintOf(listen.Certificate);

    // No certificate is listed as trusted and localhost isn't in this one, so the fingerprint
    // alone must carry the login.
    EXPECT_EQ(TryLogin(url + fingerprint, {}), std::nullopt);
    // Reversed, the digits are still well formed but belong to another certificate. Listing the
    // served one as trusted doesn't make up for that.
    const std::string another{fingerprint.rbegin(), fingerprint.rend()};
    EXPECT_EQ(TryLogin(url + another, {.TrustedCertificate = listen.Certificate}), EErrorCode::ServiceUnavailable);
}

TEST(HttpTransport, TlsInsistsOnForwardSecrecy) {
    const server::ScratchFolder folder;
    // Both ciphers below authenticate with an RSA key, so the key type can't be why one of them is
    // refused.
    const server::Server running{{.DataFolder = folder.Path(), .Listen = MakeCertificate(folder, "rsa:2048")}};
    const auto shakesHands = [&](std::string_view cipher) {
        // TLS 1.2 is forced because the cipher option doesn't govern TLS 1.3. The empty input
        // makes the tool leave once the handshake is over, and its exit code tells the outcome.
        const std::string command =
            fmt::format("openssl s_client -connect 127.0.0.1{} -tls1_2 -cipher {} </dev/null >/dev/null 2>&1",
                        running.Url().substr(running.Url().rfind(':')), cipher);
        return std::system(command.c_str()) == 0;
    };
    EXPECT_TRUE(shakesHands("ECDHE-RSA-AES128-GCM-SHA256"));
    EXPECT_FALSE(shakesHands("AES128-GCM-SHA256"));
}

}  // namespace
}  // namespace backend
