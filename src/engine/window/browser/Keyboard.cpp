#include "engine/window/Keyboard.h"

namespace engine {

// A browser names a key by what is printed on it.
std::string PrintedKey(const std::string& name) {
    return name;
}

}  // namespace engine
