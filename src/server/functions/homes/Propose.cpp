#include "rules/Requests.h"
#include "rules/homes/Marriage.h"
#include "server/functions/homes/Proposals.h"
#include "server/runner/Function.h"

namespace server {
namespace {

void RefuseMismatch(const Call& call, const Player& other) {
    RefuseIf(other.Married.has_value(), ProposeCode::OtherIsMarried);
    RefuseIf(!HasMarriageLevel(call, other), ProposeCode::OtherLevelTooLow);
    RefuseIf(call.Player.Gender == EGender::NonDefined, ProposeCode::NoGender);
    RefuseIf(other.Gender == EGender::NonDefined, ProposeCode::OtherHasNoGender);
    RefuseIf(other.Gender == call.Player.Gender, ProposeCode::SameGender);
}

Reply Propose(Call& call) {
    const std::string otherID = call.Arguments.Text("ID");
    const Player& player = call.Player;

    RefuseIf(otherID == player.ID, ProposeCode::ToSelf);
    RefuseIf(!HasMarriageLevel(call, player), ProposeCode::LevelTooLow);
    if (player.Married) Refuse({{JsonKeys::Name, player.Married->Name}});
    Player& other = OrRefuse(call.World.FindPlayer(otherID), ProposeCode::NoSuchPlayer);
    RefuseMismatch(call, other);
    RefuseIf(HasProposalFrom(player, other.ID), {{JsonKeys::Proposals, player.Proposals}});
    RefuseIf(HasProposalFrom(other, player.ID), ProposeCode::AlreadyProposed);
    RefuseIf(other.Proposals && std::ssize(other.Proposals->Proposals) >= MAX_WAITING_REQUESTS,
             ProposeCode::OtherIsFull);

    SendProposal(call, other);
    return ProposeCode::Sent;
}

const Function FUNCTION{API::Propose, Propose};

}  // namespace
}  // namespace server
