/*
 * Loads the data folder in a fixed order and builds each day's title from it. The catalog, the
 * written title data and the tuning files come first, since a day's title is computed from all
 * three. The checks come last, when they can look at any part. Title caches the latest day and
 * hands out shared pointers, so a title in use outlives a change of day.
 */
#include "server/title/Content.h"

#include <fmt/format.h>

#include <set>

#include "server/core/Calendar.h"
#include "server/title/Almanac.h"
#include "server/title/TitleChecks.h"

namespace server {
namespace {

namespace fs = std::filesystem;

// Puts the name of what was being read before the message of any fault.
template <class Work>
void Reading(std::string_view what, Work work) {
    try {
        work();
    } catch (const DataError& error) {
        throw ContentError{fmt::format("{}: {} is missing or unusable", what, error.what())};
    } catch (const std::exception& error) {
        throw ContentError{fmt::format("{}: {}", what, error.what())};
    }
}

std::set<fs::path> InNameOrder(const fs::path& folder) {
    // A directory_iterator gives no particular order. The set makes the reading order, and so the
    // first fault reported, the same on each run.
    std::set<fs::path> entries;
    Reading(folder.string(), [&] { entries.insert(fs::directory_iterator{folder}, {}); });
    return entries;
}

}  // namespace

Content::Content(const fs::path& folder) {
    for (const fs::path& file : InNameOrder(folder / "catalog")) {
        if (file.extension() == ".json") Reading(file.string(), [&] { ReadCatalog(file); });
    }
    Definitions.Sort();
    for (const fs::path& feature : InNameOrder(folder)) {
        if (const fs::path file = feature / "title.json"; exists(file))
            Reading(file.string(), [&] { ReadTitle(file); });
    }
    for (const auto& [path, reader] : TuningReaders()) {
        Reading((folder / path).string(), [&] { Files[path] = reader.Read(ReadJsonFile(folder / path)); });
    }
    Reading("the title data", [&] {
        // The default time is a fixed one, so the checks see the same day whenever the server
        // starts.
        Undated = Title(DateTime{});
        CheckTitle(*Undated);
    });
    for (const auto& [path, reader] : TuningReaders()) {
        Reading((folder / path).string(), [&] { reader.Check(Files.at(path), *this); });
    }
}

std::shared_ptr<const DailyTitle> Content::Title(DateTime now) const {
    const std::chrono::sys_days day = DayOf(now);
    if (!Latest || Latest->Day != day) {
        TextMap texts = Written;
        // A merge keeps the keys that are already there, so written or overridden text wins over
        // computed text for the same key.
        texts.merge(DatedTitleData(*this, day));
        Latest = std::make_shared<DailyTitle>(day, texts, rules::Tuning::Parse(texts));
    }
    return Latest;
}

void Content::Override(std::string_view titleKey, const Json& value) {
    Written[std::string{titleKey}] = TextOf(value);
    // Only the cached title is dropped, and Undated keeps the text from before.
    Latest.reset();
}

void Content::ReadCatalog(const fs::path& file) {
    for (CatalogItem& item : ReadStrictly<std::vector<CatalogItem>>(ReadJsonFile(file))) {
        // This must come before the item is moved from.
        Definitions.Add(item);
        Entries.push_back(std::move(item));
    }
}

void Content::ReadTitle(const fs::path& file) {
    const Json title = ReadJsonFile(file);
    Expect(title.is_object(), "it must hold an object");
    for (const auto& entry : title.get_object()) {
        Reading(entry.key(), [&] {
            CheckShape(entry.key(), entry.value());
            Expect(Written.emplace(entry.key(), TextOf(entry.value())).second, "another file sets it too");
        });
    }
}

}  // namespace server
