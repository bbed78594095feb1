/*
 * Decides which endpoint answers a request, and what the request must bring, from a single table.
 * FindRoute returns the first entry that fits, and Service::Serve reads its Access to decide
 * whether to check the ticket and parse the body before it calls the endpoint.
 */
#include "server/service/Routes.h"

#include <algorithm>

#include "rules/Protocol.h"
#include "rules/realtime/Messages.h"
#include "server/accounts/Login.h"
#include "server/accounts/Profile.h"
#include "server/accounts/Recovery.h"
#include "server/relay/Entrance.h"
#include "server/runner/Runner.h"
#include "server/title/TitleServices.h"

namespace server {
namespace {

namespace Paths = rules::Paths;

// Order matters where a path ending in a slash covers another entry with the same method, since
// the first match wins. An endpoint under EAccess::Page is given empty Fields, because the body is
// not parsed for it, and has to read the request itself. RESET_FORM stands here twice, told apart
// by the method.
constexpr Route ROUTES[]{
    {"POST", Paths::FUNCTIONS, EAccess::Player, RunFunction},
    {"GET", Paths::HEALTH, EAccess::Page, [](Context&, Exchange&) -> Outcome { return Answer(); }},

    {"POST", Paths::LOGIN_DEVICE, EAccess::Public, LoginWithDevice},
    {"POST", Paths::LOGIN_USERNAME, EAccess::Public, LoginWithUsername},
    {"POST", Paths::LOGIN_EMAIL, EAccess::Public, LoginWithEmail},
    {"POST", Paths::LOGOUT, EAccess::Player, Logout},

    {"POST", Paths::RECOVERY, EAccess::Public, SendRecoveryEmail},
    {"GET", Paths::RESET_FORM, EAccess::Page, ShowResetForm},
    {"POST", Paths::RESET_FORM, EAccess::Page, ResetPassword},

    {"POST", Paths::DISPLAY_NAME, EAccess::Player, SetDisplayName},
    {"POST", Paths::CREDENTIALS, EAccess::Player, AddUsernamePassword},
    {"POST", Paths::UNLINK_DEVICE, EAccess::Player, UnlinkDevice},
    {"POST", Paths::CONTACT_EMAIL, EAccess::Player, SetContactEmail},
    {"POST", Paths::LANGUAGE, EAccess::Player, SetLanguage},
    {"POST", Paths::TAGS, EAccess::Player, GetTags},
    {"POST", Paths::LOOKUP, EAccess::Player, LookUpPlayer},
    {"POST", Paths::REALTIME_TOKEN, EAccess::Player, GetRealtimeToken},
    {"GET", realtime::PATH, EAccess::Page, EnterRelay},

    {"POST", Paths::TITLE_DATA, EAccess::Player, GetTitleData},
    {"POST", Paths::CATALOG, EAccess::Player, GetCatalog},
    {"POST", Paths::NEWS, EAccess::Player, GetNews},
    {"POST", Paths::LEADERBOARD, EAccess::Player, GetLeaderboard},
    {"POST", Paths::LEADERBOARD_AROUND, EAccess::Player, GetLeaderboardAroundPlayer},
    {"POST", Paths::TELEMETRY, EAccess::Player, WriteTelemetry},
};

}  // namespace

// Null both for an unknown path and for a known path with another method, so Serve answers either
// with NotFound. The pointer leads into the constant table and stays valid as long as the program
// runs.
const Route* FindRoute(std::string_view method, std::string_view target) {
    // Without a question mark, find returns npos and substr keeps the whole target. For example,
    // "/a/b?x=1" becomes "/a/b".
    const std::string_view path = target.substr(0, target.find('?'));
    // An entry "/a/" would match "/a/b" and "/a/" but not "/a", while an entry "/a" matches
    // nothing but itself.
    const auto* route = std::ranges::find_if(ROUTES, [&](const Route& candidate) {
        return candidate.Method == method &&
               (candidate.Path.ends_with('/') ? path.starts_with(candidate.Path) : path == candidate.Path);
    });
    return route == std::ranges::end(ROUTES) ? nullptr : route;
}

}  // namespace server
