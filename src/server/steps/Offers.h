#pragma once

#include <optional>

#include "server/runner/Call.h"

// The offers that a result may bring. Each rolls its own chance, and if there is one, puts it in the caller's inbox
// and returns the members that announce it.
namespace server {

// {MessageID, MessageSender, MessageDifficulty, MessageBounty}
std::optional<Reply> MaybeOfferHitmanJob(Call& call);
// {MessageID, MessageSender, MessageName, MessageBounty}. Never, unless there is another player to name.
std::optional<Reply> MaybeOfferPlayerLocation(Call& call);

}  // namespace server
