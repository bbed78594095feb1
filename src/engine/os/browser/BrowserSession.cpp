/*
 * Passes a page's desktop calls on to JavaScript functions, as C strings that end at the first
 * zero byte. The object keeps nothing between calls. A lookup is the one call that brings memory
 * back, and that memory has to be freed here.
 */
#include <cstdlib>

#include "engine/os/Desktop.h"

// In Session.js
extern "C" {
void SecretStore(const char* name, const char* secret);
char* SecretFind(const char* name);
void SecretRemove(const char* name);
void SessionNotify(const char* title, const char* text);
void SessionKeepReminding();
void SessionBrowse(const char* address);
}

namespace engine {
namespace {

// What the browser offers a page.
class BrowserSession final : public Desktop {
public:
    void StoreSecret(const std::string& name, const std::string& secret) override {
        SecretStore(name.c_str(), secret.c_str());
    }

    std::optional<std::string> FindSecret(const std::string& name) override {
        // The text is copied into the result before this frees it.
        const std::unique_ptr<char, decltype(&std::free)> secret(SecretFind(name.c_str()), std::free);
        if (!secret) return std::nullopt;
        return secret.get();
    }

    void RemoveSecret(const std::string& name) override { SecretRemove(name.c_str()); }

    // The importance is dropped, since SessionNotify takes none.
    void Notify(const std::string& title, const std::string& text, EImportance) override {
        SessionNotify(title.c_str(), text.c_str());
    }

    void KeepReminding() override { SessionKeepReminding(); }

    void Browse(const std::string& address) override { SessionBrowse(address.c_str()); }
};

}  // namespace

std::unique_ptr<Desktop> MakeNativeDesktop(std::string, const std::filesystem::path&) {
    return std::make_unique<BrowserSession>();
}

}  // namespace engine
