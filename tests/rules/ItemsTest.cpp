/*
 * Checks how raw catalog entries become vehicles, clothes and weapons, and what an owned copy of
 * them is worth. Small builders supply valid entries that a test then varies or spoils. Owned
 * items combine a catalog item with custom data stored as text, so the tests also cover values
 * that are absent, unreadable or written and read again.
 */
#include <fmt/format.h>
#include <gtest/gtest.h>

#include "rules/items/Catalog.h"
#include "rules/items/ItemInstances.h"

namespace rules {
namespace {

using namespace std::chrono_literals;

// The text in "more" goes in unchanged before the closing brace, so it has to begin with a comma.
// The coin price stays at 50 whatever money price is passed.
CatalogItem Car(std::string id, int price, std::string_view more = "") {
    const std::string data = fmt::format(
        R"({{"Price":{},"Buyable":1,"CoinsOnly":"0","Armor":100,"Performance":"[200,10,1.5]","Seats":2,"RaceTier":3,)"
        R"("NumofGears":5,"Weight":900,"PerfCustomization":[1,0]{}}})",
        price, more);
    return {std::move(id), "Car", "Wren (Gold)", {"sport", "4"}, data, {{"CO", 50}}};
}

const CatalogItem PISTOL{
    "w",
    "Weapon",
    "Stub",
    {"pistol", "0"},
    R"({"Price":5000,"Buyable":1,"CoinsOnly":0,"Unlock":1,"Damage":9,"RateofFire":"semi","Magazine":8,"MaxAmmo":80,
        "Slot":2,"DualWield":1,"AmmoPrice":{"Money":10,"Coins":1}})",
    {{"CO", 5}}};

// The widths 60, 120 and 180 add up to the maximum of 360, so the levels begin at 0, 60 and 180
// degrees of progress.
Tuning TestTuning() {
    return {.Rates = {.LowerLevelRate = 100, .LowerLevelRate_Coins = 0.5f, .RepairRate = 20, .SaleRate = 50},
            .ConditionLevels = {{{}, 60}, {{}, 120}, {{}, 180}},
            .MaxConditionProgress = 360};
}

TEST(Catalog, SortsByPriceAndKeepsSpecialEditionsOutOfRaces) {
    CatalogItem unknown = Car("x", 1);
    // The class is compared exactly, so an entry in lower case is left out without an error.
    unknown.Class = "car";
    const Catalog catalog =
        Catalog::Parse({Car("b", 9), Car("a", 9), Car("gold", 1, R"(,"Feature":"gold")"), Car("c", 5), unknown});

    // The price decides, and "b" and "a", which both cost 9, keep the order in which they were
    // given. The gold car is in this list but not in the one for races below.
    EXPECT_EQ(catalog.AllCars_SortedByPrice, (Catalog::IDs{"gold", "c", "b", "a"}));
    EXPECT_EQ(catalog.AllVehicles_SortedByRaceTier[3], (Catalog::IDs{"c", "b", "a"}));
    // The part in brackets is cut off, while the space before it stays.
    EXPECT_EQ(catalog.AllVehicles.At("gold").ItemName, "Wren ");

    const Vehicle& car = catalog.AllVehicles.At("a");
    // The entry names no unlock level, which reads as -1 and not as zero.
    EXPECT_EQ(car.Unlock, -1);
    EXPECT_NEAR(car.GetTopSpeedRating(), 360.58, 0.01);
    EXPECT_EQ(car.GetAccelerationRating(), 560);
}

TEST(Catalog, ReadsClothesFromTheirTagsAndName) {
    const Clothes clothes({"c",
                           "Clothes",
                           "Male top hat",
                           {"Male", "dress", "2"},
                           R"({"Price":1,"Buyable":1,"CoinsOnly":0,"ColorChangeable":0})",
                           {{"CO", 1}}});
    // The gender at the start of the name is removed to get the key.
    EXPECT_EQ(clothes.ClothesNameKey, "top hat");
    EXPECT_EQ(clothes.Type, EClothesType::None);
    EXPECT_EQ(clothes.Placement, EClothesPlacement::Dress);
    // The item's colour cannot be changed, so a stored colour is passed over in favour of white.
    EXPECT_EQ(ClothesInstance(clothes, {.CustomData = {{"Color", "255"}}}).ClothesColor, WHITE_COLOR_CODE);
}

TEST(Catalog, RefusesMalformedItems) {
    CatalogItem untagged = Car("a", 1), priceless = PISTOL;
    untagged.Tags.pop_back();
    priceless.Prices.clear();
    // One item lacks a tag, one has no coin price, and the third repeats RaceTier with a value
    // that is out of range.
    for (const CatalogItem& item : {untagged, priceless, Car("a", 1, R"(,"RaceTier":20)")}) {
        EXPECT_THROW(Catalog::Parse({item}), DataError);
    }
    // The same ID may not appear twice, even if both entries are valid and equal.
    EXPECT_THROW(Catalog::Parse({PISTOL, PISTOL}), DataError);
}

TEST(OwnedVehicle, CostsFollowItsArmorAndHeat) {
    const Tuning tuning = TestTuning();
    const Vehicle car(Car("a", 100'000), EVehicleType::Car);
    VehicleInstance owned(car, {});
    EXPECT_EQ(owned.GetRepairCosts(tuning), Prices_Json{});
    EXPECT_EQ(owned.GetLowerLevelCosts(tuning), Prices_Json{});

    // At 75 of 100 armor, half of 100,000 becomes 37,500. A repair costs 20 percent of the price
    // for the missing quarter: $5,000, and 2.5 coins cut to 2. The odd 0.004 of heat leaves no
    // trace in the costs of lowering it.
    owned.ReduceArmor(25);
    owned.IncreaseCondition(90.004f, tuning);
    EXPECT_EQ(owned.GetSalePrice(tuning), 37'500);
    EXPECT_EQ(owned.GetRepairCosts(tuning), (Prices_Json{5000, 2}));
    EXPECT_EQ(owned.GetLowerLevelCosts(tuning), (Prices_Json{18'000, 90}));

    // Heat of 90 is 30 into a second level that is 120 wide, hence 0.25. At the maximum the last
    // level reads as full instead of starting another.
    for (const auto& [heat, level, progress] : {std::tuple{0.f, 1, 0.f}, {60, 2, 0}, {90, 2, 0.25f}, {360, 3, 1}}) {
        EXPECT_EQ(GetConditionLevel(heat, tuning).Level, level);
        EXPECT_EQ(GetConditionLevel(heat, tuning).Progress, progress);
    }
}

TEST(OwnedVehicle, IsReadBackFromItsCustomData) {
    const Vehicle car(Car("a", 1), EVehicleType::Car);
    // A nickname of "0" means none, and armor that is not a number falls back to the catalog's
    // full value.
    VehicleInstance owned(car, {.CustomData = {{"Nickname", "0"}, {"CurrentArmor", "junk"}, {"Condition", "12.5"}}});
    EXPECT_FALSE(owned.Nickname);
    EXPECT_EQ(owned.CurrentArmor, 100);

    // Impounding also clears the heat of 12.5, as the copy read back from the stored text shows.
    owned.Impound(DateTime(1h), {700, 7});
    const VehicleInstance stored(car, {.CustomData = owned.CustomData()});
    EXPECT_EQ(stored.ImpoundTime, DateTime(1h));
    EXPECT_EQ(stored.UnimpoundFee, (Prices_Json{700, 7}));
    EXPECT_EQ(stored.Condition, 0);
}

TEST(OwnedWeapon, SellsWithItsTwinAndItsAmmunition) {
    const Weapon pistol(PISTOL);
    WeaponInstance pair(pistol, {.RemainingUses = 2, .CustomData = {{"CurrentAmmo", "30"}}});
    // Two pistols at half of 5,000 bring 5,000, and 30 rounds at half of 10 bring 150.
    EXPECT_EQ(pair.GetSalePrice(TestTuning()), 5150);
    // The largest integer would overflow if simply added to 30; the result has to stop at the
    // maximum of 80.
    pair.AddAmmo(INT32_MAX);
    EXPECT_EQ(pair.CurrentAmmo, 80);
}

}  // namespace
}  // namespace rules
