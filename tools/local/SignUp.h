#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "backend/Transport.h"
#include "rules/Enums.h"
#include "rules/Json.h"

// Calls for tools and tests, which may simply wait for each answer.
namespace server {

using Poster = std::function<backend::Response(const backend::Request&)>;

// Posts over one connection of its own, and throws when there is no answer.
Poster ConnectTo(std::string_view url);

// A logged-in player.
struct Session {
    std::string PlayerID;
    std::string Ticket;
};

backend::Request FunctionCall(const Session& session, std::string_view function,
                              const boost::json::object& arguments = {});
// The body of a successful answer. Throws for any other.
rules::Json BodyOf(const backend::Response& response);

// Creates, names and initializes an account as the game does. The device id is by default the name.
Session SignUp(const Poster& post, std::string_view name, rules::EGender gender = rules::EGender::Male,
               std::string_view deviceID = {});

}  // namespace server
