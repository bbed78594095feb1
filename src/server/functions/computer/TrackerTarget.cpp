// Having a player found. The deal names neither its target nor its price: both wait in the player's `VIVUV`.
#include "rules/computer/ComputerCodes.h"
#include "server/functions/computer/Tracker.h"
#include "server/runner/Function.h"
#include "server/steps/Gangs.h"
#include "server/steps/Marriage.h"
#include "server/steps/Payment.h"
#include "server/steps/Penalties.h"

namespace server {
namespace {

bool IsTracking(const Call& call) {
    const VIVUVInbox_Json& deal = call.Player.VIVUV;
    return deal.State == EVIVUVState::Deal && deal.EndTime > call.Now;
}

Reply VIVUVAskTarget(Call& call) {
    using namespace AskTargetCodes;
    const std::string id = call.Arguments.Text("ID");

    RefuseWithPenalty(call);
    VIVUVInbox_Json& deal = call.Player.VIVUV;
    const int murderLevel = call.Tuning.LevelLimits.Murder;
    RefuseIf(id == call.Player.ID, SELF);
    RefuseIf(call.Level() < murderLevel, LEVEL_TOO_LOW);
    if (IsTracking(call)) {
        RefuseIf(deal.ID != id, STILL_TRACKING);
        // The answer to the deal was lost, so the game begins again.
        return Prices_Json{deal.Money, deal.Coins};
    }
    const Call target = call.For(OrRefuse(call.World.FindPlayer(id), NO_SUCH_TARGET));
    RefuseIf(target.Account.IsBanned(call.Now), BANNED);
    RefuseIf(target.Level() < murderLevel, PROTECTED);

    const Prices_Json price = InBulk(call.Content.Get<TrackerTuning>().TargetPricePerLevel, target.Level());
    deal = {.Name = target.Player.Name, .ID = target.Player.ID, .Money = price.Money, .Coins = price.Coins};
    return price;
}

void ShareWithPartner(Call& call, const VIVUVInbox_Json& deal) {
    Player& partner = OrRefuse(FindPartner(call.World, call.Player), DealCodes::NOT_MARRIED);
    RefuseIf(partner.ID == deal.ID, DealCodes::TARGET_IS_PARTNER);
    partner.PartnerTarget = {deal.ID, deal.Name, deal.EndTime};
}

// The list has at most one entry from each member, and one for each target.
void ShareWithGang(Call& call, const VIVUVInbox_Json& deal) {
    Gang& gang = OrRefuse(FindMembership(call), DealCodes::NOT_IN_GANG).Gang;
    std::erase_if(gang.Targets.Targets, [&](const GangTarget_Json& old) {
        return old.EndTime <= call.Now || old.MemberID == call.Player.ID || old.ID == deal.ID;
    });
    gang.Targets.Targets.push_back(
        {.MemberID = call.Player.ID, .ID = deal.ID, .Name = deal.Name, .EndTime = deal.EndTime});
}

// For a game that never heard that it has a deal, and pays again. The deal stands as it was made, and is paid for once:
// in the currency that the game has booked now.
void PayAgain(Call& call, VIVUVInbox_Json& deal, EPaymentMethod method) {
    if (method == deal.PaymentMethod) return;
    PayOrRefuse(call, {deal.Money, deal.Coins}, method);
    if (method == EPaymentMethod::Coins) {
        call.Player.AddMoney(deal.Money);
    } else {
        call.Player.AddCoins(deal.Coins);
    }
    deal.PaymentMethod = method;
}

Reply VIVUVTargetDeal(Call& call) {
    const EPaymentMethod method = ReadPaymentMethod(call, "PaymentMethod");
    const EShareInfoType share = call.Arguments.Enum("Share", EShareInfoType::Private, EShareInfoType::Gang);

    RefuseWithPenalty(call);
    VIVUVInbox_Json& deal = call.Player.VIVUV;
    if (IsTracking(call)) {
        PayAgain(call, deal, method);
        return DealCodes::PAID;
    }
    RefuseIf(deal.State == EVIVUVState::Deal || deal.ID.empty(), DealCodes::NO_QUOTE);
    RefuseIf(deal.Money < 0 || deal.Coins < 0, DealCodes::BAD_QUOTE);
    const Call target = call.For(OrRefuse(call.World.FindPlayer(deal.ID), DealCodes::TARGET_GONE));
    RefuseIf(target.Account.IsBanned(call.Now), DealCodes::TARGET_GONE);

    deal.State = EVIVUVState::Deal;
    deal.PaymentMethod = method;
    deal.EndTime = call.Now + call.Tuning.VIVUVTime.CooldownTime;
    if (share == EShareInfoType::Partner) ShareWithPartner(call, deal);
    if (share == EShareInfoType::Gang) ShareWithGang(call, deal);
    PayOrRefuse(call, {deal.Money, deal.Coins}, method);
    RecordTracking(call, target.Player);
    return DealCodes::PAID;
}

const Function ASK_TARGET{API::VIVUVAskTarget, VIVUVAskTarget};
const Function TARGET_DEAL{API::VIVUVTargetDeal, VIVUVTargetDeal};

}  // namespace
}  // namespace server
