#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "game/account/state/TransportGarage.h"
#include "rules/records/GangRecords.h"

namespace game {

using GangGarageInstance = GangGarageInstance_Json;
using GangTarget = GangTarget_Json;

// The game's copy of the player's gang.
class GangRecord : public TransportGarage<GangGarage_Json> {
public:
    // A gang that the player has just founded.
    GangRecord(std::string name, const Identifier_Json& founder);
    // From the server's gang data; empty when that is no gang.
    static std::optional<GangRecord> Read(const Json& gang, const std::string& playerID);

    // Each takes a member of a reply. "0" empties that part, and what cannot be read leaves it alone.
    // Telling the map is up to the caller.
    void RefreshMembers(const Json& members);
    void RefreshApplications(const Json& applications);
    void RefreshInventory(const Json& inventory);
    void RefreshBountyList(const Json& bountyList);
    void RefreshShares(const Json& shares);
    void RefreshTargets(const Json& targets);

    // Also takes the target's icon off the map.
    void RemoveTarget(std::string targetID);

    bool IsMember(std::string_view playerID) const;
    bool IsMemberName(std::string_view name) const;
    // The player's own entry in `Members`.
    GangMember_Json& MyMembership();
    const GangMember_Json& MyMembership() const;

    // The rankings, highest first.
    using Ranking = std::vector<GangMember_Json>;
    Ranking Members_SortedByRep() const { return RankedBy(&GangMember_Json::Rep); }
    Ranking Members_SortedByDonation() const { return RankedBy(&GangMember_Json::Donation); }
    Ranking Members_SortedByTakenShare() const { return RankedBy(&GangMember_Json::TakenShare); }
    Ranking Members_SortedByArmsTrafficking() const { return RankedBy(&GangMember_Json::ArmsTrafficking); }

    std::string Name;
    int Level = 1;
    int64_t Reputation = 0;
    std::vector<GangMember_Json> Members;
    std::vector<Identifier_Json> Applications;
    GangSafe_Json Safe = NEW_GANG_SAFE;
    GangInventory_Json Inventory;
    std::vector<GangShare_Json> Shares;
    int64_t MyShare = 0;
    std::vector<BountyItem_Json> BountyList;
    DateTime NextBountyListUpdate;
    std::vector<GangTarget> Targets;

private:
    explicit GangRecord(GangMember_Json me) : LastMembership(std::move(me)) {}

    Ranking RankedBy(int64_t GangMember_Json::*score) const;

    // Stands in when the server's list no longer has the player.
    GangMember_Json LastMembership;
};

}  // namespace game
