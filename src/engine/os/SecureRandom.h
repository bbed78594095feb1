#pragma once

#include <cstddef>
#include <cstdint>
#include <span>

// Randomness that nobody can predict or replay, for identifiers that stand in for a password.
namespace engine::SecureRandom {

void Fill(std::span<std::byte> bytes);

// From 0 up to but not including the limit, each equally likely.
std::uint32_t Below(std::uint32_t limit);

}  // namespace engine::SecureRandom
