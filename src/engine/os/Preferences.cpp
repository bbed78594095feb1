/*
 * Keeps typed values in a map that is filled once from a record file and written back whole.
 * Readers go through Find, so a wrong type looks like an absent key, and writers go through Set,
 * which notes whether anything differs. Changes reach the file when SaveChanges is called, not
 * before.
 */
#include "engine/os/Preferences.h"

#include <utility>

#include "engine/core/Parse.h"

namespace engine {
namespace {

// The order of the fields in a saved record, which SaveChanges has to follow.
enum EColumn { KEY, TYPE, VALUE, COLUMN_COUNT };

constexpr const char* INTEGER = "int";
constexpr const char* TEXT_TYPE = "text";

}  // namespace

Preferences::Preferences(RecordFile file) : File(std::move(file)) {
    // Records accepted before the damage are dropped too, or saved values would mix with defaults.
    if (!File.Load(std::bind_front(&Preferences::Read, this))) Values.clear();
}

template <typename T>
const T* Preferences::Find(std::string_view key) const {
    const auto found = Values.find(key);
    return found == Values.end() ? nullptr : std::get_if<T>(&found->second);
}

int Preferences::GetInt(std::string_view key, int fallback) const {
    const int* value = Find<int>(key);
    return value ? *value : fallback;
}

std::string Preferences::GetString(std::string_view key, std::string_view fallback) const {
    const std::string* value = Find<std::string>(key);
    return value ? *value : std::string(fallback);
}

bool Preferences::HasKey(std::string_view key) const {
    return Values.contains(key);
}

// With a count of 3 and a fallback of 0, a stored 5 gives 0. The fallback itself is not checked.
int Preferences::GetIndex(std::string_view key, int count, int fallback) const {
    const int index = GetInt(key, fallback);
    return index >= 0 && index < count ? index : fallback;
}

void Preferences::SetInt(std::string_view key, int value) {
    Set(key, value);
}

void Preferences::SetString(std::string_view key, std::string_view value) {
    Set(key, std::string(value));
}

void Preferences::Set(std::string_view key, Value value) {
    const auto [entry, bIsNew] = Values.try_emplace(std::string(key));
    // A new entry starts as the integer 0, so without bIsNew, storing 0 under a new key would pass
    // for no change.
    bIsChanged |= bIsNew || entry->second != value;
    entry->second = std::move(value);
}

void Preferences::SaveChanges() {
    if (!std::exchange(bIsChanged, false)) return;
    std::vector<RecordFile::Record> records;
    for (const auto& [key, value] : Values) {
        if (const int* number = std::get_if<int>(&value)) {
            records.push_back({key, INTEGER, std::to_string(*number)});
        } else {
            records.push_back({key, TEXT_TYPE, std::get<std::string>(value)});
        }
    }
    File.Save(records);
}

// Refuses a wrong field count, an unknown type, a bad number or a repeated key. One refusal
// discards the whole file.
bool Preferences::Read(const RecordFile::Record& record) {
    if (record.size() != COLUMN_COUNT) return false;
    if (record[TYPE] == TEXT_TYPE) return Values.emplace(record[KEY], record[VALUE]).second;
    const std::optional<int> number = TryParse<int>(record[VALUE]);
    return record[TYPE] == INTEGER && number && Values.emplace(record[KEY], *number).second;
}

}  // namespace engine
