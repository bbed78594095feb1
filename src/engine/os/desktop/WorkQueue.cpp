/*
 * Gives the queue a thread that works through the jobs in order and collects their follow-ups,
 * which Poll runs on its caller's thread. One mutex guards both lists. It is free while a task
 * runs, so a task may post more.
 */
#include "engine/os/WorkQueue.h"

#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>
#include <utility>
#include <vector>

#include "engine/core/Log.h"

namespace engine {

// A thread of its own.
struct WorkQueue::Worker {
    struct Job {
        Task Work;
        Task Then;
    };

    void Run(const std::stop_token& stop) {
        std::unique_lock lock(Mutex);
        // After a stop request this still returns true while jobs are left, so the thread ends
        // with an empty queue.
        while (Changed.wait(lock, stop, [this] { return !Jobs.empty(); })) {
            // Adding to the end of a deque leaves this reference valid while the lock is released.
            Job& job = Jobs.front();
            lock.unlock();
            job.Work();
            lock.lock();
            if (job.Then) Finished.push_back(std::move(job.Then));
            Jobs.pop_front();
            Changed.notify_all();
        }
    }

    std::mutex Mutex;
    std::condition_variable_any Changed;
    std::deque<Job> Jobs;  // The first stays here while it runs.
    std::vector<Task> Finished;
    // Declared last, so that it starts after the members it uses exist and is joined before they
    // go.
    std::jthread Thread{std::bind_front(&Worker::Run, this)};
};

WorkQueue::WorkQueue() : Background(std::make_unique<Worker>()) {}

WorkQueue::~WorkQueue() = default;

void WorkQueue::Post(Task work, Task then) {
    const std::lock_guard lock(Background->Mutex);
    Background->Jobs.push_back({std::move(work), std::move(then)});
    // Wakes all, as notify_one could pick a thread in WaitUntilIdle instead of the worker.
    Background->Changed.notify_all();
}

void WorkQueue::Poll() {
    std::unique_lock lock(Background->Mutex);
    const std::vector<Task> finished = std::exchange(Background->Finished, {});
    lock.unlock();
    for (const Task& then : finished) Guarded("after background work", then);
}

bool WorkQueue::WaitUntilIdle(std::chrono::milliseconds limit) {
    std::unique_lock lock(Background->Mutex);
    return Background->Changed.wait_for(lock, limit, [this] { return Background->Jobs.empty(); });
}

}  // namespace engine
