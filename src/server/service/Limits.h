#pragma once

#include <chrono>

#include "server/accounts/Throttle.h"
#include "server/http/Seats.h"

// What keeps one client from taking the server from the others. Many players can share an address, so the limits by
// address are the wider ones. docs/running-a-server.md lists them all for the operator.
namespace server::Limits {

inline constexpr std::chrono::minutes QUARTER_HOUR{15};

// The game sends a dozen calls as it logs in, and otherwise about one for a tap.
inline constexpr Limit CALLS_OF_PLAYER{"calls of", 200, std::chrono::seconds{10}};
// The dearest call there is: it counts everybody who is ahead.
inline constexpr Limit RANKS_OF_PLAYER{"ranks of", 120, std::chrono::minutes{1}};
inline constexpr Limit SIGN_UPS_FROM_ADDRESS{"sign-ups from", 20, std::chrono::hours{1}};
// Only one of these can ever succeed, and each costs a hash.
inline constexpr Limit CREDENTIALS_OF_PLAYER{"credentials of", 5, QUARTER_HOUR};
// The bank's calls, which hash a PIN. All at once they leave half of the queue to the others.
inline constexpr Limit HASHED_CALLS_OF_PLAYER{"hashed calls of", 30, QUARTER_HOUR};

inline constexpr Limit GUESSES_AT_ACCOUNT_FROM_ADDRESS{"guesses at and from", 10, QUARTER_HOUR};
// These two do not apply at an address that the account's owner has used.
inline constexpr Limit GUESSES_AT_ACCOUNT{"guesses at", 30, QUARTER_HOUR};
inline constexpr Limit GUESSES_FROM_ADDRESS{"guesses from", 200, QUARTER_HOUR};

// Anybody can have these sent. In as long as a link lasts, whoever is refused has one that works.
inline constexpr Limit RECOVERIES_OF_ACCOUNT{"recoveries of", 3, std::chrono::hours{1}};
inline constexpr Limit RECOVERIES_FROM_ADDRESS{"recoveries from", 30, QUARTER_HOUR};

// Reports and logged calls together.
inline constexpr Limit EVENTS_OF_PLAYER{"events of", 300, QUARTER_HOUR};
inline constexpr Limit EVENTS_FROM_ADDRESS{"events from", 1000, QUARTER_HOUR};

// Requests that wait for a hash or a mail. A full queue is about a second's work.
inline constexpr Capacity DETOURS{.PerAddress = 8, .InAll = 64};

}  // namespace server::Limits
