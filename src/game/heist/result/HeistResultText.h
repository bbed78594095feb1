#pragma once

#include <string>
#include <vector>

#include "rules/heist/Heist.h"

namespace game {

// The story of a heist, and then a column for each of the two with what it brought and cost them. They are markup. A
// result that makes no sense has no columns.
std::vector<std::string> DescribeHeist(const rules::HeistResult& result);

}  // namespace game
