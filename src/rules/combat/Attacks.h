#pragma once

#include <cstdint>
#include <optional>

#include "rules/Tuning.h"
#include "rules/records/PlayerRecords.h"

// What both sides know about an attack on another player. The numbers are sent.
namespace rules {

// What a circle on the map leads to. All but the first are attacks.
enum class ECircleType : std::uint8_t { HitmanJob, PlayerLocation, Partner, Target, TargetOverPartner, TargetOverGang };

enum class EAttackResult { Honeymoon, MoneyRefund, CoinsRefund, Win, Lose, Escape };

namespace AttackCodes {
inline constexpr int OFFER_NO_ID = 2;
inline constexpr int OFFER_NOT_FOUND = 3;
inline constexpr int OFFER_NOT_ACTIVE = 4;
inline constexpr int OFFER_TOO_LATE = 5;
inline constexpr int OFFER_NO_PLAYER = 19;

inline constexpr int PARTNER_NOT_MARRIED = 6;
inline constexpr int PARTNER_NO_PLAYER = 20;

inline constexpr int TARGET_NOT_ACTIVE = 7;
inline constexpr int TARGET_TOO_LATE = 8;
inline constexpr int TARGET_NOT_FOUND_YET = 9;
inline constexpr int TARGET_NO_PLAYER = 21;

inline constexpr int PARTNERS_NOT_MARRIED = 10;
inline constexpr int PARTNERS_NO_TARGET = 11;
inline constexpr int PARTNERS_TOO_LATE = 12;
inline constexpr int PARTNERS_NO_PLAYER = 22;

inline constexpr int GANGS_NO_ID = 13;
inline constexpr int GANGS_NO_TARGET = 15;
inline constexpr int GANGS_ALREADY_ATTACKED = 16;
inline constexpr int GANGS_TOO_LATE = 17;
inline constexpr int GANGS_OWN_DEAL = 18;
inline constexpr int GANGS_NO_PLAYER = 23;
inline constexpr int GANGS_YOUR_PARTNER = 24;

inline constexpr int OUT_OF_REACH = 25;
inline constexpr int NO_WEAPON = 26;
inline constexpr int WRONG_TACTIC_MELEE = 27;
inline constexpr int WRONG_TACTIC_HP = 28;
inline constexpr int MY_INSTANCE = 29;
inline constexpr int NO_AMMO_MELEE = 30;
inline constexpr int NO_AMMO_TACTIC = 31;
inline constexpr int OTHER_INSTANCE = 32;
inline constexpr int UNKNOWN_ITEM = 33;
}  // namespace AttackCodes

// What a player would go into an attack with.
struct Readiness {
    bool bHasGun = false;
    bool bHasAmmo = false;
    bool bHasMelee = false;
    int Health = 0;
};

// The code that says why the player cannot attack with these tactics; empty when nothing is in the way.
inline std::optional<int> FindAttackObstacle(const Readiness& player, const Attack_Json& tactics) {
    using namespace AttackCodes;
    if (player.bHasGun && player.Health <= tactics.Health) return WRONG_TACTIC_HP;
    if (player.bHasAmmo) return std::nullopt;
    if (!player.bHasMelee) return player.bHasGun ? NO_AMMO_MELEE : NO_WEAPON;
    if (!tactics.Melee) return player.bHasGun ? NO_AMMO_TACTIC : WRONG_TACTIC_MELEE;
    return std::nullopt;
}

// What a tip-off pays for a win.
inline std::int64_t GetBountyPayout(const Message_Json& offer, const Tuning& tuning) {
    return WithBonus(tuning.Bonuses.MoneyBonus, offer.Bounty);
}

}  // namespace rules
