/*
 * Serves the desktop calls through the keyring, the session bus and xdg-open. Secrets are filed
 * under the data folder and a name, so that profiles stay apart. Notifications and reminders share
 * one bus connection, opened at first need. The blocking keyring and bus calls made here share one
 * cancellable, which GiveUp triggers to end their waiting.
 */
#include <gio/gio.h>
#include <libsecret/secret.h>

#include <array>
#include <utility>

#include "engine/os/Desktop.h"
#include "engine/os/desktop/Folders.h"
#include "engine/os/desktop/StandIn.h"

namespace engine {
namespace {

constexpr const char* PROFILE = "profile";
constexpr const char* NAME = "name";

template <typename T>
using Owned = std::unique_ptr<T, decltype([](gpointer object) { g_object_unref(object); })>;

// A freedesktop.org session. Errors are dropped on purpose: a missing service only means doing without it.
class NativeDesktop final : public Desktop {
public:
    NativeDesktop(std::string application, const std::filesystem::path& dataFolder)
        : Application(std::move(application)), Profile(dataFolder), Reminder(Application, dataFolder) {}

    void StoreSecret(const std::string& name, const std::string& secret) override {
        const std::string label = Application + ": " + name;
        // Replaces a secret stored earlier under the same profile and name. The last null ends the
        // list of attributes.
        secret_password_store_sync(&Schema, SECRET_COLLECTION_DEFAULT, label.c_str(), secret.c_str(), Cancel.get(),
                                   nullptr, PROFILE, Profile.c_str(), NAME, name.c_str(), nullptr);
    }

    std::optional<std::string> FindSecret(const std::string& name) override {
        // Absent, refused and cancelled all give null, so the caller cannot tell them apart. The
        // memory comes from libsecret, whose own function has to free it.
        const std::unique_ptr<gchar, decltype(&secret_password_free)> secret(
            secret_password_lookup_sync(&Schema, Cancel.get(), nullptr, PROFILE, Profile.c_str(), NAME, name.c_str(),
                                        nullptr),
            secret_password_free);
        if (!secret) return std::nullopt;
        return secret.get();
    }

    void RemoveSecret(const std::string& name) override {
        secret_password_clear_sync(&Schema, Cancel.get(), nullptr, PROFILE, Profile.c_str(), NAME, name.c_str(),
                                   nullptr);
    }

    void Notify(const std::string& title, const std::string& text, EImportance importance) override {
        if (!Connect()) return;
        // The service reads the body as markup, and the text may hold a player's name.
        g_autofree gchar* body = g_markup_escape_text(text.c_str(), -1);
        const std::string icon = ShareFolder() / "icon.png";
        // The call below takes over this floating reference, so it is not released here. The 0
        // asks for a new notification instead of replacing one.
        GVariant* notification = g_variant_new_parsed(
            "(%s, uint32 0, %s, %s, %s, @as [], {'urgency': <%y>, 'desktop-entry': <%s>}, -1)", Application.c_str(),
            icon.c_str(), title.c_str(), body, importance == EImportance::High ? 1 : 0, Application.c_str());
        GVariant* id =
            g_dbus_connection_call_sync(Bus.get(), "org.freedesktop.Notifications", "/org/freedesktop/Notifications",
                                        "org.freedesktop.Notifications", "Notify", notification, nullptr,
                                        G_DBUS_CALL_FLAGS_NONE, -1, Cancel.get(), nullptr);
        if (id) g_variant_unref(id);
    }

    void KeepReminding() override {
        if (Connect()) Reminder.Employ(Bus.get());
    }

    // The address travels as one argument and not as part of a command line, so a space or an
    // ampersand in it needs no quoting. Releasing the handle does not end the child.
    void Browse(const std::string& address) override {
        const std::array<const gchar*, 3> command{"xdg-open", address.c_str(), nullptr};
        const Owned<GSubprocess> opener(g_subprocess_newv(command.data(), G_SUBPROCESS_FLAGS_STDOUT_SILENCE, nullptr));
    }

    // The cancellable is not reset, so later calls that take it fail at once too.
    void GiveUp() override { g_cancellable_cancel(Cancel.get()); }

private:
    // After a failure, the next call tries to connect again.
    bool Connect() {
        if (!Bus) Bus.reset(g_bus_get_sync(G_BUS_TYPE_SESSION, Cancel.get(), nullptr));
        return Bus != nullptr;
    }

    const std::string Application;
    const std::string Profile;
    const StandIn Reminder;
    // Points into Application, which therefore has to be declared before it and stay unchanged.
    const SecretSchema Schema{
        .name = Application.c_str(),
        .flags = SECRET_SCHEMA_NONE,
        .attributes = {{PROFILE, SECRET_SCHEMA_ATTRIBUTE_STRING}, {NAME, SECRET_SCHEMA_ATTRIBUTE_STRING}}};
    const Owned<GCancellable> Cancel{g_cancellable_new()};
    // The name that Employ requests belongs to this connection, and would be given up if it
    // closed.
    Owned<GDBusConnection> Bus;
};

}  // namespace

std::unique_ptr<Desktop> MakeNativeDesktop(std::string application, const std::filesystem::path& dataFolder) {
    return std::make_unique<NativeDesktop>(std::move(application), dataFolder);
}

}  // namespace engine
