/*
 * Turns the text of an address into the network that the limits count by, and checks it against
 * the trusted list. Addresses are parsed and spelled out again, so that two spellings of one
 * address compare equal as strings.
 */
#include "server/http/Peer.h"

#include <arpa/inet.h>

#include <algorithm>
#include <array>
#include <stdexcept>

namespace server {
namespace {

constexpr std::size_t NETWORK_BYTES = 7;

// An IPv4 address takes the form in which a socket that listens to both kinds reports it.
in6_addr Parse(std::string_view text) {
    const std::string bare{text.substr(0, text.find('%'))};
    const std::string full = bare.find(':') == std::string::npos ? "::ffff:" + bare : bare;
    in6_addr address{};
    if (inet_pton(AF_INET6, full.c_str(), &address) != 1) {
        throw std::invalid_argument{std::string{text} + " is not an IP address"};
    }
    return address;
}

std::string Spell(const in6_addr& address) {
    std::array<char, INET6_ADDRSTRLEN> text{};
    return inet_ntop(AF_INET6, &address, text.data(), text.size());
}

in6_addr NetworkOf(in6_addr address) {
    // Seven bytes are 56 bits: 2001:db8:1:2ff::5 becomes 2001:db8:1:200::. A mapped IPv4 address
    // begins with ten zero bytes, so cutting it as well would make one network of them all.
    if (!IN6_IS_ADDR_V4MAPPED(&address)) std::fill(address.s6_addr + NETWORK_BYTES, std::end(address.s6_addr), 0);
    return address;
}

}  // namespace

Peers::Peers(const std::vector<std::string>& trusted) {
    for (const std::string& address : trusted) Trusted.push_back(Spell(Parse(address)));
}

Peer Peers::Identify(std::string_view address) const {
    const in6_addr parsed = Parse(address);
    // Trust goes by the full address, not by its network.
    return {Spell(NetworkOf(parsed)), std::ranges::count(Trusted, Spell(parsed)) > 0};
}

}  // namespace server
