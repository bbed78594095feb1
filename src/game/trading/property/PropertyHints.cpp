/*
 * Works out from the account, without changing it, which properties deserve a hint, so the answers
 * must be asked for again after a purchase.
 */
#include "game/trading/property/PropertyHints.h"

#include "game/account/AccountManager.h"
#include "game/frame/Utility.h"

namespace game {

bool CanBuyWarehouse() {
    return !Account().MyWarehouse.bHasBought && Account().Level >= Account().LevelLimits.Warehouse;
}

bool CanSmuggle() {
    // A time equal to now already counts as due.
    return Account().MyWarehouse.bHasBought && Account().NextTimes.Smuggling <= Time::Now();
}

bool HasBusinessForSale() {
    return !Utility::CheckAllSet(Account().Businesses, std::ssize(Account().BusinessesData));
}

bool WantsBusiness() {
    return Account().Level >= Account().LevelLimits.BankAccount && HasBusinessForSale();
}

}  // namespace game
