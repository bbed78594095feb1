#pragma once

#include <any>
#include <chrono>
#include <filesystem>
#include <map>
#include <memory>
#include <string_view>
#include <vector>

#include "rules/Tuning.h"
#include "rules/items/Catalog.h"
#include "server/title/TuningFile.h"

namespace server {

// The title data of one day, as it is sent and as both sides read it.
struct DailyTitle {
    std::chrono::sys_days Day;
    TextMap Texts;
    rules::Tuning Tuning;
};

// Everything under data/, read and checked.
class Content {
public:
    // Throws ContentError at the first fault.
    explicit Content(const std::filesystem::path& folder);

    // For one thread at a time.
    std::shared_ptr<const DailyTitle> Title(DateTime now) const;
    // The title data without regard to the date, for checks.
    const rules::Tuning& Tuning() const { return Undated->Tuning; }
    const Catalog& Items() const { return Definitions; }
    const std::vector<CatalogItem>& Listing() const { return Entries; }

    template <TuningFile T>
    const T& Get() const {
        static_cast<void>(IS_TUNING_REGISTERED<T>);
        return std::any_cast<const T&>(Files.at(T::PATH));
    }

    // Replace what was read, without checking it.
    void Override(std::string_view titleKey, const Json& value);
    template <TuningFile T>
    void Override(T tuning) {
        Files[T::PATH] = std::move(tuning);
        Latest.reset();
    }

private:
    void ReadCatalog(const std::filesystem::path& file);
    void ReadTitle(const std::filesystem::path& file);

    std::vector<CatalogItem> Entries;
    Catalog Definitions;
    TextMap Written;
    std::map<std::string_view, std::any> Files;
    std::shared_ptr<const DailyTitle> Undated;
    mutable std::shared_ptr<const DailyTitle> Latest;
};

}  // namespace server
