#pragma once

#include "server/steps/Activities.h"

namespace server {

// A practice at the shooting range that has been started and not yet settled.
struct OpenPractice : Activity {
    static constexpr std::string_view KEY = "Practice";
};
BOOST_DESCRIBE_STRUCT(OpenPractice, (Activity), ())

// What only the server knows of the range.
struct RangeTuning {
    static constexpr std::string_view PATH = "combat/range.json";
    float RiseSeconds = 0;
    float MeanMultiplier = 1;
    float LuckMargin = 1;
    int Experience = 0;
    float ExperiencePerPoint = 0;
};
BOOST_DESCRIBE_STRUCT(RangeTuning, (), (RiseSeconds, MeanMultiplier, LuckMargin, Experience, ExperiencePerPoint))

}  // namespace server
