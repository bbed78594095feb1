/*
 * Tests the two trades: a player's smuggling out of a warehouse and a gang's arms trafficking out
 * of its headquarters. Goods are bought at the latest price, stored up to a limit and delivered in
 * vehicles, and a roll of the dice decides whether the delivery is caught. Loaded dice fix that
 * roll where exact sums are checked, while the two long simulations leave it to chance and test
 * averages. Vehicles, cooldowns and stock carry over from one step to the next, so the steps
 * within a test cannot be reordered.
 */
#include "rules/trading/Trade.h"

#include <fmt/format.h>

#include "server/gang/GangTest.h"
#include "server/steps/Penalties.h"

namespace server {
namespace {

using namespace std::chrono_literals;

constexpr std::string_view SMALLEST_VAN = "02_001";
constexpr int INT_LIMIT = Fields::INT_LIMIT;

class SmugglingTest : public FunctionTest {
protected:
    // Smuggling needs a warehouse, which is given here directly, so that its price does not enter
    // the sums.
    SmugglingTest() {
        MakeVeteran();
        Edit([](Call& call) { call.Player.bWarehouse = true; });
    }

    static Json Goods(Arguments amounts) { return JsonObject(amounts); }
    Json Buy(Arguments amounts) { return Invoke(API::SmugglingBuy, {{"Smuggling", Goods(amounts)}}); }
    Json Sell(Arguments amounts) { return Invoke(API::SmugglingSell, {{"Smuggling", Goods(amounts)}}); }
    Json RefusedBuy(Arguments amounts) { return Refused(API::SmugglingBuy, {{"Smuggling", Goods(amounts)}}); }
    Json RefusedSell(Arguments amounts) { return Refused(API::SmugglingSell, {{"Smuggling", Goods(amounts)}}); }
    void BuyVan() { Invoke(API::WarehouseBuyVehicle, {{"ItemID", SMALLEST_VAN}, {"PaymentMethod", 0}}); }
};

TEST_F(SmugglingTest, APurchaseIsOfWholeAmountsThatFitAndArePaidFor) {
    using namespace SmugglingBuyReply;
    EXPECT_EQ(RefusedBuy({{"Coke", 0}}), NO_UNIT);
    // The sum is 0 but the answer is not NO_UNIT, so each amount is checked before they are added
    // up.
    EXPECT_EQ(RefusedBuy({{"Coke", 5}, {"Meth", -5}}), 1);
    EXPECT_EQ(RefusedBuy({{"Coke", 1.5}}), 1);
    // The sum goes beyond INT_LIMIT. Adding in a type that wraps around could turn it into a
    // small, permitted amount.
    EXPECT_EQ(RefusedBuy({{"Coke", INT_LIMIT}, {"Meth", INT_LIMIT}, {"Heroin", 3}}), OVER_LIMIT);

    const std::int64_t before = Me().GetTotalMoney();
    const SmugglingPrices_Json prices = Title().SmugglingPrices;
    EXPECT_EQ(Buy({{"Coke", 900}, {"Meth", 90}}), BOUGHT);
    EXPECT_EQ(before - Me().GetTotalMoney(), 900 * prices.Coke.back() + 90 * prices.Meth.back());
    // 990 units are stored and the limit is 1000, so 11 are too many and 10 would fit.
    EXPECT_EQ(RefusedBuy({{"Heroin", 11}}), OVER_LIMIT);
    // One short of the price of ten, so the next refusal is about money and not about room.
    Edit([](Call& call) { call.Player.Money = {.Cash = 10 * call.Tuning.SmugglingPrices.Heroin.back() - 1}; });
    EXPECT_TRUE(RefusedBuy({{"Heroin", 10}}).as_object().contains("Cash"));
    EXPECT_EQ(Buy({{"Marijuana", 10}}), BOUGHT);
    // The last ten filled the warehouse. With no room at all the answer is INVENTORY_FULL rather
    // than OVER_LIMIT.
    EXPECT_EQ(RefusedBuy({{"Marijuana", 1}}), INVENTORY_FULL);

    Edit([](Call& call) { call.Player.bWarehouse = false; });
    EXPECT_EQ(RefusedBuy({{"Coke", 1}}), NO_WAREHOUSE);
}

TEST_F(SmugglingTest, ADeliveryNeedsStockFreeVehiclesAndQuietRoads) {
    using namespace SmugglingSellReply;
    Buy({{"Coke", 300}});
    EXPECT_EQ(RefusedSell({{"Coke", 1}}), NO_VEHICLE);
    BuyVan();
    BuyVan();
    EXPECT_EQ(RefusedSell({{"Coke", 1}, {"Meth", 1}}), STOCK_SHORT);
    // A van carries 60 units, so two take 120 and not one more.
    EXPECT_EQ(RefusedSell({{"Coke", 121}}), OVERLOADED);

    Server.LoadDice(EDice::High);
    const Json caught = Sell({{"Coke", 120}});
    EXPECT_EQ(caught.at("Result"), CAUGHT);
    // Being caught costs 40 percent of the load: 48 of 120 are lost and the other 72 are still
    // paid for. The whole load leaves the stock, 300 - 120 = 180.
    EXPECT_EQ(caught.at("Coke"), 48);
    EXPECT_EQ(caught.at("Earning"), 72 * Title().SmugglingPrices.Coke.back());
    EXPECT_EQ(Me().WarehouseInventory.Coke, 180);
    EXPECT_EQ(Require<TimeSpan>(RefusedSell({{"Coke", 1}}), "Time"), Title().CooldownTimes.Smuggling);

    // The van's time is up by now, but it has not been released.
    Server.Skip(Title().CooldownTimes.Smuggling);
    // One of the two vans was impounded, which leaves room for 60.
    EXPECT_EQ(RefusedSell({{"Coke", 61}}), OVERLOADED);
    Server.LoadDice(EDice::Low);
    EXPECT_EQ(Sell({{"Coke", 60}}).at("Earning"), 60 * Title().SmugglingPrices.Coke.back());
}

// Over a year of the real prices, for a player who looks once a day and trades one good in a van.
TEST_F(SmugglingTest, WaitingForThePricePaysAndTradingBlindDoesNot) {
    BuyVan();
    const auto returnOf = [&](auto isCheap, auto isDear) {
        std::int64_t spent = 0, earned = 0;
        // Goes on past the year until the last load is sold, so that unsold stock does not count
        // as a loss and the next run starts with an empty warehouse.
        for (int day = 0; day < 365 || Me().WarehouseInventory.Heroin > 0; ++day, Server.Skip(24h)) {
            // Frees the van each day, so that being caught costs only part of the load and trading
            // can go on.
            Edit([](Call& call) { call.Player.WarehouseGarage.Vehicles[0].bIsImpounded = false; });
            const std::int64_t price = Title().SmugglingPrices.Heroin.back();
            // Buy comes last because it changes the stock and must run only when the other
            // conditions hold.
            if (Me().WarehouseInventory.Heroin == 0 && isCheap(price) && Buy({{"Heroin", 60}}) == 6)
                spent += 60 * price;
            // Checked on the same day as the purchase. The blind trader therefore sells at the
            // price just paid and can only lose, by being caught.
            if (Me().WarehouseInventory.Heroin > 0 && isDear(price)) {
                earned += Require<std::int64_t>(Sell({{"Heroin", 60}}), "Earning");
            }
        }
        // The profit as a percentage of what was spent. If nothing was ever bought this is 0 / 0,
        // which fails the comparisons below.
        return 100.0 * static_cast<double>(earned - spent) / static_cast<double>(spent);
    };
    const auto always = [](std::int64_t) { return true; };
    // Buying at 379 and selling at 461 costs 22,740 and brings 27,660 for 60 units, a gain of 21.6
    // percent before losses on the road.
    const double patient = returnOf([](auto price) { return price < 380; }, [](auto price) { return price > 460; });
    const double blind = returnOf(always, always);
    RecordProperty("percent", fmt::format("patient {:.1f}, blind {:.1f}", patient, blind));
    EXPECT_GT(patient, 20);
    EXPECT_LT(blind, 0);
    // With 40 percent of a load lost when caught, being caught on one trip in ten would come to
    // about -4.
    EXPECT_GT(blind, -8);
}

// The Wolves have a headquarters that can trade, 30 boxes of weapons and two vans. Bob may run arms too.
class ArmsTest : public GangTest {
protected:
    ArmsTest() {
        EditWolves([&](Gang& gang) {
            gang.Level = 2;
            gang.Safe = {.Money = 100'000, .Level = 4, .Capacity = 400'000};
            gang.Inventory.Weapon = 30;
            gang.Garage.Vehicles = {{"first", std::string{SMALLEST_VAN}}, {"second", std::string{SMALLEST_VAN}}};
            gang.FindMember(Bob.PlayerID)->Permissions = static_cast<int>(EGangPermissions::ArmsTrafficking);
        });
    }

    Json Buy(const Session& member, int boxes) {
        return InvokeAs(member, API::ArmsTraffickingBuy, {{"Arms", JsonObject({{"WeaponBox", boxes}})}});
    }
    Json Sell(const Session& member, std::string_view vehicle, int boxes) {
        return InvokeAs(member, API::ArmsTraffickingSell,
                        {{"Arms", JsonObject({{"WeaponBox", boxes}})}, {"VehicleID", vehicle}});
    }
    // The last entry is the current price.
    std::int64_t Price() { return Title().ArmsTraffickingPrices.Weapon.back(); }
};

TEST_F(ArmsTest, TheSafePaysForWhatTheHeadquartersHasRoomFor) {
    using namespace ArmsBuyReply;
    EXPECT_TRUE(Buy(Dora, 1).as_object().contains("Cash"));
    EXPECT_EQ(Buy(Carl, 1), FORBIDDEN);
    EXPECT_EQ(Buy(Bob, 0), NO_BOX);
    // The headquarters holds 120 boxes. With 30 there, 91 are over the limit, while 90 would fit
    // but cost more than the safe has.
    EXPECT_EQ(Buy(Bob, 91).at("Result"), OVER_LIMIT);
    EXPECT_EQ(Buy(Bob, 90).at("Result"), SAFE_SHORT);
    EXPECT_EQ(Buy(Bob, 10).at("Money"), 100'000 - 10 * Price());
    EXPECT_EQ(Wolves().Inventory.Weapon, 40);

    // Ammunition shares the room with weapons: 40 and 80 make 120, so not even one box fits.
    EditWolves([](Gang& gang) { gang.Inventory.Ammo = 80; });
    EXPECT_EQ(Buy(Bob, 1).at("Result"), INVENTORY_FULL);
    // At level 1 the gang cannot trade at all, whatever the member's permissions.
    EditWolves([](Gang& gang) { gang.Level = 1; });
    EXPECT_EQ(Buy(Caller, 1), FORBIDDEN);
}

TEST_F(ArmsTest, TheSameStockAndTheSameVehicleGoOutOnlyOnce) {
    using namespace ArmsSellReply;
    Server.LoadDice(EDice::Low);
    // Enough for one full van of 10 boxes and half of another.
    EditWolves([](Gang& gang) { gang.Inventory.Weapon = 15; });
    EXPECT_EQ(Sell(Carl, "first", 1), FORBIDDEN);
    EXPECT_EQ(Sell(Bob, "third", 1).at("Result"), VEHICLE_GONE);
    EXPECT_EQ(Sell(Bob, "first", 11), OVERLOADED);

    EXPECT_EQ(Sell(Caller, "first", 10).at("Result"), DELIVERED);
    // 5 boxes are left. The failed attempt does not use up the vehicle or Bob's turn, as his
    // delivery further down shows.
    EXPECT_EQ(Sell(Bob, "second", 10).at("Result"), STOCK_SHORT);
    EXPECT_EQ(Sell(Bob, "first", 5).at("Result"), VEHICLE_IN_USE);
    // The cooldown belongs to the member. The caller has to wait, but Bob can still take the
    // second van.
    EXPECT_TRUE(Sell(Caller, "second", 5).as_object().contains("Time"));
    EXPECT_EQ(Wolves().Safe.Money, 100'000 + 10 * Price());

    // Leaves room for 7, so the earning is cut to that, and Bob's own tally grows by what went
    // into the safe, not by the value of the load.
    EditWolves([](Gang& gang) { gang.Safe.Money = gang.Safe.Capacity - 7; });
    EXPECT_EQ(Sell(Bob, "second", 5).at("Earning"), 7);
    EXPECT_EQ(Wolves().FindMember(Bob.PlayerID)->ArmsTrafficking, 7);
}

TEST_F(ArmsTest, GettingCaughtCostsPartOfTheLoadTheVehicleAndOnesFreedom) {
    using namespace ArmsSellReply;
    Server.LoadDice(EDice::High);
    const Json caught = Sell(Caller, "first", 10);
    EXPECT_EQ(caught.at("Result"), CAUGHT);
    // 4 of the 10 boxes are lost and 6 are paid for, while all 10 leave the stock: 30 - 10 = 20.
    EXPECT_EQ(caught.at("WeaponBox"), 4);
    EXPECT_EQ(Wolves().Safe.Money, 100'000 + 6 * Price());
    EXPECT_EQ(Wolves().Inventory.Weapon, 20);
    EXPECT_TRUE(IsInJail(Me(), Server.Now()));
    EXPECT_TRUE(Sell(Caller, "second", 1).as_object().contains("Penalty"));

    Server.Skip(24h);
    // A day later the van is still impounded, for the other members too.
    EXPECT_EQ(Sell(Bob, "first", 1).at("Result"), VEHICLE_IMPOUNDED);
}

TEST_F(ArmsTest, TheChanceThatIsShownIsTheOneThatIsRolled) {
    constexpr int RUNS = 600;
    constexpr int EXPERIENCE = 30'000;
    // A tip-off names only someone in the player's own league.
    Server.Edit(Bob.PlayerID, [](Call& call) { call.Player.Experience = EXPERIENCE; });
    std::map<int, int> results;
    // An hour between runs has to outlast the cooldown and any jail term, or the reply would hold
    // no Result to count.
    for (int run = 0; run < RUNS; ++run, Server.Skip(1h)) {
        // Each run starts with one box and a free van, as the run before used up the box and may
        // have lost the van.
        EditWolves([](Gang& gang) {
            gang.Inventory.Weapon = 1;
            gang.Garage.Vehicles[0].bIsImpounded = false;
        });
        Edit([](Call& call) {
            // The chance depends on experience, so it is set back before each run in case a
            // delivery changes it.
            call.Player.Experience = EXPERIENCE;
            call.Player.Inbox = {};
        });
        ++results[Require<int>(Sell(Caller, "first", 1), "Result")];
    }
    // For 600 runs the standard deviation is at most about 2 percentage points, reached at a
    // chance of 50, so a tolerance of 4 allows two of them or more.
    EXPECT_NEAR(100.0 * results[ArmsSellReply::DELIVERED] / RUNS, ArmsChance(Title(), EXPERIENCE), 4);
    // A result that never came up reads as 0 from the map and fails here.
    EXPECT_GT(results[ArmsSellReply::CAUGHT_WITH_HITMAN_JOB], 0);
    EXPECT_GT(results[ArmsSellReply::CAUGHT_WITH_PLAYER_LOCATION], 0);
}

}  // namespace
}  // namespace server
