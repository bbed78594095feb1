#pragma once

#include "backend/Client.h"
#include "game/frame/Game.h"

namespace game {

// Follows up an accepted login: tells the server the player's language, and loads the catalog and then the account.
// `onFailed` runs once the player has read what went wrong and is logged out again. Neither runs for an incomplete
// character, which opens character creation instead.
void LoadAccount(const backend::LoginResult& login, Action onLoaded, Action onFailed);

}  // namespace game
