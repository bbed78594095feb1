#pragma once

#include <fmt/format.h>

#include <cstdio>

namespace server {

// One line for the operator, on standard error. Never pass it anything that a request carried.
template <class... Args>
void Log(fmt::format_string<Args...> format, Args&&... args) {
    std::fputs(fmt::format("server: {}\n", fmt::format(format, std::forward<Args>(args)...)).c_str(), stderr);
}

}  // namespace server
