/*
 * Puts the server together from its parts, starts it and stops it. The HTTP server hands requests
 * to the dispatcher, which works on the service, and that in turn uses the store, the content and
 * the mailer.
 */
#include "server/Server.h"

#include "server/relay/Relay.h"
#include "server/residents/Residents.h"
#include "server/service/Dispatcher.h"

namespace server {
namespace {

namespace fs = std::filesystem;

fs::path PrepareDatabaseFile(const fs::path& folder) {
    // create_directories is true only if it made the folder, so one that was there already keeps
    // its permissions.
    if (fs::create_directories(folder)) fs::permissions(folder, fs::perms::owner_all);
    return folder / ServerOptions::DATABASE_FILE;
}

std::unique_ptr<Mailer> MakeMailer(const ServerOptions& options) {
    if (options.Sendmail.empty()) return std::make_unique<OutboxMailer>(options.DataFolder / "outbox");
    return std::make_unique<SendmailMailer>(options.Sendmail);
}

// For rates, which must not notice when the date is corrected.
DateTime SteadyNow() {
    return DateTime{std::chrono::floor<TimeSpan>(std::chrono::steady_clock::now().time_since_epoch())};
}

}  // namespace

// In the order in which they depend on each other.
struct Server::Parts {
    // The service may need the HTTP server's URL, which must therefore be known before Start is
    // called.
    explicit Parts(const ServerOptions& options)
        : Title(options.ContentFolder),
          Data(PrepareDatabaseFile(options.DataFolder)),
          Mail(MakeMailer(options)),
          Http(options.Listen),
          Calls({Data, Title, SystemNow, Luck, *Mail, options.PublicUrl.empty() ? Http.Url() : options.PublicUrl}) {}

    Content Title;
    Store Data;
    SecureRandom Luck;
    std::unique_ptr<Mailer> Mail;
    relay::Relay Rooms{SteadyNow};
    HttpServer Http;
    Service Calls;
    Dispatcher Threads{Calls};
};

Server::Server(const ServerOptions& options) : Running(std::make_unique<Parts>(options)) {
    // Residents move in before Start, while no request can come in yet.
    if (options.bHasResidents) HouseResidents(Running->Data, Running->Title, Running->Luck, SystemNow());
    Running->Http.Start(std::bind_front(&Dispatcher::Submit, &Running->Threads), Running->Rooms);
}

Server::~Server() {
    // Members go in reverse order, the dispatcher first, so the HTTP server must have stopped
    // handing it requests by then.
    Running->Http.Stop();
}

std::string Server::Url() const {
    return Running->Http.Url();
}

}  // namespace server
