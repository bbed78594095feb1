#pragma once

#include <optional>
#include <string>

#include "rules/records/ProfileRecords.h"
#include "server/runner/Call.h"
#include "server/steps/Scores.h"
#include "strings/UserStatistics.h"

// What the public profile and the partner's have in common.
namespace server {

Appearance_Json AppearanceOf(const Call& call, const Player& player);
// Those who have reached the top level wear one.
std::optional<std::string> BadgeOf(const Call& call, const Player& player);
// The gang's name and the key of the player's role in it, as a list.
std::optional<std::string> MembershipOf(Call& call, const Player& player);

// `Profile` is ProfileInfo_Json or PartnerInfo_Json.
template <class Profile>
Profile BeginProfile(Call& call, const Player& player) {
    Profile profile{AppearanceOf(call, player)};
    profile.Badge = BadgeOf(call, player);
    profile.Gang = MembershipOf(call, player);
    profile.SpeedPoints = ScoreOf(call, player, UserStatistics::SpeedPoints);
    profile.ShootingRange = ScoreOf(call, player, UserStatistics::ShootingRange);
    profile.SpeedRecord = ScoreOf(call, player, UserStatistics::SpeedRecord);
    profile.KDScore = ScoreOf(call, player, UserStatistics::KDScore);
    return profile;
}

}  // namespace server
