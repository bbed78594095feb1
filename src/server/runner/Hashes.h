#pragma once

#include <map>
#include <optional>
#include <string>
#include <string_view>

namespace server {

// Slow hashes for a server function. One that is not known yet is too slow for the database's thread, so asking for it
// abandons the call. The runner has it worked out on a detour and then runs the function again from its start, against
// the records as they are by then.
class Hashes {
public:
    // Thrown for what is not known yet: a new hash of the secret, or whether it fits a stored one.
    struct Wanted {
        std::string Secret;
        std::optional<std::string> Stored;

        auto operator<=>(const Wanted&) const = default;
    };

    std::string Of(std::string_view secret) const;
    bool Matches(const std::string& stored, std::string_view secret) const;

    // These and one more, which takes tens of milliseconds.
    Hashes With(const Wanted& wanted) const;

private:
    const std::optional<std::string>& Find(Wanted wanted) const;

    // A hash that the secret fits; none if it does not fit the stored one.
    std::map<Wanted, std::optional<std::string>> Known;
};

}  // namespace server
