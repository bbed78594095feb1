#include <algorithm>

#include "rules/homes/Marriage.h"
#include "server/functions/homes/Proposals.h"
#include "server/runner/Function.h"
#include "server/steps/Marriage.h"
#include "server/steps/Requests.h"
#include "strings/JsonParameterKeys.h"

namespace server {
namespace {

Reply AlreadyMarried(const Player& player) {
    return {{JsonKeys::Result, player.PartnerTarget ? AlreadyMarried::WithTarget : AlreadyMarried::WithoutTarget},
            {JsonKeys::Name, player.Married->Name},
            {JsonKeys::PartnerTarget, player.PartnerTarget}};
}

Reply Accept(Call& call, std::string_view proposerID) {
    RefuseIf(!HasProposalFrom(call.Player, proposerID), AnswerCode::NoProposal);
    Player& proposer = OrRefuse(call.World.FindPlayer(proposerID), AnswerCode::NoProposal);
    RefuseIf(proposer.Married.has_value(), AnswerCode::ProposerIsMarried);

    Marry(call, call.Player, proposer);
    return AnswerCode::Married;
}

Reply UpdateProposals(Call& call) {
    const Answers answers = ReadAnswers(call, JsonParameterKeys::Proposals);
    Player& player = call.Player;

    RefuseIf(!HasMarriageLevel(call, player), AnswerCode::LevelTooLow);
    if (player.Married) Refuse(AlreadyMarried(player));
    RefuseIf(answers.Accepted.size() > 1, AnswerCode::TooManyAccepted);
    if (!answers.Accepted.empty()) return Accept(call, answers.Accepted.front());

    // One that has been withdrawn meanwhile must not keep the others from being denied.
    const auto isWaiting = [&](const std::string& proposerID) { return HasProposalFrom(player, proposerID); };
    RefuseIf(std::ranges::none_of(answers.Denied, isWaiting), AnswerCode::NoProposal);
    for (const std::string& proposerID : answers.Denied) RemoveProposal(player, proposerID);
    return AnswerCode::Stored;
}

const Function FUNCTION{API::UpdateProposals, UpdateProposals};

}  // namespace
}  // namespace server
