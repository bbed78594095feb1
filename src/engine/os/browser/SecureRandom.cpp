#include "engine/os/SecureRandom.h"

#include <unistd.h>

#include <algorithm>
#include <stdexcept>

namespace engine::SecureRandom {

void Fill(std::span<std::byte> bytes) {
    constexpr size_t MOST_AT_ONCE = 256;
    while (!bytes.empty()) {
        const auto part = bytes.first(std::min(bytes.size(), MOST_AT_ONCE));
        if (getentropy(part.data(), part.size()) != 0) throw std::runtime_error("the browser has no randomness");
        bytes = bytes.subspan(part.size());
    }
}

std::uint32_t Below(std::uint32_t limit) {
    // The lowest values are drawn anew, or they would come up more often than the rest.
    const std::uint32_t surplus = -limit % limit;
    std::uint32_t value = 0;
    do Fill(std::as_writable_bytes(std::span(&value, 1)));
    while (value < surplus);
    return value % limit;
}

}  // namespace engine::SecureRandom
