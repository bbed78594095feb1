#pragma once

#include <string_view>

// Tags that the server puts on a player.
namespace StringLibrary::UserTags {

inline constexpr std::string_view Male = "Male";
inline constexpr std::string_view Female = "Female";
inline constexpr std::string_view Delete = "Delete";  // marked for deletion; login offers recovery

}  // namespace StringLibrary::UserTags

namespace UserTags = StringLibrary::UserTags;
