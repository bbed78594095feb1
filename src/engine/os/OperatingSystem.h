#pragma once

#include <string_view>

#include "engine/core/Service.h"
#include "engine/core/Time.h"
#include "engine/os/Credentials.h"
#include "engine/os/Host.h"
#include "engine/os/LocalNotifications.h"
#include "engine/os/Locale.h"
#include "engine/os/Preferences.h"
#include "engine/os/WorkQueue.h"

namespace engine {

// Owns the Preferences, Credentials and LocalNotifications services, and the threads that do their waiting.
class OperatingSystem : public Service<OperatingSystem> {
public:
    static constexpr std::string_view NO_DEVICE_ID = "n/a";

    explicit OperatingSystem(Host host);
    ~OperatingSystem();

    const Locale& GetLocale() const { return Machine.UserLocale; }

    // A desktop has no identifier that is both stable and secret.
    std::string_view GetDeviceID() const { return NO_DEVICE_ID; }

    // Opens a page in the browser. False for anything but an http or https address.
    bool OpenLink(std::string_view address);

    void Step(DateTime now);

private:
    void SaveChanges();

    Host Machine;
    // Three queues, so that a keyring that waits for its password holds up nothing else.
    WorkQueue DiskQueue;
    WorkQueue KeyringQueue;
    WorkQueue SessionQueue;
    Preferences Stored;
    Credentials Secrets;
    LocalNotifications Reminders;
};

}  // namespace engine
