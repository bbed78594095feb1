/*
 * Puts together the host for a play-through from a scratch folder, the locale of the given
 * language and a keyring kept in a map, which is lost with the object.
 */
#include "playtest/driver/Device.h"

#include <map>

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

}  // namespace

// Folder is declared before Machine, and must stay so, because its path is read to build the host.
Device::Device(std::string_view language)
    : Machine{Folder.Path(), engine::Locale::FromName(language), std::make_shared<KeyringOnly>()} {}

}  // namespace playtest
