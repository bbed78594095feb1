#pragma once

#include <fmt/format.h>

#include <stdexcept>

namespace playtest {

// What ends a play-through. The script's file and line are added on the way out.
struct Failure : std::runtime_error {
    template <class... Args>
    explicit Failure(fmt::format_string<Args...> format, Args&&... args)
        : runtime_error(fmt::vformat(format, fmt::make_format_args(args...))) {}
};

}  // namespace playtest
