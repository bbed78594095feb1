#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "rules/Requests.h"
#include "server/runner/Call.h"

namespace server {

// The ids of the players whose requests the caller has answered.
struct Answers {
    std::vector<std::string> Accepted;
    std::vector<std::string> Denied;
};

// Reads the argument {key: {key: [ConcludedRequest, ...]}}. A list that is empty, is longer than any can be, or names a
// player twice is a wrong argument.
Answers ReadAnswers(const Call& call, std::string_view key);

}  // namespace server
