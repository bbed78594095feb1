#include "rules/Protocol.h"

#include <boost/describe/enum.hpp>
#include <boost/describe/enum_to_string.hpp>

namespace rules {

BOOST_DESCRIBE_ENUM(EErrorCode, InvalidParams, AccountNotFound, AccountBanned, InvalidUsernameOrPassword,
                    InvalidEmailAddress, EmailAddressNotAvailable, InvalidUsername, InvalidPassword,
                    UsernameNotAvailable, NameNotAvailable, ServiceUnavailable, InvalidEmailOrPassword,
                    NotAuthenticated, NotFound, RequestTooLarge, TooManyRequests, AccountAlreadyLinked, LastLoginMethod,
                    InternalError, UnreadableAnswer)

std::string_view NameOf(EErrorCode code) {
    return boost::describe::enum_to_string(code, "Unknown");
}

}  // namespace rules
