#pragma once

#include <boost/json/value.hpp>
#include <stdexcept>
#include <string>

#include "rules/Protocol.h"
#include "server/http/Message.h"

namespace server {

using rules::EErrorCode;

// Thrown to refuse a request. Whatever the request wrote is undone. The message goes to the caller.
class ApiError : public std::runtime_error {
public:
    ApiError(EErrorCode code, const std::string& message, boost::json::object details = {});

    HttpResponse ToResponse() const;

private:
    EErrorCode Code;
    boost::json::object Details;
};

}  // namespace server
