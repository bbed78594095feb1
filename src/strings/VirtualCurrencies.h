#pragma once

#include <string_view>

// Currency codes, in catalog prices and in balances.
namespace StringLibrary::VirtualCurrencies {

inline constexpr std::string_view Coins = "CO";

}  // namespace StringLibrary::VirtualCurrencies

namespace VirtualCurrencies = StringLibrary::VirtualCurrencies;
