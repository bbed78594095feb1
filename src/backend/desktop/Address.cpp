/*
 * Takes a server's URL apart into what a connection needs, and refuses what it cannot read whole.
 * Parse cuts from the outside in: scheme, fingerprint, one closing slash, port, brackets. The
 * checks then run on the bare pieces, and the loopback rule comes last since it needs the bare
 * host.
 */
#include "backend/desktop/Address.h"

#include <arpa/inet.h>
#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <cstdint>
#include <stdexcept>

namespace backend {
namespace {

constexpr std::string_view PLAIN = "http://";
constexpr std::string_view SECURE = "https://";
constexpr std::size_t FINGERPRINT_DIGITS = 64;

bool IsLoopback(const std::string& host) {
    in_addr address{};
    if (inet_pton(AF_INET, host.c_str(), &address) == 1) {
        return ntohl(address.s_addr) >> IN_CLASSA_NSHIFT == IN_LOOPBACKNET;
    }
    return host == "localhost" || host == "::1";
}

// The 16-bit target makes "65536" fail as out of range, and the end check refuses "80a".
bool IsPort(std::string_view text) {
    std::uint16_t port = 0;
    const auto [end, error] = std::from_chars(text.begin(), text.end(), port);
    return error == std::errc{} && end == text.end() && port > 0;
}

bool IsHost(std::string_view text, std::string_view punctuation) {
    return !text.empty() && std::ranges::all_of(text, [&](unsigned char c) {
        return std::isalnum(c) || punctuation.find(static_cast<char>(c)) != std::string_view::npos;
    });
}

bool IsFingerprint(std::string_view text) {
    return text.size() == FINGERPRINT_DIGITS && text.find_first_not_of("0123456789abcdef") == std::string_view::npos;
}

}  // namespace

Address Address::Parse(std::string_view url) {
    const std::invalid_argument malformed{
        fmt::format("'{}' is not of the form http[s]://host[:port][#fingerprint]", url)};
    const bool bSecure = url.starts_with(SECURE);
    if (!bSecure && !url.starts_with(PLAIN)) throw malformed;

    std::string_view authority = url.substr((bSecure ? SECURE : PLAIN).size());
    std::string_view fingerprint;
    if (const auto mark = authority.find('#'); mark != std::string_view::npos) {
        fingerprint = authority.substr(mark + 1);
        authority = authority.substr(0, mark);
        if (!bSecure || !IsFingerprint(fingerprint)) throw malformed;
    }
    if (authority.ends_with('/')) authority.remove_suffix(1);
    std::string_view host = authority;
    std::string_view port = bSecure ? "443" : "80";
    // In "[::1]:8080" the last colon starts the port. In "[::1]" it belongs to the address, which
    // the closing bracket gives away.
    if (const auto colon = host.rfind(':'); colon != std::string_view::npos && !host.ends_with(']')) {
        port = host.substr(colon + 1);
        host = host.substr(0, colon);
    }
    const bool bBracketed = host.starts_with('[') && host.ends_with(']');
    if (bBracketed) host = host.substr(1, host.size() - 2);
    if (!IsHost(host, bBracketed ? ":." : "-.") || !IsPort(port)) throw malformed;

    Address address{bSecure, std::string{host}, std::string{port}, std::string{authority}, std::string{fingerprint}};
    if (!bSecure && !IsLoopback(address.Host)) {
        throw std::invalid_argument{fmt::format("'{}' is on another machine, so it must be reached by https", url)};
    }
    return address;
}

}  // namespace backend
