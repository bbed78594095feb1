#include <fmt/format.h>
#include <gtest/gtest.h>
#include <signal.h>

#include <atomic>
#include <deque>
#include <latch>
#include <thread>

#include "local/LocalServer.h"
#include "local/ScratchFolder.h"
#include "local/ServerProcess.h"
#include "local/SignUp.h"
#include "rules/combat/Attacks.h"
#include "server/Server.h"
#include "server/functions/gang/Roster.h"
#include "strings/API.h"

namespace server {
namespace {

// The server is killed again and again while calls are under way that each change two records.
class Kill : public testing::Test {
protected:
    static constexpr int CALLS_OF_EACH_KIND = 16;
    static constexpr int CONNECTIONS = 6;
    static constexpr int ANSWERS_BEFORE_A_KILL = 4;

    // One call, and the two records that it changes: a player's, and another player's or a gang's.
    struct Dealing {
        backend::Request Request;
        std::array<std::string, 2> Keys;
        std::array<std::string, 2> Before;
        bool bIsAnswered = false;
    };

    // The real server's file, so that the setting needs no sockets.
    struct Setting {
        explicit Setting(const std::filesystem::path& file) : Server(1, SystemNow, file) {}

        Session AddVeteran() {
            const std::string id = Server.CreatePlayer(fmt::format("Player{}", ++Count));
            Server.MakeVeteran(id);
            return {id, Server.IssueTicket(id)};
        }

        std::string AddGang(const Session& leader, const Session& member) {
            const std::string name = fmt::format("Gang{}", Count);
            Server.Edit(leader.PlayerID, [&](Call& call) {
                Gang& gang = *call.World.FoundGang(name);
                Enlist(call.World, call.Player, gang);
                Enlist(call.World, *call.World.FindPlayer(member.PlayerID), gang);
                gang.Shares.Shares = {{member.PlayerID, 500}};
            });
            return name;
        }

        Dealing Transfer(const Session& from, const Session& to) {
            Server.Post(FunctionCall(from, API::OpenBankAccount, {{"Password", "1234"}}));
            Server.Edit(from.PlayerID, [](Call& call) { call.Player.Bank = 1000; });
            Server.Edit(to.PlayerID, [](Call& call) { call.Player.bHasBankAccount = true; });
            return {
                FunctionCall(from, API::TransferMoney, {{"ID", to.PlayerID}, {"Amount", 700}, {"Password", "1234"}}),
                {from.PlayerID, to.PlayerID}};
        }

        Dealing Attack(const Session& attacker, const Session& victim) {
            Server.Edit(attacker.PlayerID, [&](Call& call) {
                const DateTime end = call.Now + std::chrono::minutes{call.Tuning.VIVUVTime.TrackTimeInMinutes};
                call.Player.VIVUV = {.State = EVIVUVState::Deal, .ID = victim.PlayerID, .EndTime = end};
            });
            return {FunctionCall(attacker, API::AttackPlayer, {{"Type", ToJson(ECircleType::Target)}}),
                    {attacker.PlayerID, victim.PlayerID}};
        }

        Dealing Donation(const Session& leader, const Session& member) {
            return {FunctionCall(member, API::Donate, {{"Amount", 700}}), {member.PlayerID, AddGang(leader, member)}};
        }

        Dealing Dismissal(const Session& leader, const Session& member) {
            return {FunctionCall(leader, API::GangKickMember, {{"ID", member.PlayerID}}),
                    {member.PlayerID, AddGang(leader, member)}};
        }

        Dealing Heist(const Session& leader, const Session& driver) {
            const std::string car = *Server.Read(driver.PlayerID).CurrentVehicle;
            Server.Post(FunctionCall(driver, API::HeistDriver,
                                     {{"Leader", leader.PlayerID}, {"Override", 1}, {"Vehicle", car}, {"Area", 0}}));
            boost::json::object plan = ToJson(CurrentGear_Json{}).as_object();
            plan["Driver"] = driver.PlayerID;
            plan["Time"] = 0;
            plan["Weapon"] = *Server.Read(leader.PlayerID).CurrentWeapons.Secondary;
            return {FunctionCall(leader, API::Heist, {{"Params", plan}}), {leader.PlayerID, driver.PlayerID}};
        }

        LocalServer Server;
        int Count = 0;
    };

    Kill() {
        Setting city{File};
        Store& store = city.Server.Stored();
        Transaction atOnce = store.Begin();
        for (int i = 0; i < CALLS_OF_EACH_KIND; ++i) {
            for (const auto arrange :
                 {&Setting::Transfer, &Setting::Attack, &Setting::Donation, &Setting::Dismissal, &Setting::Heist}) {
                const Session first = city.AddVeteran(), second = city.AddVeteran();
                Dealing& dealing = Waiting.emplace_back((city.*arrange)(first, second));
                dealing.Before = RecordsOf(dealing, store);
            }
        }
        atOnce.Commit();
    }

    static std::array<std::string, 2> RecordsOf(const Dealing& dealing, Store& store) {
        const auto read = [&](const std::string& key) {
            return key.starts_with("Gang") ? store.Records.FindGang(key) : store.Records.FindPlayer(key);
        };
        return {read(dealing.Keys[0]).value(), read(dealing.Keys[1]).value()};
    }

    void SendUntilKilled() {
        ServerProcess process{Folder.Path()};
        std::atomic<std::size_t> next = 0;
        std::latch answers{std::min<std::ptrdiff_t>(ANSWERS_BEFORE_A_KILL, std::ssize(Waiting))};
        std::atomic<int> answered = 0;
        const auto send = [&](const Poster& post) {
            for (std::size_t i; (i = next++) < Waiting.size();) {
                try {
                    Waiting[i].bIsAnswered = post(Waiting[i].Request).Status == 200;
                } catch (const std::exception&) {
                    // The server is gone.
                }
                if (++answered <= ANSWERS_BEFORE_A_KILL) answers.count_down();
            }
        };
        std::vector<std::jthread> load;
        for (int i = 0; i < CONNECTIONS; ++i) load.emplace_back(send, ConnectTo(process.Url()));
        answers.wait();
        next = Waiting.size();
        process.End(SIGKILL);
    }

    ScratchFolder Folder;
    std::filesystem::path File = Folder.Path() / ServerOptions::DATABASE_FILE;
    std::deque<Dealing> Waiting;
};

TEST_F(Kill, LeavesNoHalfOfATransferAnAttackAGangCallOrAHeist) {
    while (!Waiting.empty() && !HasFailure()) {
        SendUntilKilled();
        Store store{File};
        const auto settled = std::erase_if(Waiting, [&](const Dealing& dealing) {
            const auto records = RecordsOf(dealing, store);
            const bool bIsDone = records[0] != dealing.Before[0];
            EXPECT_EQ(records[1] != dealing.Before[1], bIsDone) << "half of " << dealing.Request.Path;
            EXPECT_TRUE(bIsDone || !dealing.bIsAnswered) << "lost " << dealing.Request.Path;
            return bIsDone;
        });
        EXPECT_GT(settled, 0);
    }
    EXPECT_EQ(Database{File}.QueryText("PRAGMA integrity_check"), "ok");
}

}  // namespace
}  // namespace server
