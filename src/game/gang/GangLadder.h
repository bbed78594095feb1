#pragma once

#include "game/account/calls/GangBooking.h"
#include "game/account/calls/ReplyLadder.h"

namespace game {

// The ladder of a function for members. It adds the two answers that any of them can get, since others change the gang
// while the player is not looking: that the player is no longer in it, and that they have lost the permission.
// A reply that carries the gang's figures is entered by `BookGang`, as a rung's effect or in the handler.
struct GangLadder {
    // The code is the function's answer to a member who lacks the permission.
    struct Requirement {
        EGangPermissions Permission = EGangPermissions::None;
        int Code = 0;
        std::string_view Popup;
    };

    // What follows the OK of the ladder's own popups, and of the one about the permission.
    struct Endings {
        Action AfterOK;
        Action AfterForbidden;
    };

    ReplyLadder Ladder;
    std::string_view NoGang;
    Requirement Needs;

    // True when the player is known to lack the permission, and has been told so.
    bool WarnIfForbidden(Action afterOK) const;

    // As those of `ReplyLadder`.
    void Send(const Arguments& arguments, ReplyLadder::Handler onReply, Endings endings = {}) const;
    void Settle(const Reply& reply, const ReplyLadder::Handler& onReply, const Endings& endings = {}) const;
};

// Forgets the gang, which closes its screens and puts the building up for sale, and then shows the popup.
void QuitGang(News news);
// The same for a reply that says so with the player's balances.
void LoseGang(const Reply& reply, std::string_view popup);

}  // namespace game
