#pragma once

#include "server/store/Database.h"

namespace server {

// Brings a database up to this program's schema. One that is newer, or another program's, is refused unchanged.
void Migrate(Database& database);

}  // namespace server
