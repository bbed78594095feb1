#pragma once

#include <memory>
#include <optional>

#include "backend/Client.h"
#include "game/frame/Singleton.h"

namespace game {

// The game's one connection to its server. Answers are handed out from its frame step.
class ServerLink : public GameService<ServerLink> {
public:
    // The program decides what carries the calls: the network, or in tests a server in the same thread.
    void Connect(std::unique_ptr<backend::Transport> transport) { Client.emplace(std::move(transport)); }
    static bool IsConnected() { return Singleton && Singleton->Client; }

    friend backend::Client& Backend();

private:
    void OnFrame() override;

    std::optional<backend::Client> Client;
};

// For the calls that are not server functions: logins, leaderboards and the like.
backend::Client& Backend();

}  // namespace game
