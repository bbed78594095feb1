#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <span>
#include <string_view>
#include <vector>

#include "rules/Tuning.h"
#include "rules/records/GangRecords.h"
#include "strings/Localization.h"

// What a gang may do and what that costs. The game checks before it asks, and the server checks again.
namespace rules {

inline constexpr int MAX_GANG_LEVEL = 4;
// From this level of its headquarters a gang has a garage, and can run arms.
inline constexpr int GANG_TRADING_LEVEL = 2;
inline constexpr int NUM_OF_GANG_PERMISSIONS = 8;
inline constexpr int MAX_BOUNTIES = 5;
inline constexpr std::int64_t MIN_BOUNTY = 100;
inline constexpr std::int64_t MIN_SHARE = 100;

// The roles that can be handed out. One is sent as its index here, and stored as its text.
inline constexpr std::array GANG_ROLES{TextKeys::Gunner, TextKeys::Engineer, TextKeys::Driver, TextKeys::Member};
inline constexpr int LEADER_ROLE = -1;
// Any role that is not known is a plain member's.
int RoleIndex(std::string_view role);
std::string_view RoleText(std::string_view role);

// One member's new role and permissions.
struct UpdateMember {
    std::string ID;
    int Permissions = 0;
    int Role = 0;
};
BOOST_DESCRIBE_STRUCT(UpdateMember, (), (ID, Permissions, Role))

enum class EGangNameFault { Length, Character };
// A name is 3 to 15 letters and digits.
std::optional<EGangNameFault> FindGangNameFault(std::string_view name);

// Whether the member has the permission, and the headquarters has what it opens.
bool MayUse(const GangMember_Json& member, EGangPermissions permission, int gangLevel);

Prices_Json FoundingCost(const Tuning& tuning);
// The most members, vehicles and boxes of arms that a gang has room for. 0 for a level that does not exist.
int MemberLimit(const Tuning& tuning, int gangLevel);
int GangGarageLimit(const Tuning& tuning, int gangLevel);
int ArmsLimit(const Tuning& tuning, int gangLevel);
// Empty at the last level.
std::optional<std::int64_t> HQUpgradeCost(const Tuning& tuning, int gangLevel);
// An upgrade costs all that the safe can hold, and doubles that.
bool CanSafeGrow(const Tuning& tuning, int gangLevel, const GangSafe_Json& safe);
GangSafe_Json NextGangSafe(const GangSafe_Json& safe);

// A bounty is earned, once, by a kill that is no older than it.
bool IsEarned(const BountyItem_Json& bounty, const LastKills_Json& lastKills);
std::int64_t TotalBounty(std::span<const BountyItem_Json> bounties);

}  // namespace rules
