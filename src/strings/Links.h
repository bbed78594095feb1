#pragma once

#include <string_view>

// Pages opened in the browser. Whoever publishes the game fills these in; an empty one is never opened.
namespace StringLibrary::Links {

inline constexpr std::string_view Discord = "";
inline constexpr std::string_view PrivacyPolicy = "";
inline constexpr std::string_view RefundPolicy = "";

}  // namespace StringLibrary::Links

namespace Links = StringLibrary::Links;
