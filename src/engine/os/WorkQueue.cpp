/*
 * Runs posted jobs in order on one background thread. Post adds to the queue, Run works through
 * it, and Poll calls the follow-ups on its caller's thread. Jobs and Finished are shared under the
 * mutex, which is released while a task runs.
 */
#include "engine/os/WorkQueue.h"

#include <utility>

#include "engine/core/Log.h"

namespace engine {

WorkQueue::WorkQueue() : Thread(std::bind_front(&WorkQueue::Run, this)) {}

void WorkQueue::Post(Task work, Task then) {
    const std::lock_guard lock(Mutex);
    Jobs.push_back({std::move(work), std::move(then)});
    Changed.notify_all();
}

void WorkQueue::Poll() {
    std::unique_lock lock(Mutex);
    const std::vector<Task> finished = std::exchange(Finished, {});
    lock.unlock();
    for (const Task& then : finished) Guarded("after background work", then);
}

bool WorkQueue::WaitUntilIdle(std::chrono::milliseconds limit) {
    std::unique_lock lock(Mutex);
    return Changed.wait_for(lock, limit, [this] { return Jobs.empty(); });
}

void WorkQueue::Run(const std::stop_token& stop) {
    std::unique_lock lock(Mutex);
    while (Changed.wait(lock, stop, [this] { return !Jobs.empty(); })) {
        Job& job = Jobs.front();
        lock.unlock();
        job.Work();
        lock.lock();
        if (job.Then) Finished.push_back(std::move(job.Then));
        // Removed after the work, so that WaitUntilIdle counts a running job as unfinished.
        Jobs.pop_front();
        Changed.notify_all();
    }
}

}  // namespace engine
