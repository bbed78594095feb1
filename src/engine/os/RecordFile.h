#pragma once

#include <filesystem>
#include <functional>
#include <string>
#include <vector>

#include "engine/os/WorkQueue.h"

namespace engine {

// A small file of records, each a line of text fields, that only this user can read. It is replaced whole and in the
// background, so a crash leaves either the old records or the new. With an empty path nothing is stored.
class RecordFile {
public:
    using Record = std::vector<std::string>;

    RecordFile(std::filesystem::path path, WorkQueue& disk);

    // Hands over each record. False, with a warning, if the file is damaged or `accept` refuses one: the caller should
    // then drop what it has read. A missing file just has no records.
    bool Load(const std::function<bool(const Record&)>& accept) const;
    void Save(const std::vector<Record>& records) const;

private:
    std::filesystem::path Path;
    WorkQueue& Disk;
};

}  // namespace engine
