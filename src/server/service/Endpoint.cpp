/*
 * Gives the endpoints their shared helpers for writing a JSON answer, claiming a seat in the queue
 * and naming the quotas of an event.
 */
#include "server/service/Endpoint.h"

#include <boost/json/serialize.hpp>

#include "server/http/ApiError.h"

namespace server {

HttpResponse Answer(const boost::json::object& body) {
    return {.Body = boost::json::serialize(body)};
}

// The exception also undoes what the step has stored so far.
Seats::Seat QueueUp(Context& context, const Exchange& exchange) {
    if (Seats::Seat seat = context.Detours.Take(exchange.Request.Peer)) return seat;
    throw ApiError{EErrorCode::TooManyRequests, "The server is busy. Try again in a moment."};
}

std::vector<Quota> EventQuotas(const Exchange& exchange) {
    return {{Limits::EVENTS_OF_PLAYER, exchange.Caller.ID},
            {Limits::EVENTS_FROM_ADDRESS, exchange.Request.Peer.Network}};
}

}  // namespace server
