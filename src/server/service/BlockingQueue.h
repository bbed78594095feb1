#pragma once

#include <algorithm>
#include <condition_variable>
#include <deque>
#include <iterator>
#include <mutex>
#include <stop_token>
#include <vector>

namespace server {

// Hands work from any thread to those that wait for it.
template <class T>
class BlockingQueue {
public:
    void Push(T item) {
        {
            const std::scoped_lock lock{Mutex};
            Items.push_back(std::move(item));
        }
        Filled.notify_one();
    }

    // Waits for work and takes up to so much of it. Empty once asked to stop.
    std::vector<T> Take(std::ptrdiff_t most, std::stop_token stop) {
        std::unique_lock lock{Mutex};
        Filled.wait(lock, stop, [this] { return !Items.empty(); });
        const auto end = Items.begin() + std::min(most, std::ssize(Items));
        std::vector<T> taken{std::make_move_iterator(Items.begin()), std::make_move_iterator(end)};
        Items.erase(Items.begin(), end);
        return taken;
    }

private:
    std::mutex Mutex;
    std::condition_variable_any Filled;
    std::deque<T> Items;
};

}  // namespace server
