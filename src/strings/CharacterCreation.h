#pragma once

#include <string_view>

#include "strings/MessageKey.h"

// What a new character starts from.
namespace StringLibrary::CharacterCreation {

// Labels, and also the first tag of clothes in the catalog.
inline constexpr MessageKey Male = "male";
inline constexpr MessageKey Female = "female";

// Catalog items.
inline constexpr std::string_view DefaultMaleEyesLips = "MaleEyeslips01";
inline constexpr std::string_view DefaultMaleHair = "MaleHair01";
inline constexpr std::string_view DefaultFemaleEyesLips = "FemaleEyeslips01";
inline constexpr std::string_view DefaultFemaleHair = "FemaleHair02";

}  // namespace StringLibrary::CharacterCreation

namespace CharacterCreationKeys = StringLibrary::CharacterCreation;
