#include "game/launch/Login.h"

#include "game/account/AccountManager.h"
#include "game/account/calls/ServerLink.h"
#include "game/account/items/Items.h"
#include "game/frame/text/Localization.h"

namespace game {

void LoadAccount(const backend::LoginResult& login, Action onLoaded, Action onFailed) {
    const Action fail = [onFailed] {
        Account().Logout();
        onFailed();
    };
    const Action finish = [onLoaded, fail] { Account().bIsInitialized ? onLoaded() : fail(); };
    const Action loadAccount = [login, finish] { Account().Initialize(login.Info, login.PlayerID, finish); };
    const auto loadCatalog = [loadAccount, fail](const auto&...) { AllItems().Initialize(loadAccount, fail); };

    // A language that could not be stored is no reason to keep the player out.
    Backend().SetLanguage(Localization::Singleton->GetLanguageCode(), loadCatalog, loadCatalog);
}

}  // namespace game
