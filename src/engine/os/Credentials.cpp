/*
 * Passes keyring requests to a work queue, so that the caller does not wait for them. The names
 * and secrets are copied into the queued work, because the caller's views may be gone by the time
 * it runs.
 */
#include "engine/os/Credentials.h"

#include <memory>
#include <utility>

namespace engine {

void Credentials::Store(std::string_view name, std::string_view secret) {
    Queue.Post(std::bind_front(&Desktop::StoreSecret, &Keyring, std::string(name), std::string(secret)));
}

void Credentials::Remove(std::string_view name) {
    Queue.Post(std::bind_front(&Desktop::RemoveSecret, &Keyring, std::string(name)));
}

void Credentials::Load(std::string_view name, std::function<void(const std::optional<std::string>&)> onLoaded) {
    // Shared by both callbacks: the first fills it in and the second hands it to onLoaded, still
    // empty if no secret was found.
    auto secret = std::make_shared<std::optional<std::string>>();
    Queue.Post([secret, keyring = &Keyring, name = std::string(name)] { *secret = keyring->FindSecret(name); },
               [secret, onLoaded = std::move(onLoaded)] { onLoaded(*secret); });
}

}  // namespace engine
