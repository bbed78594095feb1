/*
 * Turns the caller's claim on another player into a Lead. TakeLead picks the source by circle
 * type; each source checks its own record, spends it, and returns the victim's id with the answer
 * to give if that player is gone. Own, partner's and gang's targets share RequireFound for their
 * timing. CloseSharedTargets is for later, when the victim is down, and clears what the partner or
 * gang still has on them.
 */
#include "server/functions/combat/Leads.h"

#include <algorithm>

#include "rules/computer/Tracker.h"
#include "server/runner/Function.h"
#include "server/steps/Cooldowns.h"
#include "server/steps/Gangs.h"
#include "server/steps/Marriage.h"

namespace server {
namespace {

using namespace AttackCodes;

std::function<Reply()> Answer(int code) {
    return [code] { return Reply{code}; };
}

std::string ReadID(const Call& call, int missing) {
    RefuseIf(!call.Arguments.Has("ID"), missing);
    return call.Arguments.Text("ID");
}

// Phases other than Searching and Over pass. The partner's and gang's leads give their "no target"
// code for notYet, so an unfinished search looks the same as none.
void RequireFound(const Call& call, DateTime dealEnd, int notYet, int tooLate) {
    const ETrackingPhase phase = GetTrackingPhase(dealEnd, call.Now, call.Tuning);
    RefuseIf(phase == ETrackingPhase::Searching, notYet);
    RefuseIf(phase == ETrackingPhase::Over, tooLate);
}

Lead FromTipOff(Call& call) {
    auto& messages = call.Player.Inbox.Messages;
    const auto offer = std::ranges::find(messages, ReadID(call, OFFER_NO_ID), &Message_Json::ID);
    // The test for the end comes first, because the iterator may not be read otherwise.
    RefuseIf(offer == messages.end() || offer->Type != EMessageType::PlayerLocation, OFFER_NOT_FOUND);
    RefuseIf(!offer->bIsAccepted, OFFER_NOT_ACTIVE);
    RefuseIf(offer->EndTime <= call.Now, OFFER_TOO_LATE);

    // The lead is built before the erase, which invalidates the iterator that it reads from.
    Lead lead{offer->PlayerID, Answer(OFFER_NO_PLAYER), GetBountyPayout(*offer, call.Tuning)};
    messages.erase(offer);
    return lead;
}

// The marriage is used up by the fight itself, as it is by any fight between partners.
Lead FromMarriage(Call& call) {
    const Player& partner = OrRefuse(FindPartner(call.World, call.Player), PARTNER_NOT_MARRIED);
    if (const TimeSpan left = TimeLeft(call, call.Player.HoneymoonMurder); left > TimeSpan::zero())
        Refuse({{JsonKeys::Result, EAttackResult::Honeymoon}, {JsonKeys::Time, left}});
    // The function keeps a reference to the call, so the lead must not outlive it. The marriage
    // ends here just when the partner is gone.
    return {partner.ID, [&call] {
                EndMarriage(call.World, call.Player);
                return Reply{PARTNER_NO_PLAYER};
            }};
}

Reply Refund(Player& player, const VIVUVInbox_Json& deal) {
    if (deal.PaymentMethod == EPaymentMethod::Coins)
        return {{JsonKeys::Result, EAttackResult::CoinsRefund}, {JsonKeys::Coins, player.AddCoins(deal.Coins)}};
    return {{JsonKeys::Result, EAttackResult::MoneyRefund}, {JsonKeys::Money, player.AddMoney(deal.Money)}};
}

Lead FromOwnDeal(Call& call) {
    // The deal is moved out and the record emptied in one step. The function below holds its own
    // copy, so it can still refund the price after the record has been cleared.
    const VIVUVInbox_Json deal = std::exchange(call.Player.VIVUV, {});
    RefuseIf(deal.State != EVIVUVState::Deal, TARGET_NOT_ACTIVE);
    RequireFound(call, deal.EndTime, TARGET_NOT_FOUND_YET, TARGET_TOO_LATE);
    RefuseIf(deal.ID.empty(), TARGET_NO_PLAYER);
    return {deal.ID, [&call, deal] { return Refund(call.Player, deal); }};
}

Lead FromPartnersDeal(Call& call) {
    RefuseIf(!FindPartner(call.World, call.Player), PARTNERS_NOT_MARRIED);
    const PartnerTarget_Json target = OrRefuse(std::exchange(call.Player.PartnerTarget, {}), PARTNERS_NO_TARGET);
    RequireFound(call, target.EndTime, PARTNERS_NO_TARGET, PARTNERS_TOO_LATE);
    return {target.ID, Answer(PARTNERS_NO_PLAYER)};
}

// The entry stays on the list for the other members. The caller is added to its attackers instead,
// which is how their one attempt is noted.
Lead FromGangsDeal(Call& call) {
    const std::string id = ReadID(call, GANGS_NO_ID);
    const Player& player = call.Player;
    auto& targets = MembershipOrRefuse(call).Gang.Targets.Targets;
    const auto target = std::ranges::find(targets, id, &GangTarget_Json::ID);
    // A caller who is the target gets the same answer as for an id that is not on the list.
    RefuseIf(target == targets.end() || id == player.ID, GANGS_NO_TARGET);
    RefuseIf(HasUsedUp(player, *target), GANGS_ALREADY_ATTACKED);
    RequireFound(call, target->EndTime, GANGS_NO_TARGET, GANGS_TOO_LATE);
    // The member who placed the entry cannot use it through the gang.
    RefuseIf(target->MemberID == player.ID, GANGS_OWN_DEAL);
    RefuseIf(player.Married && player.Married->ID == id, GANGS_YOUR_PARTNER);

    target->Attackers.push_back(player.ID);
    return {id, Answer(GANGS_NO_PLAYER)};
}

}  // namespace

Lead TakeLead(Call& call, ECircleType type) {
    switch (type) {
        case ECircleType::PlayerLocation: return FromTipOff(call);
        case ECircleType::Partner: return FromMarriage(call);
        case ECircleType::Target: return FromOwnDeal(call);
        case ECircleType::TargetOverPartner: return FromPartnersDeal(call);
        case ECircleType::TargetOverGang: return FromGangsDeal(call);
        // A hitman job gives no lead here and ends in the refusal below, as does a value outside
        // the enum.
        case ECircleType::HitmanJob: break;
    }
    Refuse(WRONG_ARGUMENT);
}

void CloseSharedTargets(Call& call, std::string_view victimID) {
    // FindPartner gives null for an unmarried caller, hence the test on the pointer.
    for (Player* spouse : {&call.Player, FindPartner(call.World, call.Player)}) {
        if (spouse && spouse->PartnerTarget && spouse->PartnerTarget->ID == victimID) spouse->PartnerTarget.reset();
    }
    if (Gang* gang = call.World.FindGangOf(call.Player))
        std::erase_if(gang->Targets.Targets, [&](const GangTarget_Json& target) { return target.ID == victimID; });
}

}  // namespace server
