#pragma once

#include "server/service/Endpoint.h"

// What a logged-in player may change and ask about accounts.
namespace server {

Outcome SetDisplayName(Context& context, Exchange& exchange);
Outcome AddUsernamePassword(Context& context, Exchange& exchange);
Outcome UnlinkDevice(Context& context, Exchange& exchange);
Outcome SetContactEmail(Context& context, Exchange& exchange);
Outcome SetLanguage(Context& context, Exchange& exchange);
Outcome GetTags(Context& context, Exchange& exchange);
Outcome LookUpPlayer(Context& context, Exchange& exchange);
Outcome GetRealtimeToken(Context& context, Exchange& exchange);

}  // namespace server
