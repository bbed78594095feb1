#pragma once

#include <span>
#include <string_view>

namespace playtest {

class Session;

// One thing that an ordinary player does whenever it is ready.
struct Pursuit {
    std::string_view Name;
    // Where the map leads for it. Without one it can be done anywhere.
    std::string_view Place;
    bool (*IsReady)();
    // By taps and keys, as far as its result.
    void (*Play)(Session& session);
};

// In the order in which the player would choose among them.
std::span<const Pursuit> AllPursuits();

}  // namespace playtest
