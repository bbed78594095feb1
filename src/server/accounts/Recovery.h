#pragma once

#include "server/service/Endpoint.h"

// A forgotten password: a mailed link, the form that it opens, and the form's submission.
namespace server {

Outcome SendRecoveryEmail(Context& context, Exchange& exchange);
Outcome ShowResetForm(Context& context, Exchange& exchange);
Outcome ResetPassword(Context& context, Exchange& exchange);

}  // namespace server
