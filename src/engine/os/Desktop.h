#pragma once

#include <filesystem>
#include <memory>
#include <optional>
#include <string>

namespace engine {

enum class EImportance { Low, High };

// The services of the user's session. Any may be absent or slow, so they are only ever called from a WorkQueue.
// This base class is a session that has none of them, which is what tests and play-throughs run on.
class Desktop {
public:
    virtual ~Desktop() = default;

    virtual void StoreSecret(const std::string& /*name*/, const std::string& /*secret*/) {}
    virtual std::optional<std::string> FindSecret(const std::string& /*name*/) { return std::nullopt; }
    virtual void RemoveSecret(const std::string& /*name*/) {}

    virtual void Notify(const std::string& /*title*/, const std::string& /*text*/, EImportance) {}
    // Called whenever something is scheduled: sees that it is also shown once the program has ended.
    virtual void KeepReminding() {}
    virtual void Browse(const std::string& /*address*/) {}

    // From any thread: stops waiting for a service, or for a user who may never answer the keyring's prompt.
    virtual void GiveUp() {}
};

// The real keyring, notification service and browser. Each data folder has secrets and reminders of its own.
std::unique_ptr<Desktop> MakeNativeDesktop(std::string application, const std::filesystem::path& dataFolder);

}  // namespace engine
