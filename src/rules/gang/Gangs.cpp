#include "rules/gang/Gangs.h"

#include <algorithm>

#include "rules/AccountRules.h"
#include "rules/Limits.h"

namespace rules {
namespace {

constexpr int MIN_NAME_LENGTH = 3;
constexpr int MAX_NAME_LENGTH = 15;

template <class T>
T AtLevel(const std::vector<T>& table, int gangLevel) {
    return gangLevel >= 0 && gangLevel < std::ssize(table) ? table[gangLevel] : T{};
}

}  // namespace

int RoleIndex(std::string_view role) {
    if (role == TextKeys::Leader) return LEADER_ROLE;
    return static_cast<int>(std::find(GANG_ROLES.begin(), GANG_ROLES.end() - 1, role) - GANG_ROLES.begin());
}

std::string_view RoleText(std::string_view role) {
    const int index = RoleIndex(role);
    return index == LEADER_ROLE ? TextKeys::Leader : GANG_ROLES[index];
}

std::optional<EGangNameFault> FindGangNameFault(std::string_view name) {
    if (!HasLength(name, MIN_NAME_LENGTH, MAX_NAME_LENGTH)) return EGangNameFault::Length;
    if (!std::ranges::all_of(name, IsLetterOrDigit)) return EGangNameFault::Character;
    return std::nullopt;
}

bool MayUse(const GangMember_Json& member, EGangPermissions permission, int gangLevel) {
    const bool bIsTrade = permission == EGangPermissions::Garage || permission == EGangPermissions::ArmsTrafficking;
    return member.May(permission) && (!bIsTrade || gangLevel >= GANG_TRADING_LEVEL);
}

Prices_Json FoundingCost(const Tuning& tuning) {
    return LessPercent(tuning.GangHQData.InitialCost, tuning.Discounts.DiscountProperty);
}

int MemberLimit(const Tuning& tuning, int gangLevel) {
    return AtLevel(tuning.GangHQData.MemberLimits, gangLevel);
}

int GangGarageLimit(const Tuning& tuning, int gangLevel) {
    return AtLevel(tuning.GangHQData.GarageLimits, gangLevel);
}

int ArmsLimit(const Tuning& tuning, int gangLevel) {
    return AtLevel(tuning.GangHQData.InventoryLimits, gangLevel);
}

std::optional<std::int64_t> HQUpgradeCost(const Tuning& tuning, int gangLevel) {
    if (gangLevel >= MAX_GANG_LEVEL) return std::nullopt;
    return AtLevel(tuning.GangHQData.UpgradeCosts, gangLevel + 1);
}

bool CanSafeGrow(const Tuning& tuning, int gangLevel, const GangSafe_Json& safe) {
    return safe.Level < AtLevel(tuning.GangHQData.SafeLimits, gangLevel);
}

GangSafe_Json NextGangSafe(const GangSafe_Json& safe) {
    return {.Money = safe.Money,
            .Level = SaturatingAdd(safe.Level, 1),
            .Capacity = std::min(SaturatingAdd(safe.Capacity, safe.Capacity), MAX_MONEY)};
}

bool IsEarned(const BountyItem_Json& bounty, const LastKills_Json& lastKills) {
    const auto earnsIt = [&](const KillInfo& kill) { return kill.ID == bounty.ID && kill.Time >= bounty.Time; };
    return std::ranges::any_of(lastKills.Kills, earnsIt);
}

std::int64_t TotalBounty(std::span<const BountyItem_Json> bounties) {
    std::int64_t total = 0;
    for (const BountyItem_Json& entry : bounties) total = SaturatingAdd(total, entry.Bounty);
    return total;
}

}  // namespace rules
