#pragma once

#include <string_view>

// Pages opened in the browser. Whoever publishes the game points these at their own.
namespace StringLibrary::Links {

inline constexpr std::string_view Discord = "https://brackenfold.example/community";
inline constexpr std::string_view PrivacyPolicy = "https://brackenfold.example/privacy";
inline constexpr std::string_view RefundPolicy = "https://brackenfold.example/refunds";

}  // namespace StringLibrary::Links

namespace Links = StringLibrary::Links;
