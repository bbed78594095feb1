#pragma once

#include <string>

namespace game {

// How full the garage or the armory at home is.
struct Storage {
    static Storage Garage();
    static Storage Armory();

    bool HasRoomFor(int more) const { return Count + more <= Limit; }
    bool IsFull() const { return !HasRoomFor(1); }
    // "3 / 4".
    std::string Text() const;

    int Count = 0;
    int Limit = 0;
};

}  // namespace game
