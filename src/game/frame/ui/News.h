#pragma once

#include <string_view>

namespace game {

// How a popup looks, by its colour and its crest, before a word of it is read.
enum class ETone { Notice, Failure, Question, GoodNews, Prize };

// What a popup says. A bare key is a notice, since most popups tell the player what to do next.
struct News {
    constexpr News(std::string_view key = {}, ETone tone = ETone::Notice) : Key(key), Tone(tone) {}

    std::string_view Key;
    ETone Tone;
};

constexpr News GoodNews(std::string_view key) {
    return {key, ETone::GoodNews};
}

// For what broke, and for what the player has lost.
constexpr News BadNews(std::string_view key) {
    return {key, ETone::Failure};
}

}  // namespace game
