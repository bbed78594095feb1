#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "server/core/Time.h"
#include "server/store/Database.h"

namespace server {

// The records of players and gangs, each one JSON text, so that a new field needs no migration.
class RecordTable {
public:
    explicit RecordTable(Database& database) : Data(database) {}

    std::optional<std::string> FindPlayer(std::string_view id);
    void SavePlayer(std::string_view id, std::string_view record);
    // Some other player who is named, not banned and not leaving, if a few tries find one. The bits decide which.
    std::optional<std::string> PickOtherPlayer(std::string_view exceptID, std::uint64_t bits, DateTime now);

    // A gang's name is matched without regard to case.
    std::optional<std::string> FindGang(std::string_view name);
    void SaveGang(std::string_view name, std::string_view record);
    void EraseGang(std::string_view name);

private:
    Database& Data;
};

}  // namespace server
