#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// What the cook wrote down about one asset. Sizes and lengths are here, so they are known without opening the file.
struct AssetInfo {
    std::string Kind;
    std::string Key;
    std::filesystem::path File;
    // The file under assets/ that it was made from, for messages.
    std::string Source;
    std::map<std::string, std::string, std::less<>> Properties;

    // Empty when there is no such property.
    std::string_view Text(std::string_view property) const;
    float Number(std::string_view property, float fallback = 0) const;
    // Throws when the file cannot be read.
    std::string ReadFile() const;
};

// Every cooked asset, by kind and key.
class AssetIndex {
public:
    // Throws when the folder holds no index.
    explicit AssetIndex(const std::filesystem::path& folder);

    const AssetInfo* Find(std::string_view kind, std::string_view key) const;
    // In the order of their keys.
    std::vector<const AssetInfo*> AllOfKind(std::string_view kind) const;

private:
    using ByKey = std::map<std::string, AssetInfo, std::less<>>;

    std::map<std::string, ByKey, std::less<>> ByKind;
};

}  // namespace engine
