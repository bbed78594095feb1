#include "game/account/AccountManager.h"
#include "game/account/calls/GangBooking.h"
#include "game/frame/Utility.h"
#include "game/gang/hunt/BountyDraft.h"
#include "local/LocalServer.h"
#include "strings/Popup.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

// Vera leads the Wolves. The player is a member with every permission and a share, and Otto waits to be let in.
class GangScreensTest : public GameTest {
protected:
    GangScreensTest() {
        Play(R"(start veteran
                tune GangUpgradeCosts [0,0,1000,2000,3000]
                player Vera female veteran
                player Otto veteran
                player Ivy female veteran
                for Vera gang Wolves level 2 safe 400000 with Marlowe Ivy
                for Otto call GangSendRequest '{"Name": "Wolves"}')");
        GrantPermissions(255);
    }

    void GrantPermissions(int permissions) {
        Play(fmt::format(
            R"(for Vera call GangUpdateMembers '{{"Members": {{"Members": [{{"ID": "@Marlowe", "Permissions": {}, "Role": 3}}]}}}}')",
            permissions));
    }
    void ShareOut() {
        Play(R"(for Vera call GangShareMoney '{"Shares": {"Shares": [{"ID": "@Marlowe", "Money": 900}]}}')");
    }
    void Kick() { Play(R"(for Vera call GangKickMember '{"ID": "@Marlowe"}')"); }
    void Arrive() { Play("as Marlowe\n goto Gang"); }

    // The ten minutes, without their frames.
    void AwaitRefresh() {
        const int frames = playtest::Session::FramesIn(std::chrono::duration<double>(Utility::LocalCooldown).count());
        for (int i = 0; i < frames; ++i) Account().Refresh.StepData();
        Play("wait 1");
    }
};

// How to get to the brink of one server function, and the tap that calls it.
struct Road {
    const char* Name;
    const char* Approach;
    const char* LastTap;
    bool bNeedsPermission = true;
};

constexpr Road ROADS[] = {
    {"Applications", "tap Applications\n tap Request0/Accept\n tap CloseButton", "tap Yes"},
    {"Upgrade", "tap MoveInside\n tap GangManage\n tap UpgradeTile", "tap UpgradeHQ"},
    {"Share", "tap MoveInside\n tap GangManage\n tap ShareTile\n tap Amount0\n type 100", "tap Pay"},
    {"Roles", "tap MoveInside\n tap GangManage\n tap MembersTile\n tap Members/Next\n tap Gunner\n tap Members/Back",
     "tap Yes"},
    {"Kick", "tap MoveInside\n tap GangManage\n tap MembersTile\n tap Members/Next times 2\n tap Kick", "tap Yes"},
    {"Safe", "tap MoveInside\n tap GangSafe", "tap GangSafeUI/Upgrade"},
    {"Bounties",
     "tap MoveInside\n tap GangHunt\n tap EditTile\n tap Add\n tap NameInput\n type Otto\n tap BountyInput\n type "
     "100\n tap Post\n"
     "tap OK\n tap NewBounty/CloseButton",
     "tap Yes"},
    {"Members", "tap MoveInside", "tap GangMembers", false},
    {"Statistics", "tap MoveInside", "tap GangStats", false},
    {"Leave", "tap LeaveGang", "tap Yes", false}};

class GangRoadTest : public GangScreensTest, public testing::WithParamInterface<Road> {};

TEST_P(GangRoadTest, WhoLosesTheRightAndThenTheGangIsToldAndPlaysOn) {
    const Road& road = GetParam();
    if (road.bNeedsPermission) {
        Arrive();
        Play(road.Approach);
        GrantPermissions(0);
        Play(road.LastTap);
        Play("until text \"permission\"\n tap OK\n wait 0.5");
        EXPECT_NE(MyGang().MyMembership().Permissions, 255);
        GrantPermissions(255);
    }
    Arrive();
    Play(road.Approach);
    ShareOut();
    Kick();
    Play(road.LastTap);
    Play("until text \"not in that gang anymore\"\n tap OK\n tap SearchGang\n until SearchGangUI");
    EXPECT_FALSE(IsShown("MoveInside"));
}

INSTANTIATE_TEST_SUITE_P(EveryScreen, GangRoadTest, testing::ValuesIn(ROADS),
                         [](const auto& test) { return test.param.Name; });

TEST_F(GangScreensTest, TheMoneyPointsTellAKickedMemberToo) {
    ShareOut();
    Arrive();
    Play("tap MoveInside");
    Kick();
    Play(R"(tap Take
            until text "not in that gang anymore"
            tap OK
            for Vera call LeaveGang
            for Ivy call LeaveGang
            for Vera gang Foxes with Marlowe
            as Marlowe
            goto Gang
            tap MoveInside
            tap Donate
            tap AmountInput
            type 5)");
    Kick();
    Play("tap Give\n until text \"not in that gang anymore\"\n tap OK\n tap CreateGang\n until CreateGangUI");
}

TEST_F(GangScreensTest, ARefreshTakesAwayARightThenTheGangAndBringsAnother) {
    Arrive();
    GrantPermissions(0);
    AwaitRefresh();
    EXPECT_FALSE(IsShown("Applications"));

    Play("tap MoveInside\n tap GangStats\n until GangStatsUI");
    ShareOut();
    Kick();
    Play("for Otto gang Foxes with Marlowe");
    AwaitRefresh();
    Play(
        "until text \"Wolves showed you the door\"\n tap OK\n until text \"Welcome to Foxes\"\n tap OK\n tap "
        "MoveInside");
    EXPECT_FALSE(IsShown("GangStatsUI"));
    EXPECT_EQ(MyGang().Members.at(0).Name, "Otto");
}

TEST_F(GangScreensTest, WhoFollowsTheLeaderIsTold) {
    Play("as Marlowe\n for Vera call LeaveGang");
    AwaitRefresh();
    Play("until text \"Vera left. The gang is yours\" 1");
}

TEST_F(GangScreensTest, ARefreshCannotMoveAMarkToAnotherApplicant) {
    Play(R"(player Pia female veteran
            for Pia call GangSendRequest '{"Name": "Wolves"}')");
    Arrive();
    Play(R"(tap Applications
            tap Request1/Accept
            for Otto call GangCancelRequest '{"Name": "Wolves"}'
            for Otto call GangSendRequest '{"Name": "Wolves"}')");
    AwaitRefresh();
    ASSERT_EQ(MyGang().Applications.at(1).Name, "Otto");
    Play("tap CloseButton\n tap Yes\n tap OK");
    EXPECT_TRUE(MyGang().IsMemberName("Pia"));
    EXPECT_FALSE(MyGang().IsMemberName("Otto"));
}

TEST_F(GangScreensTest, WhoJustAppliedOrGotIntoTheGangFindsOutAsTheScreenOpens) {
    Play(R"(as Marlowe
            goto Gang
            for Otto call GangCancelRequest '{"Name": "Wolves"}'
            tap Applications
            until text "Nobody is asking" 1
            tap CloseButton
            for Otto call GangSendRequest '{"Name": "Wolves"}'
            tap Applications
            until text "Otto" 1
            as Otto
            goto Gang
            for Vera call GangApplications '{"Applications": {"Applications": [{"ID": "@Otto", "Status": 1}]}}'
            tap SearchGang
            until text "Welcome to Wolves" 1
            tap OK)");
}

TEST_F(GangScreensTest, ATargetSharedJustNowIsOnTheMap) {
    Play("as Marlowe");
    Session.Server().Edit(Session.PlayerID(), [](server::Call& call) {
        call.World.FindGang("Wolves")->Targets.Targets = {{.ID = "X", .Name = "Moose", .EndTime = Time::Now() + 10min}};
    });
    Play("tap Exit\n until GangTargetIcon 1\n tap CloseMap\n tap Exit\n until text \"Gang target: Moose\" 1");
}

TEST_F(GangScreensTest, AnApplicantWhoWasLetInMeanwhileMovesIn) {
    Play(R"(as Otto
            goto Gang
            tap SearchGang
            tap GangNameInput
            type Wolves
            tap SearchButton
            until text "Withdraw"
            for Vera call GangApplications '{"Applications": {"Applications": [{"ID": "@Otto", "Status": 1}]}}'
            tap SendCancel
            until text "Welcome to the family"
            tap OK
            tap MoveInside)");
    EXPECT_FALSE(IsShown("SearchGangUI"));
}

TEST_F(GangScreensTest, AnEmptyBagMakesWayForDonations) {
    ShareOut();
    Arrive();
    Play("tap MoveInside\n reply GangTakeShare 0\n tap Take\n tap OK\n until no Take\n tap Donate\n until DonateUI");
}

TEST_F(GangScreensTest, ADraftOfBountiesObjectsToTheFirstThingThatIsWrong) {
    GangRecord gang("Wolves", {"me", "Marlowe"});
    gang.Safe.Money = 1000;
    BountyDraft draft({});
    draft.Add({"bob", "Bob", 600});

    using namespace PopupKeys;
    const std::pair<BountyItem_Json, std::optional<std::string_view>> entries[] = {
        {{"", "Al", 0}, InvalidCharNameLength},
        {{"", "Al_Bo", 0}, InvalidCharName},
        {{"", "Bob", 0}, GangBountyListExeErrorAlreadyExist},
        {{"bob", "BOB", 100}, GangBountyListExeErrorAlreadyExist},
        {{"", "Marlowe", 0}, GangBountyListExeErrorSameGang},
        {{"", "Rex", 0}, InvalidAmountofMoney},
        {{"", "Rex", 99}, GangBountyListExeErrorMinLimit},
        {{"", "Rex", 401}, GangBountyListNotEnoughMoney},
        {{"", "Rex", std::numeric_limits<int64_t>::max()}, GangBountyListNotEnoughMoney},
        {{"", "Rex", 400}, std::nullopt}};
    for (const auto& [entry, objection] : entries) EXPECT_EQ(draft.FindObjection(entry, gang), objection) << entry.Name;

    gang.BountyList = draft.List();
    draft.Remove(0);
    gang.Safe.Money = gang.Safe.Capacity - 600;
    EXPECT_FALSE(draft.WouldOverfill(gang));
    ++gang.Safe.Money;
    EXPECT_TRUE(draft.WouldOverfill(gang));
}

}  // namespace
}  // namespace game
