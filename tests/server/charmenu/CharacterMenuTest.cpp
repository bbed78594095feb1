
#include "server/functions/charmenu/GiftCodes.h"
#include "server/steps/DailyJobs.h"
#include "server/steps/Inventory.h"
#include "server/steps/Scores.h"
#include "strings/API.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;

class MenuTest : public FunctionTest {
protected:
    void FinishJob(int index) {
        const DailyJob_Json job = Title().DailyJobsProperties.Jobs.at(index);
        Edit([&](Call& call) { AdvanceDailyJob(call, job.Type, job.Limit); });
    }
    void Offer(std::vector<GiftCode> codes) { Server.Tuning().Override(GiftTuning{3, 15, std::move(codes)}); }
    Json Redeem(std::string_view code) { return Invoke(API::RedeemCode, {{"Code", code}}); }
    void Marry(const Session& other) {
        Edit([&](Call& call) {
            Player& spouse = *call.World.FindPlayer(other.PlayerID);
            spouse.Married = {call.Player.ID, call.Player.Name};
            call.Player.Married = {spouse.ID, spouse.Name};
        });
    }
};

TEST_F(MenuTest, AJobAndTheBonusEachPayOnceAndOnlyWhenDone) {
    const DailyJobs_Json today = Title().DailyJobsProperties;
    const int bonus = static_cast<int>(today.Jobs.size());
    const std::int64_t before = Me().GetTotalMoney();

    FinishJob(0);
    EXPECT_EQ(Refused(API::CollectDailyJob, {{"Index", 1}}).at("Progress"), 0);
    EXPECT_TRUE(Refused(API::CollectDailyJob, {{"Index", bonus}}).as_object().contains("MyJobs"));
    for (const int index : {-1, bonus + 1}) EXPECT_EQ(Refused(API::CollectDailyJob, {{"Index", index}}), 1);

    for (int job = 1; job < bonus; ++job) FinishJob(job);
    for (const int index : {0, bonus}) {
        EXPECT_EQ(Invoke(API::CollectDailyJob, {{"Index", index}}), 3);
        EXPECT_EQ(Refused(API::CollectDailyJob, {{"Index", index}}), 2);
    }
    EXPECT_EQ(Me().GetTotalMoney(), before + today.Jobs[0].Prize + today.Bonus);
}

TEST_F(MenuTest, YesterdaysJobIsAnsweredWithTodaysList) {
    FinishJob(0);
    Server.Skip(24h);
    const Json answer = Refused(API::CollectDailyJob, {{"Index", 0}});
    EXPECT_EQ(answer.at("Jobs"), ToJson(Title().DailyJobsProperties));

    // Also when the same job has been done today.
    FinishJob(0);
    const int today = Title().DailyJobsProperties.Code;
    EXPECT_EQ(Refused(API::CollectDailyJob, {{"Index", 0}, {"Code", today - 1}}).at("Jobs"), answer.at("Jobs"));
    EXPECT_EQ(Invoke(API::CollectDailyJob, {{"Index", 0}, {"Code", today}}), 3);
}

TEST_F(MenuTest, EachKindOfGiftIsGivenOnce) {
    Offer({{.Code = "CASH", .Money = 700},
           {.Code = "GOLD", .Coins = 9},
           {.Code = "BIKE", .ItemID = "01_001"},
           {.Code = "GUN", .ItemID = "03_041"}});
    const Player before = Me();
    for (const auto& [code, key] : {std::pair("CASH", "Money"),
                                    {"GOLD", "Coins"},
                                    {"BIKE", "MotorcycleInstanceID"},
                                    {"GUN", "WeaponInstanceID"}}) {
        EXPECT_TRUE(Redeem(code).as_object().contains(key)) << code;
        EXPECT_EQ(Refused(API::RedeemCode, {{"Code", code}}), 2);
    }
    EXPECT_EQ(Me().GetTotalMoney(), before.GetTotalMoney() + 700);
    EXPECT_EQ(Me().Coins, before.Coins + 9);
    EXPECT_EQ(Me().Inventory.size(), before.Inventory.size() + 2);
}

TEST_F(MenuTest, AGiftThatCannotBeTakenDoesNotUseUpItsCode) {
    Offer({{.Code = "CAR", .ItemID = "00_001"}, {.Code = "GUN", .ItemID = "03_041"}});
    Edit([](Call& call) {
        while (GarageRoom(call) > 0) Grant(call, call.Items.AllVehicles.At("00_002"));
        Grant(call, call.Items.AllWeapons.At("03_041"));
    });
    EXPECT_EQ(Refused(API::RedeemCode, {{"Code", "CAR"}}), 4);
    EXPECT_EQ(Refused(API::RedeemCode, {{"Code", "GUN"}}), 5);
}

TEST_F(MenuTest, AfterTooManyGuessesEvenTheRightCodeHasToWait) {
    Offer({{.Code = "CASH", .Money = 700}});
    for (const char* guess : {"", "A", "B"}) EXPECT_EQ(Redeem(guess), 1);
    EXPECT_EQ(Refused(API::RedeemCode, {{"Code", "CASH"}}), 7);
    Server.Skip(15min);
    EXPECT_EQ(Redeem("CASH").at("Money"), 700);
}

TEST_F(MenuTest, PreferencesAreTakenASideAtATime) {
    const auto sent = [](Arguments values) { return Json(JsonObject(values)); };
    const std::pair<Json, int> refusals[] = {
        {"text", 1},
        {sent({{"AttackWeapon", 1}}), 2},
        {sent({{"AttackWeapon", 1}, {"AttackMelee", 0}, {"AttackHealth", 51}}), 2},
        {sent({{"AttackWeapon", 1}, {"AttackMelee", 0}, {"AttackHealth", 50}, {"DefenseVehicle", 2}}), 3},
        {sent({}), 4}};
    for (const auto& [preferences, code] : refusals) {
        EXPECT_EQ(Refused(API::UpdatePreferences, {{"Preferences", preferences}}), code) << preferences;
    }
    const Json attack = sent({{"AttackWeapon", 1}, {"AttackMelee", 0}, {"AttackHealth", 50}});
    EXPECT_EQ(Invoke(API::UpdatePreferences, {{"Preferences", attack}}), 5);
    EXPECT_EQ(ToJson(Me().Attack), ToJson(Attack_Json{1, 0, 50}));
    EXPECT_EQ(ToJson(Me().Defense), ToJson(Defense_Json{}));
}

TEST_F(MenuTest, AProfileKeepsMoneyPrivateAndDropsTheRecordsOfABannedPlayer) {
    const Session bea = AddPlayer("Bea", EGender::Female);
    Server.MakeVeteran(bea.PlayerID);
    Server.Edit(bea.PlayerID, [](Call& call) {
        RecordBest(call, call.Player, "KDScore", 12);
        call.World.FoundGang("Crows")->Members.Members.push_back({call.Player.ID, "Bea", "leader"});
        call.Player.Gang = "Crows";
        ClothesInstance top = Grant(call, call.Items.AllClothes.At("08_004"));
        top.ClothesColor = 0x336699;
        Put(call.Player, top);
        call.Player.CurrentClothes.TopClothes = top.InstanceID;
    });
    const Json profile = Invoke(API::GetProfile, {{"ID", bea.PlayerID}});
    EXPECT_EQ(profile.at("Level"), 20);
    EXPECT_EQ(profile.at("KDScore"), 12);
    EXPECT_EQ(profile.at("TopClothes"), "08_004");
    EXPECT_EQ(profile.at("TopClothesColor"), 0x336699);
    EXPECT_EQ(profile.at("Gang"), "[Crows,leader]");
    for (const char* key : {"Cash", "Bank", "Health", "Primary"}) EXPECT_FALSE(profile.as_object().contains(key));

    Server.Edit(bea.PlayerID, [](Call& call) { call.Account.BannedUntil = call.Now + 1h; });
    const Json banned = Invoke(API::GetProfile, {{"ID", bea.PlayerID}});
    EXPECT_EQ(banned.at("Banned"), 1);
    EXPECT_EQ(banned.at("KDScore"), 0);
    EXPECT_EQ(Refused(API::GetProfile, {{"ID", "nobody"}}), 2);
}

TEST_F(MenuTest, ADeletedAccountLastsThirtyDaysAndThenLeavesItsSpouseSingle) {
    const Session bob = AddPlayer("Bob");
    EXPECT_EQ(Refused(API::GetPartnerInfo), 0);
    Marry(bob);
    EXPECT_EQ(InvokeAs(bob, API::DeletionRequest), 0);

    Server.Skip(29 * 24h);
    EXPECT_EQ(InvokeAs(bob, API::DeletionRequest), 1);
    EXPECT_TRUE(Invoke(API::GetPartnerInfo).is_object());

    Server.Skip(25h);
    Caller.Ticket = Server.IssueTicket(Caller.PlayerID);
    EXPECT_EQ(Invoke(API::GetPartnerInfo), 0);
    EXPECT_FALSE(Me().Married);
    EXPECT_FALSE(Server.Stored().Accounts.Find(bob.PlayerID));
    EXPECT_FALSE(Server.Stored().Records.FindPlayer(bob.PlayerID));
}

}  // namespace
}  // namespace server
