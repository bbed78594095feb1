/*
 * Plays store robberies as a start call and a later result call. The start returns the potential
 * take, which caps what the result may claim, and the time in between has to fit the claim. Loaded
 * dice decide between a win and a bust. The tests also check that a robbery is settled once and
 * that the tutorial's gentler rules can't be had again.
 */
#include "server/functions/crime/Robbery.h"

#include "strings/API.h"
#include "strings/JsonKeys.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;

constexpr ECrimeType STORE = ECrimeType::GasStation;

struct RobberyTest : FunctionTest {
    RobberyTest() {
        // The tutorial's robbery can't fail and may be restarted, so it must be over for the
        // ordinary rules to apply.
        Edit([](Call& call) { call.Player.Tutorial1.bIsCompleted = true; });
    }

    // Returns the potential take, half a minute later.
    std::int64_t Begin() {
        const auto take = Require<std::int64_t>(Invoke(API::Steal, {{"Type", STORE}}), JsonKeys::PotentialTake);
        Server.Skip(30s);
        return take;
    }
    Json Report(std::int64_t take, std::string_view chance = "70.00") {
        return Invoke(API::StealResult, {{"Type", STORE}, {"TotalTake", take}, {"Chance", chance}});
    }
    std::int64_t Money() { return Me().Money.Cash + Me().Money.Safe; }
};

TEST_F(RobberyTest, AWinPaysTheDoubledTakeWithItsBonusOnce) {
    Server.Tuning().Override("MoneyBonus", 25);
    Server.LoadDice(EDice::Low);
    const std::int64_t before = Money();
    Begin();

    const Json reply = Report(100);
    const Json card = reply.at(JsonKeys::CardDrop);
    const bool bIsCashCard = Require<ERewardType>(card, JsonKeys::Type) == ERewardType::Cash;
    // The take of 100 is doubled to 200, and the bonus of 25 percent makes it 250. A cash card
    // would add to this, so its reward is counted in.
    EXPECT_EQ(Money() - before, 250 + (bIsCashCard ? Require<int>(card, JsonKeys::Reward) : 0));
    EXPECT_EQ(Require<int>(reply, JsonKeys::Experience), Me().Experience);
    EXPECT_EQ(Refused(API::StealResult, {{"Type", STORE}, {"TotalTake", 100}, {"Chance", "70"}}), 5);
    EXPECT_TRUE(Member<TimeSpan>(Refused(API::Steal, {{"Type", STORE}}), JsonKeys::Time));
}

TEST_F(RobberyTest, ABustJailsThePlayerWhoCanThenRobNothing) {
    Server.LoadDice(EDice::High);
    EXPECT_EQ(Require<ECrimeResult>(Report(Begin()), JsonKeys::Result), ECrimeResult::Busted);
    EXPECT_EQ(Require<int>(Refused(API::Steal, {{"Type", ECrimeType::JewelryStore}}), JsonKeys::Penalty), 0);
}

TEST_F(RobberyTest, BadReportsChangeNothing) {
    EXPECT_EQ(Refused(API::Steal, {{"Type", 3}}), 2);
    Begin();
    const std::tuple<int, int, std::string, int> CASES[] = {
        {1, -5, "70", 1}, {1, 5, "lots", 1}, {3, 5, "70", 3}, {0, 5, "70", 4}};
    // Each bad report leaves the robbery running. Otherwise the later cases would be answered with
    // 5, for no robbery, and not with their own codes.
    for (const auto& [store, take, chance, code] : CASES) {
        EXPECT_EQ(Refused(API::StealResult, {{"Type", store}, {"TotalTake", take}, {"Chance", chance}}), code);
    }
}

TEST_F(RobberyTest, AnImpossibleClaimIsMarkedPaysNothingAndEndsTheRobbery) {
    const std::int64_t before = Money();
    // One more than the potential take is already a false claim. The next report gets 5, as the
    // robbery has ended.
    EXPECT_EQ(Report(Begin() + 1), 6);
    EXPECT_EQ(Report(1), 5);

    Server.Skip(1h);
    EXPECT_EQ(Report(Begin(), "100.00"), 2);

    Server.Skip(1h);
    // Invokes the start directly because Begin would skip 30 seconds, and this case needs none to
    // pass.
    const auto take = Require<std::int64_t>(Invoke(API::Steal, {{"Type", STORE}}), JsonKeys::PotentialTake);
    EXPECT_EQ(Report(take), 6) << "all of it in no time";
    EXPECT_EQ(Money(), before);
    EXPECT_NE(ToJson(Me().BanMeter), ToJson(BanMeter_Json{}));
}

TEST_F(RobberyTest, OnlyTheTutorialsRobberyCanBeRestartedAndCannotFail) {
    Edit([](Call& call) { call.Player.Tutorial1.bIsCompleted = false; });
    // These dice bust an ordinary robbery, so the win below is due to the tutorial.
    Server.LoadDice(EDice::High);
    Begin();
    EXPECT_EQ(Require<ECrimeResult>(Report(Begin()), JsonKeys::Result), ECrimeResult::Won);
    EXPECT_EQ(Me().Tutorial1.Step, 2);

    // Setting the step back from the game's side doesn't bring the tutorial's rules back: the
    // usual pause applies.
    Invoke(API::UpdateTutorialStep, {{"Step", 1}, {"IsCompleted", false}});
    EXPECT_TRUE(Member<TimeSpan>(Refused(API::Steal, {{"Type", STORE}}), JsonKeys::Time));
}

}  // namespace
}  // namespace server
