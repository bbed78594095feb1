/*
 * Turns the server's replies to the gang's arms trade into booked figures, popups and, for a sale,
 * a played delivery that ends well or in jail. Each public handler returns true once it has dealt
 * with a reply, and false to leave it to the ladders' tables. Figures are booked before the screen
 * is told to update or a delivery is played, so what is shown afterwards rests on the new state. A
 * reply without a result code may still carry a waiting time or new prices, and is tried for
 * those.
 */
#include "game/trading/market/ArmsReplies.h"

#include "game/account/AccountManager.h"
#include "game/account/calls/Booking.h"
#include "game/frame/ui/Prize.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "rules/gang/Gangs.h"
#include "strings/Formats.h"

namespace game::ArmsReplies {

using namespace PopupKeys;

// OVER_LIMIT isn't listed, because its popup needs a number that OnBuySuccess works out. The two
// results here need only the newer figures and a fixed popup.
const GangLadder BUY_LADDER{
    .Ladder = {.Function = API::ArmsTraffickingBuy,
               .Errors = {ArmsTraffickingBuyError, ArmsTraffickingBuyExeError, ArmsTraffickingBuyExeErrorReturnInt,
                          ArmsTraffickingBuyExeErrorReturnJson, ArmsTraffickingBuyExeErrorReturnJsonInt,
                          ArmsTraffickingBuyExeErrorReturnJsonIntParse},
               .Codes = {{0, ArmsTraffickingBuyExeErrorParams, EReport::Bug},
                         {1, ArmsTraffickingBuyExeErrorWrongParams, EReport::Bug},
                         {ArmsBuyReply::NO_BOX, ArmsTraffickingBuyExeErrorNoBox, EReport::Bug}},
               .Results = {{ArmsBuyReply::INVENTORY_FULL, ArmsTraffickingBuyInventoryFull, EReport::None, BookGang},
                           {ArmsBuyReply::SAFE_SHORT, ArmsTraffickingBuyNotEnoughMoney, EReport::None, BookGang}}},
    .NoGang = ArmsTraffickingBuyExeErrorNoGang,
    .Needs = {EGangPermissions::ArmsTrafficking, ArmsBuyReply::FORBIDDEN, ArmsTraffickingBuyExeErrorPermission}};

// The three refusals that concern the vehicle are missing here, since OnSellSuccess must let the
// player choose another one after the popup.
const GangLadder SELL_LADDER{
    .Ladder = {.Function = API::ArmsTraffickingSell,
               .Errors = {ArmsTraffickingSellError, ArmsTraffickingSellExeError, ArmsTraffickingSellExeErrorReturnInt,
                          ArmsTraffickingSellExeErrorReturnJson, ArmsTraffickingSellExeErrorReturnJsonInt,
                          ArmsTraffickingSellExeErrorReturnJsonIntParse},
               .Codes = {{0, ArmsTraffickingSellExeErrorParams, EReport::Bug},
                         {1, ArmsTraffickingSellExeErrorWrongParams, EReport::Bug},
                         {ArmsSellReply::NO_BOX, ArmsTraffickingSellExeErrorNoBox, EReport::Bug},
                         {ArmsSellReply::OVERLOADED, ArmsTraffickingSellExceedLimit},
                         {ArmsSellReply::NO_TRANSPORT_DATA, ArmsTraffickingSellItems, EReport::Bug}},
               .Results = {{ArmsSellReply::STOCK_SHORT, ArmsTraffickingSellExeErrorInventory, EReport::None, BookGang}},
               .bReadsPenalty = true},
    .NoGang = ArmsTraffickingSellExeErrorNoGang,
    .Needs = {EGangPermissions::ArmsTrafficking, ArmsSellReply::FORBIDDEN, ArmsTraffickingSellExeErrorPermission}};

namespace {

std::string EarningText(const Reply& reply) {
    return Format(Formats::Money, reply.Require<int64_t>(JsonKeys::Earning));
}

// Rewards, cooldown and gang are booked before AfterDelivery, so that the screen updates from all
// three. The full cooldown applies whether the run was delivered or caught.
ActivityResult BookRun(const Reply& reply, ECardType card, const TradeUI::Updates& screen) {
    const ActivityResult result = BookRewards(reply, card);
    BookCooldown(Account().NextTimes.ArmsTrafficking, Account().CooldownTimes.ArmsTrafficking,
                 Notifications::ARMS_TRAFFICKING);
    // A refresh may have taken the gang away while the reply was on its way.
    if (Account().MyGang) BookGang(reply);
    screen.AfterDelivery();
    return result;
}

void Deliver(const DeliveryRun& run, const TradeUI::Updates& screen, const Reply& reply) {
    const std::string earning = EarningText(reply);
    // Booked before the run is played, not after it, so the account is right even while the scene
    // is still going on.
    ActivityResult result = BookRun(reply, ECardType::CrimeWin, screen);
    result.Verdict = Headlines::WellDone;
    // The text and the result are copied, as the reply may be gone when the scene ends. The order
    // is then: leave the scene, show the earning, and open the result once that popup closes.
    run.Play([earning, result] {
        ReturnFromDelivery();
        UIManager::SpawnPopup(GoodNews(ArmsTraffickingSellSuccess), [result] { UIManager::SpawnResultUI(result); },
                              {earning});
    });
}

// The run is taken by value because this changes it; the caller's is const and stays as it was.
void GetCaught(DeliveryRun run, const TradeUI::Updates& screen, const Reply& reply) {
    const JailTerm term = RequireJailTerm(reply);
    // The popup's arguments depend on their order: the earning first, then one number for each
    // good in the order of ARMS_TRADE.Goods, so three goods would make four arguments. All of it
    // is required from the reply before anything is booked.
    FormatArguments tally{EarningText(reply)};
    for (const std::string_view good : ARMS_TRADE.Goods)
        tally.push_back(Format(Formats::Number, reply.Require<int>(good)));

    const ActivityResult result = BookRun(reply, ECardType::CrimeLose, screen);
    // Being caught can bring one of two offers with it. Plain CAUGHT brings none.
    if (reply.ResultCode() == ArmsSellReply::CAUGHT_WITH_HITMAN_JOB) BookOffer(reply, EMessageType::HitmanJob);
    if (reply.ResultCode() == ArmsSellReply::CAUGHT_WITH_PLAYER_LOCATION)
        BookOffer(reply, EMessageType::PlayerLocation);

    // The result travels with the jail term instead of opening its own window as in Deliver. Jail
    // comes only after the popup, which itself waits for the scene.
    const auto goToJail = [=] { GameManager::Instance->GotoJail(term, result); };
    // Must be set before Play, which is called on this copy.
    run.bIsCaught = true;
    run.Play([=] { UIManager::SpawnPopup(BadNews(ArmsTraffickingSellCaughtResult), goToJail, tally); });
}

// The gang is booked first, so that choosing again starts from the vehicles as they now are.
void RefuseVehicle(const Reply& reply, std::string_view popup, const Action& chooseAgain) {
    BookGang(reply);
    ShowOutcome(popup, chooseAgain);
}

bool HandleCooldown(const TradeUI::Updates& screen, const Reply& reply) {
    // Without a time this isn't about the cooldown, and false lets the caller try the next
    // explanation.
    const auto wait = reply.Duration(JsonKeys::Time);
    if (!wait) return false;
    // Booked with the wait that the server sent, not the full cooldown as after a run. It must
    // precede the timers and the popup, which go by the corrected time.
    BookCooldown(Account().NextTimes.ArmsTrafficking, *wait, Notifications::ARMS_TRAFFICKING);
    screen.StartTimers();
    ShowTooSoon(ArmsTraffickingSellTime, Account().NextTimes.ArmsTrafficking);
    return true;
}

}  // namespace

bool OnBuySuccess(const TradeUI::Updates& screen, const Reply& reply) {
    if (reply.ResultCode() == ArmsBuyReply::OVER_LIMIT) {
        BookGang(reply);
        // Worked out after BookGang, so from the stock the server knows: a limit of 500 with 420
        // in store leaves room for 80.
        const int64_t room = ArmsLimit(Account(), MyGang().Level) - CountOf(CargoOf(MyGang().Inventory));
        ShowOutcome(ArmsTraffickingBuyInventoryLimit, screen.Redraw, {Format(Formats::Number, room)});
        return true;
    }
    // Any other result, or none, may mean that prices have moved. If it doesn't, the false that
    // comes back leaves the reply to BUY_LADDER.
    if (reply.ResultCode() != ArmsBuyReply::BOUGHT) return HandleNewPrices(reply, screen.Redraw);
    BookGang(reply);
    screen.AfterPurchase();
    ShowPurchased(ArmsTraffickingBuySuccess);
    return true;
}

bool OnSellSuccess(const DeliveryRun& run, const TradeUI::Updates& screen, const Action& chooseAgain,
                   const Reply& reply) {
    using namespace ArmsSellReply;
    // The cooldown is tried first, and new prices only if there is none. Returning here also makes
    // it right to read the code in the switch.
    if (!reply.ResultCode()) return HandleCooldown(screen, reply) || HandleNewPrices(reply, screen.Redraw);
    switch (*reply.ResultCode()) {
        case VEHICLE_GONE: RefuseVehicle(reply, ArmsTraffickingSellExeErrorVehicleNotFound, chooseAgain); break;
        case VEHICLE_IN_USE: RefuseVehicle(reply, ArmsTraffickingSellExeErrorVehicleUsed, chooseAgain); break;
        case VEHICLE_IMPOUNDED: RefuseVehicle(reply, ArmsTraffickingSellExeErrorVehicleImpounded, chooseAgain); break;
        case CAUGHT:
        case CAUGHT_WITH_HITMAN_JOB:
        case CAUGHT_WITH_PLAYER_LOCATION: GetCaught(run, screen, reply); break;
        case DELIVERED: Deliver(run, screen, reply); break;
        // Codes such as STOCK_SHORT and OVERLOADED end here and are answered from SELL_LADDER.
        default: return false;
    }
    return true;
}

}  // namespace game::ArmsReplies
