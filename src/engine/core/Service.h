#pragma once

#include <stdexcept>

#include "engine/core/Log.h"

namespace engine {

// A part of the engine that exists once while the engine runs, and that anything may reach through `Get`.
template <class T>
class Service {
public:
    static T& Get() {
        if (!Current) throw std::logic_error(TypeName(typeid(T)) + " is not running");
        return static_cast<T&>(*Current);
    }
    static bool IsRunning() { return Current != nullptr; }

    Service(const Service&) = delete;
    Service& operator=(const Service&) = delete;

protected:
    Service() { Current = this; }
    ~Service() { Current = nullptr; }

private:
    static inline Service* Current = nullptr;
};

}  // namespace engine
