#include "game/gang/money/ShareBag.h"

#include "game/account/AccountManager.h"
#include "game/frame/ui/Prize.h"
#include "game/frame/world/Take.h"
#include "game/gang/GangLadder.h"
#include "game/stage/ui/UIManager.h"
#include "rules/gang/GangCodes.h"

namespace game {
namespace {

void ForgetShare() {
    MyGang().MyShare = 0;
    std::erase_if(MyGang().Shares, [](const GangShare_Json& share) { return share.ID == Account().ID; });
    AnnounceGang();
}

const GangLadder TAKE_LADDER{
    .Ladder = {.Function = API::GangTakeShare,
               .Errors = {PopupKeys::GangTakeShareError, PopupKeys::GangTakeShareExeError,
                          PopupKeys::GangTakeShareExeErrorReturnInt, PopupKeys::GangTakeShareExeErrorReturnJson},
               .Codes = {{TakeShareReply::NO_SHARE, PopupKeys::GangTakeShareExeErrorNoShare, EReport::None,
                          [](const Reply&) { ForgetShare(); }}}},
    .NoGang = PopupKeys::GangTakeShareExeErrorNoGang};

bool OnTaken(const Reply& reply, const Ref<Take>& bag) {
    const auto share = reply.Int64(JsonKeys::Share);
    if (!share) return false;
    Account().UpdateMoney(*share);
    if (bag) bag->Collect();
    ForgetShare();
    ShowPrize({Headlines::Paid, Sprite::Named("gang-manage-icons#1")}, PopupKeys::GangTakeShareCollected);
    return true;
}

}  // namespace

void PickUpShare(Take& bag) {
    UIManager::ShowLoading();
    CallServer(API::GangTakeShare, {}, [bag = Ref(&bag)](const Reply& reply) {
        if (bag && !reply.Failure) bag->Withdraw();
        TAKE_LADDER.Settle(reply, [&](const Reply&) { return OnTaken(reply, bag); });
    });
}

}  // namespace game
