/*
 * Goes through the ways out of jail: escaping, the lawyer, bail and an ad. LockUp starts a known
 * term of 100 seconds with a bail of 400 money or 4 coins, and loaded dice settle each attempt.
 * Attempts are counted per term, so several tests lock the player up twice.
 */
#include "rules/crime/Jail.h"

#include "server/steps/Penalties.h"
#include "strings/API.h"
#include "strings/JsonKeys.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;

struct JailTest : FunctionTest {
    void LockUp() {
        // Moves the clock so that two terms don't begin at the same moment.
        Server.Skip(1s);
        Edit([](Call& call) { SendToJail(call.Player, call.Now, {100, {400, 4}}); });
    }
    bool IsJailed() { return IsInJail(Me(), Server.Now()); }
};

TEST_F(JailTest, BeingCaughtRaisesTheTermAndTheBailAndSpendsTheAttemptUntilTheNextTerm) {
    EXPECT_EQ(Refused(API::EscapeJail), EscapeCodes::NOT_IN_JAIL);
    LockUp();
    Server.Skip(10s);
    Server.LoadDice(EDice::High);
    const Json caught = Invoke(API::EscapeJail);
    // The term grows by half to 150 seconds, of which 10 are served, leaving 140. The bail grows
    // by half as well, from 400 to 600 and from 4 to 6 coins.
    EXPECT_EQ(Require<TimeSpan>(caught, JsonKeys::JailTime), 140s);
    EXPECT_EQ(Require<int>(caught, JsonKeys::BailMoney), 600);
    EXPECT_EQ(Me().Penalties.BailCoins, 6);
    EXPECT_GT(Me().JailbreakSkill, 0);

    // These dice would win, so the refusal comes from the spent attempt and not from bad luck.
    Server.LoadDice(EDice::Low);
    EXPECT_EQ(Refused(API::EscapeJail), EscapeCodes::ALREADY_TRIED);
    LockUp();
    EXPECT_EQ(Require<EEscapeResult>(Invoke(API::EscapeJail), JsonKeys::Result), EEscapeResult::Escaped);
    EXPECT_FALSE(IsJailed());
}

TEST_F(JailTest, TheLawyerIsRolledForOnceATermEvenIfTheTermGrows) {
    LockUp();
    Server.LoadDice(EDice::High);
    EXPECT_EQ(Invoke(API::CallLawyer), LawyerCodes::NOT_AVAILABLE);
    // The failed escape lengthens the term but doesn't start a new one, so the lawyer's earlier
    // answer stands even with winning dice.
    Invoke(API::EscapeJail);
    Server.LoadDice(EDice::Low);
    EXPECT_EQ(Refused(API::CallLawyer), LawyerCodes::NOT_AVAILABLE);

    LockUp();
    EXPECT_EQ(Invoke(API::CallLawyer), LawyerCodes::RELEASED);
    EXPECT_EQ(Refused(API::CallLawyer), LawyerCodes::NOT_IN_JAIL);
}

TEST_F(JailTest, BailIsTakenOnceAndOnlyFromWhoCanPay) {
    LockUp();
    Edit([](Call& call) {
        call.Player.Money = {100, 0};
        call.Player.Bank = 350;
        call.Player.Coins = 3;
    });
    EXPECT_EQ(Refused(API::PayBail), 0);
    EXPECT_EQ(Refused(API::PayBail, {{"PaymentMethod", 2}}), 1);
    EXPECT_EQ(Refused(API::PayBail, {{"PaymentMethod", EPaymentMethod::Coins}}), BailCodes::CANNOT_AFFORD);
    EXPECT_EQ(Invoke(API::PayBail, {{"PaymentMethod", EPaymentMethod::Money}}), BailCodes::PAID);
    // Cash and bank are used together: 100 + 350 - 400 = 50. Neither would cover the bail alone.
    EXPECT_EQ(Me().GetTotalMoney(), 50);
    EXPECT_EQ(Refused(API::PayBail, {{"PaymentMethod", EPaymentMethod::Money}}), BailCodes::NOT_IN_JAIL);
}

TEST_F(JailTest, OnlyTheJailsOwnAdOpensTheDoor) {
    LockUp();
    EXPECT_EQ(Refused(API::GetOutofJail, {{"Key1", 1}}), 0);
    EXPECT_EQ(Refused(API::GetOutofJail, {{"Key1", 0}, {"Key2", "Jail"}}), 1);
    EXPECT_EQ(Refused(API::GetOutofJail, {{"Key1", 1}, {"Key2", "Double"}}), 1);
    EXPECT_EQ(Invoke(API::GetOutofJail, {{"Key1", 1}, {"Key2", "Jail"}}), RELEASED_FOR_AD);
    EXPECT_FALSE(IsJailed());
}

}  // namespace
}  // namespace server
