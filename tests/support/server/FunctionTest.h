#pragma once

#include <gtest/gtest.h>

#include <functional>
#include <initializer_list>
#include <string>
#include <string_view>

#include "local/LocalServer.h"
#include "local/SignUp.h"
#include "strings/API.h"
#include "strings/JsonKeys.h"

namespace server {

// A fresh server with the shipped tuning, and one new character, Alice, whose calls a test makes.
class FunctionTest : public testing::Test {
protected:
    using Arguments = std::initializer_list<JsonField>;

    // The function's result, to compare with a code or to read with Require. A script error throws.
    Json Invoke(std::string_view function, Arguments arguments = {}) { return InvokeAs(Caller, function, arguments); }
    Json InvokeAs(const Session& session, std::string_view function, Arguments arguments = {});
    // The same, and the test fails if the call changed the caller's record.
    Json Refused(std::string_view function, Arguments arguments = {});

    Player Me() { return Server.Read(Caller.PlayerID); }
    void Edit(const std::function<void(Call&)>& work) { Server.Edit(Caller.PlayerID, work); }
    void MakeVeteran() { Server.MakeVeteran(Caller.PlayerID); }
    Session AddPlayer(std::string_view name, EGender gender = EGender::Male);

    // Today's.
    Tuning Title() { return Server.Tuning().Title(Server.Now())->Tuning; }
    const Catalog& Items() { return Server.Tuning().Items(); }

    LocalServer Server;
    Session Caller = AddPlayer("Alice", EGender::Female);
};

}  // namespace server
