#pragma once

#include <cstdint>

#include "rules/Tuning.h"

// What the game and the server must agree on about robbing a store.
namespace rules {

enum class ECrimeType : std::uint8_t { ConvenienceStore, GasStation, JewelryStore };

// How a robbery or a museum theft ended. The even ones bring no offer to the inbox.
enum class ECrimeResult { Won, WonWithHitmanJob, Busted, BustedWithPlayerLocation };

constexpr bool IsWin(ECrimeResult result) {
    return result == ECrimeResult::Won || result == ECrimeResult::WonWithHitmanJob;
}

inline constexpr float FULL_CHANCE = 100;

// The store's member of any record that has one for each store: tuning, cooldowns, next times.
constexpr auto& ForStore(auto& record, ECrimeType store) {
    if (store == ECrimeType::ConvenienceStore) return record.ConvenienceStore;
    return store == ECrimeType::GasStation ? record.GasStation : record.JewelryStore;
}

// The chance below which a player with that much experience cannot fall, however long the robbery takes.
float ChanceFloor(const CrimeGameplay_Json& crime, int experience);

// What a successful robbery pays: the take with its bonus, doubled.
std::int64_t RobberyPayout(std::int64_t take, float moneyBonus);

}  // namespace rules
