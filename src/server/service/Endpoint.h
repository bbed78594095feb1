#pragma once

#include <boost/json/value.hpp>
#include <functional>
#include <string>
#include <string_view>

#include "server/accounts/Mailer.h"
#include "server/accounts/Throttle.h"
#include "server/core/Fields.h"
#include "server/core/Random.h"
#include "server/core/Time.h"
#include "server/service/Limits.h"
#include "server/service/Step.h"
#include "server/store/Store.h"
#include "server/title/Content.h"

namespace server {

// What every endpoint works with. It outlives all requests.
struct Context {
    Store& Data;
    const server::Content& Content;
    Clock Now;
    Random& Luck;
    Mailer& Mail;
    // Where players reach this server, for the links that it mails.
    std::string PublicUrl;
    // Optional: hears the name of each function that has run to its end without refusing.
    std::function<void(std::string_view)> OnServed;
    Throttle Attempts;
    Seats Detours{Limits::DETOURS};
};

// One request as its endpoint sees it. It lasts for the first step only, so a detour takes copies.
struct Exchange {
    const HttpRequest& Request;
    // A member that is missing or of the wrong kind refuses the request.
    Fields Body;
    DateTime Now;
    // Both are empty at the endpoints that need no login.
    std::string_view Ticket;
    Account Caller;
};

using Endpoint = Outcome (*)(Context&, Exchange&);

HttpResponse Answer(const boost::json::object& body = {});

// A place in the queue of detours. Refuses the request if there is none.
Seats::Seat QueueUp(Context& context, const Exchange& exchange);
// What an event counts against when the caller's game asks for it to be stored.
std::vector<Quota> EventQuotas(const Exchange& exchange);

}  // namespace server
