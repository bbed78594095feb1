/*
 * Reads the index that lies in the cooked folder and answers lookups from it. The constructor
 * takes in the whole text, and each line becomes an `AssetInfo` stored under its kind and key. The
 * asset files themselves are opened only by `ReadFile`. The pointers handed out lead into the maps
 * and hold as long as the index itself.
 */
#include "engine/assets/AssetIndex.h"

#include <fstream>
#include <stdexcept>

#include "engine/core/Parse.h"

namespace engine {
namespace {

std::string ReadWhole(const std::filesystem::path& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) throw std::runtime_error("cannot read " + path.string());
    std::string content(std::filesystem::file_size(path), '\0');
    file.read(content.data(), static_cast<std::streamsize>(content.size()));
    return content;
}

AssetInfo ReadLine(std::string_view line, const std::filesystem::path& folder) {
    constexpr size_t FIXED_COLUMNS = 4;
    const auto columns = Split(line, "\t");
    // One line that is too short throws out of the constructor, so there is no half-read index.
    if (columns.size() < FIXED_COLUMNS) throw std::runtime_error("the asset index is damaged");

    AssetInfo info{std::string(columns[0]), std::string(columns[1]), folder / columns[2], std::string(columns[3])};
    for (size_t i = FIXED_COLUMNS; i < columns.size(); ++i) {
        // The first equals sign divides name from value: `a=b=c` is `a` with the value `b=c`.
        const size_t equals = columns[i].find('=');
        info.Properties.emplace(columns[i].substr(0, equals), columns[i].substr(equals + 1));
    }
    return info;
}

}  // namespace

std::string_view AssetInfo::Text(std::string_view property) const {
    const auto found = Properties.find(property);
    return found == Properties.end() ? std::string_view() : found->second;
}

float AssetInfo::Number(std::string_view property, float fallback) const {
    // A text that does not parse as a number gives the fallback too.
    return TryParse<float>(Text(property)).value_or(fallback);
}

std::string AssetInfo::ReadFile() const {
    return ReadWhole(File);
}

AssetIndex::AssetIndex(const std::filesystem::path& folder) {
    const std::string index = ReadWhole(folder / "index.tsv");
    for (const std::string_view line : Split(index, "\n")) {
        AssetInfo info = ReadLine(line, folder);
        // A later line with the same kind and key replaces the earlier one.
        AssetInfo& slot = ByKind[info.Kind][info.Key];
        slot = std::move(info);
    }
}

const AssetInfo* AssetIndex::Find(std::string_view kind, std::string_view key) const {
    const auto ofKind = ByKind.find(kind);
    if (ofKind == ByKind.end()) return nullptr;
    const auto found = ofKind->second.find(key);
    return found == ofKind->second.end() ? nullptr : &found->second;
}

std::vector<const AssetInfo*> AssetIndex::AllOfKind(std::string_view kind) const {
    std::vector<const AssetInfo*> all;
    if (const auto ofKind = ByKind.find(kind); ofKind != ByKind.end()) {
        for (const auto& [key, info] : ofKind->second) all.push_back(&info);
    }
    return all;
}

}  // namespace engine
