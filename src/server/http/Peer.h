#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace server {

// Where a request comes from, as the limits see it.
struct Peer {
    // An IPv4 address, or the /56 of an IPv6 one: a single household may have all of that to choose from.
    std::string Network;
    // No limit applies to it.
    bool bIsTrusted = false;
};

// Tells peers by their addresses. Both members throw std::invalid_argument for what is not an IP address.
class Peers {
public:
    explicit Peers(const std::vector<std::string>& trusted);

    Peer Identify(std::string_view address) const;

private:
    std::vector<std::string> Trusted;
};

}  // namespace server
