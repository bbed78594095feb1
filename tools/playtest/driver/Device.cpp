#include "playtest/driver/Device.h"

#include <cstdlib>
#include <map>

#include "playtest/driver/Failure.h"

namespace playtest {
namespace {

// A desktop with a keyring in memory, and nothing else.
class KeyringOnly : public engine::Desktop {
public:
    void StoreSecret(const std::string& name, const std::string& secret) override { Secrets[name] = secret; }
    void RemoveSecret(const std::string& name) override { Secrets.erase(name); }
    std::optional<std::string> FindSecret(const std::string& name) override {
        const auto found = Secrets.find(name);
        return found == Secrets.end() ? std::nullopt : std::optional(found->second);
    }

private:
    std::map<std::string, std::string> Secrets;
};

std::filesystem::path MakeScratchFolder() {
    std::string path = std::filesystem::temp_directory_path() / "brackenfold-playtest-XXXXXX";
    if (!mkdtemp(path.data())) throw Failure("cannot make the folder {}", path);
    return path;
}

}  // namespace

Device::Device(std::string_view language)
    : Machine{MakeScratchFolder(), engine::Locale::FromName(language), std::make_shared<KeyringOnly>()} {}

Device::~Device() {
    std::error_code ignored;
    std::filesystem::remove_all(Machine.DataFolder, ignored);
}

}  // namespace playtest
