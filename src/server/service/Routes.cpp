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
using enum EAccess;

constexpr Route ROUTES[]{
    {"POST", Paths::FUNCTIONS, Player, RunFunction},
    {"GET", Paths::HEALTH, Page, [](Context&, Exchange&) -> Outcome { return Answer(); }},

    {"POST", Paths::LOGIN_DEVICE, Public, LoginWithDevice},
    {"POST", Paths::LOGIN_USERNAME, Public, LoginWithUsername},
    {"POST", Paths::LOGIN_EMAIL, Public, LoginWithEmail},
    {"POST", Paths::LOGOUT, Player, Logout},

    {"POST", Paths::RECOVERY, Public, SendRecoveryEmail},
    {"GET", Paths::RESET_FORM, Page, ShowResetForm},
    {"POST", Paths::RESET_FORM, Page, ResetPassword},

    {"POST", Paths::DISPLAY_NAME, Player, SetDisplayName},
    {"POST", Paths::CREDENTIALS, Player, AddUsernamePassword},
    {"POST", Paths::UNLINK_DEVICE, Player, UnlinkDevice},
    {"POST", Paths::CONTACT_EMAIL, Player, SetContactEmail},
    {"POST", Paths::LANGUAGE, Player, SetLanguage},
    {"POST", Paths::TAGS, Player, GetTags},
    {"POST", Paths::LOOKUP, Player, LookUpPlayer},
    {"POST", Paths::REALTIME_TOKEN, Player, GetRealtimeToken},
    {"GET", realtime::PATH, Page, EnterRelay},

    {"POST", Paths::TITLE_DATA, Player, GetTitleData},
    {"POST", Paths::CATALOG, Player, GetCatalog},
    {"POST", Paths::NEWS, Player, GetNews},
    {"POST", Paths::LEADERBOARD, Player, GetLeaderboard},
    {"POST", Paths::LEADERBOARD_AROUND, Player, GetLeaderboardAroundPlayer},
    {"POST", Paths::TELEMETRY, Player, WriteTelemetry},
};

}  // namespace

const Route* FindRoute(std::string_view method, std::string_view target) {
    const std::string_view path = target.substr(0, target.find('?'));
    const auto* route = std::ranges::find_if(ROUTES, [&](const Route& candidate) {
        return candidate.Method == method &&
               (candidate.Path.ends_with('/') ? path.starts_with(candidate.Path) : path == candidate.Path);
    });
    return route == std::ranges::end(ROUTES) ? nullptr : route;
}

}  // namespace server
