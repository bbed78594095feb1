#include "game/account/calls/ServerLink.h"

#include "engine/templates/Fields.h"

namespace game {

REGISTER_COMPONENT(ServerLink);

void ServerLink::OnFrame() {
    if (Client) Client->Poll();
}

backend::Client& Backend() {
    return ServerLink::Singleton->Client.value();
}

}  // namespace game
