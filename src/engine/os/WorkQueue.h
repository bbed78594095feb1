#pragma once

#include <chrono>
#include <condition_variable>
#include <deque>
#include <functional>
#include <mutex>
#include <thread>
#include <vector>

namespace engine {

// Runs slow calls on a thread of its own, one after the other, so that no frame waits for a disk or a service.
// Work that is still queued when the queue is destroyed is finished first.
class WorkQueue {
public:
    using Task = std::function<void()>;

    WorkQueue();

    // `then` runs once the work is done, inside a later Poll.
    void Post(Task work, Task then = {});
    void Poll();

    // False if there is still work after that long.
    bool WaitUntilIdle(std::chrono::milliseconds limit);

private:
    struct Job {
        Task Work;
        Task Then;
    };

    void Run(const std::stop_token& stop);

    std::mutex Mutex;
    std::condition_variable_any Changed;
    std::deque<Job> Jobs;  // The first stays here while it runs.
    std::vector<Task> Finished;
    std::jthread Thread;
};

}  // namespace engine
