#include "engine/os/desktop/StandIn.h"

#include <fmt/format.h>
#include <gio/gio.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <optional>

#include "engine/os/Host.h"
#include "engine/os/OperatingSystem.h"

namespace engine {
namespace {

using namespace std::chrono_literals;

// A timer stands still while the machine sleeps, so the clock is looked at now and then.
constexpr TimeSpan LONGEST_NAP = 30s;

std::string ThisProgram() {
    return std::filesystem::read_symlink("/proc/self/exe");
}

// As the command line of a desktop entry wants it.
std::string Quote(std::string_view argument) {
    std::string quoted = "\"";
    for (const char c : argument) {
        if (std::string_view("\"`$\\").find(c) != std::string_view::npos) quoted += '\\';
        if (c == '%') quoted += '%';
        quoted += c;
    }
    return quoted + '"';
}

// Waits for the name, and then shows what is left. Before that it reads nothing, since the program may still change it.
class Watch {
public:
    Watch(Host host, const std::string& name) : Machine(std::move(host)) {
        const auto onOwned = [](GDBusConnection*, const gchar*, gpointer watch) {
            static_cast<Watch*>(watch)->Begin();
        };
        // Besides when the program takes it, this is called when the name has to be queued for, and without a session.
        const auto onNotOwned = [](GDBusConnection* bus, const gchar*, gpointer watch) {
            auto& self = *static_cast<Watch*>(watch);
            if (self.bIsInCharge || !bus) g_main_loop_quit(self.Loop);
            self.bIsInCharge = false;
        };
        g_bus_own_name(G_BUS_TYPE_SESSION, name.c_str(), G_BUS_NAME_OWNER_FLAGS_ALLOW_REPLACEMENT, nullptr, onOwned,
                       onNotOwned, this, nullptr);
        g_main_loop_run(Loop);
    }

    bool IsNoneLeft() const { return bIsInCharge && LocalNotifications::Get().GetPending().empty(); }

private:
    void Begin() {
        bIsInCharge = true;
        System.emplace(Machine);
        // The first step drops whatever is due. Here that is late, but still wanted.
        System->Step({});
        Step();
    }

    // It stays for a while after the last, since the session's services may still be starting.
    void Step() {
        if (IsNoneLeft()) return g_main_loop_quit(Loop);
        const DateTime now = std::chrono::floor<TimeSpan>(std::chrono::system_clock::now());
        System->Step(now);

        TimeSpan nap = LONGEST_NAP;
        for (const auto& [id, pending] : LocalNotifications::Get().GetPending()) {
            nap = std::min(nap, pending.FireTime - now);
        }
        const auto onWake = [](gpointer watch) -> gboolean {
            static_cast<Watch*>(watch)->Step();
            return G_SOURCE_REMOVE;
        };
        g_timeout_add(static_cast<guint>(nap.count()), onWake, this);
    }

    GMainLoop* const Loop = g_main_loop_new(nullptr, false);
    const Host Machine;
    std::optional<OperatingSystem> System;
    bool bIsInCharge = false;
};

}  // namespace

StandIn::StandIn(std::string_view application, const std::filesystem::path& dataFolder)
    : Application(application), DataFolder(dataFolder) {
    g_autofree gchar* digest = g_compute_checksum_for_string(G_CHECKSUM_SHA256, DataFolder.c_str(), -1);
    BusName = fmt::format("{}.Reminders.p{:.16}", Application, digest);
}

void StandIn::Employ(GDBusConnection* bus) const {
    const int flags =
        G_BUS_NAME_OWNER_FLAGS_ALLOW_REPLACEMENT | G_BUS_NAME_OWNER_FLAGS_REPLACE | G_BUS_NAME_OWNER_FLAGS_DO_NOT_QUEUE;
    g_autoptr(GVariant) reply =
        g_dbus_connection_call_sync(bus, "org.freedesktop.DBus", "/org/freedesktop/DBus", "org.freedesktop.DBus",
                                    "RequestName", g_variant_new("(su)", BusName.c_str(), flags), G_VARIANT_TYPE("(u)"),
                                    G_DBUS_CALL_FLAGS_NONE, -1, nullptr, nullptr);
    // Any other answer means that this process already has the name, or no bus to have it on.
    constexpr guint NOW_OWNED = 1;
    guint answer = 0;
    if (reply) g_variant_get(reply, "(u)", &answer);
    if (answer != NOW_OWNED) return;

    std::string program = ThisProgram();
    std::string option = OPTION;
    std::string folder = DataFolder;
    std::array<gchar*, 4> command{program.data(), option.data(), folder.data(), nullptr};
    // Neither the terminal's end nor its Ctrl-C is meant for it.
    const auto leaveTerminal = [](gpointer) { setsid(); };
    const auto flagsOfSpawn = static_cast<GSpawnFlags>(G_SPAWN_STDOUT_TO_DEV_NULL | G_SPAWN_STDERR_TO_DEV_NULL);
    g_spawn_async("/", command.data(), nullptr, flagsOfSpawn, leaveTerminal, nullptr, nullptr, nullptr);
}

void StandIn::Work() const {
    SetStartsAtLogin(true);
    if (Watch(Host::Native(Application, DataFolder), BusName).IsNoneLeft()) SetStartsAtLogin(false);
}

void StandIn::SetStartsAtLogin(bool bStarts) const {
    const std::filesystem::path folder = std::filesystem::path(g_get_user_config_dir()) / "autostart";
    const std::filesystem::path entry = folder / (BusName + ".desktop");
    if (!bStarts) {
        std::error_code ignored;
        std::filesystem::remove(entry, ignored);
        return;
    }
    const std::string program = ThisProgram();
    const std::string command = fmt::format("{} {} {}", Quote(program), OPTION, Quote(DataFolder));
    g_autoptr(GKeyFile) file = g_key_file_new();
    const auto set = [&](const char* key, const std::string& value) {
        g_key_file_set_string(file, G_KEY_FILE_DESKTOP_GROUP, key, value.c_str());
    };
    set(G_KEY_FILE_DESKTOP_KEY_TYPE, "Application");
    set(G_KEY_FILE_DESKTOP_KEY_NAME, Application + " reminders");
    set(G_KEY_FILE_DESKTOP_KEY_TRY_EXEC, program);
    set(G_KEY_FILE_DESKTOP_KEY_EXEC, command);
    g_mkdir_with_parents(folder.c_str(), 0700);
    g_key_file_save_to_file(file, entry.c_str(), nullptr);
}

}  // namespace engine
