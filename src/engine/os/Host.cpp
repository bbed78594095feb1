#include "engine/os/Host.h"

#include <string>

namespace engine {

Host Host::Native(std::string_view application, const std::filesystem::path& dataFolder) {
    const std::string profile = std::filesystem::absolute(dataFolder).lexically_normal();
    return {dataFolder, Locale::FromSystem(), MakeNativeDesktop(std::string(application), profile)};
}

}  // namespace engine
