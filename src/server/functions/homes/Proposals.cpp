#include "server/functions/homes/Proposals.h"

#include <algorithm>

namespace server {
namespace {

// This keeps one player from taking up a row on everybody's list.
constexpr int MAX_STANDING_PROPOSALS = 10;

// Whom a player has proposed to, oldest first. Some may have answered since.
struct SentProposals {
    static constexpr std::string_view KEY = "SentProposals";

    std::vector<std::string> To;
};
BOOST_DESCRIBE_STRUCT(SentProposals, (), (To))

void Withdraw(Call& call, std::string_view otherID) {
    if (Player* other = call.World.FindPlayer(otherID)) RemoveProposal(*other, call.Player.ID);
}

}  // namespace

bool HasMarriageLevel(const Call& call, const Player& player) {
    return call.Tuning.GetLevel(player.Experience) >= call.Tuning.LevelLimits.Marriage;
}

bool HasProposalFrom(const Player& player, std::string_view proposerID) {
    return player.Proposals && std::ranges::count(player.Proposals->Proposals, proposerID, &Identifier_Json::ID) > 0;
}

void RemoveProposal(Player& player, std::string_view proposerID) {
    if (!player.Proposals) return;
    std::vector<Identifier_Json>& waiting = player.Proposals->Proposals;
    std::erase_if(waiting, [&](const Identifier_Json& proposer) { return proposer.ID == proposerID; });
    if (waiting.empty()) player.Proposals.reset();
}

void SendProposal(Call& call, Player& other) {
    if (!other.Proposals) other.Proposals.emplace();
    other.Proposals->Proposals.push_back({call.Player.ID, call.Player.Name});

    auto sent = call.Player.Recall<SentProposals>().value_or(SentProposals{});
    std::erase(sent.To, other.ID);
    sent.To.push_back(other.ID);
    if (std::ssize(sent.To) > MAX_STANDING_PROPOSALS) {
        Withdraw(call, sent.To.front());
        sent.To.erase(sent.To.begin());
    }
    call.Player.Remember(sent);
}

void WithdrawProposals(Call& call) {
    const auto sent = call.Player.Recall<SentProposals>().value_or(SentProposals{});
    for (const std::string& otherID : sent.To) Withdraw(call, otherID);
    call.Player.Forget<SentProposals>();
}

}  // namespace server
