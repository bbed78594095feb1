#pragma once

#include <condition_variable>
#include <deque>
#include <functional>
#include <future>
#include <mutex>
#include <thread>
#include <vector>

namespace engine {

// A few threads for work that must not hold up a frame. Work that has not begun when the pool dies is dropped.
class WorkerPool {
public:
    explicit WorkerPool(int threads);

    template <class Work>
    auto Run(Work work) {
        auto task = std::make_shared<std::packaged_task<decltype(work())()>>(std::move(work));
        auto result = task->get_future();
        Push([task] { (*task)(); });
        return result;
    }

private:
    void Push(std::function<void()> job);
    void Serve(std::stop_token stop);

    std::mutex Mutex;
    std::condition_variable_any HasJob;
    std::deque<std::function<void()>> Jobs;
    std::vector<std::jthread> Threads;
};

}  // namespace engine
