#pragma once

#include <memory>
#include <stdexcept>

#include "engine/assets/AssetIndex.h"

namespace engine {

// The base of whatever can be loaded by key. A kind of asset also has `static constexpr std::string_view KIND` and a
// constructor from `const AssetInfo&`, which may run on a loading thread and throws when the file is unusable.
// If it also has a `Prepare`, the loading thread calls that next. It is destroyed on the main thread, unless its load
// was overtaken.
class Asset {
public:
    virtual ~Asset() = default;
};

using AssetReader = std::unique_ptr<Asset> (*)(const AssetInfo&);

// The one shared load of an asset. It lives while anything holds it.
struct AssetSlot {
    const AssetInfo& Info;
    // Null until the load is done, and also after it if it failed.
    std::unique_ptr<Asset> Loaded;
    bool bIsDone = false;
};

// A holding of an asset, which keeps it in memory and releases itself. The asset may still be on its way.
template <class T>
class Held {
public:
    Held() = default;
    explicit Held(std::shared_ptr<AssetSlot> slot) : Slot(std::move(slot)) {}
    Held(Held&&) noexcept = default;
    Held& operator=(Held&&) noexcept = default;

    // A second holding of the same asset.
    Held Share() const { return Held(Slot); }
    void Release() { Slot.reset(); }

    // True once the asset can be used.
    explicit operator bool() const { return Slot && Slot->Loaded; }
    bool IsLoading() const { return Slot && !Slot->bIsDone; }
    // Known from the start; null when nothing is held.
    const AssetInfo* Info() const { return Slot ? &Slot->Info : nullptr; }
    std::string_view Key() const { return Slot ? std::string_view(Slot->Info.Key) : std::string_view(); }

    T* Get() const { return Slot ? static_cast<T*>(Slot->Loaded.get()) : nullptr; }
    T& operator*() const { return *operator->(); }
    T* operator->() const {
        if (!*this) throw std::logic_error("used the asset '" + std::string(Key()) + "', which is not loaded");
        return Get();
    }

    bool operator==(const Held&) const = default;

private:
    std::shared_ptr<AssetSlot> Slot;
};

}  // namespace engine
