#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace server {

class Content;

// A code and its one gift: money, coins, or a vehicle or weapon of the catalog.
struct GiftCode {
    std::string Code;
    std::int64_t Money = 0;
    int Coins = 0;
    std::string ItemID;
};
BOOST_DESCRIBE_STRUCT(GiftCode, (), (Code, Money, Coins, ItemID))

// The operator's codes, and how many wrong guesses a player gets in how long.
struct GiftTuning {
    static constexpr std::string_view PATH = "charmenu/gift-codes.json";
    void Check(const Content& content) const;

    int WrongGuesses = 0;
    int GuessMinutes = 0;
    std::vector<GiftCode> Codes;
};
BOOST_DESCRIBE_STRUCT(GiftTuning, (), (WrongGuesses, GuessMinutes, Codes))

}  // namespace server
