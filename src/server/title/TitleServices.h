#pragma once

#include "server/service/Endpoint.h"

// What the server offers to all players alike.
namespace server {

Outcome GetTitleData(Context& context, Exchange& exchange);
Outcome GetCatalog(Context& context, Exchange& exchange);
Outcome GetNews(Context& context, Exchange& exchange);
Outcome GetLeaderboard(Context& context, Exchange& exchange);
Outcome GetLeaderboardAroundPlayer(Context& context, Exchange& exchange);
Outcome WriteTelemetry(Context& context, Exchange& exchange);

}  // namespace server
