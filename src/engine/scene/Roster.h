#pragma once

#include <algorithm>
#include <vector>

namespace engine {

// The running components of one kind, in the order in which they began to run, for the system that serves them. Each
// joins in `OnEnabled` and leaves in `OnDisabled`.
template <class T>
class Roster {
public:
    static void Join(T& member) { Members.push_back(&member); }
    static void Leave(T& member) { std::erase(Members, &member); }
    // Take a copy before calling game code, which may change it.
    static const std::vector<T*>& All() { return Members; }

private:
    static inline std::vector<T*> Members;
};

}  // namespace engine
