/*
 * Turns the caller's answers to waiting requests into two lists of ids, accepted and denied, and
 * throws BadField for the whole argument if any entry is wrong.
 */
#include "server/steps/Requests.h"

#include <set>

namespace server {

Answers ReadAnswers(const Call& call, std::string_view key) {
    const std::vector<Fields> list = call.Arguments.Object(key).Objects(key);
    if (list.empty() || std::ssize(list) > MAX_WAITING_REQUESTS) throw BadField{std::string{key}};

    Answers answers;
    std::set<std::string> answered;
    for (const Fields& entry : list) {
        const std::string id = entry.Text("ID");
        const ERequestStatus status = entry.Enum("Status", ERequestStatus::Accept, ERequestStatus::Deny);
        // An id counts once across both lists, so accepting and denying the same player is refused
        // too.
        if (!answered.insert(id).second) throw BadField{std::string{key}};
        (status == ERequestStatus::Accept ? answers.Accepted : answers.Denied).push_back(id);
    }
    return answers;
}

}  // namespace server
