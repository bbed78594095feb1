#pragma once

#include <string>
#include <string_view>

namespace backend {

// Where a server is.
struct Address {
    // Reads "http[s]://host[:port][#fingerprint]". Throws std::invalid_argument for anything else, and for plain HTTP
    // beyond this machine, which would show tickets and passwords to the network.
    static Address Parse(std::string_view url);

    bool bSecure = false;
    std::string Host;
    std::string Port;
    // Host and port as the URL wrote them.
    std::string Authority;
    // The SHA-256 of the only certificate to trust there, in hexadecimal. Empty for any that the system trusts.
    std::string Fingerprint;
};

}  // namespace backend
