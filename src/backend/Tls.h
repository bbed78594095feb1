#pragma once

// Only the source files of this folder include this, since it lets Asio out.

#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/ssl.hpp>
#include <filesystem>
#include <string>

namespace backend {

using TlsStream = boost::asio::ssl::stream<boost::asio::ip::tcp::socket&>;

// TLS over a socket, ready for a handshake that succeeds only with a trusted certificate for that host.
inline TlsStream MakeTlsStream(boost::asio::ip::tcp::socket& socket, const std::string& host,
                               const std::filesystem::path& trustedCertificate) {
    namespace ssl = boost::asio::ssl;
    // The stream keeps what it needs of the context.
    ssl::context context{ssl::context::tls_client};
    SSL_CTX_set_min_proto_version(context.native_handle(), TLS1_2_VERSION);
    context.set_default_verify_paths();
    if (!trustedCertificate.empty()) context.load_verify_file(trustedCertificate);

    TlsStream stream{socket, context};
    stream.set_verify_mode(ssl::verify_peer);
    stream.set_verify_callback(ssl::host_name_verification{host});
    SSL_set_tlsext_host_name(stream.native_handle(), host.c_str());
    return stream;
}

}  // namespace backend
