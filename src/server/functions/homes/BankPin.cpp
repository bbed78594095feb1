#include "server/functions/homes/BankPin.h"

#include "rules/homes/Bank.h"

namespace server {
namespace {

// The text of a wrong PIN names both.
constexpr int MAX_WRONG_GUESSES = 5;
constexpr std::chrono::minutes LOCKOUT{15};

// A player's PIN, as a salted hash, and the wrong guesses that count until `GuessesExpire`.
struct StoredPin {
    static constexpr std::string_view KEY = "BankPin";

    std::string Hash;
    int WrongGuesses = 0;
    DateTime GuessesExpire;
};
BOOST_DESCRIBE_STRUCT(StoredPin, (), (Hash, WrongGuesses, GuessesExpire))

}  // namespace

std::string ReadPin(const Call& call, std::string_view argument) {
    std::string pin = call.Arguments.Text(argument);
    if (!IsPin(pin)) throw BadField{std::string{argument}};
    return pin;
}

void SetPin(Call& call, std::string_view pin) {
    call.Player.Remember(StoredPin{.Hash = call.Hashes.Of(pin)});
}

// The count is looked at again after the hash, so guesses that are sent all at once gain nothing.
bool TryPin(Call& call, std::string_view pin) {
    std::optional<StoredPin> stored = call.Player.Recall<StoredPin>();
    if (!stored) return false;
    if (stored->GuessesExpire <= call.Now) stored->WrongGuesses = 0;
    if (stored->WrongGuesses >= MAX_WRONG_GUESSES) return false;

    const bool bIsRight = call.Hashes.Matches(stored->Hash, pin);
    if (!bIsRight) {
        ++stored->WrongGuesses;
        stored->GuessesExpire = call.Now + LOCKOUT;
    }
    call.Player.Remember(*stored);
    return bIsRight;
}

}  // namespace server
