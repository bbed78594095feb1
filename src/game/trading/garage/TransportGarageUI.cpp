/*
 * Holds what both kinds of garage share when a deal is struck: the resale price, and the closing
 * popup with its sound.
 */
#include "game/trading/garage/TransportGarageUI.h"

#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/account/items/Items.h"
#include "game/account/items/Portraits.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/ui/Prize.h"
#include "rules/trading/Transports.h"
#include "strings/Sounds.h"

namespace game {

// The price depends on the model and the account, not on the single vehicle, so two of the same
// ItemID fetch the same.
int64_t SalePriceOf(const Transport& vehicle) {
    return TransportSalePrice(Account(), AllItems().AllVehicles.At(vehicle.ItemID));
}

void ShowBought(const Vehicle& model, std::string_view popup) {
    ShowPrize({Headlines::Bought, PortraitOf(model)}, popup);
    SoundManager::PlayOneShotSFX(Sounds::Buy);
}

void ShowDone(std::string_view popup, std::string_view sound) {
    ShowOutcome(GoodNews(popup));
    SoundManager::PlayOneShotSFX(sound);
}

}  // namespace game
