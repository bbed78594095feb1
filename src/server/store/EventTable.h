#pragma once

#include <string_view>
#include <vector>

#include "rules/Protocol.h"
#include "server/core/Time.h"
#include "server/store/Database.h"

namespace server {

// The game's reports and the logged calls, bounded in the size of each, in number and in age.
class EventTable {
public:
    // The namespace of the server's own record of cheating. Such events go only with age, however many others come.
    static constexpr std::string_view CHEAT_MARKS = "cheat";

    explicit EventTable(Database& database) : Data(database) {}

    void Add(std::string_view playerID, const rules::TelemetryEvent& event, DateTime now);
    // Returns how many it erased.
    int EraseOld(DateTime now, int most);
    // Oldest first.
    std::vector<rules::TelemetryEvent> List();

private:
    Database& Data;
};

}  // namespace server
