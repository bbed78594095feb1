/*
 * Spins the wheel: after the penalty and cooldown checks, a weighted draw picks a section, and
 * Give hands out the prize that the tuning lists at that index. The prize's Type selects the kind
 * of reward, and its Data holds either an amount or a key, depending on that type. Each helper
 * returns the reply for its reward, to which SpinWheel adds the section.
 */
#include "rules/casino/Wheel.h"
#include "server/functions/casino/Odds.h"
#include "server/runner/Function.h"
#include "server/steps/Cooldowns.h"
#include "server/steps/Inventory.h"
#include "server/steps/Penalties.h"
#include "server/steps/Rewards.h"
#include "strings/API.h"

namespace server {
namespace {

// Each means that the week's wheel is badly set up.
constexpr int UNKNOWN_PRIZE = 0;
constexpr int UNKNOWN_CONTAINER = 1;
constexpr int UNKNOWN_VEHICLE = 2;

int AmountOf(const Prize_Json& prize) {
    return OrRefuse(FromJson<int>(ToJson(prize.Data)), UNKNOWN_PRIZE);
}

Reply GiveMoney(Call& call, EWheelResult result, std::int64_t amount) {
    call.Player.AddMoney(amount);
    return {{JsonKeys::Result, result}, {JsonKeys::Money, amount}};
}

Reply GiveContainer(Call& call, bool bIsYellow) {
    const CasinoWheel_Json& wheel = call.Tuning.CasinoWheel;
    const std::string& itemID = bIsYellow ? wheel.YellowContainer : wheel.GreenContainer;
    // Looked up before the grant, so an unknown id refuses without giving anything.
    const LootBox& container = OrRefuse(call.Items.AllLootBoxes.Find(itemID), UNKNOWN_CONTAINER);
    return {{JsonKeys::Result, bIsYellow ? EWheelResult::YellowContainer : EWheelResult::GreenContainer},
            {JsonKeys::InstanceID, Grant(call, container, 1).InstanceID}};
}

Reply GiveVehicle(Call& call, bool bIsCar) {
    const CasinoWheel_Json& wheel = call.Tuning.CasinoWheel;
    const Vehicle& vehicle =
        OrRefuse(call.Items.AllVehicles.Find(bIsCar ? wheel.Car : wheel.Motorcycle), UNKNOWN_VEHICLE);
    if (GarageRoom(call) <= 0) {
        // A full garage turns the vehicle into money: a price of 10,000 with a VehicleBuyBack of
        // 60 pays 6,000.
        return GiveMoney(call, bIsCar ? EWheelResult::MoneyForCar : EWheelResult::MoneyForMotorcycle,
                         vehicle.Price * call.Content.Get<CasinoOdds>().VehicleBuyBack / 100);
    }
    return {{JsonKeys::Result, bIsCar ? EWheelResult::Car : EWheelResult::Motorcycle},
            {JsonKeys::ItemID, vehicle.ID},
            {JsonKeys::InstanceID, Grant(call, vehicle).InstanceID}};
}

Reply Give(Call& call, const Prize_Json& prize) {
    switch (static_cast<EWheelSection>(prize.Type)) {
        case EWheelSection::Money: return GiveMoney(call, EWheelResult::Money, AmountOf(prize));
        case EWheelSection::Coins:
            call.Player.AddCoins(AmountOf(prize));
            return {{JsonKeys::Result, EWheelResult::Coins}, {JsonKeys::Coins, AmountOf(prize)}};
        case EWheelSection::Experience:
            AddExperience(call, AmountOf(prize));
            // Sends the player's new total, unlike the money and coins replies, which send the
            // amount won.
            return {{JsonKeys::Result, EWheelResult::Experience}, {JsonKeys::Experience, call.Player.Experience}};
        // Any key other than the yellow one gives the green container. In the same way, any key
        // but the car's gives the motorcycle.
        case EWheelSection::Container: return GiveContainer(call, prize.Data == YELLOW_CONTAINER_PRIZE_KEY);
        case EWheelSection::Vehicle: return GiveVehicle(call, prize.Data == CAR_PRIZE_KEY);
    }
    // Reached when Type matches no section, since the cast above does not check the number.
    Refuse(UNKNOWN_PRIZE);
}

Reply SpinWheel(Call& call) {
    RefuseWithPenalty(call);
    StartCooldownOrRefuse(call, call.Player.SpinWheel, call.Tuning.CooldownTimes.WheelSpin);

    // The index serves both lists, so the weights must stand in the same order as the week's
    // prizes. A section beyond the end of Prizes makes at throw.
    const int section = call.Luck.WeightedIndex(call.Content.Get<CasinoOdds>().WheelWeights);
    return Give(call, call.Tuning.CasinoWheel.Prizes.at(section)).With({{JsonKeys::Section, section}});
}

const Function FUNCTION{API::SpinWheel, SpinWheel};

}  // namespace
}  // namespace server
