#pragma once

#include <deque>
#include <optional>
#include <string>
#include <string_view>

namespace playtest {

// The words of one line of a script, taken from the front. Quotes of either kind hold blanks together, and a word that
// begins with # starts a comment.
class Arguments {
public:
    explicit Arguments(std::string_view line);

    bool IsEmpty() const { return Words.empty(); }
    // Each throws when the next word is not of its kind.
    std::string Word();
    double Number();
    // Each leaves the next word where it is not what was asked for. A quoted word is never either.
    bool Take(std::string_view keyword);
    std::optional<double> TakeNumber();
    // All that is left, with single blanks between the words.
    std::string Rest();
    // The same with its quotes, to be read again.
    std::string RestAsLine();

private:
    struct Token {
        std::string Text;
        bool bIsQuoted = false;
    };

    std::deque<Token> Words;
};

}  // namespace playtest
