/*
 * Turns records into text and back, and leaves the file access to PrivateFile. Load reads and
 * decodes on the caller's thread, while Save encodes there and posts just the write to the disk
 * queue. The outcome returns through that queue's Poll, where a failure is logged.
 */
#include "engine/os/RecordFile.h"

#include <memory>
#include <string_view>
#include <utility>

#include "engine/core/Log.h"
#include "engine/os/PrivateFile.h"

namespace engine {
namespace {

constexpr char FIELD_END = '\t';
constexpr char RECORD_END = '\n';
constexpr char ESCAPE = '\\';
// Closes the file, so that one cut short cannot pass for whole.
constexpr std::string_view LAST_LINE = "end";

// The record {a, int, 5} becomes a, tab, int, tab, 5, tab, line break.
std::string Encode(const std::vector<RecordFile::Record>& records) {
    std::string text;
    for (const RecordFile::Record& record : records) {
        for (const std::string& field : record) {
            for (const char c : field) {
                // The added backslash keeps Decode from taking a tab or line break inside a field
                // for a boundary.
                if (c == FIELD_END || c == RECORD_END || c == ESCAPE) text += ESCAPE;
                text += c;
            }
            text += FIELD_END;
        }
        text += RECORD_END;
    }
    return text.append(LAST_LINE);
}

bool Decode(std::string_view text, const std::function<bool(const RecordFile::Record&)>& accept) {
    RecordFile::Record record;
    std::string field;
    for (auto c = text.begin(); c != text.end(); ++c) {
        if (*c == FIELD_END) {
            record.push_back(std::exchange(field, {}));
        } else if (*c == RECORD_END) {
            // Each field closes with its own tab, so text left over at a line break means damage.
            if (!field.empty() || !accept(std::exchange(record, {}))) return false;
        } else if (*c != ESCAPE || ++c != text.end()) {
            field += *c;
        } else {
            return false;
        }
    }
    // An empty file fails here too, since it lacks the last line.
    return record.empty() && field == LAST_LINE;
}

}  // namespace

RecordFile::RecordFile(std::filesystem::path path, WorkQueue& disk) : Path(std::move(path)), Disk(disk) {}

bool RecordFile::Load(const std::function<bool(const Record&)>& accept) const {
    const std::optional<std::string> text = PrivateFile::Read(Path);
    if (!text || Decode(*text, accept)) return true;
    Log::Warning("{} is damaged; starting from the defaults", Path.string());
    return false;
}

void RecordFile::Save(const std::vector<Record>& records) const {
    if (Path.empty()) return;
    // Shared by both tasks: the work fills it in, and the follow-up reads it later.
    auto failure = std::make_shared<std::string>();
    Disk.Post([failure, path = Path, text = Encode(records)] { *failure = PrivateFile::Write(path, text); },
              [failure] {
                  if (!failure->empty()) Log::Warning("Could not save: {}", *failure);
              });
}

}  // namespace engine
