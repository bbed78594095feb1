/*
 * Threads share one queue, take the oldest job first and sleep while it is empty.
 */
#include "engine/assets/desktop/WorkerPool.h"

namespace engine {

WorkerPool::WorkerPool(int threads) {
    for (int i = 0; i < threads; ++i) Threads.emplace_back([this](std::stop_token stop) { Serve(stop); });
}

void WorkerPool::Push(std::function<void()> job) {
    const std::scoped_lock lock(Mutex);
    Jobs.push_back(std::move(job));
    HasJob.notify_one();
}

void WorkerPool::Serve(std::stop_token stop) {
    std::unique_lock lock(Mutex);
    // A stop request also ends the wait, and the second test then leaves queued jobs unrun.
    while (HasJob.wait(lock, stop, [this] { return !Jobs.empty(); }) && !stop.stop_requested()) {
        const std::function<void()> job = std::move(Jobs.front());
        Jobs.pop_front();
        // Others can push and take jobs while this one runs.
        lock.unlock();
        job();
        lock.lock();
    }
}

}  // namespace engine
