/*
 * Implements the session's services with libsecret, libnotify and xdg-open. Secrets are found by
 * two attributes, the profile and the name, so profiles do not see each other's. The secret calls
 * block until they are answered or until GiveUp cancels them from another thread.
 */
#include <gio/gio.h>
#include <libnotify/notify.h>
#include <libsecret/secret.h>

#include <array>
#include <utility>

#include "engine/os/Desktop.h"

namespace engine {
namespace {

// These attribute names must be the same in the schema and in each call, or the stored secrets are
// not matched.
constexpr const char* PROFILE = "profile";
constexpr const char* NAME = "name";

// Holds one reference to a GObject and drops it at the end of the scope.
template <typename T>
using Owned = std::unique_ptr<T, decltype([](gpointer object) { g_object_unref(object); })>;

// A freedesktop.org session. Errors are dropped on purpose: a missing service only means doing without it.
class NativeDesktop final : public Desktop {
public:
    NativeDesktop(std::string application, std::string profile)
        : Application(std::move(application)), Profile(std::move(profile)) {}

    ~NativeDesktop() override {
        if (notify_is_initted()) notify_uninit();
    }

    void StoreSecret(const std::string& name, const std::string& secret) override {
        // The label is what a keyring manager shows to the user; lookups go by the attributes
        // alone. Storing the same profile and name again replaces the secret.
        const std::string label = Application + ": " + name;
        secret_password_store_sync(&Schema, SECRET_COLLECTION_DEFAULT, label.c_str(), secret.c_str(), Cancel.get(),
                                   nullptr, PROFILE, Profile.c_str(), NAME, name.c_str(), nullptr);
    }

    std::optional<std::string> FindSecret(const std::string& name) override {
        // The result must be released with secret_password_free. Null stands for a missing secret
        // as well as for a failed or cancelled lookup, so callers cannot tell these apart.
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
        // libnotify is started by the first notification. If that fails, this one is dropped and
        // the next one tries again.
        if (!notify_is_initted() && !notify_init(Application.c_str())) return;

        // The service reads the body as markup, and the text may hold a player's name.
        g_autofree gchar* body = g_markup_escape_text(text.c_str(), -1);
        const Owned<NotifyNotification> notification(notify_notification_new(title.c_str(), body, nullptr));
        notify_notification_set_urgency(notification.get(),
                                        importance == EImportance::High ? NOTIFY_URGENCY_NORMAL : NOTIFY_URGENCY_LOW);
        notify_notification_show(notification.get(), nullptr);
    }

    void Browse(const std::string& address) override {
        // The address is passed as a single argument, without a shell to interpret it. The list
        // must end with a null.
        const std::array<const gchar*, 3> command{"xdg-open", address.c_str(), nullptr};
        // Dropping the reference neither waits for the opener nor ends it.
        const Owned<GSubprocess> opener(g_subprocess_newv(command.data(), G_SUBPROCESS_FLAGS_STDOUT_SILENCE, nullptr));
    }

    // The cancellation is not reset, so secret calls made afterwards fail at once as well.
    void GiveUp() override { g_cancellable_cancel(Cancel.get()); }

private:
    const std::string Application;
    const std::string Profile;
    // The schema points into Application's buffer, so Application must be declared before it and
    // must not change.
    const SecretSchema Schema{
        .name = Application.c_str(),
        .flags = SECRET_SCHEMA_NONE,
        .attributes = {{PROFILE, SECRET_SCHEMA_ATTRIBUTE_STRING}, {NAME, SECRET_SCHEMA_ATTRIBUTE_STRING}}};
    const Owned<GCancellable> Cancel{g_cancellable_new()};
};

}  // namespace

std::unique_ptr<Desktop> MakeNativeDesktop(std::string application, std::string profile) {
    return std::make_unique<NativeDesktop>(std::move(application), std::move(profile));
}

}  // namespace engine
