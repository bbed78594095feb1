#include "game/launch/Boot.h"

#include "engine/os/Preferences.h"
#include "game/account/Notifications.h"
#include "game/account/calls/ServerLink.h"
#include "game/frame/Configurations.h"
#include "game/frame/assets/SpawnHelper.h"
#include "game/frame/text/Localization.h"
#include "strings/PlayerPreferences.h"

namespace game {
namespace {

constexpr std::string_view SERVICES = "Services";

Routine StartServices(Action onReady) {
    Localization::Singleton->Initialize();
    Localization::Singleton->LoadLocalizationFile();
    SpawnHelper::Singleton->Initialize({});
    Configurations::bMuteMusics = Preferences::Get().GetInt(PlayerPreferences::MuteMusics) == 1;
    co_await Until([] { return Localization::Singleton->bIsLanguageLoaded; });
    Notifications::Initialize();
    onReady();
}

}  // namespace

void Boot(std::unique_ptr<backend::Transport> transport, Action onReady) {
    // A callback must be copyable, and a transport is not.
    const auto waiting = std::make_shared<std::unique_ptr<backend::Transport>>(std::move(transport));
    SpawnHelper::Spawn(SERVICES, nullptr, [waiting, onReady](Object*) {
        ServerLink::Singleton->Connect(std::move(*waiting));
        Localization::Singleton->StartRoutine(StartServices(onReady));
    });
}

}  // namespace game
