#pragma once

#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <variant>

#include "engine/core/Service.h"
#include "engine/os/RecordFile.h"

namespace engine {

// Integers and texts that stay on the device from one run to the next. Changes save themselves.
// A key that is absent, or holds the other type, reads as the fallback.
class Preferences : public Service<Preferences> {
public:
    explicit Preferences(RecordFile file);

    int GetInt(std::string_view key, int fallback = 0) const;
    std::string GetString(std::string_view key, std::string_view fallback = {}) const;
    bool HasKey(std::string_view key) const;

    // For a value that selects one of `count` things. Anything out of range reads as the fallback.
    int GetIndex(std::string_view key, int count, int fallback) const;

    void SetInt(std::string_view key, int value);
    void SetString(std::string_view key, std::string_view value);

    void SaveChanges();

private:
    using Value = std::variant<int, std::string>;

    template <typename T>
    const T* Find(std::string_view key) const;
    void Set(std::string_view key, Value value);
    bool Read(const RecordFile::Record& record);

    RecordFile File;
    std::map<std::string, Value, std::less<>> Values;
    bool bIsChanged = false;
};

}  // namespace engine
