/*
 * Rolls seeded dice to decide whether a call goes wrong, and builds the false outcome. A request
 * either passes or fails outright; an answer passes, fails in the same ways, or comes back with
 * one value replaced by nonsense. All draws share one generator, so a run repeats only if the
 * calls come in the same order.
 */
#include "playtest/driver/Saboteur.h"

#include <boost/json/parse.hpp>

#include "local/LocalServer.h"
#include "server/http/ApiError.h"

namespace playtest {
namespace {

using namespace rules;

constexpr int HTTP_OK = 200;
constexpr int HTTP_BAD_GATEWAY = 502;
// Small numbers are the codes that functions answer with.
constexpr int HIGHEST_CODE = 12;
// Both rolls can hit one call. At a Chance of 0.4, a tenth of requests fail and 0.4 of the rest
// are spoiled afterwards, 0.46 in all.
constexpr float NEVER_ARRIVES = 0.25f;
constexpr float ANSWER_IS_LOST = 0.2f;
constexpr float IS_A_CODE = 0.3f;
// How often garbling goes on into a member, rather than replace the whole value.
constexpr float GOES_DEEPER = 0.85f;

constexpr EErrorCode ERRORS[] = {EErrorCode::ServiceUnavailable, EErrorCode::InternalError, EErrorCode::TooManyRequests,
                                 EErrorCode::NotAuthenticated, EErrorCode::InvalidParams};
constexpr std::string_view NONSENSE[] = {
    "null",  "true", "-1", "0.5",  "2147483647", "9223372036854775807", "-9223372036854775808",
    "1e300", "[]",   "{}", "\"\"", "[1,[2]]",    R"("<b>{0}{nobody}")", R"({"Result":99})"};

}  // namespace

std::optional<Saboteur::Spoiled> Saboteur::SpoilRequest() {
    return Dice.Chance(Chance * NEVER_ARRIVES) ? std::optional(Failure()) : std::nullopt;
}

std::optional<Saboteur::Spoiled> Saboteur::SpoilAnswer(const backend::Response& answer) {
    if (!Dice.Chance(Chance)) return std::nullopt;
    if (Dice.Chance(ANSWER_IS_LOST)) return Failure();

    Json body = Structure(Json(answer.Body));
    // Garbling starts inside Result where there is one, which leaves the envelope around it
    // intact. Otherwise the whole body is open to it.
    Json* result = body.is_object() ? body.get_object().if_contains("Result") : nullptr;
    Garble(result ? *result : body);
    return Spoiled{{answer.Status, TextOf(body)}};
}

Saboteur::Spoiled Saboteur::Failure() {
    const server::HttpResponse error = server::ApiError(Dice.Pick(ERRORS), "Made to fail.").ToResponse();
    // Only the time-out makes the game wait; the other failures keep the default of 0 seconds.
    const Spoiled failures[] = {
        {{backend::Response::NO_ANSWER, "Made to be refused."}},
        {{backend::Response::NO_ANSWER, "Made to time out."}, server::LocalServer::TIMEOUT.count()},
        {{static_cast<int>(error.Status), error.Body}},
        {{HTTP_BAD_GATEWAY, "<html>Bad gateway</html>"}},
        {{HTTP_OK, "<html>Log in to use this network</html>"}},
        {{HTTP_OK, R"({"ScriptError":{"Error":"Fault","Message":"Made to fail.","StackTrace":""}})"}},
    };
    return Dice.Pick(failures);
}

Json Saboteur::Nonsense() {
    return Dice.Chance(IS_A_CODE) ? Json(Dice.Range(0, HIGHEST_CODE + 1)) : boost::json::parse(Dice.Pick(NONSENSE));
}

// One wrong member in an answer that is otherwise right gets much further into the game than plain noise.
void Saboteur::Garble(Json& value) {
    // One roll serves both kinds of container. A plain value or an empty container is replaced
    // whatever the roll, which ends the recursion; a value three levels down is reached with a
    // chance of 0.85 cubed, about 0.61, before the choice among members.
    const bool bGoesDeeper = Dice.Chance(GOES_DEEPER);
    if (auto* members = value.if_object(); bGoesDeeper && members && !members->empty()) {
        Garble(members->begin()[Dice.Index(*members)].value());
    } else if (auto* elements = value.if_array(); bGoesDeeper && elements && !elements->empty()) {
        Garble(Dice.Pick(*elements));
    } else {
        value = Nonsense();
    }
}

}  // namespace playtest
