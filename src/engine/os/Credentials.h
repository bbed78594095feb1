#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "engine/core/Service.h"
#include "engine/os/Desktop.h"
#include "engine/os/WorkQueue.h"

namespace engine {

// Secrets kept in the user's keyring. Where there is no keyring they are simply not remembered.
class Credentials : public Service<Credentials> {
public:
    Credentials(Desktop& keyring, WorkQueue& queue) : Keyring(keyring), Queue(queue) {}

    void Store(std::string_view name, std::string_view secret);
    void Remove(std::string_view name);

    // Answers in a later frame: the keyring may first ask the user to unlock it.
    void Load(std::string_view name, std::function<void(const std::optional<std::string>&)> onLoaded);

private:
    Desktop& Keyring;
    WorkQueue& Queue;
};

}  // namespace engine
