/*
 * Asks the page's script for a key's label, and frees the returned C string once it is copied.
 */
#include "engine/window/Keyboard.h"

#include <cstdlib>
#include <memory>

// In Keys.js
extern "C" char* KeyPrinted(const char* name);

namespace engine {

std::string PrintedKey(const std::string& name) {
    const std::unique_ptr<char, decltype(&std::free)> printed(KeyPrinted(name.c_str()), std::free);
    return printed.get();
}

}  // namespace engine
