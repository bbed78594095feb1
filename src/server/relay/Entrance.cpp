/*
 * Checks in turn who is calling, their level and the region, and throws at the first that does not
 * hold. A caller who passes gets a response whose Upgrade carries what the relay will know of the
 * player.
 */
#include "server/relay/Entrance.h"

#include <algorithm>

#include "rules/realtime/Messages.h"
#include "server/accounts/Login.h"
#include "server/http/ApiError.h"
#include "server/http/Form.h"
#include "server/runner/Workspace.h"
#include "strings/Realtime.h"

namespace server {

Outcome EnterRelay(Context& context, Exchange& exchange) {
    AuthenticateForRealtime(context, exchange);
    const Account& player = exchange.Caller;
    const std::string_view target = exchange.Request.Target;
    // Without a '?' find gives npos, and adding one wraps to 0, so the whole target is then read
    // as the query.
    const std::string_view query = target.substr(target.find('?') + 1);
    if (FormValue(query, RealtimeKeys::AuthParam_Username) != player.ID || player.DisplayName.empty()) {
        throw ApiError{EErrorCode::NotAuthenticated, "The token is not that of this player."};
    }
    // Rooms are no place for accounts that were made just to sit in them.
    const Tuning& tuning = context.Content.Title(exchange.Now)->Tuning;
    if (tuning.GetLevel(Workspace{context.Data}.PlayerOf(player).Experience) < tuning.LevelLimits.Heist) {
        throw ApiError{EErrorCode::NotAuthenticated, "The player is below the level of a heist."};
    }
    const std::string region = FormValue(query, realtime::REGION_PARAMETER);
    // The relay makes a lobby for a region name it has not met, so only listed names may pass.
    if (std::ranges::count(RealtimeKeys::Regions, region) == 0) throw BadField{std::string{realtime::REGION_PARAMETER}};
    const auto heard = FromText<int>(FormValue(query, realtime::HEARD_PARAMETER));
    return HttpResponse{.Upgrade = Visitor{player.ID, player.DisplayName, region, heard}};
}

}  // namespace server
