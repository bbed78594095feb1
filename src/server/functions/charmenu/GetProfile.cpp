#include "server/functions/charmenu/Profiles.h"
#include "server/runner/Function.h"

namespace server {
namespace {

constexpr int NO_ACCOUNT = 2;

Reply GetProfile(Call& call) {
    const std::string id = call.Arguments.Text("ID");
    const Player& player = OrRefuse(call.World.FindPlayer(id), NO_ACCOUNT);

    auto profile = BeginProfile<ProfileInfo_Json>(call, player);
    profile.Name = player.Name;
    profile.Gender = player.Gender;
    profile.Level = call.Tuning.GetLevel(player.Experience);
    if (player.Married) profile.Partner = player.Married->Name;
    profile.bBanned = call.Data.Accounts.Find(id)->IsBanned(call.Now);
    // The game does not show a cheat's records, so it is not sent them.
    if (profile.bBanned) profile.ShootingRange = profile.SpeedRecord = profile.KDScore = 0;
    return profile;
}

const Function FUNCTION{API::GetProfile, GetProfile};

}  // namespace
}  // namespace server
