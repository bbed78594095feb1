#pragma once

#include "server/service/Endpoint.h"

namespace server {

// Runs the function that the path names.
Outcome RunFunction(Context& context, Exchange& exchange);

}  // namespace server
