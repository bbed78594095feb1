/*
 * Starts attacks from the place where they are fought and checks how the account changes with the
 * server's answer. AttackAndHear sets the answer first, then attacks, waits for the words of the
 * popup and ends back at the Safehouse, so that calls can follow one another in a test. The tests
 * go through refusals, the wait of a honeymoon, a fight with all its gains and losses, and an
 * attack on the player by somebody else.
 */
#include "game/account/AccountManager.h"
#include "game/combat/PlaceCircle.h"
#include "game/stage/GameManager.h"
#include "local/LocalServer.h"
#include "local/SignUp.h"
#include "strings/API.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

class AttackTest : public GameTest {
protected:
    void SetUp() override { Play("start veteran\n player Vera female veteran"); }

    void Attack(ECircleType type, const std::string& id = "") {
        Play("goto PlaceCircle");
        // The current place must already be the PlaceCircle: the cast is to a reference and throws
        // for another place.
        dynamic_cast<PlaceCircle&>(*GameManager::Instance->CurrentPlace).StartShooting(type, id);
    }
    void AttackAndHear(ECircleType type, std::string_view reply, std::string_view words, const std::string& id = "") {
        Play(Format("reply AttackPlayer '{0}'", reply));
        Attack(type, id);
        Play(Format("until text \"{0}\" 10\n tap OK\n at Safehouse\n expect MenuButton", words));
    }
};

TEST_F(AttackTest, ARefusalOfATipOffChangesTheOfferAsItsCodeSays) {
    Play("offer Vera accepted");
    // The ID is a copy because the message is gone by the end, while the list is a reference that
    // shows each change.
    const std::string id = Account().ComputerInbox.Messages.at(0).ID;
    const auto& offers = Account().ComputerInbox.Messages;
    // The first three answers leave the offer accepted. Code 4 takes the acceptance back but keeps
    // the message, and code 19 removes it.
    AttackAndHear(ECircleType::PlayerLocation, "25", "out of reach", id);
    AttackAndHear(ECircleType::PlayerLocation, "6", "attack", id);
    AttackAndHear(ECircleType::PlayerLocation, R"({"Result": 3, "Money": 500})", "attack", id);
    EXPECT_TRUE(offers.at(0).bIsAccepted);
    AttackAndHear(ECircleType::PlayerLocation, "4", "offer", id);
    EXPECT_FALSE(offers.at(0).bIsAccepted);
    AttackAndHear(ECircleType::PlayerLocation, "19", "left town", id);
    EXPECT_TRUE(offers.empty());
}

TEST_F(AttackTest, AHoneymoonIsRememberedAndThenLeavesThePlayerAnExit) {
    AttackAndHear(ECircleType::Partner, R"({"Result": 0, "Time": 5400000})", "1 hour 30 minutes");
    // The 5400000 milliseconds are 90 minutes, and the check allows one minute for the time that
    // passes meanwhile. The end is taken out of the account so that the trip to the partner can
    // start.
    const DateTime end = std::exchange(Account().NextTimes.HoneymoonMurder, {});
    EXPECT_GT(end, Time::Now() + 89min);

    Play("player Vera female veteran\n marry Vera");
    Account().Marriage.PartnerName = "Vera";
    Play("tap Exit\n tap PartnerIcon\n tap Yes");
    // Putting the end back after the player has agreed to go makes the honeymoon stop the attack
    // only on arrival, where the exit has to work.
    Account().NextTimes.HoneymoonMurder = end;
    Play(
        "until text honeymoon\n tap OK\n at PlaceCircle\n tap Exit\n tap USA/Safehouse\n at Safehouse\n expect "
        "MenuButton");
}

TEST_F(AttackTest, ARefusalOfThePartnersTargetClearsItAndMayEndTheMarriage) {
    Account().Marriage = {"Vera", "Moose", Time::Now() + 5min};
    // Code 11 clears the target and keeps the partner; code 10, in the next attack, clears the
    // partner too.
    AttackAndHear(ECircleType::TargetOverPartner, "11", "trail went cold");
    EXPECT_TRUE(Account().Marriage.PartnerName && !Account().Marriage.PartnerTargetName);
    AttackAndHear(ECircleType::TargetOverPartner, "10", "already over");
    EXPECT_FALSE(Account().Marriage.PartnerName);
}

TEST_F(AttackTest, AFightIsBookedInFullWithACardOfCoins) {
    Play(
        "offer Vera accepted\n marry Vera\n restart\n at Safehouse\n reply AttackPlayer '"
        R"({"Result": 3, "Money": 300,)"
        R"( "Experience": 170000, "CardDrop": {"Type": 2, "Reward": 4}, "HP": 40, "AP": 0, "SecondaryAmmo": 7,)"
        R"( "VehicleArmor": 9, "IsPartner": 1, "OtherVehicle": "00_001", "LastKillID": "P2", "LastKillTime": 5}')");
    const AccountManager& account = Account();
    // The purse and the offer are copies from before the fight, whereas the account is a reference
    // and shows the state after it.
    const Purse before = account;
    const Message_Json offer = account.ComputerInbox.Messages.at(0);
    Attack(ECircleType::PlayerLocation, offer.ID);
    Play("until text 'the marriage is over'\n expect no text 'Their ride'");

    // The money is the 300 of the reply plus the bounty, because the attack was made on an
    // accepted offer. The card's reward of 4 goes to the coins instead.
    EXPECT_EQ(account.GetTotalMoney(), before.GetTotalMoney() + 300 + offer.Bounty);
    EXPECT_EQ(account.Coins, before.Coins + 4);
    EXPECT_EQ(account.HealthPoints, 40);
    EXPECT_EQ(account.MyWeapons.at(*account.CurrentWeapons.Secondary).CurrentAmmo, 7);
    EXPECT_EQ(account.MyVehicles.at(*account.CurrentVehicle).CurrentArmor, 9);
    EXPECT_EQ(account.KDScore, 1);
    EXPECT_EQ(account.LastKills.Kills.size(), 1);
    EXPECT_FALSE(account.Marriage.PartnerName);
    // The server had no part in that.
    Play("restart");
}

TEST_F(AttackTest, AVictimWhoIsPlayingLearnsOfItAtTheNextCall) {
    Play("set HealthPoints 30\n set Defense.Health 0\n dice low");
    server::LocalServer& city = Session.Server();
    const server::Session vera{Session.IDOf("Vera"), city.IssueTicket(Session.IDOf("Vera"))};
    city.Edit(vera.PlayerID, [](server::Call& call) {
        // Vera's deal names this player as her target for one more minute, which is what an attack
        // on a Target needs. It is posted under her own ticket, past the running game.
        call.Player.VIVUV = {.State = EVIVUVState::Deal, .ID = Account().ID, .EndTime = call.Now + 1min};
    });
    city.Post(server::FunctionCall(vera, API::AttackPlayer, JsonObject({{"Type", ECircleType::Target}})));

    // The game still believes the player healthy. The robbery is its next call, and its answer
    // leads to the hospital without the cash.
    Play("goto GasStation\n tap Rob\n at HospitalRoom");
    EXPECT_EQ(Account().Money.Cash, 0);
    EXPECT_EQ(Account().HealthPoints, MIN_HEALTH_POINTS);
}

}  // namespace
}  // namespace game
