/*
 * Compile-time message keys for the gang screens, from joining and requests to upgrades, kicks,
 * bounties and permissions. Each constant holds the key of a text, not the text itself, so
 * rewording a text needs no change here. Code outside can use the short alias GangTexts.
 */
#pragma once

#include <array>

#include "strings/MessageKey.h"

// The texts that the gang's screens choose among.
namespace StringLibrary::GangTexts {

inline constexpr MessageKey JOINED = "gang_join_success";
inline constexpr MessageKey PUT_OUT = "gang_put_out";

inline constexpr MessageKey SEND_REQUEST = "send_request";
inline constexpr MessageKey CANCEL_REQUEST = "cancel_request";

inline constexpr MessageKey UPGRADE_LEVEL_1_CURRENT = "gang_hq_current_level_1";
// The 1 in the constant's name is the level the gang has now, so its next-level key ends in 2.
inline constexpr MessageKey UPGRADE_LEVEL_1_NEXT = "gang_hq_next_level_2";
// The X pair carries no level number in its keys, so the same two texts can serve more than one
// level.
inline constexpr MessageKey UPGRADE_LEVEL_X_CURRENT = "gang_hq_current_level";
inline constexpr MessageKey UPGRADE_LEVEL_X_NEXT = "gang_hq_next_level";
inline constexpr MessageKey UPGRADE_FULLY_UPGRADED = "gang_hq_fully_upgraded";

inline constexpr MessageKey KICK_INFO_LEADER = "kick_info_leader";
inline constexpr MessageKey KICK_INFO_SELF = "kick_info_self";

inline constexpr MessageKey EDIT_LIST_AVAILABLE = "gang_bounty_available";
inline constexpr MessageKey EDIT_LIST_UNAVAILABLE = "gang_bounty_unavailable";

inline constexpr MessageKey REPUTATION = "reputation";
inline constexpr MessageKey DONATION = "donation";
inline constexpr MessageKey TAKEN_SHARE = "taken_share";
inline constexpr MessageKey ARMS_TRAFFICKING = "arms_trafficking";

// In the order of their bits.
inline constexpr auto PERMISSIONS =
    std::to_array<MessageKey>({"arms_trafficking_permission", "upgrade_safe", "upgrade_headquarters", "use_gang_garage",
                               "accept_deny_applications", "add_delete_bounty", "share_money", "manage_members"});

}  // namespace StringLibrary::GangTexts

namespace GangTexts = StringLibrary::GangTexts;
