/*
 * Builds the real host, with a data folder made absolute so that a later change of working
 * directory does not move it.
 */
#include "engine/os/Host.h"

#include <string>

namespace engine {

Host Host::Native(std::string_view application, const std::filesystem::path& dataFolder) {
    const std::filesystem::path folder = std::filesystem::absolute(dataFolder).lexically_normal();
    return {folder, Locale::FromSystem(), MakeNativeDesktop(std::string(application), folder)};
}

}  // namespace engine
