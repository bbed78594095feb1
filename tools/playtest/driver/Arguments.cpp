/*
 * Splits a line into words when constructed, then hands them out from the front, with a note of
 * which were quoted. Word and Number take a word or throw, while Take and TakeNumber test it
 * first, so a caller can try one form after another.
 */
#include "playtest/driver/Arguments.h"

#include <utility>

#include "engine/core/Parse.h"
#include "playtest/driver/Failure.h"

namespace playtest {

Arguments::Arguments(std::string_view line) {
    // Only the front of the trimmed rest is tested for #, so Slot#2 stays one word.
    while (line = engine::Trim(line), !line.empty() && !line.starts_with('#')) {
        const bool bIsQuoted = line.starts_with('"') || line.starts_with('\'');
        const size_t end = bIsQuoted ? line.find(line.front(), 1) : std::min(line.find_first_of(" \t"), line.size());
        if (end == line.npos) throw Failure("a quote is not closed");
        // The flag counts as 0 or 1 here. For "a b" in quotes, end is 4: the text is the 3
        // characters from 1, and 5 are removed, closing quote included.
        Words.push_back({std::string(line.substr(bIsQuoted, end - bIsQuoted)), bIsQuoted});
        line.remove_prefix(end + bIsQuoted);
    }
}

std::string Arguments::Word() {
    if (Words.empty()) throw Failure("a word is missing");
    std::string word = std::move(Words.front().Text);
    Words.pop_front();
    return word;
}

double Arguments::Number() {
    if (const auto number = TakeNumber()) return *number;
    throw Failure("expected a number");
}

bool Arguments::Take(std::string_view keyword) {
    if (Words.empty() || Words.front().bIsQuoted || Words.front().Text != keyword) return false;
    Words.pop_front();
    return true;
}

std::optional<double> Arguments::TakeNumber() {
    if (Words.empty() || Words.front().bIsQuoted) return std::nullopt;
    const auto number = engine::TryParse<double>(Words.front().Text);
    if (number) Words.pop_front();
    return number;
}

std::string Arguments::Rest() {
    // Throws when no word is left, whereas RestAsLine then gives an empty line.
    std::string rest = Word();
    while (!IsEmpty()) rest += ' ' + Word();
    return rest;
}

std::string Arguments::RestAsLine() {
    std::string line;
    for (const Token& word : std::exchange(Words, {})) {
        // A quoted word cannot contain the mark that enclosed it, so one of the two kinds is free
        // to wrap it.
        const std::string_view quote = !word.bIsQuoted ? "" : word.Text.find('"') == std::string::npos ? "\"" : "'";
        line += fmt::format("{0}{1}{0} ", quote, word.Text);
    }
    return line;
}

}  // namespace playtest
