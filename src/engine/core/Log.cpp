/*
 * Writes log lines to a replaceable sink or to the standard error stream, and makes type names
 * readable.
 */
#include "engine/core/Log.h"

#include <cxxabi.h>

#include <cstdio>
#include <memory>
#include <mutex>

namespace engine {
namespace {

constexpr std::string_view LEVEL_NAMES[] = {"info", "warning", "error"};

// The threads that read files and carry network calls log too.
std::mutex SinkMutex;
Log::Sink CurrentSink;

}  // namespace

void Log::Redirect(Sink sink) {
    const std::scoped_lock lock(SinkMutex);
    CurrentSink = std::move(sink);
}

void Log::Write(ELevel level, std::string_view message) {
    const std::scoped_lock lock(SinkMutex);
    // The sink runs under the lock, so it must not log or redirect in turn, or its thread would
    // deadlock.
    if (CurrentSink) return CurrentSink(level, message);
    fmt::print(stderr, "{}: {}\n", LEVEL_NAMES[static_cast<int>(level)], message);
}

std::string TypeName(const std::type_info& type) {
    // The demangled name comes from malloc, so free has to release it.
    const std::unique_ptr<char, decltype(&std::free)> demangled(
        abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr), &std::free);
    std::string_view name = demangled ? demangled.get() : type.name();
    if (name.ends_with('*')) name.remove_suffix(1);
    // Searching only before the first '<' keeps template arguments whole: a::Box<b::Item> becomes
    // Box<b::Item>.
    const size_t scope = name.rfind("::", name.find('<'));
    return std::string(scope == name.npos ? name : name.substr(scope + 2));
}

}  // namespace engine
