/*
 * Turns a refusal into the HTTP response that reports it. The error code goes into the body as a
 * number, and also decides the HTTP status.
 */
#include "server/http/ApiError.h"

#include <boost/json/serialize.hpp>

namespace server {
namespace {

EHttpStatus StatusOf(EErrorCode code) {
    using enum EErrorCode;
    switch (code) {
        case NotAuthenticated:
        case InvalidUsernameOrPassword:
        case InvalidEmailOrPassword: return EHttpStatus::Unauthorized;
        case AccountBanned: return EHttpStatus::Forbidden;
        case AccountNotFound:
        case NotFound: return EHttpStatus::NotFound;
        case NameNotAvailable:
        case UsernameNotAvailable:
        case EmailAddressNotAvailable:
        case AccountAlreadyLinked:
        case LastLoginMethod: return EHttpStatus::Conflict;
        case RequestTooLarge: return EHttpStatus::PayloadTooLarge;
        case TooManyRequests: return EHttpStatus::TooManyRequests;
        case InternalError: return EHttpStatus::InternalServerError;
        case ServiceUnavailable: return EHttpStatus::ServiceUnavailable;
        // A code that is not listed above is answered as a bad request, so a new one that needs
        // another status must be added here.
        default: return EHttpStatus::BadRequest;
    }
}

}  // namespace

ApiError::ApiError(EErrorCode code, const std::string& message, boost::json::object details)
    : std::runtime_error(message), Code(code), Details(std::move(details)) {}

HttpResponse ApiError::ToResponse() const {
    boost::json::object error{{"Code", static_cast<int>(Code)}, {"Message", what()}};
    // The key is left out when there are no details, so whoever reads the body must not count on
    // finding it.
    if (!Details.empty()) error["Details"] = Details;
    return {StatusOf(Code), boost::json::serialize(boost::json::object{{"Error", std::move(error)}})};
}

}  // namespace server
