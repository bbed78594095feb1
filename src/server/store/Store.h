#pragma once

#include <filesystem>

#include "server/store/AccountTable.h"
#include "server/store/Database.h"
#include "server/store/EventTable.h"
#include "server/store/RecordTable.h"
#include "server/store/ScoreTable.h"
#include "server/store/TokenTable.h"

namespace server {

// Everything that the server keeps.
class Store {
public:
    // Creates or upgrades the file. Throws, leaving it as it is, if it is damaged or newer than this program.
    explicit Store(const std::filesystem::path& file);

    Transaction Begin() { return Transaction{Data}; }
    // Clears away some of what has had its time, so that nobody waits long: tokens, events and bans. True if there may
    // be more.
    bool Tidy(DateTime now);

private:
    Database Data;

public:
    AccountTable Accounts{Data};
    TokenTable Tokens{Data};
    RecordTable Records{Data};
    ScoreTable Scores{Data};
    EventTable Events{Data};
};

}  // namespace server
