/*
 * Holds a gang's record as one described structure, with a member lookup for reading and one for
 * changing.
 */
#pragma once

#include <algorithm>
#include <cstdint>
#include <string>
#include <string_view>
#include <utility>

#include "rules/records/GangRecords.h"
#include "server/core/Time.h"

namespace server {

// One gang's whole record, which is also what GetGang answers.
struct Gang {
    // Null if the player is not a member. The pointer leads into the list itself, so it must not
    // be kept across a change that adds or removes members.
    const GangMember_Json* FindMember(std::string_view playerID) const {
        const auto member = std::ranges::find(Members.Members, playerID, &GangMember_Json::ID);
        return member == Members.Members.end() ? nullptr : &*member;
    }
    GangMember_Json* FindMember(std::string_view playerID) {
        // Casting const away is allowed here because this overload is called only on a gang that
        // is not const.
        return const_cast<GangMember_Json*>(std::as_const(*this).FindMember(playerID));
    }

    std::string Name;
    int Level = 1;
    std::int64_t Rep = 0;
    // The longest-serving first, who is the leader.
    GangMemberList_Json Members;
    GangSafe_Json Safe = NEW_GANG_SAFE;
    GangApplications_Json Applications;
    BountyList_Json BountyList;
    GangGarage_Json Garage;
    GangShares_Json Shares;
    GangTargets_Json Targets;
    GangInventory_Json Inventory;
};
BOOST_DESCRIBE_STRUCT(Gang, (),
                      (Name, Level, Rep, Members, Safe, Applications, BountyList, Garage, Shares, Targets, Inventory))

}  // namespace server
