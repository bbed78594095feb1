#pragma once

#include <string_view>

#include "strings/MessageKey.h"

// The texts of the options screen.
namespace StringLibrary::Options {

inline constexpr MessageKey Metric = "metric";
inline constexpr MessageKey Imperial = "imperial";
inline constexpr std::string_view FrameRateWarningKey = "fps_{0}_info";  // {0} is the limit: 30, 45 or 60

}  // namespace StringLibrary::Options

namespace OptionsKeys = StringLibrary::Options;
