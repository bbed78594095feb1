/*
 * Builds, for each kind of attack, the table that drives it: the request's ladder of refusals, the
 * popup texts, and the actions that bring the account into line. AttackKind::Of picks the builder;
 * PlaceCircle sends the ladder, and FightOutcome::Book uses the rest once a fight has been
 * settled. A refusal that shows the account to be out of date can carry an effect that corrects
 * it. OnOtherReply takes replies that are neither, and returns true if it has dealt with them.
 */
#include "game/combat/attacks/AttackKind.h"

#include "game/account/AccountManager.h"
#include "game/account/calls/Booking.h"
#include "game/account/calls/GangBooking.h"
#include "game/frame/text/TimeText.h"
#include "game/map/Map.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"

namespace game {
namespace {

using namespace AttackCodes;
using namespace PopupKeys;
using Rungs = std::vector<ReplyLadder::Rung>;

// The popups that every kind has under its own name.
struct Family {
    ReplyLadder::ErrorPopups Errors;
    std::string_view Params, WrongParams;
};

// Pastes the kind's name in front of each suffix: FAMILY(KillTarget) yields KillTargetError,
// KillTargetExeError and so on. A new kind needs all eight keys, or it does not compile.
#define FAMILY(Kind)                                        \
    Family {                                                \
        {Kind##Error,                                       \
         Kind##ExeError,                                    \
         Kind##ExeErrorReturnInt,                           \
         Kind##ExeErrorReturnJson,                          \
         Kind##ExeErrorReturnJsonInt,                       \
         Kind##ExeErrorReturnJsonIntParse},                 \
            Kind##ExeErrorParams, Kind##ExeErrorWrongParams \
    }

constexpr AttackKind::MoneyLines TARGET_MONEY{KillTargetFoundMoney, KillTargetFoundNoMoney, KillTargetLoseMoney,
                                              KillTargetLoseNoMoney};
constexpr AttackKind::LootLines TARGET_LOOT{KillTargetOtherWeapons, KillTargetOtherMeleeOnly, KillTargetOtherVehicle,
                                            KillTargetMarriageEnded};

// Appends the refusals that all five kinds share to the kind's own. The own codes must differ from
// the shared ones, 0 and 1 among them, to be told apart.
ReplyLadder LadderOf(const Family& family, Rungs codes) {
    codes.insert(codes.end(), {{0, family.Params, EReport::Bug},
                               {1, family.WrongParams, EReport::Bug},
                               {OUT_OF_REACH, AttackInHospital},
                               {NO_WEAPON, AttackNoWeapon},
                               {WRONG_TACTIC_MELEE, AttackWrongTacticMelee},
                               {WRONG_TACTIC_HP, AttackWrongTacticHP},
                               {MY_INSTANCE, AttackMyInstance, EReport::Bug},
                               {NO_AMMO_MELEE, AttackNoAmmoMelee},
                               {NO_AMMO_TACTIC, AttackNoAmmoTactic},
                               {OTHER_INSTANCE, AttackOtherInstance, EReport::Bug},
                               {UNKNOWN_ITEM, AttackItems, EReport::Bug}});
    return {.Function = API::AttackPlayer, .Errors = family.Errors, .Codes = std::move(codes), .bReadsPenalty = true};
}

ReplyLadder::Rung Then(int code, std::string_view popup, Action effect, EReport report = EReport::None) {
    return {code, popup, report, [effect](const Reply&) { effect(); }};
}

void GoHome(Action onArrival) {
    UIManager::BlackScreen();
    GameManager::Instance->SendResultFail(std::move(onArrival));
}

void EndMarriage() {
    BookMaritalStatus({});
}

// Books the status afresh with just the partner's name, so the marriage stays while the rest, the
// target included, falls back to its default.
void ClearPartnersTarget() {
    BookMaritalStatus({.PartnerName = Account().Marriage.PartnerName});
}

// The server sends the time left, so it is added to the present to get a moment: 2 h left at 12:00
// gives 14:00. StartShooting checks that moment and warns without asking the server again.
bool BookHoneymoon(const Reply& reply) {
    if (reply.Get<EAttackResult>(JsonKeys::Result) != EAttackResult::Honeymoon) return false;
    const auto left = reply.Require<TimeSpan>(JsonKeys::Time);
    Account().NextTimes.HoneymoonMurder = Time::Now() + left;
    WarnOfHoneymoon(left, ReturnHome);
    return true;
}

// It is paid in at home, where the HUD can show it.
bool BookRefund(const Reply& reply) {
    const auto result = reply.Get<EAttackResult>(JsonKeys::Result);
    Action refund;
    if (result == EAttackResult::MoneyRefund) {
        // Require comes before EndTrackerDeal, so a refund without its amount throws while the
        // deal is still untouched.
        refund = [money = reply.Require<int64_t>(JsonKeys::Money)] { Account().UpdateMoney(money); };
    } else if (result == EAttackResult::CoinsRefund) {
        refund = [coins = reply.Require<int>(JsonKeys::Coins)] { Account().UpdateCoins(coins); };
    } else {
        return false;
    }
    // The deal ends now, but the money waits in refund until the popup's OK has led home.
    EndTrackerDeal();
    ShowOutcome(KillTargetExeErrorNoPlayerRefund, [refund] { GoHome(refund); });
    return true;
}

bool BookNoGang(const Reply& reply) {
    if (!SaysNoGang(reply)) return false;
    Account().MyGang.reset();
    BookBalances(reply, true);
    AnnounceGang();
    ShowOutcome(TargetOverGangExeErrorNoGang, ReturnHome);
    return true;
}

// The actions hold a copy of the id and not the offer, since they run only when the reply is in.
// The offer pointer is used just here, for the bounty; an offer that is not in the inbox counts as
// 0.
AttackKind PlayerLocation(const std::string& id) {
    const Message_Json* offer = Account().ComputerInbox.GetMessage(id);
    const Action remove = [id] { Account().ComputerInbox.RemoveMessage(id); };
    const Action deactivate = [id] { Account().ComputerInbox.DeactivateMessage(id); };
    return {.bSendsID = true,
            .Ladder = LadderOf(FAMILY(PlayerLocation),
                               {{OFFER_NO_ID, PlayerLocationExeErrorNoID, EReport::Bug},
                                Then(OFFER_NOT_FOUND, PlayerLocationExeErrorNotFound, remove, EReport::Bug),
                                Then(OFFER_NOT_ACTIVE, PlayerLocationExeErrorNotActive, deactivate, EReport::Bug),
                                Then(OFFER_TOO_LATE, PlayerLocationExeErrorTooLate, remove),
                                Then(OFFER_NO_PLAYER, PlayerLocationExeErrorNoPlayer, remove)}),
            .Outcomes = {PlayerLocationSuccess, PlayerLocationSuccessGang, PlayerLocationFail, PlayerLocationEscape},
            .Money = {PlayerLocationFoundMoney, PlayerLocationFoundNoMoney, PlayerLocationLoseMoney,
                      PlayerLocationLoseNoMoney},
            .Loot = {{PlayerLocationOtherWeapons, PlayerLocationOtherMeleeOnly, PlayerLocationOtherVehicle,
                      PlayerLocationMarriageEnded}},
            .Bounty = offer ? GetBountyPayout(*offer, Account()) : 0,
            .UseUp = remove};
}

// UseUp ends the marriage whatever the result, since Book calls it after a win, a loss and an
// escape alike. Loot stays empty, which also tells Book not to ask the reply for IsPartner.
AttackKind Partner() {
    return {
        .Ladder = LadderOf(FAMILY(KillPartner), {Then(PARTNER_NOT_MARRIED, KillPartnerExeErrorNotMarried, EndMarriage),
                                                 Then(PARTNER_NO_PLAYER, KillPartnerExeErrorNoPlayer, EndMarriage)}),
        .Outcomes = {KillPartnerSuccess, KillPartnerSuccessGang, KillPartnerFail, KillPartnerEscape},
        .Money = {KillPartnerFoundMoney, KillPartnerFoundNoMoney, KillPartnerLoseMoney, KillPartnerLoseNoMoney},
        .UseUp = EndMarriage,
        .OnOtherReply = BookHoneymoon};
}

// Only the first two refusals end the deal; the other two leave it standing. A refund comes as a
// result rather than a code, so BookRefund handles it and ends the deal itself.
AttackKind Target() {
    return {.Ladder = LadderOf(FAMILY(KillTarget),
                               {Then(TARGET_NOT_ACTIVE, KillTargetExeErrorNotActive, EndTrackerDeal, EReport::Bug),
                                Then(TARGET_TOO_LATE, KillTargetExeErrorTooLate, EndTrackerDeal),
                                {TARGET_NOT_FOUND_YET, KillTargetExeErrorNotFoundYet},
                                {TARGET_NO_PLAYER, KillTargetExeErrorNoPlayer}}),
            .Outcomes = {KillTargetSuccess, KillTargetSuccessGang, KillTargetFail, KillTargetEscape},
            .Money = TARGET_MONEY,
            .Loot = TARGET_LOOT,
            .UseUp = EndTrackerDeal,
            .OnOtherReply = BookRefund};
}

// Not being married clears the whole status, while the other three refusals clear only the target
// and keep the partner.
AttackKind TargetOverPartner() {
    return {.Ladder = LadderOf(FAMILY(TargetOverPartner),
                               {Then(PARTNERS_NOT_MARRIED, TargetOverPartnerExeErrorNotMarried, EndMarriage),
                                Then(PARTNERS_NO_TARGET, TargetOverPartnerExeErrorNoTarget, ClearPartnersTarget),
                                Then(PARTNERS_TOO_LATE, TargetOverPartnerExeErrorTooLate, ClearPartnersTarget),
                                Then(PARTNERS_NO_PLAYER, TargetOverPartnerExeErrorNoPlayer, ClearPartnersTarget)}),
            .Outcomes = {TargetOverPartnerSuccess, TargetOverPartnerSuccessGang, TargetOverPartnerFail,
                         TargetOverPartnerEscape},
            .Money = TARGET_MONEY,
            .Loot = TARGET_LOOT,
            .UseUp = ClearPartnersTarget};
}

// Removing a target takes it from both the gang and the map, or its icon would stay behind. The
// refusals for an own deal and for the partner carry no effect, so the target stays.
AttackKind TargetOverGang(const std::string& id) {
    const Action remove = [id] {
        // The gang is looked up when the action runs, not when the kind is built, since it may be
        // gone by the time the reply arrives.
        if (!Account().MyGang) return;
        Account().MyGang->RemoveTarget(id);
        GameManager::Instance->CurrentMap->RemoveGangTargetIcon(id);
    };
    return {.bSendsID = true,
            .Ladder = LadderOf(FAMILY(TargetOverGang),
                               {{GANGS_NO_ID, TargetOverGangExeErrorNoID, EReport::Bug},
                                Then(GANGS_NO_TARGET, TargetOverGangExeErrorNoTarget, remove),
                                Then(GANGS_ALREADY_ATTACKED, TargetOverGangExeErrorAlreadyAttacked, remove),
                                Then(GANGS_TOO_LATE, TargetOverGangExeErrorTooLate, remove),
                                {GANGS_OWN_DEAL, TargetOverGangExeErrorUseVIVUV},
                                Then(GANGS_NO_PLAYER, TargetOverGangExeErrorNoPlayer, remove),
                                {GANGS_YOUR_PARTNER, TargetOverGangExeErrorYourPartner}}),
            .Outcomes = {TargetOverGangSuccess, TargetOverGangSuccessGang, TargetOverGangFail, TargetOverGangEscape},
            .Money = TARGET_MONEY,
            .Loot = TARGET_LOOT,
            .UseUp = remove,
            .OnOtherReply = BookNoGang};
}

#undef FAMILY

}  // namespace

// With no default, a compiler can point out a type that is added and not handled here. HitmanJob
// breaks out to the empty result, on which StartShooting does nothing.
std::optional<AttackKind> AttackKind::Of(ECircleType type, const std::string& id) {
    switch (type) {
        case ECircleType::PlayerLocation: return PlayerLocation(id);
        case ECircleType::Partner: return Partner();
        case ECircleType::Target: return Target();
        case ECircleType::TargetOverPartner: return TargetOverPartner();
        case ECircleType::TargetOverGang: return TargetOverGang(id);
        case ECircleType::HitmanJob: break;
    }
    return std::nullopt;
}

void ReturnHome() {
    GoHome({});
}

// Without afterOK the popup leads nowhere and the player stays, as in StartShooting; BookHoneymoon
// passes ReturnHome. Dividing by 1s gives plain seconds, so 90 minutes become 5400.
void WarnOfHoneymoon(TimeSpan left, Action afterOK) {
    ShowOutcome(KillPartnerExeErrorTime, std::move(afterOK), {GetTimeTextInHMS(left / 1s)});
}

}  // namespace game
