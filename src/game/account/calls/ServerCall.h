#pragma once

#include <initializer_list>
#include <string_view>

#include "game/account/calls/Reply.h"
#include "strings/API.h"

namespace game {

// The arguments of a server function, written on the spot: {{"Type", CrimeType}, {"TotalTake", take}}.
struct Arguments {
    Arguments() = default;
    Arguments(std::initializer_list<JsonField> fields) : Values(JsonObject(fields)) {}

    template <class T>
    void Set(std::string_view key, const T& value) {
        Values[key] = ToJson(value);
    }

    boost::json::object Values;
};

// The request for a function, with the revision and the logging that the function calls for.
backend::FunctionRequest MakeRequest(std::string_view function, const Arguments& arguments = {});

// The handler runs once, in a later frame. These show nothing; for a call that the player waits for, see ReplyLadder.
void CallServer(const backend::FunctionRequest& request, ReplyHandler onReply = {});
void CallServer(std::string_view function, const Arguments& arguments = {}, ReplyHandler onReply = {});

}  // namespace game
