/*
 * Hands out shared slots for assets and fills them as their reads end. `Request` gives a live slot
 * again or starts a read, `Collect` finishes reads and gathers the answers due, and `Overtake`
 * fills a slot ahead of its read. `Slots` holds weak pointers and keeps no asset alive, while a
 * pending read or a waiter does hold its slot.
 */
#include "engine/assets/Assets.h"

#include <algorithm>
#include <chrono>
#include <future>

#include "engine/assets/Loader.h"

namespace engine {

// A file that is being read for a slot.
struct Assets::PendingRead {
    std::shared_ptr<AssetSlot> Slot;
    std::future<std::unique_ptr<Asset>> Result;
    int FramesLeft = 0;

    // A deferred read does not report a timeout, so it counts as ended, and `get` then runs it in
    // `Complete`.
    bool HasEnded() const { return Result.wait_for(std::chrono::seconds(0)) != std::future_status::timeout; }

    void Complete() {
        Guarded(Slot->Info.Source, [this] { Slot->Loaded = Result.get(); });
        // This stands outside the guarded call, so that waiters are answered after a failed load
        // too.
        Slot->bIsDone = true;
    }
};

Assets::Assets(const std::filesystem::path& folder, bool bLoadsInBackground)
    : Cooked(folder), Background(bLoadsInBackground ? std::make_unique<Loader>() : nullptr) {}

Assets::~Assets() = default;

std::shared_ptr<AssetSlot> Assets::Request(std::string_view kind, std::string_view key, AssetReader reader) {
    const AssetInfo* info = Cooked.Find(kind, key);
    if (!info) {
        Log::Error("there is no {} '{}'", kind, key);
        return nullptr;
    }
    if (auto shared = Slots[info].lock()) return shared;

    auto slot = std::make_shared<AssetSlot>(*info);
    Slots[info] = slot;
    Reads.push_back({slot,
                     Background ? Background->Load(*info, reader)
                                : std::async(std::launch::deferred, [reader, info] { return reader(*info); }),
                     Latency});
    return slot;
}

void Assets::Overtake(AssetSlot& slot, const std::function<std::unique_ptr<Asset>()>& read) {
    Guarded(slot.Info.Source, [&] { slot.Loaded = read(); });
    slot.bIsDone = true;
    // Otherwise `Collect` would complete the old read and replace an asset already in use.
    std::erase_if(Reads, [&](const PendingRead& read) { return read.Slot.get() == &slot; });
}

void Assets::WhenDone(std::shared_ptr<AssetSlot> slot, std::function<void()> answer) {
    if (slot->bIsDone) return answer();
    Waiters.push_back({std::move(slot), std::move(answer)});
}

std::vector<std::function<void()>> Assets::Collect() {
    if (Background) Background->Poll();
    for (PendingRead& read : Reads) {
        // A latency of 2 lets two calls pass and completes the read in the third at the earliest.
        if (read.FramesLeft-- <= 0 && read.HasEnded()) read.Complete();
    }
    std::erase_if(Reads, [](const PendingRead& read) { return read.Slot->bIsDone; });

    // The answers are returned and not called here, because one may ask for another load and so
    // add to `Waiters`.
    std::vector<std::function<void()>> due;
    for (Waiter& waiter : Waiters) {
        if (waiter.Slot->bIsDone) due.push_back(std::move(waiter.Answer));
    }
    std::erase_if(Waiters, [](const Waiter& waiter) { return waiter.Slot->bIsDone; });
    return due;
}

size_t Assets::HeldCount() const {
    return std::ranges::count_if(Slots, [](const auto& entry) { return !entry.second.expired(); });
}

}  // namespace engine
