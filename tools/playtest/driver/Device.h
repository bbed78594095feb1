#pragma once

#include <filesystem>
#include <string_view>

#include "engine/os/Host.h"

namespace playtest {

// The machine that a play-through pretends to run on. Its files and its keyring last through restarts, and go with it.
class Device {
public:
    explicit Device(std::string_view language);
    ~Device();
    Device(const Device&) = delete;
    Device& operator=(const Device&) = delete;

    const engine::Host& AsHost() const { return Machine; }

private:
    engine::Host Machine;
};

}  // namespace playtest
