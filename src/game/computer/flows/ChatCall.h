#pragma once

#include <map>
#include <memory>
#include <optional>
#include <string_view>

#include "game/account/calls/PendingReply.h"
#include "game/account/calls/ReplyLadder.h"

namespace game {

// All the ways in which a conversation's server function can say no. In a chat they are lines, and never popups.
struct ChatLadder {
    ReplyLadder Errors;
    // The codes that the other side answers in its own words.
    std::map<int, std::string_view> Answers;
};

// What a conversation's call has come to.
struct ChatVerdict {
    // `Unreachable` is an error that is not kept back.
    enum class EKind { Success, Answer, Penalty, Error, Unreachable };

    EKind Kind{};
    // For all but a success.
    std::string_view Line;
    std::optional<Reply> Source;
};

// A call made from a conversation. Its reply is judged and booked as it arrives, whether or not the computer is still
// on; only what the chat says about it waits. Copies stand for the same call.
class ChatCall {
public:
    // `book` gets what the ladder does not settle, and says whether it understood.
    void Send(const ChatLadder& ladder, const Arguments& arguments, ReplyLadder::Handler book) const;
    // For a call that ends without the server.
    void Conclude(ChatVerdict::EKind kind, std::string_view line) const { *Verdict = {kind, line}; }

    EReplyState State() const;
    const ChatVerdict* operator->() const { return &Verdict->value(); }

private:
    std::shared_ptr<std::optional<ChatVerdict>> Verdict = std::make_shared<std::optional<ChatVerdict>>();
};

}  // namespace game
