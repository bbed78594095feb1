#pragma once

#include <string_view>

namespace StringLibrary {

// A key of the localization table. The cook reads these headers, and fails if a constant of this type has no text.
using MessageKey = std::string_view;

}  // namespace StringLibrary
