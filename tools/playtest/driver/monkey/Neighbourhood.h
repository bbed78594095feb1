#pragma once

#include <array>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Random.h"
#include "playtest/driver/monkey/Accomplice.h"

namespace playtest {

// The other players of a monkey's city. Behind its back they court, divorce, recruit, kick, pay and attack it, each by
// the call that their own game would make.
class Neighbourhood {
public:
    // The first leads `GANG`, and the second is the first to propose.
    static constexpr std::array<std::string_view, 4> NAMES{"Boris", "Vera", "Ida", "Otto"};
    static constexpr std::string_view GANG = "Wolves";

    static bool HasMovedIn(Session& session);
    // They bring the player a partner, a gang and offers, as far as the player's level allows.
    static void MoveIn(Session& session);
    Neighbourhood(Session& session, uint64_t seed);

    // One of them does something. Returns what, in a word.
    std::string_view Meddle();
    // Keeps the player company at the hideout. Call it often.
    void TendHeist();

    // Whether they have changed the player's money or items, of which the game may hear only at its next login.
    bool bHaveTouchedBooks = false;

private:
    void Attack();
    void Pay();
    void Propose();
    void Wed();
    void Divorce();
    void Track();
    void Offer();

    void Recruit();
    void Apply();
    void Kick();
    void Leave();
    void Promote();
    void Share();
    void Donate();
    void Build();
    void PostBounty();

    const Neighbour& Anyone() { return Dice.Pick(People); }
    // The leader of the player's gang if that is one of them, and otherwise anyone.
    const Neighbour& Boss();
    server::Player Player();

    Session& Game;
    engine::Random Dice;
    std::vector<Neighbour> People;
    std::optional<Accomplice> Crew;
};

}  // namespace playtest
