#pragma once

#include <fmt/format.h>

#include <exception>
#include <functional>
#include <string>
#include <string_view>
#include <typeinfo>

namespace engine {

// What the program has to tell its developers. An error is always a bug or broken content, and fails any test.
class Log {
public:
    enum class ELevel { Info, Warning, Error };
    using Sink = std::function<void(ELevel, std::string_view)>;

    template <class... Args>
    static void Info(fmt::format_string<Args...> format, Args&&... args) {
        Write(ELevel::Info, fmt::vformat(format, fmt::make_format_args(args...)));
    }
    template <class... Args>
    static void Warning(fmt::format_string<Args...> format, Args&&... args) {
        Write(ELevel::Warning, fmt::vformat(format, fmt::make_format_args(args...)));
    }
    template <class... Args>
    static void Error(fmt::format_string<Args...> format, Args&&... args) {
        Write(ELevel::Error, fmt::vformat(format, fmt::make_format_args(args...)));
    }

    // Sends the lines elsewhere than to the standard error stream, until it is given an empty sink.
    static void Redirect(Sink sink);

private:
    static void Write(ELevel level, std::string_view message);
};

// A type's name as it is written in the source, without its namespaces.
std::string TypeName(const std::type_info& type);

// Runs game code so that a fault in it ends that one call and not the game. `where` goes into the logged error.
template <class Work>
void Guarded(std::string_view where, Work&& work) {
    try {
        work();
    } catch (const std::exception& error) {
        Log::Error("{}: {}", where, error.what());
    }
}

}  // namespace engine
