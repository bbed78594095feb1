/*
 * Runs the game server as a process of its own, from reading the command line until a stop signal
 * arrives. The parser writes straight into one ServerOptions, the limits and signals of the
 * process are set next, and only then is the server constructed, since the threads it starts
 * inherit the signal mask. The main thread then sleeps in sigwait. Leaving the try block destroys
 * the server, and an exception becomes a log line and a failing exit code.
 */
#include <signal.h>
#include <sys/resource.h>

#include <CLI/CLI.hpp>
#include <charconv>
#include <cstdlib>
#include <iostream>

#include "server/Server.h"
#include "server/core/Log.h"

namespace {

// Splits at the last colon, so that an IPv6 host keeps its own: "[::1]:8420" gives the host "::1"
// and the port 8420. Without any colon, npos + 1 wraps to 0 and the whole text is read as a port,
// but the check below then refuses it.
void ReadAddress(std::string_view address, server::ListenOptions& listen) {
    const auto colon = address.rfind(':');
    const std::string_view port = address.substr(colon + 1);
    const auto [end, error] = std::from_chars(port.begin(), port.end(), listen.Port);
    // from_chars stops quietly at the first character that is no digit, so "80x" is caught only by
    // comparing end.
    if (colon == std::string_view::npos || colon == 0 || error != std::errc{} || end != port.end()) {
        throw CLI::ValidationError{"--listen", "must be HOST:PORT"};
    }
    const std::string_view host = address.substr(0, colon);
    listen.Host = host.starts_with('[') && host.ends_with(']') ? host.substr(1, host.size() - 2) : host;
}

void DescribeOptions(CLI::App& app, server::ServerOptions& options) {
    const auto readAddress = [&options](const std::string& address) { ReadAddress(address, options.Listen); };
    // run_callback_for_default has to precede default_val, which then passes its text through
    // ReadAddress at once. That fills options.Listen even when the option is not given.
    app.add_option_function<std::string>("--listen", readAddress, "Where to listen; port 0 takes any free one")
        ->type_name("HOST:PORT")
        ->run_callback_for_default()
        ->default_val("127.0.0.1:8420");
    app.add_option("--data-dir", options.DataFolder, "The folder of the database and the outbox")
        ->default_val("brackenfold-data");
    app.add_option("--content-dir", options.ContentFolder, "The folder of the tuning and the catalog");
    CLI::Option* certificate =
        app.add_option("--cert", options.Listen.Certificate, "Speak TLS with this PEM chain")->check(CLI::ExistingFile);
    CLI::Option* key = app.add_option("--key", options.Listen.Key, "Its private key")->check(CLI::ExistingFile);
    // Needed in both directions, so that either option without the other fails the parse.
    certificate->needs(key);
    key->needs(certificate);
    app.add_option("--public-url", options.PublicUrl, "How players reach this server, for links in mail");
    app.add_option("--sendmail", options.Sendmail, "Send mail with this program, not to the outbox")
        ->check(CLI::ExistingFile);
    app.add_option("--trust", options.Listen.Trusted, "Lift all limits for this IP address; may be repeated")
        ->type_name("ADDRESS");
}

// Each connection takes one, and the usual soft limit is a mere 1,024.
void RaiseDescriptorLimit() {
    rlimit descriptors{};
    if (getrlimit(RLIMIT_NOFILE, &descriptors) != 0) return;
    // A process may raise its soft limit as far as the hard one without privileges.
    descriptors.rlim_cur = descriptors.rlim_max;
    if (setrlimit(RLIMIT_NOFILE, &descriptors) != 0) server::Log("cannot raise the limit on descriptors");
}

// Blocked before any thread starts, so that every thread leaves them to sigwait.
sigset_t BlockStopSignals() {
    sigset_t signals;
    sigemptyset(&signals);
    sigaddset(&signals, SIGTERM);
    sigaddset(&signals, SIGINT);
    pthread_sigmask(SIG_BLOCK, &signals, nullptr);
    return signals;
}

}  // namespace

int main(int argc, char** argv) {
    CLI::App app{"The Brackenfold game server."};
    server::ServerOptions options;
    // Derived before parsing, from the default ContentFolder, so --content-dir does not move it. A
    // default of "a/content" gives "a/page".
    options.Listen.PageFolder = options.ContentFolder.parent_path() / "page";
    DescribeOptions(app, options);
    // Returns from main on --help or a parse error, including the one that ReadAddress throws.
    CLI11_PARSE(app, argc, argv);

    // A file that may not grow and a reader that has gone are errors to handle, not reasons to die.
    signal(SIGXFSZ, SIG_IGN);
    signal(SIGPIPE, SIG_IGN);
    RaiseDescriptorLimit();
    const sigset_t stopSignals = BlockStopSignals();
    try {
        const server::Server server{options};
        // endl flushes, so a program that reads this through a pipe sees it before the wait
        // begins.
        std::cout << "Listening on " << server.Url() << std::endl;
        int received = 0;
        sigwait(&stopSignals, &received);
    } catch (const std::exception& error) {
        server::Log("{}", error.what());
        return EXIT_FAILURE;
    }
    return EXIT_SUCCESS;
}
