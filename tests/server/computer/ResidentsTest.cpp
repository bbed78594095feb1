/*
 * Checks the residents, accounts the server itself adds to its store so that rankings, tip-offs
 * and attacks have someone to work with. Start houses them directly in the running server's store,
 * and may be called again on a store that already has them. The tests then look at them through
 * the leaderboard, the inbox offers and an attack, as a player would meet them.
 */
#include "local/ScratchFolder.h"
#include "rules/combat/Attacks.h"
#include "server/Server.h"
#include "server/residents/Residents.h"
#include "server/steps/Offers.h"
#include "support/server/RivalsTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;

class ResidentsTest : public RivalsTest {
protected:
    void Start() { HouseResidents(Server.Stored(), Server.Tuning(), Luck, Server.Now()); }
    Account AccountOf(std::string_view name) { return Server.Stored().Accounts.FindByDisplayName(name).value(); }
    auto Ranking(std::string_view board) {
        // Asks for up to 100 entries, more than the 40 expected, so residents added twice would
        // show up in the count.
        const auto list = JsonObject({{"Statistic", board}, {"Start", 0}, {"Count", 100}});
        return BodyOf(Server.Post({std::string{Paths::LEADERBOARD}, Caller.Ticket, TextOf(list)}))
            .at("Entries")
            .as_array();
    }

    // The fixed seed gives each run the same draws.
    SeededRandom Luck{1};
};

TEST_F(ResidentsTest, TheyMoveInOnceMarriedAndOnEveryBoardWithNoWayToLogIn) {
    Start();
    Server.Skip(std::chrono::days{40});
    Start();
    EXPECT_EQ(Ranking("KDScore_Weekly").size(), 40);
    for (const Json& entry : Ranking("KDScore")) {
        const Account account = AccountOf(entry.at("DisplayName").as_string());
        // Joined into one text, the four login fields are empty only if each of them is.
        EXPECT_EQ(account.DeviceHash + account.Username + account.Email + account.PasswordHash, "");
        Server.Edit(account.ID, [](Call& call) {
            EXPECT_GE(call.Level(), call.Tuning.LevelLimits.Murder);
            EXPECT_NE(FindPartner(call.World, call.Player), nullptr);
        });
    }
}

TEST(Residents, OnlyTheServerThatAsksForThemHasAnyAlsoInAnOlderSave) {
    const ScratchFolder folder;
    // The order matters: both servers use the same folder, so the second one opens a save that was
    // made without residents and must add them to it.
    for (const bool bHasResidents : {false, true}) {
        const server::Server running{{.DataFolder = folder.Path(), .bHasResidents = bHasResidents}};
        Store saved{folder.Path() / ServerOptions::DATABASE_FILE};
        EXPECT_EQ(saved.Accounts.FindByDisplayName("WidowVane").has_value(), bHasResidents);
    }
}

TEST_F(ResidentsTest, APlayerWhoHasTheNameKeepsItAndTheirRecord) {
    // The name differs from the resident's in case only and still counts as taken.
    const Session namesake = AddPlayer("leftydoyle");
    const std::string before = ToText(Read(namesake));
    Start();
    EXPECT_EQ(ToText(Read(namesake)), before);
    // LeftyDoyle isn't housed beside the namesake, so RosieTwoTills has no one to be married to.
    EXPECT_FALSE(Server.Read(AccountOf("RosieTwoTills").ID).Married);
}

TEST_F(ResidentsTest, TipOffsNameOnlyThoseWithinThePlayersLeague) {
    Start();
    int offers = 0;
    for (int result = 0; result < 100; ++result) {
        Edit([&](Call& call) {
            call.Player.Experience = call.Tuning.ExperienceLimits[call.Tuning.LevelLimits.Murder - 1];
            // Emptied each round, so that Messages[0] is this round's offer.
            call.Player.Inbox = {};
            if (!MaybeOfferPlayerLocation(call)) return;
            ++offers;
            EXPECT_LE(call.For(*call.World.FindPlayer(call.Player.Inbox.Messages[0].PlayerID)).Level(),
                      call.Level() + 2);
        });
    }
    // Guards against a pass without any offer, where the level check would never have run.
    EXPECT_GT(offers, 5);
}

TEST_F(ResidentsTest, OneWhoWasBeatenIsAsGoodAsNewAfterTheHospital) {
    Start();
    const Session lefty{AccountOf("LeftyDoyle").ID};
    // Read before the first attack. The second visit must yield the same sum, which shows that
    // cash was restored along with health in the hour between.
    const std::int64_t cash = Read(lefty).Money.Cash;
    Server.LoadDice(EDice::Low);
    for (int visit = 0; visit < 2; ++visit, Server.Skip(1h)) {
        Track(Caller, lefty);
        WaitForTheSearch();
        EXPECT_EQ(Invoke(API::AttackPlayer, {{"Type", ECircleType::Target}}).at("Money"), cash);
        EXPECT_EQ(Read(lefty).HealthPoints, MIN_HEALTH_POINTS);
    }
}

}  // namespace
}  // namespace server
