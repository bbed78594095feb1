#pragma once

#include "server/service/Endpoint.h"

namespace server {

// Answers a request to enter the relay. This is all that the relay ever needs of the database, and it is over before
// the WebSocket begins.
Outcome EnterRelay(Context& context, Exchange& exchange);

}  // namespace server
