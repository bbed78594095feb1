#pragma once

// Only the source files of this folder include this, since it lets Asio out.

#include <fmt/ranges.h>

#include <array>
#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/ssl.hpp>
#include <filesystem>
#include <string_view>

#include "backend/desktop/Address.h"

namespace backend {

// Whoever shows it has its key. That is enough to know a server by, whatever else the certificate says.
inline bool HasFingerprint(X509* certificate, std::string_view fingerprint) {
    std::array<unsigned char, EVP_MAX_MD_SIZE> digest;
    unsigned size = 0;
    return X509_digest(certificate, EVP_sha256(), digest.data(), &size) == 1 &&
           fmt::format("{:02x}", fmt::join(digest.begin(), digest.begin() + size, "")) == fingerprint;
}

using TlsStream = boost::asio::ssl::stream<boost::asio::ip::tcp::socket&>;

// TLS over a socket, ready for a handshake that succeeds only with a trusted certificate for that server.
inline TlsStream MakeTlsStream(boost::asio::ip::tcp::socket& socket, const Address& server,
                               const std::filesystem::path& trustedCertificate) {
    namespace ssl = boost::asio::ssl;
    // The stream keeps what it needs of the context.
    ssl::context context{ssl::context::tls_client};
    SSL_CTX_set_min_proto_version(context.native_handle(), TLS1_2_VERSION);
    context.set_default_verify_paths();
    if (!trustedCertificate.empty()) context.load_verify_file(trustedCertificate);

    TlsStream stream{socket, context};
    stream.set_verify_mode(ssl::verify_peer);
    if (server.Fingerprint.empty()) {
        stream.set_verify_callback(ssl::host_name_verification{server.Host});
    } else {
        stream.set_verify_callback([fingerprint = server.Fingerprint](bool, ssl::verify_context& chain) {
            return HasFingerprint(X509_STORE_CTX_get0_cert(chain.native_handle()), fingerprint);
        });
    }
    SSL_set_tlsext_host_name(stream.native_handle(), server.Host.c_str());
    return stream;
}

}  // namespace backend
