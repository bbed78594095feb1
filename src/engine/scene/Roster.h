#pragma once

#include <algorithm>
#include <vector>

namespace engine {

// The components of one kind that are to be served together, in the order in which they joined. Each joins in
// `OnEnabled` and leaves in `OnDisabled`, or stays from `OnCreated` to `OnDestroyed` to be served while it is inactive.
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
