#pragma once

#include <map>

#include "backend/RealtimeClient.h"
#include "game/frame/Singleton.h"

namespace game {

// The base of an object that a player has in a room, and of its copies in the others' games. A call that its owner
// makes on it arrives on those copies.
class NetworkObject : public Component {
public:
    bool IsMine() const { return bIsMine; }
    void Call(std::string_view name, realtime::ETarget target, std::vector<Json> arguments,
              std::string playerID = {}) const;

private:
    friend class Network;

    virtual void OnRemoteCall(const realtime::RemoteCall& call) = 0;

    bool bIsMine = false;
};

// The connection to the relay and the networked objects. It belongs to the screen that needs it, and hangs up when that
// goes. What has arrived is handed out from its frame step.
class Network : public SceneDirector<Network> {
public:
    // The local player's object, from the template of that key in the networked folder. Null if there is none.
    NetworkObject* Instantiate(std::string_view key);

    backend::RealtimeClient Client;
    // Hears of everything but objects and calls.
    std::function<void(const realtime::Notice&)> Listener;

private:
    void OnFrame() override;
    void OnApplicationQuit() override;
    Routine Mend();
    void Deliver(const realtime::Notice& notice);
    NetworkObject* Add(const std::string& ownerID, std::string_view key);
    void RemoveOrphans();

    // By owner.
    std::map<std::string, Ref<NetworkObject>> Objects;
    RoutineHandle Mending;
};

inline backend::RealtimeClient& Relay() {
    return Network::Instance->Client;
}

}  // namespace game
