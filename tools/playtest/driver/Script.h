#pragma once

#include <filesystem>
#include <iosfwd>
#include <string_view>

namespace playtest {

class Session;

// Runs one line. It throws when the step is unknown, is misspelt or fails.
void RunLine(Session& session, std::string_view line);

// Runs line after line, and throws the first failure with its file and line. `include` looks beside that file.
void RunScript(Session& session, std::istream& script, const std::filesystem::path& file, int firstLine = 1);
void RunScript(Session& session, const std::filesystem::path& file);

}  // namespace playtest
