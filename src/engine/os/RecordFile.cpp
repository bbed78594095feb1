#include "engine/os/RecordFile.h"

#include <glib.h>

#include <fstream>
#include <memory>
#include <utility>

#include "engine/core/Log.h"

namespace engine {
namespace {

constexpr char FIELD_END = '\t';
constexpr char RECORD_END = '\n';
constexpr char ESCAPE = '\\';
// Closes the file, so that one cut short cannot pass for whole.
constexpr std::string_view LAST_LINE = "end";

constexpr int PRIVATE_FILE = 0600;
constexpr int PRIVATE_FOLDER = 0700;

std::string Encode(const std::vector<RecordFile::Record>& records) {
    std::string text;
    for (const RecordFile::Record& record : records) {
        for (const std::string& field : record) {
            for (const char c : field) {
                if (c == FIELD_END || c == RECORD_END || c == ESCAPE) text += ESCAPE;
                text += c;
            }
            text += FIELD_END;
        }
        text += RECORD_END;
    }
    return text.append(LAST_LINE);
}

bool Decode(std::istream& in, const std::function<bool(const RecordFile::Record&)>& accept) {
    RecordFile::Record record;
    std::string field;
    for (char c = 0; in.get(c);) {
        if (c == FIELD_END) {
            record.push_back(std::exchange(field, {}));
        } else if (c == RECORD_END) {
            if (!field.empty() || !accept(std::exchange(record, {}))) return false;
        } else if (c != ESCAPE || in.get(c)) {
            field += c;
        }
    }
    return record.empty() && field == LAST_LINE;
}

// The reason if it failed, else nothing.
std::string Replace(const std::filesystem::path& path, const std::string& text) {
    g_mkdir_with_parents(path.parent_path().c_str(), PRIVATE_FOLDER);
    const auto flags = static_cast<GFileSetContentsFlags>(G_FILE_SET_CONTENTS_CONSISTENT | G_FILE_SET_CONTENTS_DURABLE);
    g_autoptr(GError) error = nullptr;
    g_file_set_contents_full(path.c_str(), text.data(), std::ssize(text), flags, PRIVATE_FILE, &error);
    return error ? error->message : "";
}

}  // namespace

RecordFile::RecordFile(std::filesystem::path path, WorkQueue& disk) : Path(std::move(path)), Disk(disk) {}

bool RecordFile::Load(const std::function<bool(const Record&)>& accept) const {
    std::error_code ignored;
    if (!std::filesystem::exists(Path, ignored)) return true;

    std::ifstream in(Path, std::ios::binary);
    if (Decode(in, accept)) return true;
    Log::Warning("{} is damaged; starting from the defaults", Path.string());
    return false;
}

void RecordFile::Save(const std::vector<Record>& records) const {
    if (Path.empty()) return;
    auto failure = std::make_shared<std::string>();
    Disk.Post([failure, path = Path, text = Encode(records)] { *failure = Replace(path, text); },
              [failure] {
                  if (!failure->empty()) Log::Warning("Could not save: {}", *failure);
              });
}

}  // namespace engine
