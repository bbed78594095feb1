#pragma once

#include <functional>
#include <optional>
#include <string_view>
#include <vector>

#include "game/account/calls/ServerCall.h"
#include "game/frame/ui/News.h"
#include "strings/Popup.h"

namespace game {

struct Prize;

enum class EReport { None, Bug, BugWithResult };

// Shows a message that ends the player's wait: its OK hides the loading indicator and the payment dialog, and then
// runs `afterOK`. The indicator is shown until then, so that nothing behind the message can be tapped.
void ShowOutcome(News news, Action afterOK = {}, FormatArguments parameters = {});
// The same, under a picture of what the player has won or bought.
void ShowPrize(const Prize& prize, std::string_view message, Action afterOK = {}, FormatArguments parameters = {});

// Asks before a call that cannot be undone. "No" hides the loading indicator; "yes" leaves it up for the call.
void AskFirst(std::string_view question, Action onYes, FormatArguments parameters = {});
// The same, for leaving a screen with changes: "no" also runs `onDiscard`, and Escape stays on the screen.
void AskToSave(std::string_view question, Action onSave, Action onDiscard);

// All the ways in which one server function can fail or refuse, and the popup and report of each. A feature declares
// one as a constant and is left with only the replies that it acts on: see docs/server-calls.md.
struct ReplyLadder {
    // Leave out what the function does not have.
    struct ErrorPopups {
        std::string_view Failure;           // No answer from the server.
        std::string_view NoResult;          // The function broke down.
        std::string_view UnknownCode;       // An integer that nobody expects.
        std::string_view UnknownShape;      // Anything else that nobody expects.
        std::string_view UnknownResult;     // An object whose "Result" is an integer that nobody expects...
        std::string_view UnreadableResult;  // ...or no integer.
    };

    struct Rung {
        int Code;
        std::string_view Popup;
        EReport Report = EReport::None;
        // What the refusal changes in the account. It runs before the popup, whether or not the asker is still there.
        ReplyHandler Effect;
    };

    // For an object that carries the player's real balances in place of the goods.
    struct ShortfallPopups {
        std::string_view Money;
        std::string_view Coins;
    };

    std::string_view Function;
    ErrorPopups Errors;
    std::vector<Rung> Codes;    // For a bare integer.
    std::vector<Rung> Results;  // For the integer under "Result".
    ShortfallPopups NotEnough;
    bool bReadsPenalty = false;
    bool bReportsFailureAsBug = false;
    // After any popup but a shortfall's, the payment dialog stays open for another try.
    bool bKeepsPaymentOpen = false;

    // Shows the loading indicator and calls the function. `onReply` gets what the table does not settle and says
    // whether it understood; if not, the reply is Unexpected. It should capture values and refs, so that it books the
    // reply even when its screen is gone. `afterOK` follows the OK of any of the ladder's own popups.
    using Handler = std::function<bool(const Reply&)>;
    void Send(const Arguments& arguments, Handler onReply, Action afterOK = {}) const;
    // The same for a reply that has arrived by another road, such as a PendingReply.
    void Settle(const Reply& reply, const Handler& onReply, const Action& afterOK = {}) const;

    // For a feature that shows the popup itself, later: it reports at once and returns what there is to show. What it
    // reports is bad news, and a mere refusal is a notice. Empty when the handler has understood, or the reply was a
    // penalty.
    std::optional<News> Judge(const Reply& reply, const Handler& onReply) const;
    // Calls the function, keeps its reply back for at least `minSeconds`, and judges it. Start it as a routine of the
    // component that the callbacks belong to. The ladder must be a constant.
    Routine Await(Arguments arguments, int minSeconds, Handler onReply,
                  std::function<void(std::string_view popup)> onFailure) const;
};

}  // namespace game
