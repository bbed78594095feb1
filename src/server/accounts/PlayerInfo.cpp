#include "server/accounts/PlayerInfo.h"

#include "server/runner/Workspace.h"
#include "server/steps/Inventory.h"
#include "server/title/Leaderboards.h"
#include "strings/UserData.h"
#include "strings/VirtualCurrencies.h"

namespace server {
namespace {

TextMap ReadOnlyTexts(const Player& player) {
    boost::json::object data = ToJson<ReadOnlyData>(player).as_object();
    data[UserData::Armory] = ArmoryCount(player);
    data[UserData::Garage] = GarageCount(player);
    TextMap texts;
    for (const auto& [key, value] : data) {
        // The game takes a record's presence to mean that there is one, so an empty optional is left out.
        if (!(value.is_string() && IsNone(value))) texts.emplace(key, TextOf(value));
    }
    return texts;
}

}  // namespace

PlayerInfo GatherPlayerInfo(Context& context, const Account& account, DateTime now) {
    PlayerInfo info{.DisplayName = account.DisplayName, .TitleData = context.Content.Title(now)->Texts};
    Workspace world{context.Data};
    const Player& player = world.PlayerOf(account);
    info.Currency.emplace(VirtualCurrencies::Coins, player.Coins);
    if (!player.bIsCreated) return info;

    info.ReadOnlyData = ReadOnlyTexts(player);
    if (player.Customizations) info.Data.emplace(UserData::Customizations, ToText(player.Customizations));
    info.Inventory = player.Inventory;
    info.Statistics.emplace(UserStatistics::Experience, player.Experience);
    for (const std::string_view statistic : RANKED_STATISTICS) {
        for (const Board& board : BoardsOf(statistic, now)) {
            if (const auto score = context.Data.Scores.Find(board, account.ID)) info.Statistics[board.Name] = *score;
        }
    }
    return info;
}

}  // namespace server
