/*
 * Checks the safe upgrade and the mansion purchase by calling the server and looking at what the
 * player owns afterwards. A test sets the purse with Give and makes a call; where the purse is
 * then compared whole, money taken from the wrong place shows up too.
 */
#include "rules/Limits.h"
#include "rules/homes/Homes.h"
#include "server/steps/Penalties.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;

class HomesTest : public FunctionTest {
protected:
    // Replaces only the Purse part of the player. Fields that a test leaves out take their
    // defaults, while the rest of the player stays as it was.
    void Give(const Purse& purse) {
        Edit([&](Call& call) { static_cast<Purse&>(call.Player) = purse; });
    }
    Purse MyPurse() { return Me(); }
};

TEST_F(HomesTest, AnUpgradeDoublesTheSafeAndFillsItFromTheCash) {
    Give({.Money = {5000, 1000}, .SafeCapacity = {3, 1000}, .Coins = 25});
    EXPECT_EQ(Invoke(API::UpgradeSafe, {{"PaymentMethod", 0}}), SAFE_UPGRADED);
    // Of the 5000 in cash, 1000 pays the price and another 1000 fills the new room in the safe,
    // which leaves 3000 and 2000.
    EXPECT_EQ(MyPurse(), (Purse{.Money = {3000, 2000}, .SafeCapacity = {4, 2000}, .Coins = 25}));

    EXPECT_EQ(Invoke(API::UpgradeSafe, {{"PaymentMethod", 1}}), SAFE_UPGRADED);
    EXPECT_EQ(MyPurse(), (Purse{.Money = {1000, 4000}, .SafeCapacity = {5, 4000}, .Coins = 5}));
}

TEST_F(HomesTest, TheSafeHasALastLevelAndItsCoinPriceACeiling) {
    // One level below the last: the first upgrade succeeds and the second is refused.
    Give({.SafeCapacity = {MAX_SAFE_LEVEL - 1, 300'000'000'000'000}, .Coins = MAX_COINS});
    EXPECT_EQ(Invoke(API::UpgradeSafe, {{"PaymentMethod", 1}}), SAFE_UPGRADED);
    EXPECT_EQ(Me().Coins, MAX_COINS - 2'000'000'000);
    EXPECT_EQ(Refused(API::UpgradeSafe, {{"PaymentMethod", 1}}), SAFE_FULLY_UPGRADED);
}

TEST_F(HomesTest, TheMansionIsSoldOnceAtTodaysPrice) {
    Server.Tuning().Override("MansionPrice", JsonObject({{"Money", 1000}, {"Coins", 7}}));
    Server.Tuning().Override("DiscountProperty", 15);
    Give({.Money = {100, 0}, .Bank = 800});
    EXPECT_EQ(Invoke(API::BuyMansion, {{"PaymentMethod", 0}}), MANSION_BOUGHT);
    // 15 percent off 1000 leaves 850, taken as all 100 of the cash and 750 of the 800 in the bank.
    EXPECT_EQ(MyPurse(), Purse{.Bank = 50});
    EXPECT_EQ(Me().InventoryLevel, MANSION_STORAGE_LEVEL);
    EXPECT_EQ(Refused(API::BuyMansion, {{"PaymentMethod", 0}}), MANSION_ALREADY_BOUGHT);
}

TEST_F(HomesTest, RefusalsSayWhatIsMissing) {
    const std::string_view functions[] = {API::UpgradeSafe, API::BuyMansion};
    Give({.Money = {1, 2}, .SafeCapacity = {1, 1000}, .Bank = 3, .Coins = 4});
    for (const auto function : functions) {
        EXPECT_EQ(Refused(function), 0);
        EXPECT_EQ(Refused(function, {{"PaymentMethod", 2}}), 1);
        // The refusal lists what the player has, not the difference to the price.
        EXPECT_EQ(Refused(function, {{"PaymentMethod", 0}}), JsonObject({{"Cash", 1}, {"Safe", 2}, {"Bank", 3}}));
        EXPECT_EQ(Refused(function, {{"PaymentMethod", 1}}), JsonObject({{"Coins", 4}}));
    }

    MakeVeteran();
    Edit([](Call& call) { SendToHospital(call.Player, call.Now, 1min, EHospitalReason::Fail); });
    for (const auto function : functions)
        EXPECT_EQ(Member<int>(Refused(function, {{"PaymentMethod", 0}}), JsonKeys::Penalty), 1);
}

}  // namespace
}  // namespace server
