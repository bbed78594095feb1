/*
 * Tests buying and keeping property: the warehouse, businesses, the vehicles of a player's
 * warehouse and those of a gang's garage. Each test walks through the refusals by changing one
 * condition at a time, then makes the purchase or sale and compares the balance. Payment method 0
 * takes money and 1 takes coins. The order of the refusals matters, because several conditions
 * often fail at once and the test expects a particular one to be reported.
 */
#include "rules/Property.h"

#include "rules/trading/Transports.h"
#include "server/gang/GangTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;

constexpr std::string_view VAN = "02_001";
constexpr std::string_view LARGEST_LORRY = "02_004";
// Has to match the price in the game's content, because the expected balances and the fifth that a
// sale brings, 3,600, are worked out from it.
constexpr std::int64_t VAN_PRICE = 18'000;

using PropertyTest = FunctionTest;

TEST_F(PropertyTest, TheWarehouseIsSoldOnceFromItsLevelAtTheDaysPrice) {
    using namespace BuyWarehouseReply;
    Server.Tuning().Override("WarehousePrice", JsonObject({{"Money", 1}, {"Coins", 200}}));
    Server.Tuning().Override("DiscountProperty", 25);
    EXPECT_EQ(Refused(API::BuyWarehouse, {{"PaymentMethod", 1}}), LEVEL_TOO_LOW);
    MakeVeteran();
    const int coins = Me().Coins;
    EXPECT_EQ(Invoke(API::BuyWarehouse, {{"PaymentMethod", 1}}), BOUGHT);
    // 200 coins less 25 percent.
    EXPECT_EQ(coins - Me().Coins, 150);
    EXPECT_EQ(Refused(API::BuyWarehouse, {{"PaymentMethod", 1}}), ALREADY_BOUGHT);
}

TEST_F(PropertyTest, ABusinessIsAskedForByIndexAndOwnedByItsPlaceInTheOrderOfPrice) {
    using namespace BuyBusinessReply;
    // The indexes have a gap at 1, and the list is not sorted by price, so that index, position
    // and rank in price all differ for the cheap one.
    const Businesses_Json listed{
        {{.Name = "dear", .Price = 300, .PriceCoins = 1, .Capacity = 70, .Index = 0, .Unlock = 21},
         {.Name = "cheap", .Price = 100, .PriceCoins = 1, .Capacity = 50, .Index = 2}}};
    Server.Tuning().Override("Businesses", ToJson(listed));
    MakeVeteran();
    const Player before = Me();
    EXPECT_EQ(Refused(API::BuyBusiness, {{"Index", 1}, {"PaymentMethod", 0}}), NO_SUCH_BUSINESS);
    // The veteran's level is still below the 21 that this one unlocks at.
    EXPECT_EQ(Refused(API::BuyBusiness, {{"Index", 0}, {"PaymentMethod", 0}}), LEVEL_TOO_LOW);
    EXPECT_EQ(Invoke(API::BuyBusiness, {{"Index", 2}, {"PaymentMethod", 0}}), BOUGHT);
    EXPECT_EQ(Refused(API::BuyBusiness, {{"Index", 2}, {"PaymentMethod", 0}}), ALREADY_BOUGHT);
    // The cheap one is first in order of price. Its index 2 or its second position in the list
    // would have been recorded differently.
    EXPECT_EQ(Me().Businesses, 1);
    EXPECT_EQ(Me().Deposit.Limit, before.Deposit.Limit + 50);
    EXPECT_EQ(Me().GetTotalMoney(), before.GetTotalMoney() - 100);
}

TEST_F(PropertyTest, TheWarehousesGarageTakesOnlyTransportsThatTheLevelAndTheRoomAllow) {
    using namespace WarehouseBuyVehicleReply;
    const auto refused = [&](std::string_view item) {
        return Refused(API::WarehouseBuyVehicle, {{"ItemID", item}, {"PaymentMethod", 0}});
    };
    EXPECT_EQ(refused(VAN), NO_WAREHOUSE);
    Edit([](Call& call) { call.Player.bWarehouse = true; });
    EXPECT_EQ(refused("00_001"), WRONG_ITEM);
    EXPECT_EQ(refused(LARGEST_LORRY), LEVEL_TOO_LOW);
    // A refusal for lack of money is an object with the sum, not a bare code.
    EXPECT_TRUE(refused(VAN).as_object().contains("Cash"));
    // Fills the garage with blank vehicles. The player still has too little money, so this also
    // shows that room is checked before payment.
    Edit([](Call& call) { call.Player.WarehouseGarage.Vehicles.resize(call.Tuning.WarehouseData.GarageLimit); });
    EXPECT_EQ(refused(VAN), GARAGE_FULL);
}

TEST_F(PropertyTest, AnImpoundedVanCannotBeSoldAndTakesCoinsUntilItsTimeIsUp) {
    using namespace WarehouseVehicleReply;
    MakeVeteran();
    Edit([](Call& call) {
        call.Player.bWarehouse = true;
        for (const char* id : {"a", "b"}) {
            // Both vans are held for a minute, with a fee of 500 in money or 2 in coins.
            call.Player.WarehouseGarage.Vehicles.push_back({id, std::string{VAN}, true, call.Now + 1min, {500, 2}});
        }
    });
    const Player before = Me();
    EXPECT_EQ(Refused(API::WarehouseSellVehicle, {{"ID", "a"}}).at("Fee"), 500);
    // Money is not accepted before the time is up, but coins are.
    EXPECT_EQ(Refused(API::WarehouseUnimpoundVehicle, {{"ID", "a"}, {"PaymentMethod", 0}}), 1);
    EXPECT_EQ(Invoke(API::WarehouseUnimpoundVehicle, {{"ID", "a"}, {"PaymentMethod", 1}}), DONE);
    EXPECT_EQ(Refused(API::WarehouseUnimpoundVehicle, {{"ID", "a"}, {"PaymentMethod", 1}}), NOT_IMPOUNDED);
    EXPECT_EQ(Refused(API::WarehouseAbandonVehicle, {{"ID", "a"}}), NOT_IMPOUNDED);
    EXPECT_EQ(Invoke(API::WarehouseSellVehicle, {{"ID", "a"}}), DONE);
    EXPECT_EQ(Refused(API::WarehouseSellVehicle, {{"ID", "a"}}), NOT_FOUND);

    Server.Skip(1min);
    // The end of the minute does not release the van by itself. It still has to be bought out, now
    // also with money.
    EXPECT_TRUE(Refused(API::WarehouseSellVehicle, {{"ID", "b"}}).is_object());
    EXPECT_EQ(Invoke(API::WarehouseUnimpoundVehicle, {{"ID", "b"}, {"PaymentMethod", 0}}), DONE);
    // Van a was sold for 18,000 / 5 = 3,600 and van b released for 500, so the balance rises by
    // 3,100. The 2 coins went on van a.
    EXPECT_EQ(Me().GetTotalMoney(), before.GetTotalMoney() + VAN_PRICE / 5 - 500);
    EXPECT_EQ(Me().Coins, before.Coins - 2);
}

class GangGarageTest : public GangTest {
protected:
    GangGarageTest() {
        EditWolves([](Gang& gang) { gang.Level = 2; });
    }

    // For replies that are objects with the code under Result. Some refusals are bare codes and
    // cannot be read this way.
    Json ResultOf(std::string_view function, std::string_view id) {
        return Invoke(function, {{"ID", id}}).at("Result");
    }
};

TEST_F(GangGarageTest, TheSafeBuysForThoseWhoMayUntilTheGarageIsFull) {
    using namespace GangBuyVehicleReply;
    EXPECT_EQ(InvokeAs(Bob, API::GangBuyVehicle, {{"ItemID", VAN}}), FORBIDDEN);
    EXPECT_EQ(Refused(API::GangBuyVehicle, {{"ItemID", "00_001"}}), WRONG_ITEM);
    EXPECT_EQ(Refused(API::GangBuyVehicle, {{"ItemID", VAN}}).at("Result"), SAFE_SHORT);
    EditWolves([](Gang& gang) {
        // Enough for two vans, so the second one is refused only for lack of room: three blanks
        // and the first purchase fill the garage.
        gang.Safe.Money = 2 * VAN_PRICE;
        gang.Garage.Vehicles.resize(3);
    });
    EXPECT_EQ(Invoke(API::GangBuyVehicle, {{"ItemID", VAN}}).at("Money"), VAN_PRICE);
    EXPECT_EQ(Refused(API::GangBuyVehicle, {{"ItemID", VAN}}).at("Result"), GARAGE_FULL);
}

TEST_F(GangGarageTest, AnImpoundedVehicleWaitsForItsTimeAndThenForItsFee) {
    EditWolves([&](Gang& gang) {
        gang.Garage.Vehicles = {{"a", std::string{VAN}, {}, true, Server.Now() + 1min, 10'001}};
    });
    EXPECT_EQ(InvokeAs(Bob, API::GangAbandonVehicle, {{"ID", "a"}}), GangVehicleReply::FORBIDDEN);
    // The remaining minute, in milliseconds.
    EXPECT_EQ(Invoke(API::GangUnimpoundVehicle, {{"ID", "a"}}).at("Time"), 60'000);
    Server.Skip(1min);
    EXPECT_EQ(ResultOf(API::GangSellVehicle, "a"), GangSellVehicleReply::IMPOUNDED);
    EXPECT_EQ(ResultOf(API::GangUnimpoundVehicle, "a"), GangUnimpoundReply::SAFE_SHORT);

    // Exactly the fee, so the release must succeed and empties the safe. That leaves room for the
    // whole 3,600 from the sale.
    EditWolves([](Gang& gang) { gang.Safe = {.Money = 10'001, .Level = 1, .Capacity = 10'001}; });
    EXPECT_EQ(ResultOf(API::GangUnimpoundVehicle, "a"), GangUnimpoundReply::RELEASED);
    EXPECT_EQ(ResultOf(API::GangAbandonVehicle, "a"), GangAbandonReply::NOT_IMPOUNDED);
    EXPECT_EQ(Invoke(API::GangSellVehicle, {{"ID", "a"}}).at("Money"), VAN_PRICE / 5);
    EXPECT_EQ(ResultOf(API::GangSellVehicle, "a"), GangVehicleReply::NOT_FOUND);
}

}  // namespace
}  // namespace server
