/*
 * Each load runs as a job on one of three threads, which also fulfils its future.
 */
#include "engine/assets/Loader.h"

#include "engine/assets/desktop/WorkerPool.h"

namespace engine {

struct Loader::Background {
    WorkerPool Workers{3};
};

Loader::Loader() : Work(std::make_unique<Background>()) {}

Loader::~Loader() = default;

std::future<std::unique_ptr<Asset>> Loader::Load(const AssetInfo& info, AssetReader reader) {
    // The job keeps a reference to the index entry, so that must outlive it.
    return Work->Workers.Run([&info, reader] { return reader(info); });
}

void Loader::Poll() {}

}  // namespace engine
