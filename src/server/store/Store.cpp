#include "server/store/Store.h"

#include <fmt/format.h>

#include "server/store/Migrations.h"

namespace server {

Store::Store(const std::filesystem::path& file) try : Data(file) { Migrate(Data); } catch (const StoreError& error) {
    throw StoreError{fmt::format("cannot use the database {}: {}", file.string(), error.what())};
}

void Store::Tidy(DateTime now) {
    Tokens.EraseExpired(now);
    Events.EraseOld(now);
}

}  // namespace server
