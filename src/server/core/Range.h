#pragma once

#include <boost/describe/class.hpp>

#include "server/core/Random.h"

namespace server {

// A span of values in a tuning file: {"Min": 1, "Max": 6}, both included.
template <class T>
struct Range {
    T Draw(Random& luck) const { return luck.Between(Min, Max); }

    T Min{};
    T Max{};

    BOOST_DESCRIBE_CLASS(Range, (), (Min, Max), (), ())
};

}  // namespace server
