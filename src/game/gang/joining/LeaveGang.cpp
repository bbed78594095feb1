/*
 * Asks the player to confirm, tells the server that they leave the gang, then quits it locally and
 * books the money paid out.
 */
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/world/Interactable.h"
#include "game/gang/GangLadder.h"
#include "rules/gang/GangCodes.h"

namespace game {
namespace {

const GangLadder LEAVE_LADDER{
    .Ladder = {.Function = API::LeaveGang,
               .Errors = {PopupKeys::LeaveGangError, PopupKeys::LeaveGangExeError,
                          PopupKeys::LeaveGangExeErrorReturnInt, PopupKeys::LeaveGangExeErrorReturnJson},
               .Codes = {{LeaveGangReply::NO_ROOM_FOR_PAY, PopupKeys::LeaveGangExeErrorItems, EReport::Bug}}},
    .NoGang = PopupKeys::LeaveGangExeErrorNoGang};

// A reply counts as success if it carries money or the LEFT code. With Money 500 the player quits
// and 500 goes to UpdateMoney; with LEFT alone, 0 does.
bool OnLeaveSuccess(const Reply& reply) {
    const auto paid = reply.Int64(JsonKeys::Money);
    if (!paid && reply.Code() != LeaveGangReply::LEFT) return false;
    QuitGang(GoodNews(PopupKeys::LeaveGangSuccess));
    Account().UpdateMoney(paid.value_or(0));
    return true;
}

// The way out of the gang.
class LeaveGang : public Component, public IInteractable {
public:
    void OnClick(const TapHit&) override {
        // The inner lambda captures nothing, so it does not depend on this component still being
        // there when the player answers.
        AskFirst(PopupKeys::AreYouSureLeaveGang, [] { LEAVE_LADDER.Send({}, OnLeaveSuccess); });
    }
};
REGISTER_COMPONENT(LeaveGang);

}  // namespace
}  // namespace game
