#include "server/service/Service.h"

#include <algorithm>
#include <boost/json/parse.hpp>

#include "server/accounts/Login.h"
#include "server/core/Log.h"
#include "server/http/ApiError.h"
#include "server/runner/Erasure.h"
#include "server/service/Routes.h"

namespace server {
namespace {

constexpr std::size_t MAX_JSON_DEPTH = 8;
// The parser takes 27 ms for a list that fills the body, and the names of thousands of members can be chosen to fall
// into one place of the hash table. Nobody else is served meanwhile, and there are hardly more values than these.
constexpr std::string_view SEPARATORS = ":,";
constexpr std::ptrdiff_t MAX_OF_EACH_SEPARATOR = 1000;
constexpr std::chrono::minutes TIDY_PERIOD{1};

boost::json::object ParseBody(std::string_view text) {
    if (text.empty()) return {};
    for (const char separator : SEPARATORS) {
        if (std::ranges::count(text, separator) > MAX_OF_EACH_SEPARATOR) {
            throw ApiError{EErrorCode::RequestTooLarge, "The body has too many values."};
        }
    }
    boost::json::error_code error;
    boost::json::value body = boost::json::parse(text, error, {}, {.max_depth = MAX_JSON_DEPTH});
    if (error) throw ApiError{EErrorCode::InvalidParams, "The body is not acceptable JSON: " + error.message() + "."};
    if (!body.is_object()) throw ApiError{EErrorCode::InvalidParams, "The body must be a JSON object."};
    return std::move(body.get_object());
}

// What the caller is told of the exception that is being handled. The details of a fault stay in the log.
HttpResponse Explain() {
    try {
        throw;
    } catch (const ApiError& error) {
        return error.ToResponse();
    } catch (const BadField& field) {
        const auto message = fmt::format("{} is {}.", field.Name, field.bMissing ? "missing" : "not valid");
        return ApiError{EErrorCode::InvalidParams, message}.ToResponse();
    } catch (const StoreError& error) {
        Log("the database failed: {}", error.what());
        return ApiError{EErrorCode::ServiceUnavailable, "The server cannot store anything just now."}.ToResponse();
    } catch (const std::exception& error) {
        Log("a request failed: {}", error.what());
        return ApiError{EErrorCode::InternalError, "The server failed."}.ToResponse();
    }
}

}  // namespace

Step Service::FirstStep(HttpRequest request) {
    return [this, request = std::move(request)] { return Serve(request); };
}

std::vector<Outcome> Service::RunTogether(std::span<const Step> steps) {
    try {
        std::vector<Outcome> outcomes;
        Transaction transaction = Shared.Data.Begin();
        TidyIfDue();
        for (const Step& step : steps) {
            // Without the transaction around it, a step would be kept although all are told that they failed.
            if (!transaction.IsAlive()) throw StoreError{"the transaction was abandoned"};
            outcomes.push_back(RunAlone(step));
        }
        transaction.Commit();
        return outcomes;
    } catch (...) {
        return std::vector<Outcome>(steps.size(), Explain());
    }
}

Step Service::Take(const Detour& detour) {
    try {
        // A request keeps its seat through all of its detours.
        return [next = detour.Work(), seat = detour.Seat] {
            Outcome outcome = next();
            if (auto* another = std::get_if<Detour>(&outcome)) another->Seat = seat;
            return outcome;
        };
    } catch (...) {
        return [response = Explain()] { return response; };
    }
}

HttpResponse Service::Handle(HttpRequest request) {
    Step step = FirstStep(std::move(request));
    while (true) {
        Outcome outcome = std::move(RunTogether({&step, 1}).front());
        if (auto* response = std::get_if<HttpResponse>(&outcome)) return std::move(*response);
        step = Take(std::get<Detour>(outcome));
    }
}

Outcome Service::Serve(const HttpRequest& request) {
    const Route* route = FindRoute(request.Method, request.Target);
    if (!route) throw ApiError{EErrorCode::NotFound, "There is no such call."};
    boost::json::object body;
    Exchange exchange{request, Fields{body}, Shared.Now()};
    if (route->Access == EAccess::Player) Authenticate(Shared, exchange);
    if (route->Access != EAccess::Page) body = ParseBody(request.Body);
    Outcome outcome = route->Serve(Shared, exchange);
    if (auto* detour = std::get_if<Detour>(&outcome); detour && !detour->Seat) detour->Seat = QueueUp(Shared, exchange);
    return outcome;
}

Outcome Service::RunAlone(const Step& step) {
    try {
        Transaction transaction = Shared.Data.Begin();
        Outcome outcome = step();
        transaction.Commit();
        return outcome;
    } catch (...) {
        return Explain();
    }
}

void Service::TidyIfDue() {
    const DateTime now = Shared.Now();
    if (now < NextTidy) return;
    NextTidy = now + TIDY_PERIOD;
    Shared.Attempts.ForgetExpired(now);
    if (Shared.Data.Tidy(now) || EraseDueAccounts(Shared.Data, Shared.Content, Shared.Luck, now)) NextTidy = now;
}

}  // namespace server
