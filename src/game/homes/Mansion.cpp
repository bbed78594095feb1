#include "game/homes/Mansion.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/stage/ui/UIManager.h"

namespace game {

void Mansion::Prepare() {
    Safehouse::Prepare();
    ShowOwnership();
}

void Mansion::Refresh() {
    UIManager::BlackScreen();
    ShowOwnership();
    RefreshHints();
    UIManager::StartFadeOutScreen();
}

void Mansion::ShowOwnership() {
    ForSale->SetActive(!Account().bHasBoughtMansion);
    Owned->SetActive(Account().bHasBoughtMansion);
}

void Mansion::Describe(Fields& fields) {
    Safehouse::Describe(fields);
    FIELDS(ForSale, Owned);
}
REGISTER_COMPONENT(Mansion);

}  // namespace game
