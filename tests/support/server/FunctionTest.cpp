/*
 * Posts function calls under a player's session, unwraps the Result member of the answer, and can
 * check that a refused call left the record alone.
 */
#include "support/server/FunctionTest.h"

namespace server {

Json FunctionTest::InvokeAs(const Session& session, std::string_view function, Arguments arguments) {
    return Require<Json>(BodyOf(Server.Post(FunctionCall(session, function, JsonObject(arguments)))), "Result");
}

Json FunctionTest::Refused(std::string_view function, Arguments arguments) {
    const std::string before = ToText(Me());
    Json result = Invoke(function, arguments);
    // An expectation, not an assertion, so the result still reaches the test after a mismatch.
    EXPECT_EQ(ToText(Me()), before) << function << " answered " << TextOf(result) << " and changed the record";
    return result;
}

// With a ticket that outlasts any time a test may skip.
Session FunctionTest::AddPlayer(std::string_view name, EGender gender) {
    const std::string id = Server.CreatePlayer(name, gender);
    return {id, Server.IssueTicket(id)};
}

}  // namespace server
