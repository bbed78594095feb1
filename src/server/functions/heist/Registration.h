#pragma once

#include "rules/heist/Heist.h"
#include "server/core/Time.h"

namespace server {

// A driver's word to one leader. Only the driver can give it, and a heist uses it up.
struct HeistRegistration {
    static constexpr std::string_view KEY = "HeistRegistration";

    bool HoldsFor(std::string_view leaderID, DateTime now) const { return Leader == leaderID && now < Expiry; }

    std::string Leader;
    std::optional<std::string> Vehicle;
    std::optional<int> Area;
    DateTime Expiry;
};
BOOST_DESCRIBE_STRUCT(HeistRegistration, (), (Leader, Vehicle, Area, Expiry))

// How the heist that a player drove for came out, until their game has asked. It need not take the leader's word then.
struct UntoldHeist : HeistResult {
    static constexpr std::string_view KEY = "UntoldHeist";
};
BOOST_DESCRIBE_STRUCT(UntoldHeist, (HeistResult), ())

}  // namespace server
