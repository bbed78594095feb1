#pragma once

#include <any>
#include <filesystem>
#include <map>
#include <stdexcept>
#include <string>
#include <string_view>

#include "rules/Json.h"
#include "server/core/Time.h"

namespace server {

class Content;

// The files under data/ cannot be used. The message says which and why.
class ContentError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// States what the tuning must satisfy for the server to start.
void Expect(bool bHolds, std::string_view rule);

// Comments and trailing commas are allowed.
Json ReadJsonFile(const std::filesystem::path& file);

// Throws if `written` has a key that `understood` lacks, or a Min above its Max, at any depth.
void ExpectUnderstood(const Json& written, const Json& understood);

// Unlike FromJson, it does not let a misspelt key quietly become a default.
template <class T>
T ReadStrictly(const Json& written) {
    auto value = FromJson<T>(written);
    Expect(value.has_value(), "a value is not of the kind that belongs there");
    ExpectUnderstood(written, ToJson(*value));
    return *std::move(value);
}

// A record that is read from the file `T::PATH` under data/. If it has `void Check(const Content&) const`, that is
// called at start, once the title data and the catalog have been read.
template <class T>
concept TuningFile = requires {
    std::string_view{T::PATH};
};

// How to read one kind of tuning file, and how to check what was read.
struct TuningReader {
    std::any (*Read)(const Json&);
    void (*Check)(const std::any&, const Content&);
};

// By path.
std::map<std::string_view, TuningReader>& TuningReaders();

// Naming this anywhere in the program is enough to have the file read and checked at start.
template <TuningFile T>
inline const bool IS_TUNING_REGISTERED =
    TuningReaders()
        .emplace(T::PATH, TuningReader{[](const Json& written) { return std::any{ReadStrictly<T>(written)}; },
                                       []([[maybe_unused]] const std::any& read, [[maybe_unused]] const Content& all) {
                                           if constexpr (requires { &T::Check; }) any_cast<const T&>(read).Check(all);
                                       }})
        .second;

}  // namespace server
