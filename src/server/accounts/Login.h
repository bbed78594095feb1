#pragma once

#include "server/service/Endpoint.h"

namespace server {

// Finds out whose ticket a request carries, or refuses it.
void Authenticate(Context& context, Exchange& exchange);

Outcome LoginWithDevice(Context& context, Exchange& exchange);
Outcome LoginWithUsername(Context& context, Exchange& exchange);
Outcome LoginWithEmail(Context& context, Exchange& exchange);
Outcome Logout(Context& context, Exchange& exchange);

}  // namespace server
