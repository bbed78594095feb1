/*
 * Sends a member's request and catches the answers that show the player's standing has changed.
 * Settle looks for a lost permission, then lets the caller's handler try, then looks for a lost
 * gang, and leaves the rest to the plain ReplyLadder.
 */
#include "game/gang/GangLadder.h"

#include "game/account/AccountManager.h"
#include "game/account/calls/Booking.h"
#include "game/gang/Gang.h"
#include "game/stage/ui/UIManager.h"

namespace game {

bool GangLadder::WarnIfForbidden(Action afterOK) const {
    if (MyGang().MyMembership().May(Needs.Permission)) return false;
    ShowOutcome(Needs.Popup, std::move(afterOK));
    return true;
}

void GangLadder::Send(const Arguments& arguments, ReplyLadder::Handler onReply, Endings endings) const {
    UIManager::ShowLoading();
    CallServer(Ladder.Function, arguments,
               [ladder = *this, onReply = std::move(onReply), endings = std::move(endings)](const Reply& reply) {
                   ladder.Settle(reply, onReply, endings);
               });
}

void GangLadder::Settle(const Reply& reply, const ReplyLadder::Handler& onReply, const Endings& endings) const {
    const auto handle = [&](const Reply&) {
        // Code is 0 by default, so without the test for None a ladder that needs no permission
        // would take code 0 for a refusal.
        if (Needs.Permission != EGangPermissions::None && reply.Code() == Needs.Code) {
            MyGang().MyMembership().Revoke(Needs.Permission);
            AnnounceGang();
            ShowOutcome(Needs.Popup, endings.AfterForbidden);
            return true;
        }
        if (onReply && onReply(reply)) return true;
        if (!SaysNoGang(reply)) return false;
        LoseGang(reply, NoGang);
        return true;
    };
    Ladder.Settle(reply, handle, endings.AfterOK);
}

void QuitGang(News news) {
    Account().MyGang.reset();
    // The gang is already reset, so Refresh puts up the building for sale. By the announcement
    // ShownGang matches again, and OnGangChanged has no popup of its own to add.
    if (Gang* place = Gang::Current()) place->Refresh();
    AnnounceGang();
    ShowOutcome(news);
}

void LoseGang(const Reply& reply, std::string_view popup) {
    QuitGang(popup);
    BookBalances(reply, true);
}

}  // namespace game
