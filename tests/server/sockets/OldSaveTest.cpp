/*
 * Builds a database from an old schema script, starts the server on it and checks that logins,
 * scores and the player's record come through. The fixture notes the record before the server
 * opens the file, as that is what the later state is measured against. One test asks the running
 * server, the other stops it and reads the file directly.
 */
#include <gmock/gmock.h>

#include <fstream>

#include "local/ScratchFolder.h"
#include "local/SignUp.h"
#include "server/Server.h"
#include "server/runner/Workspace.h"
#include "server/steps/Inventory.h"
#include "strings/API.h"

namespace server {
namespace {

// The game's own server opens a file from before there were banks, gangs, residents and heists.
class OldSave : public testing::Test {
protected:
    OldSave() {
        // The path is relative, so the test has to run from the folder that contains "tests".
        std::ifstream script{"tests/server/sockets/first-schema.sql"};
        Database old{File};
        old.EnableWriting();
        old.RunScript({std::istreambuf_iterator{script}, {}});
        Before = Structure(Json(old.QueryText("SELECT record FROM players").value()));
        // Started here and not in its initializer, because the old file has to exist first.
        Running.emplace(ServerOptions{.DataFolder = Folder.Path(), .bHasResidents = true});
    }

    Json Send(std::string_view path, std::initializer_list<JsonField> body) {
        return BodyOf(ConnectTo(Running->Url())({std::string{path}, Owner.Ticket, TextOf(JsonObject(body))}));
    }

    // A record may gain members.
    static void ExpectKept(const Json& before, const Json& after, const std::string& path = {}) {
        // Objects are walked member by member, and anything else must be equal, arrays included:
        // an object inside an array may not gain members. A lost member makes at() throw.
        if (!before.is_object()) {
            EXPECT_EQ(after, before) << path;
            return;
        }
        for (const auto& member : before.get_object()) {
            ExpectKept(member.value(), after.at(member.key()), path + '/' + member.key_c_str());
        }
    }

    const Session Owner{"P0000001", "old-ticket"};
    ScratchFolder Folder;
    std::filesystem::path File = Folder.Path() / ServerOptions::DATABASE_FILE;
    Json Before;
    // Declared last and so destroyed first, while the folder it works in still exists.
    std::optional<Server> Running;
};

TEST_F(OldSave, EveryWayInAndEveryScoreIsKept) {
    EXPECT_EQ(Send(Paths::LOGIN_DEVICE, {{"DeviceID", "old-device"}}).at("PlayerID"), "P0000001");
    EXPECT_EQ(Send(Paths::LOGIN_EMAIL, {{"Email", "lefty@example.com"}, {"Password", "Secret123"}}).at("PlayerID"),
              "P0000001");

    const Json board = Send(Paths::LEADERBOARD, {{"Statistic", "SpeedRecord"}, {"Start", 0}, {"Count", 2}});
    EXPECT_THAT(Require<std::vector<LeaderboardEntry>>(board, "Entries"),
                testing::ElementsAre(testing::Field(&LeaderboardEntry::Value, 90'200),
                                     testing::Field(&LeaderboardEntry::Value, 90'100)));
}

TEST_F(OldSave, ThePlayerKeepsEverythingAndCanUseWhatIsNew) {
    BodyOf(ConnectTo(Running->Url())(FunctionCall(Owner, API::OpenBankAccount, {{"Password", "1234"}})));
    // The server is stopped before the test opens the same file itself.
    Running.reset();

    Store store{File};
    const Player player = *Workspace{store}.FindPlayer(Owner.PlayerID);
    // Opening the account changes this member on purpose, so the expected record is adjusted
    // before the comparison.
    Before.at("HasBankAccount") = ToJson(true);
    ExpectKept(Before, Structure(Json(ToText(player))));

    const Content content{DefaultContentFolder()};
    const auto vehicles = AllOwned<VehicleInstance>(player, content.Items());
    // Stops the test on a wrong count, since the next lines index into the list.
    ASSERT_EQ(vehicles.size(), 2);
    EXPECT_EQ(std::tuple(vehicles[0].Nickname, vehicles[0].CurrentArmor), std::tuple("Old Faithful", 190));
    EXPECT_TRUE(vehicles[1].bIsImpounded);
    EXPECT_EQ(AllOwned<WeaponInstance>(player, content.Items()).at(0).CurrentAmmo, 37);
}

}  // namespace
}  // namespace server
