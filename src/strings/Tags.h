#pragma once

#include <string_view>

// Tags of objects.
namespace StringLibrary::Tags {

inline constexpr std::string_view Untagged = "Untagged";
inline constexpr std::string_view Destroyed = "Destroyed";  // a wreck, which police detectors pass over

}  // namespace StringLibrary::Tags

namespace TagKeys = StringLibrary::Tags;
