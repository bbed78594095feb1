#include "engine/window/Keyboard.h"

#include <SDL.h>

namespace engine {

std::string PrintedKey(const std::string& name) {
    const std::string printed = SDL_GetKeyName(SDL_GetKeyFromScancode(SDL_GetScancodeFromName(name.c_str())));
    // Without a window there is no keyboard.
    return printed.empty() ? name : printed;
}

}  // namespace engine
