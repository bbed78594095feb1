#pragma once

#include <chrono>
#include <functional>
#include <memory>

namespace engine {

// Runs slow calls one after the other, in such a way that no frame waits for a disk or a service.
// Work that is still queued when the queue is destroyed is finished first.
class WorkQueue {
public:
    using Task = std::function<void()>;

    WorkQueue();
    ~WorkQueue();

    // `then` runs once the work is done, inside a later Poll.
    void Post(Task work, Task then = {});
    void Poll();

    // False if there is still work after that long.
    bool WaitUntilIdle(std::chrono::milliseconds limit);

private:
    struct Worker;
    std::unique_ptr<Worker> Background;
};

}  // namespace engine
