#pragma once

#include <filesystem>
#include <memory>
#include <string>
#include <string_view>

#include "server/http/HttpServer.h"
#include "server/title/ContentFolder.h"

namespace server {

// How to run a server. By default it listens on a free port of loopback, as the one inside the game does.
struct ServerOptions {
    static constexpr std::string_view DATABASE_FILE = "brackenfold.db";

    // Holds the database and the outbox, and is created if need be.
    std::filesystem::path DataFolder;
    // Holds the tuning and the catalog.
    std::filesystem::path ContentFolder = DefaultContentFolder();
    ListenOptions Listen;
    // Where players reach the server, if that is not where it listens.
    std::string PublicUrl;
    // Without such a program, mail is written to the outbox.
    std::filesystem::path Sendmail;
    // For a city of one player, who would otherwise meet nobody.
    bool bHasResidents = false;
};

// The whole server. It serves, on threads of its own, from when it is made until it goes.
class Server {
public:
    // Throws, with a message for the operator, if the content, the database or the address cannot be used.
    explicit Server(const ServerOptions& options);
    // Finishes the calls under way.
    ~Server();

    std::string Url() const;

private:
    struct Parts;
    std::unique_ptr<Parts> Running;
};

}  // namespace server
