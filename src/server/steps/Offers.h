#pragma once

#include <optional>

#include "server/runner/Call.h"
#include "server/runner/Reply.h"
#include "strings/JsonKeys.h"

// The offers that a result may bring. Each rolls its own chance, and if there is one, puts it in the caller's inbox
// and returns the members that announce it.
namespace server {

// {MessageID, MessageSender, MessageDifficulty, MessageBounty}
std::optional<Reply> MaybeOfferHitmanJob(Call& call);
// {MessageID, MessageSender, MessageName, MessageBounty}. Never, unless there is another player to name.
std::optional<Reply> MaybeOfferPlayerLocation(Call& call);

// {Result}, of an outcome that has a second number for when it brings an offer, with the members of that offer.
template <class Result>
Reply ResultWithOffer(const std::optional<Reply>& offer, Result without, Result with) {
    return offer ? offer->With({{JsonKeys::Result, with}}) : Reply{{JsonKeys::Result, without}};
}

}  // namespace server
