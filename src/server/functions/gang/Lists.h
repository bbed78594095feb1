/*
 * Turns list arguments into typed entries and finds repeated IDs in them, for the functions that
 * take a list of players.
 */
#pragma once

#include <algorithm>
#include <set>
#include <string>
#include <vector>

#include "server/runner/Call.h"
#include "strings/JsonParameterKeys.h"

namespace server {

// Reads the argument {argument: {key: [entry, ...]}}, each entry through `read`.
template <class Read>
auto ReadList(const Call& call, std::string_view argument, std::string_view key, Read read) {
    std::vector<std::invoke_result_t<Read, const Fields&>> entries;
    for (const Fields& entry : call.Arguments.Object(argument).Objects(key)) entries.push_back(read(entry));
    return entries;
}

bool NamesAnyoneTwice(const auto& entries) {
    // Holds views of the entries' own IDs. The first repeat ends the search, and an empty list has
    // none.
    std::set<std::string_view> seen;
    return !std::ranges::all_of(entries, [&](const auto& entry) { return seen.insert(entry.ID).second; });
}

}  // namespace server
