/*
 * Runs a function that a game calls by name and turns the result into JSON. RunFunction starts the
 * first pass, Run looks the function up and checks the request, and Attempt executes it and
 * translates what it returns or throws. A Hashes::Wanted exception breaks off the pass, and
 * RunOrHash then returns a Detour whose next step is RunAgain, which repeats the whole call with
 * one more hash at hand. A function may therefore start several times for one request, and only
 * the last pass yields the answer.
 */
#include "server/runner/Runner.h"

#include "server/accounts/Login.h"
#include "server/core/Log.h"
#include "server/http/ApiError.h"
#include "server/runner/Function.h"

namespace server {
namespace {

// A program holds one revision of the functions. Raise it when a change would mislead an older game.
constexpr int REVISION = 1;
constexpr int ANY_REVISION = -1;
constexpr std::string_view EVENT_NAMESPACE = "function";

// The account has no name, or has not been through InitializeCharacter.
struct NoCharacter {};

// A body without a revision passes, and so does one that sends -1 itself. Otherwise only 1 is
// accepted: a game that sends 2 gets NotFound before any function is looked at for arguments or
// run.
void CheckRevision(const Fields& body) {
    const int revision = body.Has("Revision") ? body.Int("Revision", ANY_REVISION) : ANY_REVISION;
    if (revision != ANY_REVISION && revision != REVISION) {
        throw ApiError{EErrorCode::NotFound, "This server does not have that revision."};
    }
}

// A refusal, a bad argument and a fault all become an ordinary answer, while a StoreError leaves
// as an exception. The special handlers must stay above the one for std::exception, and
// Hashes::Wanted must not derive from that class, or it would be reported as a fault and never
// reach RunOrHash.
boost::json::object Attempt(Context& context, const Exchange& exchange, std::string_view name, const Function& function,
                            const Fields& arguments, const Hashes& hashes) {
    try {
        Json result;
        const auto work = [&](Call& call) {
            // Thrown before the function starts, so a function with this option can rely on having
            // a character.
            if (function.Options.bNeedsCharacter && !call.Player.IsCharacter()) throw NoCharacter{};
            call.FunctionName = name;
            result = function.Run(call).Value;
        };
        Perform(context.Data, context.Content, context.Luck, exchange.Now, exchange.Caller, arguments, work, hashes);
        if (context.OnServed) context.OnServed(name);
        return JsonObject({{"Result", result}});
    } catch (const Refusal& refusal) {
        return JsonObject({{"Result", refusal.Answer.Value}});
    } catch (const BadField& field) {
        const int code = field.bMissing ? function.Options.MissingArgument : function.Options.WrongArgument;
        return JsonObject({{"Result", code}, {field.bMissing ? "Missing" : "Wrong", field.Name}});
    } catch (const NoCharacter&) {
        return JsonObject({{"ScriptError", ScriptError{"NoCharacter", "Name and initialize the character first."}}});
    } catch (const StoreError&) {
        // Passed on so that Service::RunAlone drops the step's transaction and the caller hears
        // that the server cannot store anything, instead of a fault in the function.
        throw;
    } catch (const std::exception& error) {
        Log("{} failed for {}: {}", name, exchange.Caller.ID, error.what());
        return JsonObject({{"ScriptError", ScriptError{"Fault", "The function failed, and changed nothing."}}});
    }
}

HttpResponse Run(Context& context, const Exchange& exchange, const Hashes& hashes) {
    // The route was matched on this same prefix, so the target is at least that long and substr
    // cannot throw.
    const auto found = Function::All().find(std::string_view{exchange.Request.Target}.substr(Paths::FUNCTIONS.size()));
    if (found == Function::All().end()) throw ApiError{EErrorCode::NotFound, "There is no such function."};
    const auto& [name, function] = *found;

    const Fields& body = exchange.Body;
    CheckRevision(body);
    const bool bLogEvent = body.Has("LogEvent") && body.Flag("LogEvent");
    const boost::json::object none;
    const Fields arguments = body.Has("Arguments") ? body.Object("Arguments") : Fields{none};

    HttpResponse response = Answer(Attempt(context, exchange, name, *function, arguments, hashes));
    // Beyond the limit it is only the logging that is left out.
    if (bLogEvent && context.Attempts.TryCount(exchange.Request.Peer, EventQuotas(exchange), exchange.Now)) {
        // The answer, but never the arguments: they may hold a PIN or a gift code.
        const TelemetryEvent event{
            std::string{EVENT_NAMESPACE}, std::string{name}, {}, ToEpoch(exchange.Now), response.Body};
        // Refusals and faults are stored too, since Attempt returns them as answers. A pass that
        // ends in a detour has left by exception before this point, so a call that needs two
        // hashes is still logged once.
        context.Data.Events.Add(exchange.Caller.ID, event, exchange.Now);
    }
    return response;
}

// Declared ahead because RunAgain and RunOrHash call each other, once for each further hash.
Outcome RunOrHash(Context& context, const Exchange& exchange, const Hashes& hashes);

// The ticket is checked anew, since the account may be banned or gone by now.
Outcome RunAgain(Context& context, const HttpRequest& request, const boost::json::object& body, const Hashes& hashes) {
    Exchange exchange{request, Fields{body}, context.Now()};
    Authenticate(context, exchange);
    return RunOrHash(context, exchange, hashes);
}

Outcome RunOrHash(Context& context, const Exchange& exchange, const Hashes& hashes) {
    try {
        return Run(context, exchange, hashes);
    } catch (const Hashes::Wanted& wanted) {
        // The exchange ends with this step, so the request and the body are copied into the work.
        // Only the context, which outlives all requests, is held by reference.
        return Detour{[&context, request = exchange.Request, body = exchange.Body.Copy(), hashes, wanted]() -> Step {
            // The arguments of bind_front are evaluated here, on the detour's thread, so the
            // returned step already holds the extended hashes when it reaches the database's
            // thread.
            return std::bind_front(RunAgain, std::ref(context), request, body, hashes.With(wanted));
        }};
    }
}

}  // namespace

// Later passes enter through RunAgain and not here, so a call that detours twice counts once
// against the limit. Its seat is handed on by Service::Take.
Outcome RunFunction(Context& context, Exchange& exchange) {
    Outcome outcome = RunOrHash(context, exchange, {});
    if (auto* detour = std::get_if<Detour>(&outcome)) {
        // The seat comes first: what a full queue refuses must not count.
        detour->Seat = QueueUp(context, exchange);
        context.Attempts.Count(exchange.Request.Peer, {{Limits::HASHED_CALLS_OF_PLAYER, exchange.Caller.ID}},
                               exchange.Now);
    }
    return outcome;
}

}  // namespace server
