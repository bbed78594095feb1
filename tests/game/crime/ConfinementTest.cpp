/*
 * Tests jail and hospital where the game and the server disagree. OnServer changes the player on
 * the local server alone, and the running game finds out at its next login, refresh or request.
 * LockUp and several tests restart to bring both sides together; others leave the gap open on
 * purpose and check that the game takes over the server's view without charging, freeing or
 * holding the player wrongly.
 */
#include "game/account/AccountManager.h"
#include "game/stage/ui/UIManager.h"
#include "local/LocalServer.h"
#include "server/steps/Marriage.h"
#include "server/steps/Penalties.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

struct ConfinementTest : GameTest {
    void SetUp() override { Play("start veteran"); }

    void OnServer(const std::function<void(server::Call&)>& work) { Session.Server().Edit(Session.PlayerID(), work); }
    // The term starts on the server before the restart, so slightly less than the given seconds is
    // left once the cell is shown.
    void LockUp(int seconds) {
        OnServer([&](server::Call& call) { SendToJail(call.Player, call.Now, {seconds, {400, 4}}); });
        Play("restart\n at JailCell");
    }
};

TEST_F(ConfinementTest, AnEscapeThatGetsNoVerdictRevealsTheCellAndCanBeTriedAgain) {
    LockUp(600);
    // No answer, a bare number, and a result without the new term and bail that a caught escape
    // brings. None may use up the attempt, or the next round could not tap EscapeJail.
    for (const std::string mishap : {"fail EscapeJail", "reply EscapeJail 7", "reply EscapeJail '{\"Result\": 1}'"}) {
        Play(mishap + "\n tap EscapeJail\n tap OK\n wait 1.5");
        EXPECT_EQ(UIManager::GetCurrentFadeAlpha(), 0) << mishap;
        EXPECT_TRUE(Account().bIsInJail && !Account().bHasTriedEscape) << mishap;
    }
}

TEST_F(ConfinementTest, ATermThatRunsOutWhileACaughtEscapeIsOnItsWayGoesOn) {
    LockUp(600);
    // About 6 s of the term are left when the escape is tried, and the answer takes 10 s. The old
    // term runs out in between, yet the 90 s in the reply must keep the player in the cell.
    Play(
        "skip 594\n dice high\n reply EscapeJail '{\"Result\": 1, \"JailbreakSkill\": 1, \"JailTime\": 90000, "
        "\"BailMoney\": 1, \"BailCoins\": 1}'\n slow server 10\n tap EscapeJail\n until Guards\n wait 2");
    EXPECT_TRUE(Account().bIsInJail);
    EXPECT_TRUE(IsShown("PayBail"));
    EXPECT_FALSE(IsShown("FreeNotice"));
}

TEST_F(ConfinementTest, BailIsNotBookedForATermThatTheServerHasEnded) {
    LockUp(600);
    // Only the server knows that the term is over; the game still offers bail.
    OnServer([](server::Call& call) { call.Player.Penalties.JailEnd = call.Now; });
    Play("tap PayBail\n tap PayCoins\n until text \"already up\"\n tap OK\n at Safehouse");
    EXPECT_FALSE(Account().bIsInJail);
}

TEST_F(ConfinementTest, BailThatRoseUnseenIsShownBeforeItIsCharged) {
    LockUp(600);
    const int64_t before = Account().GetTotalMoney();
    // The server handles the escape but its answer is lost, so the game still shows the old bail.
    Play("dice high\n lose EscapeJail\n tap EscapeJail\n until OK\n tap OK\n tap PayBail\n tap PayMoney");
    Play("until text \"price has changed\"");
    const server::Player onServer = Session.Server().Read(Session.PlayerID());
    // The first payment may only uncover the new price. The money is taken after the second one,
    // and at the server's amount.
    EXPECT_EQ(onServer.GetTotalMoney(), before);

    Play("tap OK\n tap PayMoney\n at Safehouse\n wait 1");
    EXPECT_EQ(Account().GetTotalMoney(), before - onServer.Penalties.BailMoney);
}

TEST_F(ConfinementTest, WhoIsBeatenInTheCityIsTakenToTheWardByTheNextRefresh) {
    Play("player Vera female\n marry Vera\n restart\n goto Bank");
    OnServer([](server::Call& call) {
        SendToHospital(call.Player, call.Now, 300s, rules::EHospitalReason::Partner);
        call.Player.HealthPoints = 1;
        // Empties the cash and keeps the amount as the loss in one step, so the room can name what
        // was taken.
        call.Player.Penalties.HospitalLoss = std::exchange(call.Player.Money.Cash, 0);
        EndMarriage(call.World, call.Player);
    });
    Account().Refresh.HurryData();
    Play("at HospitalRoom\n until text \"Your own partner put you here\"");
    EXPECT_EQ(std::pair(Account().HealthPoints, Account().Money.Cash), std::pair(1, int64_t{0}));
    EXPECT_FALSE(Account().Marriage.PartnerName);
    Play("expect text \"They took $\"\n restart\n at HospitalRoom\n expect text \"They took $\"");
}

TEST_F(ConfinementTest, GoingBackLeadsToTheWardAndAStayThatHasEndedRefusesNothing) {
    OnServer([](server::Call& call) { SendToHospital(call.Player, call.Now, 600s, rules::EHospitalReason::Partner); });
    Play(
        "restart\n at HospitalRoom\n fail UpdateHospitalCheck\n tap GoHome\n at Safehouse\n tap GoBack\n at "
        "HospitalRoom");
    // The stay of 600 s is over by now, so leaving must work even though the check fails, and the
    // robbery below must not be refused.
    Play("skip 600\n wait 2\n fail UpdateHospitalCheck\n tap GoHome\n at Safehouse");
    Play("goto GasStation\n tap Rob\n until RunAway");
}

TEST_F(ConfinementTest, APartnersAttackEndsTheMarriageAndTheLastSecondsMustBeWaitedOut) {
    OnServer([](server::Call& call) {
        call.Player.Married = Married_Json{"other", "Bob"};
        SendToHospital(call.Player, call.Now, 60s, rules::EHospitalReason::Partner);
    });
    // With just under 30 of the 60 seconds left, Discharge must be gone; the rest can only be
    // waited out.
    Play("fail RefreshData\n restart\n at HospitalRoom\n expect Discharge\n skip 30\n wait 0.1\n expect no Discharge");
    EXPECT_FALSE(Account().Marriage.PartnerName);
    Play("skip 30\n until FreeNotice");
    EXPECT_FALSE(Account().bIsInHospital);
}

TEST_F(ConfinementTest, AStayThatEndedWhileAwayStillBeginsInTheRoom) {
    // Clearing the mark makes the ended stay count as unseen. Once the player has gone home, a
    // further restart must not lead to the room again.
    Play("set Penalties.HospitalChecked 0\n restart\n at HospitalRoom\n expect FreeNotice");
    Play("tap GoHome\n at Safehouse\n restart\n at Safehouse");
}

TEST_F(ConfinementTest, ATermThatGrewAfterALoginDoesNotEndAtItsFirstLength) {
    LockUp(600);
    // More than 600 s pass after the escape was caught, so the first term is surely over and only
    // the added time still holds the player.
    Play("dice high\n tap EscapeJail\n until Guards\n wait 4\n skip 600\n wait 2");
    EXPECT_TRUE(Account().bIsInJail);
}

TEST_F(ConfinementTest, ARefusalOfBloodNamesTheLimitThatNowHolds) {
    // The game logs in with 400 health and allows 100 units; the server then moves to 470, which
    // leaves 30. Both add up to 500, and the refusal must name the newer limit.
    Play("set HealthPoints 400\n restart\n goto Hospital\n tap Doctor\n set HealthPoints 470");
    Play("tap UnitsInput\n type 100\n tap HospitalUI/Buy\n tap PayMoney\n until OK");
    EXPECT_TRUE(IsTextShown("You can buy up to 30."));
    Play("tap OK\n expect no text \"You can buy up to 100.\"");
}

}  // namespace
}  // namespace game
