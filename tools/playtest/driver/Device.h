#pragma once

#include <string_view>

#include "engine/os/Host.h"
#include "local/ScratchFolder.h"

namespace playtest {

// The machine that a play-through pretends to run on. Its files and its keyring last through restarts, and go with it.
class Device {
public:
    explicit Device(std::string_view language);

    const engine::Host& AsHost() const { return Machine; }

private:
    server::ScratchFolder Folder;
    engine::Host Machine;
};

}  // namespace playtest
