/*
 * Covers the price and sale of blood and the way out of the hospital. The price test calls the
 * rule directly with its own tuning, while the others go through server calls on a prepared
 * player.
 */
#include "rules/crime/Hospital.h"

#include "server/steps/Penalties.h"
#include "strings/API.h"
#include "strings/JsonKeys.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;
using HospitalTest = FunctionTest;

TEST(BloodPrices, ADiscountIsCutOffAndNeverMakesBloodFreeInCoins) {
    // A discount below 0 counts as 0 and one above 100 as 100. At 10 percent the coin price is 5 -
    // 0.5, cut down to 4. At 100 percent the money price drops to 0, but coins stay at 1.
    const std::pair<int, Prices_Json> CASES[] = {{-5, {500, 5}}, {10, {450, 4}}, {100, {0, 1}}, {150, {0, 1}}};
    for (const auto& [discount, prices] : CASES) {
        Tuning tuning;
        tuning.BloodPrice = {500, 5};
        tuning.Discounts.DiscountBlood = discount;
        EXPECT_EQ(BloodUnitPrices(tuning), prices) << discount;
    }
}

TEST_F(HospitalTest, BloodIsSoldUpToFullHealthToWhoCanPay) {
    const int full = Me().HealthPoints;
    Edit([](Call& call) {
        call.Player.HealthPoints -= 10;
        call.Player.Money = {1000, 0};
        call.Player.Coins = 0;
    });
    EXPECT_EQ(Refused(API::BuyBlood, {{"Units", 0}, {"PaymentMethod", 0}}), 1);
    // 11 units exceed the 10 missing points, so the whole order is refused and not trimmed. The
    // reply gives the current health.
    EXPECT_EQ(Refused(API::BuyBlood, {{"Units", 11}, {"PaymentMethod", 0}}), JsonObject({{JsonKeys::HP, full - 10}}));
    EXPECT_EQ(Refused(API::BuyBlood, {{"Units", 3}, {"PaymentMethod", 1}}), JsonObject({{JsonKeys::Coins, 0}}));

    EXPECT_EQ(Invoke(API::BuyBlood, {{"Units", 10}, {"PaymentMethod", 0}}), BLOOD_BOUGHT);
    EXPECT_EQ(Me().HealthPoints, full);
    // The refused orders cost nothing; ten units are paid from the 1000.
    EXPECT_EQ(Me().GetTotalMoney(), 1000 - 10 * Title().BloodPrice.Money);
}

TEST_F(HospitalTest, APatientIsOutOnlyWhenTheTimeIsUpAndTheRoomHasBeenLeft) {
    // Neither call is enough alone, and their order doesn't matter. No time is skipped here, so it
    // is the pair of calls that ends the stay.
    for (const auto& [first, second] : {std::pair{API::HospitalDischarge, API::UpdateHospitalCheck},
                                        std::pair{API::UpdateHospitalCheck, API::HospitalDischarge}}) {
        Edit([](Call& call) { SendToHospital(call.Player, call.Now, 5min, EHospitalReason::Fail); });
        Invoke(first);
        EXPECT_TRUE(IsInHospital(Me(), Server.Now())) << first;
        Invoke(second);
        EXPECT_FALSE(IsInHospital(Me(), Server.Now())) << first;
    }
}

}  // namespace
}  // namespace server
