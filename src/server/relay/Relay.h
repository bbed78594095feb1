#pragma once

#include <map>
#include <unordered_map>

#include "server/relay/Lobby.h"

namespace server::relay {

// Brings players together in rooms and passes their calls on. It knows neither sockets nor the database, and decides
// nothing about the game. Whoever breaks its rules loses their connection, and nobody else notices more than that.
class Relay final : public WebSocketService {
public:
    // A player may send a frame this often, and run ahead of that by so many.
    static constexpr TimeSpan FRAME_INTERVAL{50};
    static constexpr int FRAME_BURST = 60;
    // For a phone that is put away, or a call that is taken on it.
    static constexpr TimeSpan SEAT_KEPT_FOR = std::chrono::minutes{5};

    explicit Relay(Clock now) : Now(std::move(now)) {}

    void OnOpened(WebSocket& socket, const Visitor& visitor) override;
    void OnFrame(WebSocket& socket, std::string_view frame) override;
    void OnPing(WebSocket& socket) override;
    void OnClosed(WebSocket& socket) override;
    void OnTick() override;

private:
    void WelcomeBack(Guest& guest, WebSocket& socket, int heard);
    // Whose frame it is, unless they are gone or this one is too many.
    Guest* Charge(WebSocket& socket);
    void Expel(Guest& guest, EDisconnectCause cause);
    void HangUp(Guest& guest);
    void Remove(Guest& guest);

    Clock Now;
    std::map<std::string, Lobby> Regions;
    // By their id.
    std::unordered_map<std::string, Guest> Guests;
    std::unordered_map<WebSocket*, Guest*> GuestsBySocket;
};

}  // namespace server::relay
