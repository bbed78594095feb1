#include "engine/os/WorkQueue.h"

#include <utility>
#include <vector>

#include "engine/core/Log.h"

namespace engine {

// Nothing that a browser does for us takes long enough to be put off. Only the answers come later, as they should.
struct WorkQueue::Worker {
    std::vector<Task> Finished;
};

WorkQueue::WorkQueue() : Background(std::make_unique<Worker>()) {}

WorkQueue::~WorkQueue() = default;

void WorkQueue::Post(Task work, Task then) {
    work();
    if (then) Background->Finished.push_back(std::move(then));
}

void WorkQueue::Poll() {
    const std::vector<Task> finished = std::exchange(Background->Finished, {});
    for (const Task& then : finished) Guarded("after background work", then);
}

bool WorkQueue::WaitUntilIdle(std::chrono::milliseconds) {
    return true;
}

}  // namespace engine
