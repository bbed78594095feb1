#include "server/steps/Fights.h"

namespace server {
namespace {

// The game learns how its player's things are only at a login.
constexpr std::chrono::hours LONGEST_SITTING{48};

// A fight that a player started, and that counted.
struct Bout {
    std::string DefenderID;
    DateTime Time;
};
BOOST_DESCRIBE_STRUCT(Bout, (), (DefenderID, Time))

// Only the attacker keeps a bout, so that nobody can make another player's record grow.
struct Fights {
    static constexpr std::string_view KEY = "Fights";

    std::vector<Bout> Started;
    DateTime LastAttacked;
};
BOOST_DESCRIBE_STRUCT(Fights, (), (Started, LastAttacked))

Fights FightsSince(const Player& player, DateTime since) {
    Fights fights = player.Recall<Fights>().value_or(Fights{});
    std::erase_if(fights.Started, [since](const Bout& bout) { return bout.Time <= since; });
    return fights;
}

bool HasAttacked(const Fights& fights, const Player& defender) {
    return std::ranges::count(fights.Started, defender.ID, &Bout::DefenderID) > 0;
}

}  // namespace

bool WasAttackedLately(const Player& player, DateTime now) {
    const auto fights = player.Recall<Fights>();
    return fights && fights->LastAttacked >= now - LONGEST_SITTING;
}

bool RecordFight(Call& call, Player& defender, TimeSpan rematchTime) {
    Fights mine = FightsSince(call.Player, call.Now - rematchTime);
    Fights theirs = FightsSince(defender, call.Now - rematchTime);
    const bool bCounts = !HasAttacked(mine, defender) && !HasAttacked(theirs, call.Player);
    if (bCounts) mine.Started.push_back({defender.ID, call.Now});
    theirs.LastAttacked = call.Now;
    call.Player.Remember(mine);
    defender.Remember(theirs);
    return bCounts;
}

}  // namespace server
