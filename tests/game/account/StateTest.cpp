#include <gmock/gmock.h>

#include "AccountTest.h"
#include "engine/os/LocalNotifications.h"
#include "engine/os/Preferences.h"
#include "game/account/Notifications.h"
#include "game/account/items/Items.h"

namespace game {
namespace {

using namespace testing;

// These change only the game's side, so they end by logging in again.
class StateTest : public AccountTest {
protected:
    void TearDown() override {
        LogIn();
        AccountTest::TearDown();
    }

    static bool IsPending(int id) { return LocalNotifications::Get().GetPending().contains(id); }
};

TEST_F(StateTest, StatisticsStayWithinTheirLimits) {
    AccountManager& account = Account();
    account.SyncMoney(1, 2, 3);
    account.SyncMoney(AccountManager::NOT_SENT, 500, AccountManager::NOT_SENT);
    EXPECT_EQ(account.GetTotalMoney(), 504);
    account.SyncBankAccount(INT64_MAX);
    EXPECT_EQ(account.GetTotalMoney(), INT64_MAX);

    account.UpdateHealthPoints(-1'000'000);
    account.UpdateSkill(ESkillType::ShootingSkill, 500);
    account.SyncSkill(ESkillType::DrivingSkill, -1);
    EXPECT_EQ(account.HealthPoints, 1);
    EXPECT_EQ(account.ShootingSkill, 100);
    EXPECT_EQ(account.DrivingSkill, -1);

    EXPECT_FALSE(account.SyncExperience(0));
    EXPECT_TRUE(account.UpdateExperience(INT32_MAX));
    EXPECT_EQ(account.Experience, account.ExperienceLimits.back());

    for (int kill = 0; kill <= MAX_LAST_KILLS; ++kill) account.UpdateLastKill(std::to_string(kill), {});
    EXPECT_THAT(account.LastKills.Kills, SizeIs(MAX_LAST_KILLS));
    EXPECT_EQ(account.LastKills.Kills.front().ID, "1");
}

TEST_F(StateTest, EveryViewOfTheBelongingsFollowsAPurchaseAndASale) {
    Belongings owned;
    owned.LoadInventory({{"03_009", "late", "Weapon", 9},
                         {"03_009", "undated", "Weapon"},
                         {"none", "x", "Gear"},
                         {"03_009", "early", "Weapon", 5}});
    EXPECT_THAT(owned.MyWeapons_SortedByDate, ElementsAre("undated", "early", "late"));

    owned.SafehouseInventory.Armory = 3;
    owned.CurrentWeapons.Secondary = "early";
    EXPECT_TRUE(owned.NewWeapon("03_009", "early").bIsDualWield);
    owned.RemoveWeapon("early");
    EXPECT_THAT(owned.MyWeapons_SortedByItemID.at("03_009").Instances, ElementsAre("undated", "late"));
    EXPECT_EQ(owned.SafehouseInventory.Armory, 2);
    EXPECT_FALSE(owned.CurrentWeapons.Secondary);

    const TextMap wasImpounded{{"Impound", ToText(Impound_Json{true, Session.Now()})}};
    EXPECT_FALSE(owned.NewVehicle("01_001", "bike", wasImpounded).bIsImpounded);
    EXPECT_EQ(owned.MyMotorcycles_SortedByItemID.CountOf("01_001"), 1);
    owned.CurrentVehicle = "bike";
    owned.RemoveVehicle(*owned.CurrentVehicle);
    EXPECT_TRUE(!owned.CurrentVehicle && owned.MyMotorcycles_SortedByItemID.empty() &&
                owned.MyVehicles_SortedByDate.empty());

    EXPECT_TRUE(owned.NewGear("05_001", "vest"));
    EXPECT_FALSE(owned.NewGear("05_001", "second"));

    owned.NewLootBox(Catalog::GREEN_CONTAINER_ID, "stack", 1);
    EXPECT_EQ(owned.NewLootBoxFromID(Catalog::GREEN_CONTAINER_ID, "other", 1).NumofInstances, 2);
    owned.RemoveLootBox("stack");
    owned.RemoveLootBox("stack");
    EXPECT_TRUE(owned.MyLootBoxes.empty() && owned.MyLootBoxes_SortedByItemID.empty());
}

TEST_F(StateTest, TheGangIsBuiltWholeAndPatchedByParts) {
    const DateTime now = Session.Now();
    const std::string me = Account().ID;
    const Json garage = ToJson(GangGarage_Json{{{"a", "02_001", {}, true, now}, {"b", "02_001"}}});
    ASSERT_TRUE(Account().FillGangData(JsonObject(
        {{"Name", "Owls"},
         {"Level", "2"},
         {"Members", ToText(GangMemberList_Json{{{"x", "X", "", 5}, {me, "Me", "", 40}, {"y", "Y", "", 12}}})},
         {"Shares", GangShares_Json{{{"x", 1}, {me, 70}}}},
         {"Targets", GangTargets_Json{{{me, "over", "", now}, {me, "live", "", now + 1s}}}},
         {"Applications", "0"},
         {"Garage", garage}})));
    GangRecord& gang = *Account().MyGang;
    EXPECT_EQ(gang.Level, 2);
    EXPECT_EQ(gang.MyShare, 70);
    EXPECT_EQ(&gang.MyMembership(), &gang.Members[1]);
    EXPECT_EQ(gang.Members_SortedByRep().back().Rep, 5);
    EXPECT_THAT(gang.Targets, ElementsAre(Field(&GangTarget::ID, "live")));
    EXPECT_TRUE(gang.Garage.at("a").bIsImpounded);

    gang.RefreshGarage(garage);
    gang.RefreshGarage("junk");
    EXPECT_TRUE(gang.Garage.at("a").bIsImpounded);
    gang.RemoveVehicle("b");
    EXPECT_EQ(gang.Garage_SortedByItemId.CountOf("02_001"), 1);
    gang.RefreshShares("0");
    gang.RefreshMembers(ToJson(GangMemberList_Json{}));
    EXPECT_EQ(gang.MyShare, 0);
    EXPECT_EQ(gang.MyMembership().Rep, 40);

    EXPECT_FALSE(Account().FillGangData(0) || Account().MyGang);
}

TEST_F(StateTest, NotificationsFollowTheirSwitchesTimesAndConditions) {
    using namespace Notifications;
    AccountManager& account = Account();
    account.NextTimes.Jail = Session.Now();
    account.NextTimes.Heist = account.NextTimes.Museum = Session.Now() + 1h;
    ResetNotifications();
    EXPECT_TRUE(IsPending(HEIST) && IsPending(DAILY_JOBS) && IsPending(CASINO_VEHICLE));
    EXPECT_FALSE(IsPending(JAIL) || IsPending(MUSEUM) || IsPending(BLOOD) || IsPending(BLACK_MARKET));

    ChangeStatus(MUSEUM, true);
    ChangeStatus(HEIST, false);
    EXPECT_TRUE(IsPending(MUSEUM) && !IsPending(HEIST));

    account.SyncHealthPoints(1);
    SetupNotification(BLOOD);
    EXPECT_TRUE(IsPending(BLOOD));
    account.UpdateHealthPoints(INT32_MAX);
    EXPECT_FALSE(IsPending(BLOOD));

    const int impound = GetNotificationIDFromInstanceID(*account.CurrentVehicle);
    const std::string name = GetVehicleName(*account.MyVehicles.at(*account.CurrentVehicle).Definition);
    account.ImpoundVehicle(*account.CurrentVehicle, 1h, {});
    const std::string english = LocalNotifications::Get().GetPending().at(impound).Text;
    EXPECT_THAT(english, HasSubstr(name));
    Localization::Singleton->ChangeLanguage(ESupportedLanguage::Turkish);
    Session.Wait(1);
    EXPECT_NE(LocalNotifications::Get().GetPending().at(impound).Text, english);
    ChangeStatus(IMPOUND, false);
    EXPECT_FALSE(IsPending(impound));
}

TEST_F(StateTest, EveryNotificationHasItsTexts) {
    for (int kind = 0; kind <= Notifications::LAST_NOTIF_INDEX; ++kind) {
        const std::string key(Notifications::NotificationKey(kind));
        if (key.empty()) continue;
        EXPECT_TRUE(Localization::Find(key) && Localization::Find(key + "_title") && Localization::Find(key + "_msg"))
            << key;
    }
}

TEST_F(StateTest, WhatIsNewIsRememberedUntilTheNextVersion) {
    using namespace StringLibrary::PlayerPreferences;
    const auto start = [](std::string_view storedVersion, const WhatsNew::Lists& release) {
        Preferences::Get().SetString(WhatsNewVersion, storedVersion);
        WhatsNew lists;
        lists.Initialize(release);
        return lists;
    };
    const WhatsNew::Lists release{{NewMeleeWeapons, {"a", "b"}}, {NewFemaleDresses, {"d"}}};
    WhatsNew first = start("0.7.4", release);
    first.MarkSeen("a");
    EXPECT_FALSE(first.IsClothingStoreHintActive());

    WhatsNew second = start(Configurations::Version, release);
    EXPECT_TRUE(!second.IsUnseen("a") && second.IsUnseen("b") && second.IsGunStoreHintActive());

    start("0.7.4", {});
    EXPECT_FALSE(start(Configurations::Version, {}).IsGunStoreHintActive());
}

TEST_F(StateTest, TheCatalogHasWhatThisReleaseCallsNew) {
    const Items& items = AllItems();
    for (const auto& [category, ids] : WhatsNew::ThisRelease()) {
        for (const std::string& id : ids) {
            const ShopItem* item = items.AllVehicles.Find(id);
            item = item ? item : items.AllWeapons.Find(id);
            item = item ? item : items.AllGear.Find(id);
            item = item ? item : items.AllClothes.Find(id);
            EXPECT_TRUE(item && item->bIsBuyable) << id;
        }
    }
}

}  // namespace
}  // namespace game
