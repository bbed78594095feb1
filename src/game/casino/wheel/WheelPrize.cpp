/*
 * Turns the server's reply into a prize and later gives it to the player. Claim adds a container
 * or vehicle to the account at once but merely notes an amount, and Present books that amount or
 * announces the item. Present tells the two apart by Announcement, which Claim fills for items
 * alone.
 */
#include "game/casino/wheel/WheelPrize.h"

#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/account/items/Portraits.h"
#include "game/frame/ui/Prize.h"
#include "game/stage/ui/UIManager.h"
#include "rules/items/Catalog.h"
#include "strings/Popup.h"

namespace game {

std::optional<WheelPrize> WheelPrize::Claim(const Reply& reply) {
    if (!reply.ResultCode()) return std::nullopt;
    const auto type = static_cast<EWheelResult>(*reply.ResultCode());

    const auto amount = [&](std::string_view key) { return WheelPrize{type, reply.Require<int64_t>(key)}; };
    const auto container = [&](std::string_view itemID, std::string_view announcement) {
        Account().NewLootBoxFromID(itemID, reply.Require<std::string>(JsonKeys::InstanceID), 1);
        return WheelPrize{.Type = type, .Announcement = announcement, .Picture = PortraitOfContainer(itemID)};
    };
    const auto vehicle = [&](std::string_view announcement) {
        const auto& won = Account().NewVehicle(reply.Require<std::string>(JsonKeys::ItemID),
                                               reply.Require<std::string>(JsonKeys::InstanceID));
        return WheelPrize{.Type = type, .Announcement = announcement, .Picture = PortraitOf(*won.Definition)};
    };

    using enum EWheelResult;
    switch (type) {
        case Money:
        case MoneyForCar:
        case MoneyForMotorcycle: return amount(JsonKeys::Money);
        case Coins: return amount(JsonKeys::Coins);
        case Experience: return amount(JsonKeys::Experience);
        case YellowContainer: return container(Catalog::YELLOW_CONTAINER_ID, PopupKeys::CasinoWheelYellowContainer);
        case GreenContainer: return container(Catalog::GREEN_CONTAINER_ID, PopupKeys::CasinoWheelGreenContainer);
        case Car: return vehicle(PopupKeys::CasinoWheelCar);
        case Motorcycle: return vehicle(PopupKeys::CasinoWheelMotorcycle);
    }
    // Reached by a code that is none of the enum's values, since the cast accepts it unchecked.
    // The account has not been touched then.
    return std::nullopt;
}

void WheelPrize::Present(const Action& onDone) const {
    if (!Announcement.empty()) return ShowPrize({Headlines::Won, Picture}, Announcement, onDone);

    // What is neither coins nor experience is money, for all three money types: 5000 with
    // MoneyForCar goes to UpdateMoney.
    if (Type == EWheelResult::Coins) {
        Account().UpdateCoins(static_cast<int>(Amount));
    } else if (Type != EWheelResult::Experience) {
        Account().UpdateMoney(Amount);
    } else if (Account().SyncExperience(static_cast<int>(Amount))) {
        // The condition above has already handed over the experience; its answer only decides
        // whether the level-up screen appears.
        UIManager::ShowLoading();
        UIManager::SpawnLevelUpUI({});
    }
    onDone();
}

}  // namespace game
