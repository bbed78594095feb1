#pragma once

#include <optional>

#include "rules/gang/Gangs.h"
#include "server/runner/Call.h"

namespace server {

// A player's gang, and their own entry in it. That entry moves when a member joins or leaves.
struct Membership {
    server::Gang& Gang;
    GangMember_Json& Member;
};

std::optional<Membership> FindMembership(Call& call);
// A caller without a gang gets their balances, since whoever put them out may have paid them their share.
Membership MembershipOrRefuse(Call& call);
// Also refuses a member who lacks the permission, or whose headquarters is too small for what it opens.
Membership MembershipOrRefuse(Call& call, EGangPermissions permission, Reply forbidden);

// {Money, Level, Capacity, HQLevel}, by which the game corrects its copy.
Reply SafeFigures(const Gang& gang);
// Those, and a "Result".
Reply GangResult(int result, const Gang& gang);

// Whether the player has had their one go at a target that the gang shares. Whoever shared it has their own deal for
// it.
bool HasUsedUp(const Player& player, const GangTarget_Json& target);
// The shared targets that are left to the player.
GangTargets_Json TargetsLeft(const Gang& gang, const Player& player);

// For what the gang buys. A safe that is short refuses with that `GangResult`.
void PayFromSafeOrRefuse(Gang& gang, std::int64_t price, int safeShort);

// Honours the player in their gang, if they have one. The gang keeps it when they leave.
void AddReputation(Call& call, std::int64_t amount);

}  // namespace server
