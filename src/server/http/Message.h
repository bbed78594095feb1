#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "server/http/Peer.h"

namespace server {

// What the service needs to know of a request.
struct HttpRequest {
    std::string Method;
    std::string Target;
    std::string Authorization;
    server::Peer Peer;
    std::string Body;
    // Names the call, for the case that it has to be repeated. Usually empty.
    std::string Key;
};

enum class EHttpStatus {
    Ok = 200,
    BadRequest = 400,
    Unauthorized = 401,
    Forbidden = 403,
    NotFound = 404,
    RequestTimeout = 408,
    Conflict = 409,
    PayloadTooLarge = 413,
    TooManyRequests = 429,
    InternalServerError = 500,
    ServiceUnavailable = 503,
};

// Every answer has these.
inline constexpr std::string_view USUAL_HEADERS =
    "Referrer-Policy: no-referrer\r\nX-Content-Type-Options: nosniff\r\nX-Frame-Options: DENY\r\n";

// Who is let into the relay, and into which part of it.
struct Visitor {
    std::string PlayerID;
    std::string Name;
    std::string Region;
    // For one who is back: how many notices had come before the connection was lost.
    std::optional<int> Heard;
};

// An answer, ready to send.
struct HttpResponse {
    EHttpStatus Status = EHttpStatus::Ok;
    std::string Body;
    std::string ContentType = "application/json";
    // With this the connection becomes a WebSocket instead.
    std::optional<Visitor> Upgrade;
};

}  // namespace server
