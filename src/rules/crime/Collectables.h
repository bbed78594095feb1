#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>

#include "rules/Goods.h"

namespace rules {

enum class ECollectableType : std::uint8_t { HiddenPackage };

inline constexpr int PACKAGE_ALREADY_COLLECTED = 4;

// What a hidden package turns out to hold.
struct PackageContents {
    EGoods Type{};
    int Amount = 0;
};
BOOST_DESCRIBE_STRUCT(PackageContents, (), (Type, Amount))

}  // namespace rules
