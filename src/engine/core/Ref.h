#pragma once

#include <concepts>
#include <cstddef>
#include <cstdint>
#include <functional>
#include <typeinfo>

namespace engine {

// Something that a `Ref` can point at. It holds a slot whose generation moves on when it dies. Main thread only.
class Tracked {
public:
    // Names one tracked thing for ever: a later holder of the slot has another generation.
    struct Id {
        uint32_t Slot = 0;
        uint32_t Generation = 0;

        bool IsAlive() const;
        bool operator==(const Id&) const = default;
    };

    Tracked(const Tracked&) = delete;
    Tracked& operator=(const Tracked&) = delete;

    Id Identity() const { return OwnId; }

protected:
    Tracked();
    ~Tracked();

private:
    Id OwnId;
};

[[noreturn]] void ThrowEmptyRef(const std::type_info& type);

// A pointer that reads as empty once its target is gone. Using an empty one throws, which the engine logs as an error.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* target) : Pointer(target), TargetId(target ? target->Identity() : Tracked::Id()) {}
    template <class Derived>
    requires(!std::same_as<Derived, T> && std::convertible_to<Derived*, T*>) Ref(const Ref<Derived>& other)
        : Ref(other.Get()) {}

    T* Get() const { return Pointer && TargetId.IsAlive() ? Pointer : nullptr; }
    explicit operator bool() const { return Get() != nullptr; }
    T& operator*() const { return *operator->(); }
    T* operator->() const {
        if (T* target = Get()) return target;
        ThrowEmptyRef(typeid(T*));
    }

    bool operator==(const Ref& other) const { return Get() == other.Get(); }
    bool operator==(const T* other) const { return Get() == other; }

private:
    T* Pointer = nullptr;
    Tracked::Id TargetId;
};

// A callback that is skipped once its owner is gone. The handler is a member function of the owner, or a lambda, which
// may then capture `this`. Any `leading` values are passed before the caller's.
template <class Owner, class Handler, class... Leading>
auto Bound(Owner* owner, Handler handler, Leading... leading) {
    return [target = Ref<Owner>(owner), handler = std::move(handler), leading...](auto&&... arguments) {
        Owner* alive = target.Get();
        if (!alive) return;
        if constexpr (std::is_member_function_pointer_v<Handler>) {
            (alive->*handler)(leading..., std::forward<decltype(arguments)>(arguments)...);
        } else {
            handler(leading..., std::forward<decltype(arguments)>(arguments)...);
        }
    };
}

using Action = std::function<void()>;

// Runs a callback that may be empty, and that may replace itself while it runs.
template <class... Parameters, class... Args>
void Invoke(std::function<void(Parameters...)> callback, Args&&... arguments) {
    if (callback) callback(std::forward<Args>(arguments)...);
}

}  // namespace engine
