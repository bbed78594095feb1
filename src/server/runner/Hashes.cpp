/*
 * Answers from the hashes already known and throws a Wanted for one that is not. With works that
 * one out in a copy, which then answers the repeated call.
 */
#include "server/runner/Hashes.h"

#include "server/core/Secrets.h"

namespace server {

std::string Hashes::Of(std::string_view secret) const {
    return Find({std::string{secret}, std::nullopt}).value();
}

bool Hashes::Matches(const std::string& stored, std::string_view secret) const {
    return Find({std::string{secret}, stored}).has_value();
}

Hashes Hashes::With(const Wanted& wanted) const {
    Hashes more = *this;
    if (!wanted.Stored) {
        more.Known[wanted] = HashPassword(wanted.Secret);
    } else {
        // A mismatch is stored too, as an empty value. Otherwise a wrong password would be thrown
        // as unknown on each run.
        more.Known[wanted] = VerifyPassword(*wanted.Stored, wanted.Secret) ? wanted.Stored : std::nullopt;
    }
    return more;
}

const std::optional<std::string>& Hashes::Find(Wanted wanted) const {
    const auto known = Known.find(wanted);
    if (known == Known.end()) throw wanted;
    return known->second;
}

}  // namespace server
