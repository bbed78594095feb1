#pragma once

#include "server/runner/Call.h"

namespace server {

// Tutorials done, top level, rich, with a car and a loaded pistol.
void MakeVeteran(Call& call);

}  // namespace server
