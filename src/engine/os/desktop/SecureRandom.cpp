/*
 * Draws random bytes and numbers from libsodium, which both functions first make sure is
 * initialised.
 */
#include "engine/os/SecureRandom.h"

#include <sodium.h>

#include <stdexcept>

namespace engine::SecureRandom {
namespace {

void RequireSource() {
    // Runs once, even with several threads. After a failure, every later call throws.
    static const bool bIsReady = sodium_init() >= 0;
    if (!bIsReady) throw std::runtime_error("the system has no secure source of random numbers");
}

}  // namespace

void Fill(std::span<std::byte> bytes) {
    RequireSource();
    randombytes_buf(bytes.data(), bytes.size());
}

std::uint32_t Below(std::uint32_t limit) {
    RequireSource();
    return randombytes_uniform(limit);
}

}  // namespace engine::SecureRandom
