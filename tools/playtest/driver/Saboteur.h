#pragma once

#include <optional>

#include "backend/Transport.h"
#include "engine/core/Random.h"
#include "rules/Json.h"

namespace playtest {

// Spoils calls at random, in the ways that a bad network or a server gone wrong would.
class Saboteur {
public:
    // What the game gets instead of the true answer, and how long it has to wait for that.
    struct Spoiled {
        backend::Response Answer;
        double Seconds = 0;
    };

    // `chance` is about that of each call, from 0 to 1.
    Saboteur(uint64_t seed, float chance) : Dice(seed), Chance(chance) {}

    // Each is empty when the call is spared. The first keeps it from the server; the second comes after the server has
    // acted on it.
    std::optional<Spoiled> SpoilRequest();
    std::optional<Spoiled> SpoilAnswer(const backend::Response& answer);

private:
    Spoiled Failure();
    rules::Json Nonsense();
    void Garble(rules::Json& value);

    engine::Random Dice;
    float Chance;
};

}  // namespace playtest
