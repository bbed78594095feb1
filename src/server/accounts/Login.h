#pragma once

#include "server/service/Endpoint.h"

namespace server {

// Finds out whose ticket a request carries, or refuses it.
void Authenticate(Context& context, Exchange& exchange);
// The same for a realtime token, which is good for nothing else.
void AuthenticateForRealtime(Context& context, Exchange& exchange);
// Notes that the account's owner has been at this address, where strangers' guesses will then not lock them out.
void RememberAddress(Context& context, const Account& account, const Peer& peer);

Outcome LoginWithDevice(Context& context, Exchange& exchange);
Outcome LoginWithUsername(Context& context, Exchange& exchange);
Outcome LoginWithEmail(Context& context, Exchange& exchange);
Outcome Logout(Context& context, Exchange& exchange);

}  // namespace server
