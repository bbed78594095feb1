/*
 * Wraps libsodium for random bytes, secrets, fingerprints and password hashes. Each public
 * function starts the library through EnsureSodium, directly or through FillUnpredictably, so
 * callers need no setup call. Secrets and fingerprints are both 32 bytes, written as 64
 * hexadecimal characters.
 */
#include "server/core/Secrets.h"

#include <sodium.h>

#include <array>
#include <stdexcept>

namespace server {
namespace {

constexpr std::size_t SECRET_BYTES = 32;
constexpr std::size_t PASSWORD_MEMORY_BYTES = 19 * 1024 * 1024;
constexpr unsigned PASSWORD_PASSES = 2;

using Digest = std::array<unsigned char, SECRET_BYTES>;

void EnsureSodium() {
    // The static makes the start happen once, even with several threads. sodium_init gives 1 when
    // the library already runs, which is why the test is not for 0.
    static const bool bReady = sodium_init() >= 0;
    if (!bReady) throw std::runtime_error{"the cryptography library cannot start"};
}

std::string ToHex(const Digest& bytes) {
    // One more than the 64 digits, for the closing NUL that sodium_bin2hex writes.
    std::array<char, 2 * SECRET_BYTES + 1> text;
    return sodium_bin2hex(text.data(), text.size(), bytes.data(), bytes.size());
}

}  // namespace

void FillUnpredictably(std::span<std::byte> bytes) {
    EnsureSodium();
    randombytes_buf(bytes.data(), bytes.size());
}

std::string NewSecret() {
    Digest bytes;
    FillUnpredictably(std::as_writable_bytes(std::span{bytes}));
    return ToHex(bytes);
}

std::string Fingerprint(std::string_view secret) {
    EnsureSodium();
    Digest digest;
    // Without a key or salt, equal secrets give equal fingerprints.
    crypto_generichash(digest.data(), digest.size(), reinterpret_cast<const unsigned char*>(secret.data()),
                       secret.size(), nullptr, 0);
    return ToHex(digest);
}

std::string HashPassword(std::string_view password) {
    EnsureSodium();
    std::array<char, crypto_pwhash_STRBYTES> hash;
    if (crypto_pwhash_str_alg(hash.data(), password.data(), password.size(), PASSWORD_PASSES, PASSWORD_MEMORY_BYTES,
                              crypto_pwhash_ALG_ARGON2ID13) != 0) {
        throw std::runtime_error{"there is not enough memory to hash a password"};
    }
    return hash.data();
}

bool VerifyPassword(const std::string& hash, std::string_view password) {
    EnsureSodium();
    return crypto_pwhash_str_verify(hash.c_str(), password.data(), password.size()) == 0;
}

}  // namespace server
