#pragma once

#include <optional>
#include <string_view>

#include "game/account/Notifications.h"
#include "game/account/calls/Reply.h"
#include "game/account/state/PlayerState.h"
#include "rules/Enums.h"

// Groups of members that the replies of many functions share, each entered into the account in one step.
namespace game {

// Whichever of "Cash", "Safe", "Bank" and "Coins" the reply has.
void BookBalances(const Reply& reply, bool bShowNotification);

// The money or coins of the "CardDrop", with `take` added to the money so that the two show as one gain.
// A card of experience is already part of the reply's "Experience".
void BookCardDrop(const Reply& reply, int64_t take = 0);

// The inbox offer in the "Message..." members.
void BookOffer(const Reply& reply, EMessageType type);

// An owned vehicle that turned out to be impounded: "ImpoundTime" from now, for a fee of "Money" or "Coins".
void BookImpound(const Reply& reply, std::string_view instanceID);

// The "JailTime" and the bail of a reply that ends in jail. It changes nothing yet: that is up to `GotoJail`.
std::optional<JailTerm> FindJailTerm(const Reply& reply);
// The same for a reply that must have them, or it throws DataError.
JailTerm RequireJailTerm(const Reply& reply);

// For the refusal of a result that the server took for cheating.
void BookCheatMark(const Reply&);

// Closes an activity for that long, and plans the reminder for when it opens again.
void BookCooldown(DateTime& nextTime, TimeSpan length, Notifications::EKind reminder);

// The player that the tracker was paid to find has been attacked, or the time for that is over.
void EndTrackerDeal();

}  // namespace game
