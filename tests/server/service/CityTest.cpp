/*
 * Checks three shortcuts of the store that could give wrong answers among many players or events:
 * ranks around a player, the random choice of another player, and the pruning of old events. The
 * rank tests go through the server, while the other two work on the store itself, since they need
 * accounts and event ids that would take long to build up by calls.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>

#include <set>

#include "local/ScratchFolder.h"
#include "server/steps/Scores.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;
using testing::ElementsAre;

// What the store does to stay quick among many players must not change its answers.
class City : public FunctionTest {
protected:
    Session AddRacer(std::string_view name, int record) {
        const Session player = AddPlayer(name);
        Server.Edit(player.PlayerID, [=](Call& call) { RecordBest(call, call.Player, "SpeedRecord", record); });
        return player;
    }

    // Asks as the given player and turns each row into "position name value", with positions from
    // zero.
    std::vector<std::string> Around(const Session& player, int count) {
        const auto body = JsonObject({{"Statistic", "SpeedRecord"}, {"Count", count}});
        const Json answer = BodyOf(Server.Post({std::string{Paths::LEADERBOARD_AROUND}, player.Ticket, TextOf(body)}));
        std::vector<std::string> rows;
        for (const auto& entry : Require<std::vector<LeaderboardEntry>>(answer, "Entries")) {
            rows.push_back(fmt::format("{} {} {}", entry.Position, entry.DisplayName, entry.Value));
        }
        return rows;
    }
};

TEST_F(City, RanksPassOverTheBannedUntilTheirBanEnds) {
    const Session first = AddRacer("Ann", 300);
    const Session cheat = AddRacer("Cheat", 200);
    AddRacer("Bea", 200);
    const Session tied = AddRacer("Cat", 200);
    const Session last = AddRacer("Dot", 100);
    Server.Edit(cheat.PlayerID, [](Call& call) { call.Account.BannedUntil = call.Now + 1h; });
    // A score made during the ban is kept out of sight, then counts as soon as the ban ends.
    Server.Edit(cheat.PlayerID, [](Call& call) { RecordBest(call, call.Player, "SpeedRecord", 250); });

    EXPECT_THAT(Around(first, 3), ElementsAre("0 Ann 300", "1 Bea 200", "2 Cat 200"));
    // Half the count, rounded down, lies above the player: Cat at 2 sees rows 1 to 3. For Dot at 3
    // the window starts at 2 and is cut short by the end of the board.
    EXPECT_THAT(Around(tied, 3), ElementsAre("1 Bea 200", "2 Cat 200", "3 Dot 100"));
    EXPECT_THAT(Around(last, 3), ElementsAre("2 Cat 200", "3 Dot 100"));
    Server.Skip(1h);
    EXPECT_THAT(Around(tied, 4), ElementsAre("1 Cheat 250", "2 Bea 200", "3 Cat 200", "4 Dot 100"));
}

TEST_F(City, NobodyBecomesEverybodysTargetBehindARunOfNamelessAccounts) {
    Store& store = Server.Stored();
    Account nameless;
    for (int i = 0; i < 500; ++i) {
        nameless = store.Accounts.Create(std::to_string(i), Server.Now());
        store.Records.SavePlayer(nameless.ID, ToText(Me()));
    }
    // After the loop, nameless is the last of the 500 accounts, and it alone gets a name.
    std::set<std::string> others{AddPlayer("Bob").PlayerID, AddPlayer("Carol").PlayerID, nameless.ID};
    nameless.DisplayName = "Latecomer";
    store.Accounts.Save(nameless);

    std::multiset<std::string> picks;
    SeededRandom luck{1};
    for (int i = 0; i < 100; ++i) {
        picks.insert(store.Records.PickOtherPlayer(Caller.PlayerID, luck.Bits(), Server.Now()).value());
    }
    // An even choice gives each of the three about 33 of the 100 picks. Going from a random
    // account to the next one with a name would give nearly all of them to Latecomer.
    for (const std::string& other : others) EXPECT_GE(picks.count(other), 10u) << other;
    EXPECT_EQ(picks.count(Caller.PlayerID), 0u);
}

TEST(Events, AFloodPushesOutOldReportsButNoCheatMark) {
    const ScratchFolder folder;
    const auto file = folder.Path() / "events.db";
    Store store{file};
    const std::string id = store.Accounts.Create("device", {}).ID;
    const auto add = [&](std::string_view kind, const char* name) {
        store.Events.Add(id, {std::string{kind}, name}, {});
    };
    add(EventTable::CHEAT_MARKS, "mark");
    add("custom", "old");
    add("custom", "last of the flood");
    // Moves the third event far ahead, which stands for a long flood without writing it. The
    // events added next follow a gap of almost 100000 ids: "old" falls behind and is dropped,
    // while the even older cheat mark stays.
    Database{file}.RunScript("UPDATE events SET id = 100000 WHERE id = 3");
    add("custom", "new");
    add("custom", "newer");

    std::vector<std::string> names;
    for (const TelemetryEvent& event : store.Events.List()) names.push_back(event.Name);
    EXPECT_THAT(names, ElementsAre("mark", "last of the flood", "new", "newer"));
}

}  // namespace
}  // namespace server
