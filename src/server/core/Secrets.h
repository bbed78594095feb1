#pragma once

#include <cstddef>
#include <span>
#include <string>
#include <string_view>

namespace server {

void FillUnpredictably(std::span<std::byte> bytes);

// 256 unpredictable bits, as hexadecimal text.
std::string NewSecret();
// What is stored in place of a ticket, a token or a device id.
std::string Fingerprint(std::string_view secret);

// Argon2id. Both take tens of milliseconds, and so belong in a Detour.
std::string HashPassword(std::string_view password);
bool VerifyPassword(const std::string& hash, std::string_view password);

}  // namespace server
