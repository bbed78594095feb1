#pragma once

#include <map>
#include <optional>
#include <set>
#include <string>
#include <utility>
#include <vector>

#include "engine/core/Random.h"
#include "playtest/driver/Survey.h"
#include "playtest/driver/monkey/Neighbourhood.h"

namespace playtest {

class Session;

// Plays at random, in search of crashes and dead ends. It is curious: the less often it has tapped something, the more
// it wants to, which takes it through the whole game where blind tapping would stay in the first menu.
class Monkey {
public:
    // A rough one also makes loads and calls slow, spoils calls, and now and then restarts the game.
    Monkey(Session& session, bool bIsRough);

    // Throws a `Failure` that lists its last moves.
    void Play(int taps);
    // The places and screens that it has seen and the calls that it has caused, a line for each kind.
    std::string DescribeCoverage() const;

private:
    void Move();
    void Touch();
    engine::Vec2 ChoosePoint();
    float AppealOf(const std::string& name, const Target& target);
    engine::Vec2 AnyPoint();
    std::vector<Target> LookAround();
    void Type();
    void PressKey();
    void Drive();
    void AwaitCurtain();
    void LetOthersAct();
    void ExpectNoCheatMark() const;
    void Audit();
    void Roughen();
    void Calm();
    void Restart();
    void NoteCoverage();
    void Remember(std::string move);

    Session& Game;
    // A stream of its own, so that the game draws the same numbers whatever the monkey does.
    engine::Random Dice;
    bool bIsRough;
    std::optional<Neighbourhood> Others;
    std::map<std::string, int> TimesTapped;
    std::vector<std::string> LastMoves;
    std::string Here;
    int TapsHere = 0;
    // The same, less an allowance for everything new that it has found here.
    int DullTaps = 0;
    // One that never ends is a trap.
    std::pair<int, std::string> LongestStay;
    std::set<std::string> Places;
    std::set<std::string> Screens;
};

}  // namespace playtest
