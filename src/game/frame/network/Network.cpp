#include "game/frame/network/Network.h"

#include "engine/templates/Fields.h"
#include "game/frame/assets/SpawnHelper.h"
#include "strings/Realtime.h"

namespace game {
namespace {

// In seconds of play, so that a phone in a pocket neither tries nor gives up.
constexpr float MENDING_PAUSE = 1;
constexpr int MENDING_ATTEMPTS = 60;

}  // namespace

NetworkObject* SpawnHelper::SpawnNetworkObject(std::string_view key) {
    return Network::Instance ? Network::Instance->Instantiate(key) : nullptr;
}

void NetworkObject::Call(std::string_view name, realtime::ETarget target, std::vector<Json> arguments,
                         std::string playerID) const {
    Relay().Send(realtime::SendCall{std::string(name), std::move(arguments), target, std::move(playerID)});
}

NetworkObject* Network::Instantiate(std::string_view key) {
    NetworkObject* object = Client.IsInRoom() ? Add(Client.LocalID(), key) : nullptr;
    if (!object) return nullptr;
    object->bIsMine = true;
    Client.Send(realtime::SpawnObject{std::string(key)});
    return object;
}

void Network::OnFrame() {
    while (!Owner().IsDoomed()) {
        const auto notice = Client.Poll();
        if (Client.IsCutOff() && !Mending.IsRunning()) Mending = StartRoutine(Mend());
        if (!notice) return;
        Guard("a notice of the relay", [&] { Deliver(*notice); });
    }
}

Routine Network::Mend() {
    for (int attempt = 0; attempt < MENDING_ATTEMPTS; ++attempt) {
        co_await Seconds(MENDING_PAUSE);
        if (!Client.IsCutOff()) co_return;
        Client.Reconnect();
    }
    Client.Disconnect(realtime::EDisconnectCause::ConnectionLost);
}

void Network::OnApplicationQuit() {
    Listener = {};
    Client.Disconnect();
}

void Network::Deliver(const realtime::Notice& notice) {
    if (const auto* spawned = std::get_if<realtime::ObjectSpawned>(&notice)) {
        Add(spawned->Owner, spawned->Key);
    } else if (const auto* call = std::get_if<realtime::RemoteCall>(&notice)) {
        if (const auto object = Objects.find(call->Sender.ID); object != Objects.end()) {
            object->second->OnRemoteCall(*call);
        }
    } else {
        RemoveOrphans();
        Invoke(Listener, notice);
    }
}

// The folder keeps a peer from naming any other template.
NetworkObject* Network::Add(const std::string& ownerID, std::string_view key) {
    if (Objects.contains(ownerID)) return nullptr;
    Object* spawned = Spawner::SpawnAtOnce(fmt::format("{}/{}", RealtimeKeys::ResourceFolder, key), Owner());
    NetworkObject* object = spawned ? spawned->Find<NetworkObject>() : nullptr;
    if (object) Objects[ownerID] = object;
    return object;
}

void Network::RemoveOrphans() {
    std::erase_if(Objects, [this](const auto& entry) {
        const bool bIsOrphan = std::ranges::count(Client.Players(), entry.first, &realtime::Identity::ID) == 0;
        if (bIsOrphan) entry.second->Owner().Destroy();
        return bIsOrphan;
    });
}

REGISTER_COMPONENT(Network);

}  // namespace game
