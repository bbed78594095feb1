/*
 * Opens the database file and migrates it, naming the file in the StoreError if that fails, and
 * clears out old rows in small batches.
 */
#include "server/store/Store.h"

#include <fmt/format.h>

#include "server/store/Migrations.h"

namespace server {

Store::Store(const std::filesystem::path& file) try : Data(file) { Migrate(Data); } catch (const StoreError& error) {
    throw StoreError{fmt::format("cannot use the database {}: {}", file.string(), error.what())};
}

bool Store::Tidy(DateTime now) {
    constexpr int ROWS = 100;
    // A ban takes a dozen scores with it.
    constexpr int BANS = 4;
    // A full batch ends the call at once, so bans wait until tokens and events both fall short of
    // theirs.
    return Tokens.EraseExpired(now, ROWS) == ROWS || Events.EraseOld(now, ROWS) == ROWS ||
           Accounts.LiftEndedBans(now, BANS) == BANS;
}

}  // namespace server
