#pragma once

#include <functional>
#include <memory>
#include <unordered_map>
#include <vector>

#include "engine/assets/Held.h"
#include "engine/core/Service.h"

namespace engine {

class Loader;

// Loads assets by key, and shares one copy among all who hold it. The last holder to let go frees it.
class Assets : public Service<Assets> {
public:
    // Unless it loads in the background, files are read within the next frame, which makes a run repeatable.
    Assets(const std::filesystem::path& folder, bool bLoadsInBackground);
    ~Assets();

    static const AssetIndex& Index() { return Get().Cooked; }
    template <class T>
    static bool Has(std::string_view key) {
        return Index().Find(T::KIND, key) != nullptr;
    }

    // A holding at once, of an asset that may arrive later. An unknown key is a logged error and an empty holding.
    template <class T>
    static Held<T> Hold(std::string_view key) {
        return Held<T>(Get().Request(T::KIND, key, &Read<T>));
    }

    // Reads it at once. For small things that the frame cannot do without. Preparing it is left to the loader.
    template <class T>
    static Held<T> HoldNow(std::string_view key) {
        auto slot = Get().Request(T::KIND, key, &Read<T>);
        if (slot && !slot->bIsDone) Get().Overtake(*slot, [&] { return std::make_unique<T>(slot->Info); });
        return Held<T>(std::move(slot));
    }

    // Answers inside the call when the asset is in memory, and otherwise in a later frame, also if the load fails.
    // False, with no answer, when the key is unknown.
    template <class T>
    static bool Load(std::string_view key, std::function<void(Held<T>)> onLoaded) {
        if (!Has<T>(key)) return false;
        auto slot = Get().Request(T::KIND, key, &Read<T>);
        Get().WhenDone(slot, [slot, onLoaded = std::move(onLoaded)] { onLoaded(Held<T>(slot)); });
        return true;
    }

    template <class T>
    static std::unique_ptr<Asset> Read(const AssetInfo& info) {
        auto asset = std::make_unique<T>(info);
        if constexpr (requires { asset->Prepare(); }) asset->Prepare();
        return asset;
    }
    std::shared_ptr<AssetSlot> Request(std::string_view kind, std::string_view key, AssetReader reader);

    // Takes in the loads that have ended, and returns the answers that are now due, in the order of asking.
    std::vector<std::function<void()>> Collect();

    // Makes every later load take at least so many frames, as on a slow device.
    void SetLatency(int frames) { Latency = frames; }
    size_t HeldCount() const;
    bool IsLoading() const { return !Reads.empty(); }

private:
    struct PendingRead;
    struct Waiter {
        std::shared_ptr<AssetSlot> Slot;
        std::function<void()> Answer;
    };

    // Fills a slot whose load is still under way.
    void Overtake(AssetSlot& slot, const std::function<std::unique_ptr<Asset>()>& read);
    void WhenDone(std::shared_ptr<AssetSlot> slot, std::function<void()> answer);

    AssetIndex Cooked;
    std::unordered_map<const AssetInfo*, std::weak_ptr<AssetSlot>> Slots;
    std::vector<PendingRead> Reads;
    std::vector<Waiter> Waiters;
    std::unique_ptr<Loader> Background;
    int Latency = 0;
};

}  // namespace engine
