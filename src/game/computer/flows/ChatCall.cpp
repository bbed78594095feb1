/*
 * Sends a conversation's call and sorts its reply into one verdict, which the flow polls for and
 * then reads.
 */
#include "game/computer/flows/ChatCall.h"

#include "strings/Inbox.h"

namespace game {
namespace {

using enum ChatVerdict::EKind;

// The order decides: a penalty goes before an answer, and an answer before an error. `book` is
// passed only to the error ladder, so a code found in `Answers` never reaches it.
ChatVerdict Judge(const ChatLadder& ladder, const Reply& reply, const ReplyLadder::Handler& book) {
    const ReplyLadder& errors = ladder.Errors;
    if (errors.bReadsPenalty && reply.Has(JsonKeys::Penalty)) return {Penalty, InboxKeys::VIVUVPenaltyError, reply};
    if (const auto code = reply.Code(); code && ladder.Answers.contains(*code))
        return {Answer, ladder.Answers.at(*code), reply};
    if (const auto error = errors.Judge(reply, book)) return {reply.Failure ? Unreachable : Error, error->Key, reply};
    return {Success, {}, reply};
}

}  // namespace

void ChatCall::Send(const ChatLadder& ladder, const Arguments& arguments, ReplyLadder::Handler book) const {
    // The callback shares the verdict and holds copies of the rest, so the reply can be booked
    // after the flow is gone.
    CallServer(ladder.Errors.Function, arguments,
               [verdict = Verdict, ladder, book](const Reply& reply) { *verdict = Judge(ladder, reply, book); });
}

EReplyState ChatCall::State() const {
    if (!*Verdict) return EReplyState::Awaited;
    return (*Verdict)->Kind == Unreachable ? EReplyState::Unreachable : EReplyState::Arrived;
}

}  // namespace game
