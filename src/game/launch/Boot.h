#pragma once

#include <memory>

#include "game/frame/Game.h"

namespace backend {
class Transport;
}

namespace game {

// Starts the services that live for the whole run, with `transport` as their way to the server. `onReady` runs a few
// frames later, once the language is in: it loads the first scene.
void Boot(std::unique_ptr<backend::Transport> transport, Action onReady);

}  // namespace game
