#pragma once

#include "server/runner/Call.h"

namespace server {

// Raises the caller's ban meter, bans them when it is full, and leaves an event. The mark must be stored, so return
// this and do not refuse with it: `return MarkCheat(call, CODE);`, before anything has been given.
[[nodiscard]] Reply MarkCheat(Call& call, Reply answer);

}  // namespace server
