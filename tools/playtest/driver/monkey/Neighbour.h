#pragma once

#include <initializer_list>
#include <string>
#include <string_view>

#include "local/SignUp.h"
#include "server/runner/Player.h"

namespace playtest {

class Session;

// Another player, who has no game and calls the server as one would.
class Neighbour {
public:
    static constexpr std::string_view PIN = "1234";

    // A veteran with a bank account.
    static void MoveIn(Session& session, const std::string& name, rules::EGender gender);
    Neighbour(Session& session, std::string name);

    const std::string& ID() const { return Login.PlayerID; }
    server::Player Record() const;
    // Returns the result, which may be a refusal. Anything worse is a `Failure`.
    rules::Json Ask(std::string_view function, std::initializer_list<rules::JsonField> arguments = {}) const;
    // Back on their feet, rested, armed and in funds, whatever has happened to them.
    void Recover() const;

    std::string Name;

private:
    Session& Game;
    server::Session Login;
};

}  // namespace playtest
