#include "server/steps/Inventory.h"
#include "server/steps/Penalties.h"
#include "strings/API.h"
#include "strings/InternalData.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;

constexpr int MONEY = 0;
constexpr int COINS = 1;
constexpr std::string_view CAR = "00_004", PISTOL = "03_009", RIFLE = "03_041", BAT = "03_001";
constexpr std::string_view VEST = "05_002", DYED_PLATES = "05_009";
constexpr std::string_view BLOUSE = "08_002", DRESS = "08_001", COINS_ONLY_UNIFORM = "08_006", MENS_SHIRT = "08_022";

// Alice, rich and at the top level.
class Shops : public FunctionTest {
protected:
    Shops() { MakeVeteran(); }

    std::string Buy(std::string_view function, std::string_view itemID, int amount = 1) {
        return Require<std::string>(
            Invoke(function, {{"ItemID", itemID}, {"PaymentMethod", MONEY}, {"BuyAmount", amount}}), "InstanceID");
    }

    Json RefusedToSell(std::string_view function, std::string_view itemID, int amount = 1, int method = MONEY) {
        return Refused(function, {{"ItemID", itemID}, {"PaymentMethod", method}, {"BuyAmount", amount}});
    }

    template <class Instance>
    Instance Owned(const std::string& id) {
        std::optional<Instance> found;
        Edit([&](Call& call) { found = FindOwned<Instance>(call, id); });
        return found.value();
    }

    void ChangeVehicle(const std::string& id, const std::function<void(VehicleInstance&)>& change) {
        VehicleInstance vehicle = Owned<VehicleInstance>(id);
        change(vehicle);
        Edit([&](Call& call) { Put(call.Player, vehicle); });
    }
};

TEST_F(Shops, APurchaseTakesTheDiscountedPriceInOneCurrency) {
    Server.Tuning().Override(InternalData::DiscountWeapon, 25);
    const Player before = Me();
    const std::string pair = Buy(API::BuyWeapon, PISTOL, 2);
    EXPECT_EQ(before.GetTotalMoney() - Me().GetTotalMoney(), 2 * 2100);
    EXPECT_TRUE(Owned<WeaponInstance>(pair).bIsDualWield);
    EXPECT_EQ(Me().Coins, before.Coins);

    const std::int64_t money = Me().GetTotalMoney();
    Invoke(API::BuyVehicle, {{"ItemID", CAR}, {"PaymentMethod", COINS}});
    EXPECT_EQ(before.Coins - Me().Coins, Items().AllVehicles.At(CAR).Coins);
    EXPECT_EQ(Me().GetTotalMoney(), money);
    EXPECT_EQ(GarageCount(Me()), 2);
}

TEST_F(Shops, WhatCannotBeBoughtIsRefusedWithItsOwnCode) {
    Buy(API::BuyWeapon, BAT);
    Buy(API::BuyWeapon, PISTOL);
    Buy(API::BuyGear, VEST);
    Buy(API::BuyClothes, BLOUSE);
    const struct {
        std::string_view Function, ItemID;
        int Amount, Code;
    } cases[] = {
        {API::BuyVehicle, "nothing", 1, 2},  {API::BuyVehicle, PISTOL, 1, 3},
        {API::BuyVehicle, "00_052", 1, 4},   {API::BuyWeapon, RIFLE, -1, 1},
        {API::BuyWeapon, RIFLE, 0, 1},       {API::BuyWeapon, RIFLE, 3, 1},
        {API::BuyWeapon, RIFLE, 2, 6},       {API::BuyWeapon, PISTOL, 2, 6},
        {API::BuyWeapon, BAT, 1, 6},         {API::BuyAmmo, PISTOL, -5, 1},
        {API::BuyAmmo, RIFLE, 1, 2},         {API::BuyAmmo, BAT, 1, 3},
        {API::BuyGear, VEST, 1, 2},          {API::BuyGear, "nothing", 1, 3},
        {API::BuyGear, CAR, 1, 4},           {API::BuyClothes, BLOUSE, 1, 2},
        {API::BuyClothes, MENS_SHIRT, 1, 4}, {API::BuyClothes, COINS_ONLY_UNIFORM, 1, 6},
    };
    for (const auto& [function, itemID, amount, code] : cases) {
        EXPECT_EQ(RefusedToSell(function, itemID, amount), code) << function << ' ' << itemID << ' ' << amount;
    }

    Edit([](Call& call) { call.Player.Experience = 0; });
    EXPECT_EQ(RefusedToSell(API::BuyVehicle, CAR), 5);
    EXPECT_EQ(RefusedToSell(API::BuyWeapon, RIFLE), 5);
    EXPECT_EQ(RefusedToSell(API::BuyAmmo, PISTOL), 5);
    EXPECT_EQ(RefusedToSell(API::BuyGear, DYED_PLATES), 6);
}

TEST_F(Shops, TheBrokeAreToldOnlyOfTheCurrencyThatFellShortAndTheJailedOfTheirSentence) {
    Edit([](Call& call) { call.Player.Money = {.Cash = 7}, call.Player.Bank = 0, call.Player.Coins = 3; });
    EXPECT_EQ(RefusedToSell(API::BuyVehicle, CAR), JsonObject({{"Cash", 7}, {"Safe", 0}, {"Bank", 0}}));
    EXPECT_EQ(RefusedToSell(API::BuyVehicle, CAR, 1, COINS), JsonObject({{"Coins", 3}}));

    Edit([](Call& call) { SendToJail(call.Player, call.Now, {.Seconds = 60}); });
    EXPECT_TRUE(RefusedToSell(API::BuyGear, VEST).as_object().contains("Penalty"));
}

TEST_F(Shops, TheHomeAndTheMagazineHoldOnlySoMuch) {
    Edit([](Call& call) {
        while (GarageRoom(call) > 0) Grant(call, call.Items.AllVehicles.At(CAR));
        while (ArmoryRoom(call) > 1) Grant(call, call.Items.AllWeapons.At(BAT));
    });
    EXPECT_EQ(RefusedToSell(API::BuyVehicle, CAR), 6);
    EXPECT_EQ(RefusedToSell(API::BuyWeapon, PISTOL, 2), 7);
    Buy(API::BuyWeapon, PISTOL);

    EXPECT_EQ(Invoke(API::BuyAmmo, {{"ItemID", PISTOL}, {"PaymentMethod", MONEY}, {"BuyAmount", 190}}), 6);
    EXPECT_EQ(RefusedToSell(API::BuyAmmo, PISTOL, 11), JsonObject({{"CurrentAmmo", 190}, {"Remaining", 10}}));
}

TEST_F(Shops, NobodyActsOnAnotherPlayersItemOrOnOneOfTheWrongClass) {
    const Session bob = AddPlayer("Bob");
    Server.MakeVeteran(bob.PlayerID);
    const Player theirs = Server.Read(bob.PlayerID);
    const std::string blouse = Buy(API::BuyClothes, BLOUSE);

    for (const auto function : {API::SellVehicle, API::RepairVehicle, API::UnimpoundVehicle, API::AbandonVehicle,
                                API::LowerConditionVehicle, API::SellWeapon, API::SellGear}) {
        for (const InventoryItem& item : theirs.Inventory) {
            EXPECT_EQ(Refused(function, {{"InstanceID", item.InstanceID}, {"PaymentMethod", MONEY}}), 2) << function;
        }
        EXPECT_EQ(Refused(function, {{"InstanceID", blouse}, {"PaymentMethod", MONEY}}), 3) << function;
    }
    EXPECT_EQ(Refused(API::UpdateVehicle, {{"Vehicle", JsonObject({{"CurrentVehicle", theirs.CurrentVehicle}})}}), 3);
    EXPECT_EQ(Refused(API::UpdateWeapons, {{"Weapons", JsonObject({{"Secondary", theirs.CurrentWeapons.Secondary}})}}),
              5);
    EXPECT_EQ(ToText(Server.Read(bob.PlayerID)), ToText(theirs));
}

TEST_F(Shops, AnImpoundedVehicleIsOnlyReleasedOrAbandoned) {
    const std::string car = Buy(API::BuyVehicle, CAR);
    const Arguments withMoney{{"InstanceID", car}, {"PaymentMethod", MONEY}};
    EXPECT_EQ(Refused(API::AbandonVehicle, withMoney), 4);
    EXPECT_EQ(Refused(API::UnimpoundVehicle, withMoney), 4);

    ChangeVehicle(car, [&](auto& vehicle) { vehicle.Impound(Server.Now() + 10min, {900, 4}); });
    const Json held = JsonObject({{"ImpoundTime", 10min}, {"Money", 900}, {"Coins", 4}});
    EXPECT_EQ(Refused(API::SellVehicle, withMoney), held);
    EXPECT_EQ(Refused(API::RepairVehicle, withMoney), held);
    EXPECT_EQ(Refused(API::UpdateVehicle, {{"Vehicle", JsonObject({{"CurrentVehicle", car}})}}), held);
    EXPECT_EQ(Refused(API::UnimpoundVehicle, withMoney), JsonObject({{"Time", 10min}}));

    Server.Skip(10min);
    const std::int64_t money = Me().GetTotalMoney();
    EXPECT_EQ(Invoke(API::UnimpoundVehicle, withMoney), 5);
    EXPECT_EQ(money - Me().GetTotalMoney(), 900);
    EXPECT_FALSE(Owned<VehicleInstance>(car).bIsImpounded);
}

TEST_F(Shops, NothingIsChargedForWorkThatIsNotNeeded) {
    const Arguments mine{{"InstanceID", Me().CurrentVehicle}, {"PaymentMethod", MONEY}};
    EXPECT_EQ(Refused(API::RepairVehicle, mine), 4);
    EXPECT_EQ(Refused(API::LowerConditionVehicle, mine), 4);
}

TEST_F(Shops, ANicknameHasThreeToTenCharacters) {
    const std::string car = *Me().CurrentVehicle;
    const auto named = [&](std::string_view nickname) {
        return JsonObject({{"CurrentVehicle", car}, {"CurrentVehicleNickname", nickname}});
    };
    for (const auto bad : {"", "ab", "elevenchars", "two\nlines", "😀😀😀😀😀😀"}) {
        EXPECT_EQ(Refused(API::UpdateVehicle, {{"Vehicle", named(bad)}}), 1) << bad;
    }
    for (const auto good : {"abc", "ğüşçöğüşçö", "007"}) {
        EXPECT_EQ(Invoke(API::UpdateVehicle, {{"Vehicle", named(good)}}), 5);
        EXPECT_EQ(Owned<VehicleInstance>(car).Nickname, good);
    }
    Invoke(API::UpdateVehicle, {{"Vehicle", named("0")}});
    EXPECT_FALSE(Owned<VehicleInstance>(car).Nickname);
    EXPECT_EQ(Invoke(API::UpdateVehicle, {{"Vehicle", "0"}}), 5);
    EXPECT_FALSE(Me().CurrentVehicle);
}

TEST_F(Shops, GearGoesOnlyInItsOwnSlotAndSetsTheArmor) {
    const std::string vest = Buy(API::BuyGear, VEST), plates = Buy(API::BuyGear, DYED_PLATES);
    EXPECT_EQ(Refused(API::UpdateGear, {{"Gear", JsonObject({{"FaceArmor", vest}, {"FaceArmorColor", 0}})}}), 2);
    EXPECT_EQ(Refused(API::UpdateGear, {{"Gear", JsonObject({{"Vest", vest}, {"VestColor", 0x1000000}})}}), 1);

    const Json both = JsonObject(
        {{"Vest", vest}, {"VestColor", 0xFF0000}, {"ArmProtector", plates}, {"ArmProtectorColor", 0xFF0000}});
    EXPECT_EQ(Invoke(API::UpdateGear, {{"Gear", both}}), 11);
    EXPECT_EQ(Owned<GearInstance>(vest).GearColor, WHITE_COLOR_CODE);
    EXPECT_EQ(Owned<GearInstance>(plates).GearColor, 0xFF0000);
    EXPECT_EQ(Me().ArmorPoints, Items().AllGear.At(VEST).Armor + Items().AllGear.At(DYED_PLATES).Armor);

    EXPECT_EQ(Invoke(API::SellGear, {{"InstanceID", vest}}), 8);
    EXPECT_EQ(Me().ArmorPoints, Items().AllGear.At(DYED_PLATES).Armor);
    EXPECT_FALSE(Me().CurrentGear.Vest);
}

TEST_F(Shops, ADressWinsOverATopAndLooksMustSuitTheGender) {
    const std::string blouse = Buy(API::BuyClothes, BLOUSE), dress = Buy(API::BuyClothes, DRESS);
    EXPECT_EQ(Refused(API::UpdateClothes, {{"Clothes", JsonObject({{"Dress", blouse}, {"DressColor", 1}})}}), 4);
    const Json both = JsonObject({{"TopClothes", blouse}, {"TopClothesColor", 1}, {"Dress", dress}, {"DressColor", 2}});
    EXPECT_EQ(Invoke(API::UpdateClothes, {{"Clothes", both}}), 10);
    EXPECT_EQ(Me().CurrentClothes.Dress, dress);
    EXPECT_FALSE(Me().CurrentClothes.TopClothes);

    for (const auto& [hair, code] : {std::pair{"Casino", 2}, {"FemaleEyeslips01", 2}, {"MaleHair02", 3}}) {
        EXPECT_EQ(
            Refused(API::UpdateCustomizations, {{"EyesLips", "FemaleEyeslips02"}, {"Hair", hair}, {"HairColor", 0}}),
            code);
    }
}

TEST_F(Shops, ACoinIsWorthTheSameWhateverItBuys) {
    const auto check = [](const auto& items) {
        for (const auto& item : items) EXPECT_EQ(item.Coins, WorthInCoins(item.Price)) << item.ID;
    };
    check(Items().AllVehicles);
    check(Items().AllWeapons);
    check(Items().AllGear);
    check(Items().AllClothes);
}

TEST_F(Shops, BuyingAndSellingAgainNeverMakesMoney) {
    const auto expectLoss = [&](const ShopItem& item, std::string_view sell, const std::function<std::string()>& buy) {
        if (!item.bIsBuyable || item.bIsCoinsOnly) return;
        MakeVeteran();
        Edit([](Call& call) { call.Player.Inventory.clear(); });
        const std::int64_t before = Me().GetTotalMoney();
        Invoke(sell, {{"InstanceID", buy()}});
        EXPECT_TRUE(Me().Inventory.empty()) << item.ID;
        EXPECT_LT(Me().GetTotalMoney(), before) << item.ID;
    };
    for (const Vehicle& vehicle : Items().AllVehicles) {
        expectLoss(vehicle, API::SellVehicle, [&] { return Buy(API::BuyVehicle, vehicle.ID); });
    }
    for (const Gear& gear : Items().AllGear)
        expectLoss(gear, API::SellGear, [&] { return Buy(API::BuyGear, gear.ID); });
    for (const Weapon& weapon : Items().AllWeapons) {
        expectLoss(weapon, API::SellWeapon, [&] {
            const std::string id = Buy(API::BuyWeapon, weapon.ID, weapon.bCanDualWield ? 2 : 1);
            Invoke(API::BuyAmmo, {{"ItemID", weapon.ID}, {"PaymentMethod", MONEY}, {"BuyAmount", weapon.MaxAmmo}});
            return id;
        });
    }
}

}  // namespace
}  // namespace server
