/*
 * Reads JSON files, compares them with what the program made of them, and holds the table of
 * tuning readers. Failures surface as ContentError, so callers have no result code to test.
 */
#include "server/title/TuningFile.h"

#include <fmt/format.h>

#include <algorithm>
#include <boost/json/stream_parser.hpp>
#include <fstream>

namespace server {

void Expect(bool bHolds, std::string_view rule) {
    if (!bHolds) throw ContentError{std::string{rule}};
}

Json ReadJsonFile(const std::filesystem::path& file) {
    std::ifstream stream{file};
    Expect(stream.is_open(), "it cannot be opened");
    boost::json::stream_parser parser{{}, {.allow_comments = true, .allow_trailing_commas = true}};
    boost::json::error_code error;
    int number = 0;
    for (std::string line; !error && std::getline(stream, line); ++number) parser.write(line + '\n', error);
    if (!error) parser.finish(error);
    if (error) throw ContentError{fmt::format("line {}: {}", number, error.message())};
    return parser.release();
}

void ExpectUnderstood(const Json& written, const Json& understood) {
    if (written.is_array() && understood.is_array()) {
        const auto& elements = written.get_array();
        for (std::size_t i = 0; i < elements.size(); ++i) ExpectUnderstood(elements[i], understood.at(i));
    } else if (written.is_object() && understood.is_object()) {
        for (const auto& [key, value] : written.get_object()) {
            const Json* counterpart = understood.get_object().if_contains(key);
            if (!counterpart) throw ContentError{fmt::format("the key {} is not known", std::string_view{key})};
            ExpectUnderstood(value, *counterpart);
        }
        const auto min = Member<double>(understood, "Min");
        const auto max = Member<double>(understood, "Max");
        // Equal bounds pass: 3 and 3 is accepted, 4 and 3 is not.
        Expect(!min || !max || *min <= *max, "a Min lies above its Max");
    }
}

std::map<std::string_view, TuningReader>& TuningReaders() {
    // Built on the first call, so registrations made during static initialisation find it ready in
    // whatever order they run.
    static std::map<std::string_view, TuningReader> readers;
    return readers;
}

}  // namespace server
