/*
 * Shows the warehouse as bought or for sale and sets its hints, both from the account's bHasBought
 * flag. That flag must therefore be set before Refresh is called, which redoes the objects and
 * hints and then starts the fade.
 */
#include "game/trading/property/Warehouse.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/stage/ui/UIManager.h"
#include "game/trading/property/PropertyHints.h"

namespace game {

void Warehouse::Prepare() {
    Bought->SetActive(Account().MyWarehouse.bHasBought);
    NotBought->SetActive(!Account().MyWarehouse.bHasBought);
}

void Warehouse::Refresh() {
    Prepare();
    RefreshHints();
    UIManager::StartFadeOutScreen();
}

void Warehouse::RefreshHints() {
    BuyHint->SetActive(CanBuyWarehouse());
    for (const Ref<Object>& hint : SmugglingHints) hint->SetActive(CanSmuggle());
}

void Warehouse::Describe(Fields& fields) {
    Place::Describe(fields);
    FIELDS(Bought, NotBought, BuyHint, SmugglingHints);
}
REGISTER_COMPONENT(Warehouse);

}  // namespace game
