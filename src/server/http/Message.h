#pragma once

#include <string>

namespace server {

// What the service needs to know of a request. Peer is the sender's address, without its port.
struct HttpRequest {
    std::string Method;
    std::string Target;
    std::string Authorization;
    std::string Peer;
    std::string Body;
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

// An answer, ready to send.
struct HttpResponse {
    EHttpStatus Status = EHttpStatus::Ok;
    std::string Body;
    std::string ContentType = "application/json";
};

}  // namespace server
