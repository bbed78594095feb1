/*
 * Builds one reply out of the player's health, gifts, balances, marriage and gang, and adds a
 * penalty if there is one. MarriageNews and GangNews only read, while TakeGifts is handed the
 * player to change. A penalty does not refuse the request here: its members join the news.
 */
#include <algorithm>

#include "server/runner/Function.h"
#include "server/steps/Gangs.h"
#include "server/steps/Gifts.h"
#include "server/steps/Payment.h"
#include "server/steps/Penalties.h"
#include "strings/Formats.h"

namespace server {
namespace {

Reply MarriageNews(const Player& player) {
    return {{JsonKeys::PartnerName, player.Married ? player.Married->Name : Formats::NullStringValue},
            {JsonKeys::PartnerTarget, player.PartnerTarget},
            {JsonKeys::Proposals, player.Proposals}};
}

Reply GangNews(const Player& player, const Gang* gang) {
    // Both a missing gang and a gang that does not list the player leave member null, and the
    // reply then holds only the null gang name.
    const GangMember_Json* member = gang ? gang->FindMember(player.ID) : nullptr;
    if (!member) return {{JsonKeys::GangName, Formats::NullStringValue}};
    const auto share = std::ranges::find(gang->Shares.Shares, player.ID, &GangShare_Json::ID);
    return Reply{{JsonKeys::GangName, gang->Name},
                 {JsonKeys::Role, member->Role},
                 {JsonKeys::Applications, gang->Applications},
                 {JsonKeys::BountyList, gang->BountyList},
                 {JsonKeys::Share, share == gang->Shares.Shares.end() ? 0 : share->Money},
                 {JsonKeys::Targets, TargetsLeft(*gang, player)},
                 {JsonKeys::Members, gang->Members},
                 {JsonKeys::Inventory, gang->Inventory},
                 {JsonKeys::Garage, gang->Garage}}
        .With(SafeFigures(*gang));
}

// What other players may have changed since the game last asked.
Reply RefreshData(Call& call) {
    Player& player = call.Player;
    // The object before With is evaluated before the arguments of With, so the balances are read
    // after TakeGifts has run. Moving the gifts to the end of the chain would change that order.
    const Reply news = Reply{{JsonKeys::HP, player.HealthPoints},
                             {JsonKeys::AP, player.ArmorPoints},
                             {JsonKeys::Gifts, TakeGifts(player)}}
                           .With(MoneyBalances(player))
                           .With(MarriageNews(player))
                           .With(GangNews(player, call.World.FindGangOf(player)));
    const auto penalty = FindPenalty(call);
    return penalty ? news.With(*penalty) : news;
}

const Function FUNCTION{API::RefreshData, RefreshData};

}  // namespace
}  // namespace server
