/*
 * Describes a gang's members, money, stocks, bounties, targets and garage as plain records.
 * Behaviour is limited to the permission bits of a member; the rest is data that other code fills
 * and checks. Lists sit in one-member structs, so each is described as an object with a named
 * field. A new field must also be added to the struct's description, or code that walks the
 * description will not see it.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <string>
#include <vector>

#include "rules/Time.h"
#include "rules/records/PlayerRecords.h"

// The shapes of the parts of a gang.
namespace rules {

// One bit each, to be combined in an int. `All` is the sum of the eight bits, 1 + 2 + ... + 128 =
// 255, so a ninth permission, 256, needs a new `All` too.
enum class EGangPermissions {
    None = 0,
    ArmsTrafficking = 1 << 0,
    Safe = 1 << 1,
    UpgradeHQ = 1 << 2,
    Garage = 1 << 3,
    Applications = 1 << 4,
    BountyList = 1 << 5,
    Share = 1 << 6,
    Members = 1 << 7,
    All = 255
};

struct GangMember_Json {
    std::string ID;
    std::string Name;
    std::string Role;  // Also the key of the role's text.
    std::int64_t Rep = 0;
    // A sum of `EGangPermissions` bits; 0 allows nothing.
    int Permissions = 0;
    std::int64_t Donation = 0;
    std::int64_t TakenShare = 0;
    std::int64_t ArmsTrafficking = 0;

    // True if any of the given bits is set. With Permissions 10 (Safe 2 + Garage 8), Garage gives
    // 10 & 8 = 8, so yes, and UpgradeHQ gives 10 & 4 = 0, so no. Asking for `All` therefore means
    // "at least one", and `None` is never granted.
    bool May(EGangPermissions permission) const { return (Permissions & static_cast<int>(permission)) != 0; }
    // Clears the bit and leaves the others: 10 without Garage is 2. Revoking what is not held
    // changes nothing.
    void Revoke(EGangPermissions permission) { Permissions &= ~static_cast<int>(permission); }
};
BOOST_DESCRIBE_STRUCT(GangMember_Json, (), (ID, Name, Role, Rep, Permissions, Donation, TakenShare, ArmsTrafficking))

struct GangMemberList_Json {
    std::vector<GangMember_Json> Members;
};
BOOST_DESCRIBE_STRUCT(GangMemberList_Json, (), (Members))

struct GangSafe_Json {
    std::int64_t Money = 0;
    // A default record has level 0 and no capacity, unlike `NEW_GANG_SAFE`, which has level 1 and
    // room for 50,000.
    int Level = 0;
    std::int64_t Capacity = 0;
};
BOOST_DESCRIBE_STRUCT(GangSafe_Json, (), (Money, Level, Capacity))

inline constexpr GangSafe_Json NEW_GANG_SAFE{.Money = 0, .Level = 1, .Capacity = 50'000};

struct GangInventory_Json {
    int Weapon = 0;
    int Ammo = 0;
    int Explosive = 0;
};
BOOST_DESCRIBE_STRUCT(GangInventory_Json, (), (Weapon, Ammo, Explosive))

// Money set aside for a member who has not picked it up yet.
struct GangShare_Json {
    std::string ID;
    std::int64_t Money = 0;
};
BOOST_DESCRIBE_STRUCT(GangShare_Json, (), (ID, Money))

struct GangShares_Json {
    std::vector<GangShare_Json> Shares;
};
BOOST_DESCRIBE_STRUCT(GangShares_Json, (), (Shares))

struct GangApplications_Json {
    // Who applied, by id and name only; role and permissions exist only in `GangMember_Json`.
    std::vector<Identifier_Json> Applications;
};
BOOST_DESCRIBE_STRUCT(GangApplications_Json, (), (Applications))

struct BountyItem_Json {
    std::string ID;
    std::string Name;
    std::int64_t Bounty = 0;
    DateTime Time;
};
BOOST_DESCRIBE_STRUCT(BountyItem_Json, (), (ID, Name, Bounty, Time))

// `NextTime` is when the list may next be changed.
struct BountyList_Json {
    std::vector<BountyItem_Json> List;
    DateTime NextTime;
};
BOOST_DESCRIBE_STRUCT(BountyList_Json, (), (List, NextTime))

// A player whom the member `MemberID` has tracked down for the gang.
struct GangTarget_Json {
    std::string MemberID;
    std::string ID;
    std::string Name;
    DateTime EndTime;
    std::vector<std::string> Attackers;
};
BOOST_DESCRIBE_STRUCT(GangTarget_Json, (), (MemberID, ID, Name, EndTime, Attackers))

struct GangTargets_Json {
    std::vector<GangTarget_Json> Targets;
};
BOOST_DESCRIBE_STRUCT(GangTargets_Json, (), (Targets))

// `NextTime` is when the vehicle may next be used.
struct GangGarageInstance_Json {
    std::string ID;
    std::string ItemID;
    DateTime NextTime;
    bool bIsImpounded = false;
    DateTime ImpoundTime;
    // A single amount, where `WarehouseGarageInstance_Json` holds a `Prices_Json`; code for one
    // garage does not fit the other unchanged.
    std::int64_t UnimpoundFee = 0;
};
BOOST_DESCRIBE_STRUCT(GangGarageInstance_Json, (), (ID, ItemID, NextTime, bIsImpounded, ImpoundTime, UnimpoundFee))

struct GangGarage_Json {
    std::vector<GangGarageInstance_Json> Vehicles;
    std::string NextID;
};
BOOST_DESCRIBE_STRUCT(GangGarage_Json, (), (Vehicles, NextID))

struct GangSearchMember_Json {
    // Unlike `GangMember_Json`, this carries no id, money or permissions.
    std::string Name;
    std::string Role;
};
BOOST_DESCRIBE_STRUCT(GangSearchMember_Json, (), (Name, Role))

struct GangSearchMembers_Json {
    std::vector<GangSearchMember_Json> Members;
};
BOOST_DESCRIBE_STRUCT(GangSearchMembers_Json, (), (Members))

}  // namespace rules
