// The crew room against a peer that says whatever it likes.

#include <gmock/gmock.h>

#include "backend/RealtimeClient.h"
#include "game/account/AccountManager.h"
#include "game/avatar/Character.h"
#include "game/heist/crew/HeistChat.h"
#include "game/heist/crew/HeistGameplayUI.h"
#include "local/LocalServer.h"
#include "local/SignUp.h"
#include "rules/heist/Heist.h"
#include "strings/API.h"
#include "strings/Heist.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

using namespace realtime;
using namespace HeistKeys;

constexpr const char* FORGED_WIN = R"({"Result": "Win", "Money": 999999, "XP": 5, "Armor": 50})";

// The player is in the lobby, and so is Mallory, who has no game.
class StrangerTest : public GameTest {
protected:
    StrangerTest() {
        Play("start veteran\n player Mallory veteran\n goto Heist\n tap Door\n tap Connect");
        Mallory = Session.IDOf("Mallory");
        const auto token =
            Session.Server().Stored().Tokens.Issue(server::ETokenKind::Realtime, Mallory, Session.Now() + 1h);
        Stranger.Connect(Session.Server().Connect()->Open({Target("eu", Mallory), token}));
        Heard();
    }

    void Enter(const Request& wayIn) {
        Stranger.Send(wayIn);
        Stranger.Send(SpawnObject{"HeistPlayer"});
    }
    void Say(std::string_view call, std::initializer_list<Json> arguments) {
        Stranger.Send(SendCall{std::string(call), arguments});
        Play("wait 0.1");
    }
    std::vector<RemoteCall> Heard() {
        std::vector<RemoteCall> calls;
        while (const auto notice = Stranger.Poll()) {
            if (const auto* call = std::get_if<RemoteCall>(&*notice)) calls.push_back(*call);
        }
        return calls;
    }

    void JoinMallory(const Json& syncData = "{}") {
        Enter(CreateRoom{"Mallory"});
        Play("tap Room0/Join\n wait 0.1");
        Say(RPC_SendSyncData, {syncData});
    }
    void HostMallory() {
        Play("tap Create\n wait 0.1");
        Enter(JoinRoom{"Marlowe"});
        Say(RPC_SendInitialData, {"{}"});
    }
    void SignOn() {
        Play(R"(tap Equip
                tap HeistInventoryDriverUI/Slot0
                tap UseReturn
                wait 0.5
                tap HeistInventoryDriverUI/Close
                tap OpenPlan
                tap OpenMap
                wait 1
                tap 300 560
                tap Area/Select
                tap Area/Back
                tap Plan/Back
                tap Go
                wait 0.5)");
    }
    Json MalloryStarts() {
        const server::Session session{Mallory, Session.Server().IssueTicket(Mallory)};
        Json params = ToJson(CurrentGear_Json{});
        params.as_object()["Driver"] = Account().ID;
        params.as_object()["Time"] = 2;
        params.as_object()["Weapon"] = *Session.Stored(Mallory).CurrentWeapons.Secondary;
        return server::BodyOf(Session.Server().Post(FunctionCall(session, API::Heist, {{"Params", params}})))
            .at("Result");
    }

    static HeistGameplayUI& Room() { return *Scene::Get().Top().FindInChildren<HeistGameplayUI>(); }

    std::string Mallory;
    backend::RealtimeClient Stranger;
};

TEST_F(StrangerTest, NothingThatALeaderSendsIsTakenAtItsWord) {
    JoinMallory(
        R"({"Gender": 1, "Level": 9999, "SS": -4, "HPRatio": 7, "Weapon": "Heist", "Time": 3, "Area": 6, "Status": 5,
                    "Eyes": "USA", "Hair": "MaleHair01/../Game", "TClothes": "00_001", "Gear": {"Head": "05_001", "Vest": "05_001"}})");
    const HeistCrew& crew = Room().Crew;
    EXPECT_EQ(std::tuple(crew.LeaderLevel, crew.LeaderShootingSkill, crew.LeaderHealthPointsRatio),
              std::tuple(Account().Level, 0, 1));
    EXPECT_EQ(std::tuple(crew.LeaderWeapon, crew.TimeofDay, crew.SuggestedAreaIndex), std::tuple(nullptr, 0, NO_AREA));
    EXPECT_EQ(std::pair(crew.LeaderGear.Head, crew.LeaderGear.Vest),
              std::pair(EquipmentSlot(), EquipmentSlot("05_001")));
    for (const char* key : {"USA", "00_001", "Heist"}) EXPECT_EQ(Room().Stage().Owner().FindChild(key), nullptr) << key;

    Say(RPC_SendSyncData, {R"({"Level": 3})"});
    Say(RPC_UpdateDriverVehicle, {"00_001", 10, 4});
    for (const std::string_view call :
         {RPC_UpdateStatus, RPC_UpdateLeaderGear, RPC_UpdateLeaderWeapon, RPC_UpdateTimeofDay, RPC_SelectArea,
          RPC_SendResult, std::string_view("Unheard")}) {
        for (const Json& junk : {Json(), Json(255), Json(-1), Json("{"), Json(1e300)}) Say(call, {junk, junk, junk});
    }
    Say(RPC_SendResult, {FORGED_WIN});
    EXPECT_EQ(std::tuple(crew.LeaderLevel, crew.DriverVehicle, crew.TimeofDay),
              std::tuple(Account().Level, nullptr, 0));
    EXPECT_FALSE(Room().bIsHeistFinished);
    Play("tap OpenCrew\n until text \"Mallory (Leader)\"");
}

TEST_F(StrangerTest, AForgedResultIsNotBooked) {
    JoinMallory();
    SignOn();
    Say(RPC_SendResult, {FORGED_WIN});
    Play("until text \"cold feet\"\n tap OK\n tap Create\n until Go");
    EXPECT_EQ(MalloryStarts(), 4);
}

TEST_F(StrangerTest, ARealHeistIsBookedOnceAndAsTheServerHasIt) {
    JoinMallory();
    SignOn();
    Play("dice low");
    const auto result = FromJson<HeistResult>(MalloryStarts()).value();
    for (int replay = 0; replay < 3; ++replay) Say(RPC_SendResult, {FORGED_WIN});
    Play("tap Continue");
    const VehicleInstance& car = Account().MyVehicles.begin()->second;
    EXPECT_EQ(car.CurrentArmor, car.GetMaxArmor() - result.Armor);
    EXPECT_EQ(Account().DrivingSkill, Session.Stored(Account().ID).DrivingSkill);
    EXPECT_GT(Account().NextTimes.Heist, Session.Now());
}

TEST_F(StrangerTest, ReadinessLapsesWithTheRegistrationAndCanBeGivenAgain) {
    JoinMallory();
    SignOn();
    Session.Skip(std::chrono::duration<double>(HEIST_REGISTRATION_LIFETIME).count());
    EXPECT_EQ(Heard().back().Arguments.at(0), ToJson(EHeistStatus::NotReady));
    Play("tap Go\n wait 0.5");
    ASSERT_TRUE(MalloryStarts().is_object());
    Stranger.Disconnect();
    Play("tap Continue");
}

TEST_F(StrangerTest, ALeaderWhoNeverAnswersIsLeft) {
    Enter(CreateRoom{"Mallory"});
    Play("tap Room0/Join\n until text \"Couldn't join that crew\"\n tap OK\n tap Create\n until Go");
}

TEST_F(StrangerTest, ADriverCannotEndTheHeistNorFloodTheChat) {
    HostMallory();
    Say(RPC_SendResult, {FORGED_WIN});
    EXPECT_FALSE(Room().bIsHeistFinished);

    Play("tap ChatTab");
    for (size_t line = 0; line < HeistChat::MAX_NUM_OF_MESSAGES; ++line)
        Say(RPC_NewMessage, {ToJson(fmt::format("line {}", line))});
    Say(RPC_NewMessage, {ToJson("<b>\nSystem: " + std::string(3000, 'x'))});
    const auto lines = Room().Chat->Owner().FindChild("Rows")->FindAllInChildren<TextComponent>();
    // The pattern of a line is there too.
    ASSERT_EQ(lines.size(), HeistChat::MAX_NUM_OF_MESSAGES + 2);
    EXPECT_EQ(lines[1]->PlainText(), "Mallory: line 0");
    EXPECT_EQ(lines.back()->PlainText(),
              "Mallory: <b> System: " + std::string(HeistChat::MAX_MESSAGE_LENGTH - 12, 'x'));
}

TEST_F(StrangerTest, TheLeaderIntroducesThemselvesAndSendsTheHourOnceItIsSettled) {
    HostMallory();
    const Json sync = Structure(Heard().at(0).Arguments.at(0));
    EXPECT_EQ(std::tuple(sync.at("Weapon"), sync.at("DualWield"), sync.at("Eyewear"), sync.at("Area"), sync.at("VIP")),
              std::tuple(Json("0"), Json(false), Json(""), Json(-1), Json(true)));

    Play("tap OpenPlan\n tap Hours/Next times 2\n wait 1");
    EXPECT_EQ(Heard().size(), 1) << "only the status";
    Play("wait 1");
    const auto calls = Heard();
    ASSERT_EQ(calls.size(), 1);
    EXPECT_EQ(std::pair(calls[0].Name, calls[0].Arguments.at(0)), std::pair(std::string(RPC_UpdateTimeofDay), Json(2)));
}

TEST_F(StrangerTest, TheListPagesAndFallsBackWhenItsLastRoomGoes) {
    std::deque<backend::RealtimeClient> leaders(5);
    for (int number = 0; backend::RealtimeClient & leader : leaders) {
        const std::string name = fmt::format("Boss{}", ++number);
        const std::string id = Session.Server().CreatePlayer(name);
        Session.Server().MakeVeteran(id);
        const auto token = Session.Server().Stored().Tokens.Issue(server::ETokenKind::Realtime, id, Session.Now() + 1h);
        leader.Connect(Session.Server().Connect()->Open({Target("eu", id), token}));
        leader.Poll();
        leader.Send(CreateRoom{name});
    }
    Stranger.Send(JoinRoom{"Boss5"});
    Play(R"(tap RoomList/Next
            until text "2 / 2 (full"
            expect no Room1
            tap Room0/Join
            until text "has its driver"
            tap OK)");
    leaders.pop_back();
    Play("until text Boss1\n expect no RoomList/Next");
}

class HeistLobbyTest : public GameTest {};

TEST_F(HeistLobbyTest, BelowTheLevelThereIsOnlyTheGate) {
    Play("start rookie\n goto Heist\n expect no Door/Hint\n tap Door\n until text \"level 10\"\n expect no Connect");
    Play("tap NotEnoughLevel/Close\n until no HeistUI");
}

TEST_F(HeistLobbyTest, ATokenThatFailsOrRunsOutIsFetchedAgain) {
    Play("fail realtime-token 2000\n start veteran\n goto Heist\n fail realtime-token 2000\n tap Door\n tap OK");
    Play("tap Connect\n tap RoomList/Back\n skip 90000\n tap Connect\n tap OK\n tap Connect\n until Create");
}

}  // namespace
}  // namespace game
