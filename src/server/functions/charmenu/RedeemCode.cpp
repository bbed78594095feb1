#include <algorithm>

#include "rules/charmenu/MenuCodes.h"
#include "server/functions/charmenu/GiftCodes.h"
#include "server/runner/Function.h"
#include "server/steps/Inventory.h"

namespace server {
namespace {

constexpr int UNKNOWN_GIFT = 3;
constexpr int GARAGE_FULL = 4;
constexpr int ALREADY_HAVE = 5;
constexpr int ARMORY_FULL = 6;
constexpr int TOO_MANY_TRIES = 7;

// The codes that a player has had, and the wrong guesses that count until `GuessesExpire`.
struct Redemptions {
    static constexpr std::string_view KEY = "GiftCodes";

    std::vector<std::string> Used;
    int WrongGuesses = 0;
    DateTime GuessesExpire;
};
BOOST_DESCRIBE_STRUCT(Redemptions, (), (Used, WrongGuesses, GuessesExpire))

Reply GiveVehicle(Call& call, const Vehicle& vehicle) {
    RefuseIf(GarageRoom(call) < 1, GARAGE_FULL);
    const std::string instanceID = Grant(call, vehicle).InstanceID;
    if (vehicle.Type == EVehicleType::Car) {
        return {{JsonKeys::CarItemID, vehicle.ID}, {JsonKeys::CarInstanceID, instanceID}};
    }
    return {{JsonKeys::MotorcycleItemID, vehicle.ID}, {JsonKeys::MotorcycleInstanceID, instanceID}};
}

Reply GiveWeapon(Call& call, const Weapon& weapon) {
    const auto owned = FindOwnedItem<WeaponInstance>(call, weapon.ID);
    RefuseIf(owned && (!weapon.bCanDualWield || owned->bIsDualWield), ALREADY_HAVE);
    RefuseIf(ArmoryRoom(call) < 1, ARMORY_FULL);
    return {{JsonKeys::WeaponItemID, weapon.ID}, {JsonKeys::WeaponInstanceID, Grant(call, weapon).InstanceID}};
}

Reply Give(Call& call, const GiftCode& gift) {
    if (gift.Money > 0) return {{JsonKeys::Money, call.Player.AddMoney(gift.Money)}};
    if (gift.Coins > 0) return {{JsonKeys::Coins, call.Player.AddCoins(gift.Coins)}};
    if (const Vehicle* vehicle = call.Items.AllVehicles.Find(gift.ItemID)) return GiveVehicle(call, *vehicle);
    return GiveWeapon(call, OrRefuse(call.Items.AllWeapons.Find(gift.ItemID), UNKNOWN_GIFT));
}

Reply RedeemCode(Call& call) {
    const std::string code = call.Arguments.Text("Code");
    const auto& tuning = call.Content.Get<GiftTuning>();
    auto history = call.Player.Recall<Redemptions>().value_or(Redemptions{});
    if (history.GuessesExpire <= call.Now) {
        history.WrongGuesses = 0;
        history.GuessesExpire = call.Now + std::chrono::minutes{tuning.GuessMinutes};
    }

    // Before the code is looked at, so that the answer gives nothing away.
    RefuseIf(history.WrongGuesses >= tuning.WrongGuesses, TOO_MANY_TRIES);
    RefuseIf(std::ranges::count(history.Used, code) > 0, GIFT_CODE_ALREADY_USED);

    const auto gift = std::ranges::find(tuning.Codes, code, &GiftCode::Code);
    if (gift == tuning.Codes.end()) {
        ++history.WrongGuesses;
        call.Player.Remember(history);
        return WRONG_GIFT_CODE;
    }
    history.Used.push_back(code);
    call.Player.Remember(history);
    return Give(call, *gift);
}

const Function FUNCTION{API::RedeemCode, RedeemCode};

}  // namespace
}  // namespace server
